/*
 * Draws one button whose look, content and popup all follow from a single value in the store, the
 * active special deal. When a voucher opens a deal or the deal goes away, the next render switches
 * all three together.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { activeSpecialDeal, getDealType } from "#shop/deals/special-deal-selectors.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import classes from "./header-button.module.css";
import { SpecialDealIcon } from "./special-deal-icon.tsx";

/** The deal that a voucher has opened for the player, or else the one that is there for everybody. */
export function DealsButton() {
  const dispatch = useAppDispatch();
  const specialDeal = useAppSelector(activeSpecialDeal);
  // Closes over the same specialDeal as the markup, so a tap opens what the button shows; the
  // special popup gets the deal along as its data.
  const openDeal = () =>
    dispatch(
      specialDeal
        ? UiActions.showPopup("special-deal", { specialDeal })
        : UiActions.showPopup("shop-hot-deal"),
    );
  return (
    <TouchClick nodeName="div" sound="button" onAction={openDeal}>
      <div className={classes[getDealType(specialDeal)]}>
        {specialDeal ? (
          <SpecialDealIcon specialDeal={specialDeal} />
        ) : (
          <>
            <span className={classes["deal-icon"]} />
            {t("topbar.bestdeal")}
          </>
        )}
      </div>
    </TouchClick>
  );
}
