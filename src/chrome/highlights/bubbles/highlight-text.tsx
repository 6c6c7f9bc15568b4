/*
 * Lays out the words of a bubble: a translated heading if a key is given, then the paragraphs that
 * the caller has prepared.
 */
import type { ReactNode } from "react";
import { t } from "#core/i18n/i18n.ts";
import type { PlainTextKey } from "#core/i18n/text-keys.ts";
import classes from "./highlight-text.module.css";

type HighlightTextProps = {
  headerKey?: PlainTextKey;
  /** Paragraphs. */
  children?: ReactNode;
};

export const HighlightText = ({ headerKey, children }: HighlightTextProps) => (
  <div className={classes["highlight-text"]}>
    {headerKey && <h2>{t(headerKey)}</h2>}
    {children}
  </div>
);
