import type { ReactNode } from "react";
import { t } from "#core/i18n/i18n.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { WarningWithInfo } from "#ui-kit/status/warning-with-info.tsx";
import classes from "./warning-info.module.css";

type WarningInfoProps = {
  message: string;
  /** Present when the player can say that nothing was bought. */
  onUnlock?: () => void;
  /** What else the player can do. */
  children?: ReactNode;
};

/** Why the piggy bank can't be broken. */
export const WarningInfo = ({ message, onUnlock, children }: WarningInfoProps) => (
  <div className={classes.warning}>
    <WarningWithInfo message={message} />
    {children}
    {onUnlock && (
      <p className={classes.unlock}>
        {t("overlays.piggyBank.forceUnlock.text")}
        <TouchClick onAction={onUnlock}>
          <span className={classes.button}>{t("overlays.piggyBank.forceUnlock.button")}</span>
        </TouchClick>
      </p>
    )}
  </div>
);
