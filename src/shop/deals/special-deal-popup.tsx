/*
 * Shows a voucher's deal with its price, picture and remaining time, and closes when that time is
 * up. An effect registers a countdown under a key made from the deal's id and listens for its end;
 * the time on display uses the same key. Buying dispatches the purchase and closes the popup too.
 */
import { useCallback, useEffect } from "react";
import { ApiClient } from "#core/api/api-client.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { replaceToken } from "#core/utils/app-utils.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { Shine } from "#ui-kit/effects/shine.tsx";
import { CachedImage } from "#ui-kit/pictures/cached-image.tsx";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { CountdownView } from "#ui-kit/status/countdown-view.tsx";
import { useCountdown } from "#ui-kit/status/use-countdown.ts";
import { Price } from "../coinpacks/price.tsx";
import type { ActiveSpecialDeal } from "../shop-records.ts";
import { SpecialDealShop } from "../variants/special-deal-shop-thunks.ts";
import { DealContent } from "./deal-content.tsx";
import classes from "./special-deal-popup.module.css";
import { SpecialDealHelpers } from "./special-deal-selectors.ts";

/** A deal that a voucher has opened to this player, until it ends. */
export default function SpecialDealPopup({ specialDeal }: PopupProps<"special-deal">) {
  const dispatch = useAppDispatch();
  // Stays the same function until the deal changes. The effect below depends on it, so a new one
  // at each render would take the listener off and register the countdown again every time.
  const close = useCallback(
    () => dispatch(UiActions.hidePopup("special-deal", { specialDeal })),
    [dispatch, specialDeal],
  );
  useEffect(() => {
    const countdownKey = SpecialDealHelpers.getCountdownKey(specialDeal);
    // The listener goes on before the countdown is registered, so that an end that comes at once
    // isn't missed.
    CountdownRegistry.onComplete(countdownKey, close);
    CountdownRegistry.register(countdownKey, ApiClient.calculateSecondsUntil(specialDeal.expiresAt));
    // Needs the very function that was added. This takes off the listener alone; nothing here
    // stops the countdown.
    return () => CountdownRegistry.offComplete(countdownKey, close);
  }, [close, specialDeal]);
  const buy = () => {
    dispatch(SpecialDealShop.purchase(specialDeal));
    // Doesn't wait for the purchase: the popup is hidden right after the dispatch, however the
    // purchase turns out.
    close();
  };
  // The first box gets its class from what the deal holds: credits alone give
  // "special-deal-coins", credits with tickets "special-deal-dual", and no credits
  // "special-deal-tickets". A null image address becomes undefined, and the title and description
  // are there as the placeholder.
  return (
    <PopupShellNew
      styles={classes}
      styleCSS="popup-vip"
      buttonStyle="green"
      buttonContent={<Price price={specialDeal} />}
      onAction={buy}
      onActionCloseBtn={close}
    >
      <Shine />
      <DealContent deal={specialDeal} badgeStarCSS="red">
        <div className={classes[SpecialDealHelpers.getSpecialDealType(specialDeal)]} />
        <div className={classes.ribbon}>
          <span>{t("topbar.deal")}</span>
        </div>
        <header className={classes.header}>
          <CachedImage
            src={specialDeal.imageUrl ?? undefined}
            cachePath={replaceToken(ImageCachePaths.SPECIAL_DEAL_IMAGE, "specialDealId", specialDeal.id)}
            placeholder={
              <>
                <h1>{t("popups.specialdeal.title")}</h1>
                <p>{t("popups.specialdeal.description")}</p>
              </>
            }
          />
        </header>
        <TimeLeft specialDeal={specialDeal} />
      </DealContent>
    </PopupShellNew>
  );
}

function TimeLeft({ specialDeal }: { specialDeal: ActiveSpecialDeal }) {
  // The key must be the one that the popup registers. The initial value covers the first render,
  // which comes before the popup's effect has run.
  const secondsRemaining = useCountdown({
    countdownKey: SpecialDealHelpers.getCountdownKey(specialDeal),
    initialValue: ApiClient.calculateSecondsUntil(specialDeal.expiresAt),
  });
  return (
    <p className={classes["time-left"]}>
      <CountdownView secondsRemaining={secondsRemaining} />
    </p>
  );
}
