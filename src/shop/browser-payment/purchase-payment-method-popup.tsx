import { useEffect } from "react";
import { t } from "#core/i18n/i18n.ts";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { cancelPayment, drawPaymentForm, PAYMENT_FORM_ID } from "./open-payment.ts";
import classes from "./purchase-payment-method-popup.module.css";

/** Gives the payment provider's form its place. It goes when the payment has ended. */
export default function PurchasePaymentMethodPopup() {
  useEffect(drawPaymentForm, []);
  return (
    <PopupShellNew styles={classes} styleCSS="popup-vip" onActionCloseBtn={cancelPayment}>
      <h1>{t("browserPayment.finish")}</h1>
      <div id={PAYMENT_FORM_ID} />
    </PopupShellNew>
  );
}
