/*
 * Writes a price with its currency, and counts the characters of that very text, so that a
 * button's width can be reckoned before anything is drawn.
 */
import { formatValueWithCurrency } from "#core/i18n/formats.ts";
import type { Price as PriceRecord } from "#core/i18n/text-builders.ts";
import classes from "#styles/labels/price.module.css";

type PriceProps = { price: PriceRecord; styleCSS?: "default" | "red" };

export const Price = ({ price, styleCSS = "default" }: PriceProps) => (
  <span className={classes[styleCSS]}>{formatValueWithCurrency(price.amount, price.currency)}</span>
);

/** In characters. */
export const getUiFormattedPrizeLength = ({ amount, currency }: PriceRecord) =>
  formatValueWithCurrency(amount, currency).length;
