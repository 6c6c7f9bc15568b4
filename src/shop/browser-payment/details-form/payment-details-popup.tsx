/*
 * Turns the popup's props into one order that both ways out share: the form gets it to continue
 * the purchase with, and the close button dispatches the thunk that closes the popup and rejects
 * the waiting promise for it. No state is kept here; what the player enters lives in the form.
 */
import { useAppDispatch } from "#core/store/hooks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { PopupTemplateVip } from "#ui-kit/popups/popup-template-vip.tsx";
import { PaymentDetailsQuestion } from "../ask-payment-details-thunks.ts";
import { PaymentDetailsForm } from "./payment-details-form.tsx";
import classes from "./payment-details-popup.module.css";

/** Asks for what the game server must know of a player who pays in the browser. */
export default function PaymentDetailsPopup(props: PopupProps<"purchase-payment-details">) {
  const { product, purchaseReference, gameId, isInEnterTransition } = props;
  const order = { product, purchaseReference, gameId };
  const dispatch = useAppDispatch();
  return (
    <PopupTemplateVip
      styles={classes}
      onActionCloseBtn={() =>
        dispatch(PaymentDetailsQuestion.closePopupAndRejectPaymentDetailsPromise(order))
      }
    >
      <PaymentDetailsForm order={order} isInEnterTransition={isInEnterTransition} />
    </PopupTemplateVip>
  );
}
