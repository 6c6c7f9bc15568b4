/*
 * Lays out the coin shop: the VIP box and the promotion's background stay outside the scroller,
 * while the timed bonus and the coin packs scroll as rows of one column. What must look alike in
 * all rows is worked out here once from the whole list and handed down: the button width, the text
 * size and the limit for the pictures. A row's button leads back here to dispatch the purchase of
 * its pack.
 */
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { MAX_COINPACK_IMAGE_STEP } from "#core/constants.ts";
import { BILLION } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectHasTabletLayout } from "#core/system/system-state.ts";
import { Scroller } from "#ui-kit/scrolling/scroller.tsx";
import type { CoinpackRecord } from "../shop-records.ts";
import { ShopSelectors } from "../shop-selectors.ts";
import { CoinpacksShop } from "../variants/coinpacks-shop-thunks.ts";
import { getUiFormattedPrizeLength } from "./price.tsx";
import classes from "./shop-coinpack-list.module.css";
import { ShopCoinpackRow } from "./shop-coinpack-row.tsx";
import { PromotionBackground, PromotionHeader } from "./shop-promotion.tsx";
import { ShopTimedBonus } from "./shop-timed-bonus.tsx";
import { ShopVipStatusBox } from "./shop-vip-status-box.tsx";

export function ShopCoinpackList() {
  const dispatch = useAppDispatch();
  const coinpacks = useAppSelector(ShopSelectors.validCoinpacks);
  const orderIndices = useAppSelector(ShopSelectors.coinpackOrderIndices);
  // With a bonus its row stands above the packs, and the first pack's label then takes another
  // style.
  const bonus = useAppSelector(BonusSelectors.shopTimed);
  const buttonWidth = usePurchaseButtonWidth();
  // A picture's step is the pack's order index plus 1, up to the limit: index 5 gives 6, or 4
  // where the limit is 4. A pack without an index gets step 1.
  const { hasBillions, highestStep } = measure(coinpacks);
  return (
    <>
      <ShopVipStatusBox />
      <PromotionBackground />
      <Scroller styleCSS="scroller-with-extra-top-bar">
        <div className={classes.column}>
          <PromotionHeader />
          {bonus && <ShopTimedBonus bonus={bonus} buttonWidth={buttonWidth} />}
          {coinpacks.map((coinpack, index) => (
            <ShopCoinpackRow
              key={coinpack.identifier}
              coinpack={coinpack}
              step={Math.min((orderIndices.get(coinpack.identifier) ?? 0) + 1, highestStep)}
              vipPointsLabel={index === 0 ? (bonus ? "label" : "label-no-bonus") : undefined}
              buttonWidth={buttonWidth}
              hasBillions={hasBillions}
              onPurchase={() => dispatch(CoinpacksShop.purchaseCoinpack(coinpack))}
            />
          ))}
          <p className={classes["secure-payment"]}>{t("overlays.shop.securePayment")}</p>
        </div>
      </Scroller>
    </>
  );
}

/** Beside such a number and tickets there is no room for a larger picture. */
const HIGHEST_STEP_BESIDE_LONG_TEXT = 4;

/**
 * One pack with a billion credits and another with tickets are enough to limit the pictures of all
 * rows, even if no single pack has both.
 */
function measure(coinpacks: readonly CoinpackRecord[]) {
  const hasBillions = coinpacks.some(({ credits }) => credits >= BILLION);
  const hasTickets = coinpacks.some(({ dealTickets }) => dealTickets);
  return {
    hasBillions,
    highestStep: hasBillions && hasTickets ? HIGHEST_STEP_BESIDE_LONG_TEXT : MAX_COINPACK_IMAGE_STEP,
  };
}

/** All buttons are as wide as the longest price needs. */
function usePurchaseButtonWidth() {
  const price = useAppSelector(ShopSelectors.highestCoinpackPrice);
  const layoutPixel = useAppSelector(selectHasTabletLayout) ? 1 : 0.5;
  // A price of 6 characters gives 13.4 * 6 + 50 = 130.4 in the tablet layout and half of that,
  // 65.2, otherwise. Without a price the width stays undefined.
  return price && (13.4 * getUiFormattedPrizeLength(price) + 50) * layoutPixel;
}
