/** The price of a game, with all that goes with it. */
import type { ReactNode } from "react";
import { formatCredits } from "#core/i18n/formats.ts";
import { phrase, t } from "#core/i18n/i18n.ts";
import { replaceTokensWithComponents } from "#core/i18n/markup.tsx";
import type { Price as PriceRecord } from "#core/i18n/text-builders.ts";
import { BoldText } from "#ui-kit/amounts/bold-text.tsx";
import { BoxedBigButton } from "#ui-kit/controls/boxed-big-button.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { Price } from "../coinpacks/price.tsx";
import classes from "./price-area.module.css";
import { VipHint } from "./vip-hint.tsx";

interface PriceAreaProps {
  /** Unknown for some sales. */
  vipPoints: number | undefined;
  onPurchase: () => void;
  /** While the game is on sale. */
  priceLabel?: ReactNode;
  /** Nothing when the store has none. */
  price?: ReactNode;
}

/** For a game that only money opens. */
export const DefaultContent = ({ vipPoints, onPurchase, priceLabel, price }: PriceAreaProps) => (
  <>
    <div className={classes["purchase-box"]}>
      {priceLabel}
      {price && <BoxedBigButton onAction={onPurchase}>{price}</BoxedBigButton>}
      <VipHint vipPoints={vipPoints ?? 0} />
    </div>
    <VipPointsInfo vipPoints={vipPoints} />
  </>
);

/** For whoever doesn't want to wait for the game's level. */
export const UnlockByLevel = ({ vipPoints, onPurchase, priceLabel, price }: PriceAreaProps) => (
  <div className={classes["unlock-by-level"]}>
    <div className={classes.bar}>
      {t("overlays.purchasableGame.buyAndPlay")}
      <div className={classes.action}>
        {priceLabel}
        <Button onAction={price ? onPurchase : undefined}>{price}</Button>
      </div>
    </div>
    <VipPointsInfo vipPoints={vipPoints} />
  </div>
);

/** What the game costs when it isn't on sale. */
export const PriceLabel = ({ price, isSmall }: { price: PriceRecord; isSmall: boolean }) => (
  <div className={classes[isSmall ? "badge-small" : "badge"]}>
    <span>
      {t(
        isSmall ? "overlays.purchasableGame.originalPriceLeft" : "overlays.purchasableGame.shortTimeSaleLeft",
      )}
      <Price price={price} />
      {t(
        isSmall
          ? "overlays.purchasableGame.originalPriceRight"
          : "overlays.purchasableGame.shortTimeSaleRight",
      )}
    </span>
  </div>
);

const VipPointsInfo = ({ vipPoints }: Pick<PriceAreaProps, "vipPoints">) =>
  vipPoints === undefined ? null : (
    <p className={classes["vip-points"]}>
      {replaceTokensWithComponents(
        phrase("vip.purchaseableslot.vippoints", { points: formatCredits(vipPoints) }),
        { bold: { component: BoldText, props: {} } },
      )}
    </p>
  );
