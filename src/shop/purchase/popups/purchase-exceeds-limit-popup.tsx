/*
 * Says what is left of the limit and what the wanted purchase costs, and has a single button that
 * hides the popup. Amounts and price come with the props, while the lowest coin pack price is read
 * from the shop's state.
 */
import { getPurchaseExceedsLimitEmailProfileText } from "#core/i18n/text-builders.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { ShopSelectors } from "#shop/shop-selectors.ts";
import { PopupTemplate } from "#ui-kit/popups/popup-template.tsx";

/** The purchase would pass the limit that the player, or support, has set for the month. */
export default function PurchaseExceedsLimitPopup(props: PopupProps<"purchase-exceeds-limit">) {
  const { leftToSpend, limitCurrency, purchaseInformation } = props;
  const dispatch = useAppDispatch();
  // The text builder takes this as an optional last argument; the popup for unregistered players
  // calls it without one.
  const lowestPrice = useAppSelector(ShopSelectors.lowestCoinpackPrice);
  const data = { leftToSpend, limitCurrency, purchaseInformation };
  return (
    <PopupTemplate
      titleKey="popups.purchaseExceedsLimit.title"
      message={getPurchaseExceedsLimitEmailProfileText(
        leftToSpend,
        limitCurrency,
        purchaseInformation,
        lowestPrice,
      )}
      buttonTextKey="common.ok"
      onAction={() => dispatch(UiActions.hidePopup("purchase-exceeds-limit", data))}
    />
  );
}
