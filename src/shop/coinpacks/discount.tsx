import { t } from "#core/i18n/i18n.ts";
import classes from "./discount.module.css";

type DiscountProps =
  | {
      /** Per cent; 0 for none. */
      value: number;
      labeltext?: undefined;
    }
  | { value?: undefined; labeltext: string };

/** The badge at the left end of a row: how much more there is in it, or what it is. */
export const Discount = ({ value, labeltext }: DiscountProps) => (
  <div className={classes[value === 0 ? "no-percent" : "percent"]}>
    {labeltext ??
      (value ? <span className={classes.value}>{t("common.plusPercent", { percent: value })}</span> : null)}
  </div>
);
