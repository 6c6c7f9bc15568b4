/*
 * Tells an unregistered player how much can still be spent, and leads to registering. The text
 * depends on a factor, which is how many whole maximum bets the bonus for connecting an e-mail is
 * worth. Both buttons hide the popup, and the main one then asks for an account as well.
 */
import images from "#accounts/connect/register-required-images.module.css";
import { t } from "#core/i18n/i18n.ts";
import { getPurchaseExceedsLimitEmailProfileText } from "#core/i18n/text-builders.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { selectLevel } from "#profile/level-state.ts";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { shopAccountRequiredForPurchase } from "../purchase-actions.ts";
import { getPurchaseExceedsLimitNoEmailProfileText } from "./exceeded-limit-text.tsx";
import classes from "./purchase-exceeds-default-unregistered-limit-popup.module.css";

type LimitProps = PopupProps<"purchase-exceeds-default-unregistered-limit">;

/** Players who have not registered can spend less. Registering raises the limit, and brings a bonus. */
export default function PurchaseExceedsDefaultUnregisteredLimitPopup({ popupType, ...props }: LimitProps) {
  // The popup's type is taken out of the props above, and close needs it to name the popup to
  // hide.
  const { leftToSpend, limitCurrency, purchaseInformation } = props;
  const dispatch = useAppDispatch();
  // With a bonus of 30,000 and a maximum bet of 10,000 the factor below is 3, and the text
  // promises it. A bonus of 5,000 gives 0, and the plain text is used, as it is when either value
  // is missing.
  const { emailConnectBonusCredits = 0, maxBet } = useAppSelector(selectLevel);
  // As a fixed tuple it can be spread into both text functions, which take these three values
  // first and in this order.
  const limit = [leftToSpend, limitCurrency, purchaseInformation] as const;
  // On high levels the bonus is no argument any more.
  const factor = maxBet ? Math.floor(emailConnectBonusCredits / maxBet) : 0;
  const close = () =>
    dispatch(UiActions.hidePopup(popupType, { leftToSpend, limitCurrency, purchaseInformation }));
  const register = () => {
    close();
    dispatch(shopAccountRequiredForPurchase());
  };
  return (
    <PopupShellNew
      styles={classes}
      styleCSS="popup-default"
      buttonTextKey="popups.login.registerHint.button"
      onAction={register}
      onActionCloseBtn={close}
    >
      <h1>{t("popups.purchaseExceedsLimit.title")}</h1>
      <div className={classes["image-container"]}>
        <div className={images.container}>
          <div className={images["new-account"]} />
          <div className={images["arrow-right"]} />
          <div className={images.purse} />
        </div>
      </div>
      <p className={classes.message}>
        {factor
          ? getPurchaseExceedsLimitNoEmailProfileText(...limit, factor)
          : getPurchaseExceedsLimitEmailProfileText(...limit)}
      </p>
    </PopupShellNew>
  );
}
