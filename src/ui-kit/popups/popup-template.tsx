/*
 * Puts a title, a message from the texts, a message made by the caller and a loader into
 * `PopupShellNew`, in this order, each only if given. The props of the buttons pass through
 * untouched. The overload ties the values to the placeholders of the chosen key, while the body
 * works with the loose form.
 */
import type { ReactNode } from "react";
import { t } from "#core/i18n/i18n.ts";
import { type Filled, Markup } from "#core/i18n/markup.tsx";
import type { IsAnyKey, PlaceholderName, PlainTextKey, TextKey, TextValues } from "#core/i18n/text-keys.ts";
import shell from "#styles/popups/popup-shell-new.module.css";
import { LoaderContent } from "../loading/loader-content.tsx";
import { type PopupControls, PopupShellNew, type PopupShellProps } from "./popup-shell-new.tsx";
import classes from "./popup-template.module.css";

/** The message, and what fills it. */
type MessageProps<Key extends TextKey> = { messageKey?: Key } & (IsAnyKey<Key> extends true
  ? { translationReplacementKeys?: TextValues }
  : Filled<"translationReplacementKeys", PlaceholderName<Key>, string | number>);

/**
 * Of the shell's own props only the look and its sheet are let through, so a footer, a price,
 * sparkles and side decorations aren't offered here.
 */
export type PopupTemplateProps<Key extends TextKey = TextKey> = PopupControls &
  Pick<PopupShellProps, "styleCSS" | "styles"> &
  MessageProps<Key> & {
    titleKey?: PlainTextKey;
    /** A message that the caller has already put together. */
    message?: ReactNode;
    /** Shows that the player has to wait. */
    loader?: boolean;
  };

/**
 * Where both sheets have a class of the same name, the later one replaces the shell's instead of
 * joining it. A caller's `styles` takes the place of this whole map.
 */
const ownStyles = { ...shell, ...classes };

/** A title and a message: errors, questions and notices. */
export function PopupTemplate<Key extends TextKey = never>(props: PopupTemplateProps<Key>): ReactNode;
/**
 * Callers don't see this signature, only the overload above. With no `messageKey` to infer `Key`
 * from, it falls back to `never` there.
 */
export function PopupTemplate({
  styleCSS = "popup-yellow",
  styles = ownStyles,
  titleKey,
  messageKey,
  message,
  translationReplacementKeys: values,
  loader,
  ...controls
}: PopupTemplateProps) {
  return (
    <PopupShellNew styleCSS={styleCSS} styles={styles} {...controls}>
      {titleKey && <h1>{t(titleKey)}</h1>}
      {messageKey && (
        <p>
          <Markup text={messageKey} values={values} />
        </p>
      )}
      {message && <p>{message}</p>}
      {loader && <LoaderContent styleCSS="loader-popup" />}
    </PopupShellNew>
  );
}
