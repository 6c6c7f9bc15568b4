/*
 * Offers two buttons over the game: a deal, and the coin packs. An active special deal from the
 * store replaces the button of the daily deal and brings its own countdown, while the coin pack
 * button is always there and merely glows when the game reports too few credits. Both open as
 * overlays through dispatched actions.
 */
import { SpecialDealCountdown } from "#chrome/top-bar/special-deal-countdown.tsx";
import { ApiClient } from "#core/api/api-client.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectGameStateName } from "#game/bridge/game-wrapper-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { activeSpecialDeal, SpecialDealHelpers } from "#shop/deals/special-deal-selectors.ts";
import { ShopOverlayActions } from "#shop/shop-overlay-thunks.ts";
import type { ActiveSpecialDeal } from "#shop/shop-records.ts";
import { useSeenVoucher } from "#shop/vouchers/use-seen-voucher.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { useCountdown } from "#ui-kit/status/use-countdown.ts";
import classes from "./shop-buttons.module.css";

/** The ways into the shop that don't lead out of the game. A deal of the player's own takes the place of the daily one. */
export function ShopButtons() {
  const dispatch = useAppDispatch();
  const specialDeal = useAppSelector(activeSpecialDeal);
  // Follows what the game reports and doesn't compare credits with the bet here, so the glow ends
  // as soon as the game leaves that state.
  const isOutOfCredits = useAppSelector(selectGameStateName) === "NotEnoughCredits";
  return (
    <div className={classes.buttons}>
      {specialDeal ? (
        <SpecialDealButton specialDeal={specialDeal} />
      ) : (
        <TouchClick sound="button" onAction={() => dispatch(UiActions.showPopup("shop-hot-deal"))}>
          <span className={classes["hot-deal"]} />
        </TouchClick>
      )}
      <TouchClick sound="button" onAction={() => dispatch(ShopOverlayActions.showCoinpacks())}>
        <span className={classes[isOutOfCredits ? "shop-glow" : "shop"]} />
      </TouchClick>
    </div>
  );
}

/** Its time comes out from behind it once the server has begun to count. */
function SpecialDealButton({ specialDeal }: { specialDeal: ActiveSpecialDeal }) {
  const dispatch = useAppDispatch();
  const { expiresAt, voucherId, wasVoucherSeen } = specialDeal;
  // Having the button on screen is what reports the voucher as seen; the player needn't touch it.
  // The label waits for the flag in the deal itself, and so for the store to be updated.
  useSeenVoucher(voucherId);
  // Runs even while the label is hidden, because a hook can't depend on a condition. Its value
  // merely picks the direction of movement: above 0 the label slides out to the left, and at 0 it
  // goes back to the right. The time itself is drawn by the countdown component inside.
  const secondsRemaining = useCountdown({
    countdownKey: SpecialDealHelpers.getCountdownKey(specialDeal),
    initialValue: ApiClient.calculateSecondsUntil(expiresAt),
  });
  return (
    <TouchClick
      sound="button"
      onAction={() => dispatch(UiActions.showPopup("special-deal", { specialDeal }))}
    >
      {wasVoucherSeen && (
        <span className={classes.label}>
          <span className={classes[secondsRemaining > 0 ? "move-left" : "move-right"]}>
            <SpecialDealCountdown styleCSS="slot-ui" specialDeal={specialDeal} />
          </span>
        </span>
      )}
      <span className={classes[SpecialDealHelpers.getSpecialDealType(specialDeal)]} />
    </TouchClick>
  );
}
