/*
 * Fills a shop row for one coin pack: badge, picture, amounts, tickets and a button with the
 * price. The pack comes from the list, but its price is read from the store by the pack's
 * identifier. Sizes that depend on the other packs arrive as props, so the row decides nothing
 * about them.
 */
import { formatCredits } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { TicketAmount } from "#ui-kit/amounts/ticket-amount.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import type { CoinpackRecord } from "../shop-records.ts";
import { getCoinpackCredits } from "../shop-selectors.ts";
import { CoinImage } from "./coin-image.tsx";
import { Discount } from "./discount.tsx";
import { Price } from "./price.tsx";
import classes from "./shop-coinpack-row.module.css";
import { ShopRow } from "./shop-row.tsx";

type ShopCoinpackRowProps = {
  coinpack: CoinpackRecord;
  /** Of the picture. */
  step: number;
  /** Some pack has so many coins that all amounts are set smaller. */
  hasBillions: boolean;
  /** Only one row has it. */
  vipPointsLabel?: "label" | "label-no-bonus";
  /**
   * Undefined as long as the list has no highest price to measure.
   */
  buttonWidth?: number;
  onPurchase: () => void;
};

export function ShopCoinpackRow(props: ShopCoinpackRowProps) {
  const { coinpack, step, hasBillions, vipPointsLabel, buttonWidth, onPurchase } = props;
  const { identifier, credits, dealDiscount, dealTickets, vipPoints } = coinpack;
  // May be missing; the button is then drawn without text but can still be pressed.
  const price = useAppSelector((state) => state.get("shop").get("prices").get(identifier));
  // A discount of 50 gives a badge with 50 per cent and the plain credits struck through before
  // the amount that the player gets. With 0 or none, only that amount is shown. The double
  // negations matter, because React would print a bare 0.
  return (
    <ShopRow
      styleCSS="coin-pack-row"
      discount={<Discount value={dealDiscount ?? 0} />}
      vipPoints={vipPoints}
      vipPointsLabel={vipPointsLabel && <VipPointsLabel styleCSS={vipPointsLabel} />}
      buttonWidth={buttonWidth}
      action={<Button onAction={onPurchase}>{price && <Price price={price} />}</Button>}
    >
      <CoinImage step={step} />
      <div className={classes[hasBillions ? "small-amounts" : "amounts"]}>
        {!!dealDiscount && <s className={classes["regular-amount"]}>{formatCredits(credits)}</s>}
        <span>{formatCredits(getCoinpackCredits(coinpack))}</span>
      </div>
      {!!dealTickets && (
        <div className={classes.tickets}>
          <TicketAmount styleCSS="noble" value={dealTickets} />
        </div>
      )}
    </ShopRow>
  );
}

const VipPointsLabel = ({ styleCSS }: { styleCSS: "label" | "label-no-bonus" }) => (
  <div className={classes[styleCSS]}>{t("vip.purchase.vippoints.plural")}</div>
);
