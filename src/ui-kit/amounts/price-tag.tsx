/*
 * Frames a price in one of two looks, with an optional word before it. The record type is imported
 * as `PriceRecord` because the component that writes the price is called `Price` too.
 */
import type { ReactNode } from "react";
import type { Price as PriceRecord } from "#core/i18n/text-builders.ts";
import { Price } from "#shop/coinpacks/price.tsx";
import classes from "./price-tag.module.css";

type PriceTagProps = {
  price: PriceRecord;
  styleCSS?: "price-tag" | "price-tag-outline";
  /** A word above the price, such as "only". */
  children?: ReactNode;
};

export const PriceTag = ({ price, styleCSS = "price-tag", children }: PriceTagProps) => (
  <div className={classes[styleCSS]}>
    <div className={classes.price}>
      {children && <span className={classes.label}>{children}</span>}
      <Price price={price} />
    </div>
  </div>
);
