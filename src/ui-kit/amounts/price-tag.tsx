import type { ReactNode } from "react";
import { formatValueWithCurrency } from "#core/i18n/formats.ts";
import type { Price } from "#core/i18n/text-builders.ts";
import classes from "./price-tag.module.css";

type PriceTagProps = {
  price: Price;
  styleCSS?: "price-tag" | "price-tag-outline";
  /** A word above the price, such as "only". */
  children?: ReactNode;
};

export const PriceTag = ({ price, styleCSS = "price-tag", children }: PriceTagProps) => (
  <div className={classes[styleCSS]}>
    <div className={classes.price}>
      {children && <span className={classes.label}>{children}</span>}
      {formatValueWithCurrency(price.amount, price.currency)}
    </div>
  </div>
);
