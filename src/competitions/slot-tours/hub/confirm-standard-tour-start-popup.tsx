/*
 * Shows the price that was chosen on the hub's slider and starts a classic tour for it. The cost
 * comes in as a prop and not from the store, so the number shown is the same one that goes to the
 * start thunk, even if the slider's stored value changes meanwhile. Closing passes the same cost
 * along with the popup's name.
 */
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { TicketAmount } from "#ui-kit/amounts/ticket-amount.tsx";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { TourLife } from "../tour-life-thunks.ts";
import classes from "./confirm-tour-start.module.css";

/** Asks before tickets are spent on a classic tour. */
export default function ConfirmStandardTourStartPopup({
  ticketCost,
}: PopupProps<"confirm-standard-slot-tour-start">) {
  const dispatch = useAppDispatch();
  // Switches the button to its loading style while a start is under way. The special tour's popup
  // reads the same flag.
  const isStarting = useAppSelector((state) => state.get("slotTours").isStarting);
  return (
    <PopupShellNew
      styles={classes}
      styleCSS="popup-tour"
      buttonStyle={isStarting ? "small-loading" : "small"}
      buttonTextKey="popups.slotTours.confirmStart.button"
      onAction={() => dispatch(TourLife.startStandardTour(ticketCost))}
      onActionCloseBtn={() =>
        dispatch(UiActions.hidePopup("confirm-standard-slot-tour-start", { ticketCost }))
      }
    >
      <h1>{t("popups.slotTours.confirmStart.headline")}</h1>
      <div className={classes.description}>
        <p>
          <Markup
            text="popups.slotTours.confirmStart.description"
            spans={{ tickets: () => <TicketAmount key="tickets" value={ticketCost} /> }}
          />
        </p>
      </div>
    </PopupShellNew>
  );
}
