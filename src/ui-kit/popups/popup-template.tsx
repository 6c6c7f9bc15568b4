import type { ReactNode } from "react";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import type { PlainTextKey, TextKey, TextValues } from "#core/i18n/text-keys.ts";
import shell from "#styles/popups/popup-shell-new.module.css";
import { LoaderContent } from "../loading/loader-content.tsx";
import { type PopupControls, PopupShellNew, type PopupShellProps } from "./popup-shell-new.tsx";
import classes from "./popup-template.module.css";

export type PopupTemplateProps = PopupControls &
  Pick<PopupShellProps, "styleCSS" | "styles"> & {
    titleKey?: PlainTextKey;
    messageKey?: TextKey;
    /** A message that the caller has already put together. */
    message?: ReactNode;
    /** What fills the title and the message. */
    translationReplacementKeys?: TextValues;
    /** Shows that the player has to wait. */
    loader?: boolean;
  };

const ownStyles = { ...shell, ...classes };

/** A title and a message: errors, questions and notices. */
export const PopupTemplate = ({
  styleCSS = "popup-yellow",
  styles = ownStyles,
  titleKey,
  messageKey,
  message,
  translationReplacementKeys: values,
  loader,
  ...controls
}: PopupTemplateProps) => (
  <PopupShellNew styleCSS={styleCSS} styles={styles} {...controls}>
    {titleKey && <h1>{t(titleKey, values)}</h1>}
    {messageKey && (
      <p>
        <Markup text={messageKey} values={values} />
      </p>
    )}
    {message && <p>{message}</p>}
    {loader && <LoaderContent styleCSS="loader-popup" />}
  </PopupShellNew>
);
