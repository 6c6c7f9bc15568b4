/*
 * Shows the logo, title and price of one special tour and starts that tour when the button is
 * used. The hub opens it with nothing but the tour's id, and the rest is read from the store by
 * that id. The start thunk gets the id alone, so the price shown here isn't handed on with it.
 */
import { SPACE } from "#core/constants.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { TicketAmount } from "#ui-kit/amounts/ticket-amount.tsx";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { TourBackground } from "../map/tour-background.tsx";
import { TourLogo } from "../map/tour-logo.tsx";
import { TourLife } from "../tour-life-thunks.ts";
import classes from "./confirm-tour-start.module.css";

/** Asks before tickets are spent on a special tour. */
export default function ConfirmSpecialTourStartPopup({
  tourId,
}: PopupProps<"confirm-special-slot-tour-start">) {
  const dispatch = useAppDispatch();
  // The lookup gives undefined for an id that the store doesn't hold. The popup still renders
  // then, without a title and with a cost of 0.
  const slotTour = useAppSelector((state) => state.get("slotTours").entities.get(tourId));
  // One flag for the whole slot tours state, not one for each tour. While it is set the button
  // takes its loading style.
  const isStarting = useAppSelector((state) => state.get("slotTours").isStarting);
  return (
    <PopupShellNew
      styles={classes}
      styleCSS="popup-custom-bg"
      buttonStyle={isStarting ? "small-loading" : "small"}
      buttonTextKey="popups.slotTours.confirmStart.button"
      onAction={() => dispatch(TourLife.startSpecialTour(tourId))}
      onActionCloseBtn={() => dispatch(UiActions.hidePopup("confirm-special-slot-tour-start", { tourId }))}
    >
      <TourBackground type="popup" slotTour={slotTour} />
      <h2 className={classes.header}>{slotTour?.title}</h2>
      <div className={classes.logo}>
        <TourLogo logoUrl={slotTour?.logoUrl} />
      </div>
      <div className={classes.cost}>
        {t("overlays.slotTours.hub.classicTour.spend")}
        {SPACE}
        <TicketAmount value={slotTour?.ticketCost ?? 0} />
      </div>
    </PopupShellNew>
  );
}
