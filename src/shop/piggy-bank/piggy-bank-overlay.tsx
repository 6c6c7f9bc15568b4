import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import type { PiggyBankRecord } from "#core/data/shop-records.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { PriceTag } from "#ui-kit/amounts/price-tag.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { BenefitAppendix } from "../deals/benefit-appendix.tsx";
import { isKnownAsPaid } from "../purchase/continuable-purchases-selectors.ts";
import { StorePurchaseFlow } from "../purchase/store-purchase-flow.ts";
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
  const { savedCredits, enabled, requiredMinimumFillPercentage } = piggyBank;
  const fillLevel = getFillLevel(piggyBank);
  return (
    <PiggyWithBackground isFull={fillLevel >= 100} isSaving={savedCredits > 0 && fillLevel < 100}>
      <SavedCredits credits={savedCredits} />
      {enabled === false ? (
        <OpenPurchase reference={piggyBank.purchaseReferenceInInitiatedState} />
      ) : (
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

/** It keeps the piggy bank locked: the player completes it, or says that nothing was bought. */
function OpenPurchase({ reference }: { reference: string | null | undefined }) {
  const dispatch = useAppDispatch();
  const isPaid = useAppSelector((state) => !!reference && isKnownAsPaid(state, reference));
  if (!reference) return <WarningInfo message={t("popups.openPurchaseOpen.support.text")} />;
  return isPaid ? (
    <WarningInfo
      message={t("popups.openPurchaseOpen.close.text")}
      wayOut={{
        answer: t("popups.openPurchaseOpen.close.close"),
        onAction: () => dispatch(StorePurchaseFlow.resumeContinuablePurchase(reference)),
      }}
    />
  ) : (
    <WarningInfo
      message={t("popups.openPurchaseOpen.support.text")}
      wayOut={{
        question: t("overlays.piggyBank.forceUnlock.text"),
        answer: t("overlays.piggyBank.forceUnlock.button"),
        onAction: () => dispatch(PiggyBankShop.cancelPiggyBankPurchase(reference)),
      }}
    />
  );
}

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
