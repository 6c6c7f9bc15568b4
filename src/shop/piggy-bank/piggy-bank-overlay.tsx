/*
 * Draws the piggy bank with its savings and decides what the player can do with it. A paid
 * purchase that still has to be completed comes first, then a lock, and only then the fill level
 * with the offer or the minimum still to be reached. Exactly one of these three shows at a time,
 * and their buttons hand over to the purchase thunks.
 */
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { PriceTag } from "#ui-kit/amounts/price-tag.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { BenefitAppendix } from "../deals/benefit-appendix.tsx";
import { findPaidPurchase } from "../purchase/continuable-purchases-selectors.ts";
import { isPurchaseOnTheWay } from "../purchase/purchase-to-collect-selectors.ts";
import { StorePurchaseFlow } from "../purchase/store-purchase-flow.ts";
import type { PiggyBankRecord } from "../shop-records.ts";
import { PiggyBankShop } from "../variants/piggy-bank-shop-thunks.ts";
import { FillLevel } from "./fill-level.tsx";
import classes from "./piggy-bank-overlay.module.css";
import { PiggyWithBackground } from "./piggy-with-background.tsx";
import { SavedCredits } from "./saved-credits.tsx";
import { WarningInfo } from "./warning-info.tsx";

/** In whole percent: it is full only when nothing more goes in. */
const getFillLevel = ({ savedCredits, maxCredits }: PiggyBankRecord) =>
  maxCredits ? Math.floor((savedCredits / maxCredits) * 100) : 0;

/** How much is saved, and whether it can be had now. */
export function PiggyBankOverlay({ piggyBank }: { piggyBank: PiggyBankRecord }) {
  // Only an explicit false in enabled locks the piggy bank; null or undefined leaves it open.
  const { savedCredits, enabled, requiredMinimumFillPercentage, purchaseReferenceInInitiatedState } =
    piggyBank;
  // While it is on its way, the player only has to wait.
  const paidReference = useAppSelector((state) =>
    isPurchaseOnTheWay(state) ? undefined : findPaidPurchase(state, piggyBank)?.reference,
  );
  // Rounding down keeps the minimum strict: 99 of 1000 gives 9 and misses a minimum of 10, while
  // 100 gives 10 and brings the offer. A maxCredits of 0 gives 0 instead of a division by zero.
  const fillLevel = getFillLevel(piggyBank);
  // The coins depend on savedCredits and not on the percentage, so even savings that round down to
  // 0 percent drop coins. At 100 the heap replaces them. A missing minimum counts as 0, so even an
  // empty piggy bank then gets the offer.
  return (
    <PiggyWithBackground isFull={fillLevel >= 100} isSaving={savedCredits > 0 && fillLevel < 100}>
      <SavedCredits credits={savedCredits} />
      {paidReference && <PaidPurchase reference={paidReference} />}
      {!paidReference && enabled === false && <Lock reference={purchaseReferenceInInitiatedState} />}
      {!paidReference && enabled !== false && (
        <>
          <div className={classes["new-level"]}>
            <TooltipPosition type="PIGGY_BANK_NEW_LEVEL" />
          </div>
          <FillLevel fillLevel={fillLevel} />
          {fillLevel >= (requiredMinimumFillPercentage ?? 0) ? (
            <Offer piggyBank={piggyBank} />
          ) : (
            <p className={classes["minimum-fill-level"]}>
              {t("overlays.piggyBank.minFillLevelRequired", {
                requiredMinimumFillPercentage: requiredMinimumFillPercentage ?? 0,
              })}
            </p>
          )}
        </>
      )}
    </PiggyWithBackground>
  );
}

/** What was saved has its price already, and has not come. */
function PaidPurchase({ reference }: { reference: string }) {
  const dispatch = useAppDispatch();
  // Takes up the purchase with this reference, where Offer would begin a new one.
  const complete = () => dispatch(StorePurchaseFlow.resumeContinuablePurchase(reference));
  return (
    <WarningInfo message={t("popups.openPurchaseOpen.close.text")}>
      <div className={classes.complete}>
        <Button styleCSS="green" onAction={complete}>
          {t("popups.openPurchaseOpen.close.close")}
        </Button>
      </div>
    </WarningInfo>
  );
}

/** A purchase that was opened somewhere keeps the piggy bank locked, unless the player says that nothing was bought. */
function Lock({ reference }: { reference: string | null | undefined }) {
  const dispatch = useAppDispatch();
  // Without a reference there is no purchase to name for cancelling, so onUnlock stays undefined
  // and WarningInfo shows the message alone.
  const unlock = reference ? () => dispatch(PiggyBankShop.cancelPiggyBankPurchase(reference)) : undefined;
  return <WarningInfo message={t("popups.openPurchaseOpen.support.text")} onUnlock={unlock} />;
}

/**
 * The record serves only for the price and the VIP points shown; the purchase thunk is dispatched
 * without it.
 */
function Offer({ piggyBank }: { piggyBank: PiggyBankRecord }) {
  const dispatch = useAppDispatch();
  return (
    <div className={classes.offer}>
      <Button styleCSS="green" onAction={() => dispatch(PiggyBankShop.purchasePiggyBank())}>
        {t("overlays.piggyBank.breakNow")}
      </Button>
      <PriceTag price={piggyBank}>{t("common.only")}</PriceTag>
      <p className={classes.benefits}>
        <BenefitAppendix vipPoints={piggyBank.vipPoints} />
      </p>
    </div>
  );
}
