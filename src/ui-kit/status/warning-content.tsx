import type { ReactNode } from "react";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import type { PlainTextKey, TextKey } from "#core/i18n/text-keys.ts";
import type { LookOf } from "#styles/looks.ts";
import { Button } from "../controls/button.tsx";
import classes from "./warning-content.module.css";

type WarningContentProps = {
  styleCSS?: LookOf<typeof classes>;
  messageKey: TextKey;
  /** The button shows only with an action. */
  onAction?: () => void;
  buttonTextKey?: PlainTextKey;
  children?: ReactNode;
};

/** Tells, in the place of a screen's content, why it can't be shown. */
export const WarningContent = ({
  styleCSS = "icon-warning",
  messageKey,
  onAction,
  buttonTextKey,
  children,
}: WarningContentProps) => (
  <div className={classes[styleCSS]}>
    <p>
      <Markup text={messageKey} />
    </p>
    {onAction && <Button onAction={onAction}>{buttonTextKey && t(buttonTextKey)}</Button>}
    {children}
  </div>
);
