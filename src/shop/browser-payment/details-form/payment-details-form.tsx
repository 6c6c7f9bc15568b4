/*
 * Draws the form in which the player gives a country and a phone number before paying. The
 * entries, the checks and the sending live in `useDetailsForm`; the component shows that state and
 * passes each change back through the hook's callbacks. A refusal returns the same way and decides
 * which message appears. The summary at the top reads the purchase and its game from the store on
 * its own, by the ids in the order.
 */
import { type ReactNode, useEffect, useState } from "react";
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { TooltipActions } from "#chrome/tooltips/tooltip-thunks.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import type { Order } from "#shop/purchase/purchase-records.ts";
import { PriceTag } from "#ui-kit/amounts/price-tag.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { CheckboxWithLabel } from "#ui-kit/toggles/checkbox-with-label.tsx";
import { BenefitsSummary } from "./benefits-summary.tsx";
import { CountryCodeSelect } from "./country-code-select.tsx";
import { GameSummary } from "./game-summary.tsx";
import classes from "./payment-details-form.module.css";
import { useDetailsForm } from "./use-details-form.ts";

type PaymentDetailsFormProps = { order: Order; isInEnterTransition: boolean };

/** What is wrong is told beside its field, and nothing that was typed is lost. */
export function PaymentDetailsForm({ order, isInEnterTransition }: PaymentDetailsFormProps) {
  const form = useDetailsForm(order);
  // A `refusal` of "country" or "phoneNumber" is told below its row, and "unknown" above the
  // button. For the phone number a refusal goes before the local check, so a number that looks
  // valid here can still carry an error. `isSending` likewise goes before validity in the button's
  // style, while `form.send` stays attached in all three styles.
  const { countries, refusal, isSending, isPhoneNumberValid } = form;
  // Set when the phone field first loses focus and never taken back. A half-typed number is
  // therefore not called invalid during the first entry, while later changes are judged at once.
  const [hasLeftPhoneField, setHasLeftPhoneField] = useState(false);
  // Details that are outdated from the start give false during the entrance; the value turns true
  // with the render in which the transition ends, and that sets off the effect.
  useTellOutdated(form.isOutdated && !isInEnterTransition);
  return (
    <>
      <h1 className={classes.headline}>{t("browserPayment.finish")}</h1>
      <Summary {...order} />
      <hr className={classes.hr} />
      <Row label={t("browserPayment.country")}>
        <span className={classes["input-group-country-code"]}>
          <CountryCodeSelect
            type="country"
            countries={countries}
            selected={form.country}
            onChange={form.chooseCountry}
          />
        </span>
        <TooltipPosition type="PURCHASE_PAYMENT_DETAILS_COUNTRY_NOT_ALLOWED_ANYMORE" />
        <TooltipPosition type="PURCHASE_PAYMENT_DETAILS_REASON_FOR_DATA_COLLECTION">
          <span className={classes.questionmark} />
        </TooltipPosition>
      </Row>
      {refusal === "country" && <p className={classes.error}>{t("browserPayment.country.mismatch")}</p>}
      <Row label={t("browserPayment.telephone.abbreviation")}>
        <span className={classes["input-group-calling-code"]}>
          <CountryCodeSelect
            type="callingCode"
            countries={countries}
            selected={form.callingCountry}
            onChange={form.chooseCallingCountry}
          />
        </span>
        <label className={classes["phone-number"]}>
          <input
            ref={form.phoneField}
            type="tel"
            id="phoneNumberInput"
            name="phoneNumberInput"
            autoComplete="tel-national"
            value={form.phoneNumber}
            onChange={({ target }) => form.type(target.value)}
            onFocus={form.beginToType}
            onBlur={() => setHasLeftPhoneField(true)}
          />
        </label>
      </Row>
      {refusal === "phoneNumber" || (hasLeftPhoneField && !isPhoneNumberValid) ? (
        <p className={classes.error}>
          {t(
            refusal === "phoneNumber"
              ? "browserPayment.invalidPaymentDetail"
              : "browserPayment.phoneNumber.invalid",
          )}
        </p>
      ) : (
        <p className={classes["phone-number-help-text"]}>{t("browserPayment.phoneNumber.Info")}</p>
      )}
      <hr className={classes.hr} />
      {refusal === "unknown" && <p className={classes.error}>{t("popups.unexpectedError.description")}</p>}
      <div className={classes.footer}>
        <span className={classes["save-data"]}>
          <CheckboxWithLabel
            id="saveData"
            styleCSS="checkbox-small"
            checked={form.shouldSave}
            onChange={form.toggleSave}
          >
            {t("browserPayment.save")}
          </CheckboxWithLabel>
        </span>
        <Button
          styleCSS={isSending ? "small-loading" : isPhoneNumberValid ? "small" : "small-inactive"}
          onAction={form.send}
        >
          {t("browserPayment.proceed")}
        </Button>
      </div>
    </>
  );
}

const Row = ({ label, children }: { label: string; children: ReactNode }) => (
  <div className={classes.fieldset}>
    <span className={classes.legend}>{label}</span>
    {children}
  </div>
);

/**
 * Chooses between two summaries: an order whose game is found in the store shows that game, and
 * any other shows the credits and tickets of the purchase.
 */
function Summary({ purchaseReference, gameId }: Order) {
  const purchases = useAppSelector((state) => state.get("shop").get("continuablePurchases"));
  // Hooks must run on each render, so an order without a game can't skip this one and looks up id
  // 0 instead. This relies on no game having that id.
  const game = useAppSelector(selectGameById(gameId ?? 0));
  const purchase = purchases.get(purchaseReference)?.purchase;
  // When the purchase isn't among the continuable ones, only the summary is missing and the form
  // below still works. The return has to stay behind both selectors, or the number of hooks would
  // differ between renders.
  if (!purchase) return null;
  return (
    <div className={classes.summary}>
      {game ? (
        <GameSummary purchasableGame={game} vipPoints={purchase.vipPoints} />
      ) : (
        <BenefitsSummary {...purchase} />
      )}
      <PriceTag styleCSS="price-tag-outline" price={purchase} />
    </div>
  );
}

/** Once the popup has come to rest. */
function useTellOutdated(isDue: boolean) {
  const dispatch = useAppDispatch();
  // The effect runs again only when `isDue` or `dispatch` changes, so typing in the form doesn't
  // bring the hint up anew. When `isDue` turns false, nothing is dispatched.
  useEffect(() => {
    if (isDue) dispatch(TooltipActions.show("PURCHASE_PAYMENT_DETAILS_COUNTRY_NOT_ALLOWED_ANYMORE"));
  }, [isDue, dispatch]);
}
