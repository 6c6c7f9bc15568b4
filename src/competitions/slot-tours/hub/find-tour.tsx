/*
 * Lets the player choose a ticket cost between the minimum and a personal limit, then opens the
 * confirm popup with that cost. The chosen value lives in component state and is also reported to
 * the store, whose last value is the first choice on the next mount. With a current tour, the
 * slider, the notes and the price give way to a button that leads to the tour's map.
 */
import { useState } from "react";
import { MIN_TOUR_COST } from "#core/constants.ts";
import { t } from "#core/i18n/i18n.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { TicketAmount } from "#ui-kit/amounts/ticket-amount.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { SlotTourUiThunks } from "../slot-tours-ui-thunks.ts";
import classes from "./find-tour.module.css";
import { FindTourInfoText } from "./find-tour-info-text.tsx";
import { TicketSlider } from "./ticket-slider.tsx";

/** The classic tour: how many tickets may it cost? Whoever is on a tour is led to that one. */
export function FindTour({ hasCurrentTour }: { hasCurrentTour: boolean }) {
  const dispatch = useAppDispatch();
  const { tickets, currentTicketsLimit } = useAppSelector(selectCurrentUser);
  // A missing limit counts as 0 and is raised to the minimum, so the slider's maximum never falls
  // below its minimum.
  const userTicketLimit = Math.max(MIN_TOUR_COST, currentTicketsLimit ?? 0);
  const { maximumSpendableTicketSteps } = useAppSelector(selectSettings).slotTour;
  // Integer keys are listed in ascending order, so the last value belongs to the highest step: {
  // 1: 20, 2: 100 } gives 100. Without any steps the player's own limit stands in, and nothing is
  // locked.
  const spendableTicketLimit = Object.values(maximumSpendableTicketSteps).at(-1) ?? userTicketLimit;
  const isSliderLocked = spendableTicketLimit !== userTicketLimit;

  const lastValue = useAppSelector((state) => state.get("uiSlotTours").sliderValue);
  // Runs on the first render only, so a later change of tickets doesn't move the slider. The
  // minimum is applied last and wins: 3 tickets with a minimum of 5 start at 5, more than the
  // player has, which is when the note about missing tickets shows.
  const [value, setValue] = useState(() =>
    Math.max(MIN_TOUR_COST, Math.min(lastValue ?? tickets, userTicketLimit)),
  );
  const hasEnoughTickets = tickets >= value;
  // This is 0 when the limit equals the minimum. The track is then drawn full instead of dividing
  // by zero. Otherwise, with a minimum of 5 and a limit of 20, a value of 12 fills 7 of 15, about
  // 47%.
  const range = userTicketLimit - MIN_TOUR_COST;
  return (
    <div className={classes.container}>
      {!hasCurrentTour && (
        <FindTourInfoText hasEnoughTickets={hasEnoughTickets} isSliderLocked={isSliderLocked} />
      )}
      <div className={classes["range-slider-area"]}>
        {hasCurrentTour ? (
          <div className={classes["text-already-playing"]}>{t("popups.slotTours.switchTour.headline")}</div>
        ) : (
          <TicketSlider
            value={value}
            userTicketLimit={userTicketLimit}
            isSliderLocked={isSliderLocked}
            backgroundSize={`${range ? (100 * (value - MIN_TOUR_COST)) / range : 100}% 100%`}
            setSliderValue={(next) => {
              setValue(next);
              dispatch(SlotTourUiThunks.changeSliderValue(next));
            }}
          />
        )}
      </div>
      <div className={classes.checkout}>
        {hasCurrentTour ? (
          <Button styleCSS="small" onAction={() => dispatch(SlotTourUiThunks.openTourMapFromHub())}>
            {t("popups.slotTours.switchTour.button")}
          </Button>
        ) : (
          <>
            <div className={classes.price}>
              {t("overlays.slotTours.hub.classicTour.spend")} <TicketAmount value={value} />
            </div>
            <Button
              styleCSS={hasEnoughTickets ? "small" : "small-inactive"}
              onAction={() =>
                dispatch(UiActions.showPopup("confirm-standard-slot-tour-start", { ticketCost: value }))
              }
            >
              {t("overlays.slotTours.hub.classicTour.findButton")}
            </Button>
          </>
        )}
      </div>
    </div>
  );
}
