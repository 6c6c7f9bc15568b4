/** Slot tours, slot battles, spin-offs and arcade rooms. */
import { SlotTourUiThunks } from "#competitions/slot-tours/slot-tours-ui-thunks.ts";
import { TourLife } from "#competitions/slot-tours/tour-life-thunks.ts";
import { phrase } from "#core/i18n/i18n.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { type GenericPopups, hide, OKAY } from "./generic-popup.ts";
import slotBattleOver from "./slot-battle-over.module.css";

/**
 * `hide` is passed the popup's own type and data because an open popup is found by comparing both
 * by value; changed data would match nothing and leave it open.
 */
export const competitionPopups = {
  "end-slot-tour-confirmation": {
    titleKey: "popups.slotTours.endTour.headline",
    messageKey: "popups.slotTours.endTour.description",
    buttonTextKey: "popups.slotTours.endTour.button.play.on",
    onAction: hide,
    buttonSecondTextKey: "popups.slotTours.endTour.button.end",
    // Has no `hide` of its own, unlike the button that plays on.
    onSecondAction: (_type, _data, dispatch) => dispatch(TourLife.endTour()),
  },
  "already-playing-slot-tour": {
    titleKey: "popups.slotTours.switchTour.headline",
    messageKey: "popups.slotTours.switchTour.description",
    buttonTextKey: "popups.slotTours.switchTour.button",
    // Opens before it hides. Should opening already have dropped this popup, `hide` finds no match
    // and leaves the stack as it is.
    onAction(type, data, dispatch) {
      dispatch(SlotTourUiThunks.openTourMapFromHub());
      hide(type, data, dispatch);
    },
    onActionCloseBtn: hide,
  },
  "tour-not-enough-tickets": {
    ...OKAY,
    titleKey: "overlays.slotTours.hub.classicTour.notEnoughTickets",
    messageKey: "popups.slotTours.notEnoughTickets.description",
  },
  "tour-goal-session-info": {
    titleKey: "popups.slotTours.goalSessionInfo.headline",
    messageKey: "popups.slotTours.goalSessionInfo.description",
    buttonTextKey: "popups.slotTours.switchTour.button",
    // A map that is already open with the same data isn't added twice and keeps its place on the
    // stack, even below another overlay.
    onAction(type, data, dispatch) {
      hide(type, data, dispatch);
      dispatch(UiActions.showOverlay("slot-tours-map"));
    },
    buttonSecondTextKey: "popups.slotTours.endTour.button.play.on",
    // Closes the map as well as the popup. Without data, this matches only a map that was opened
    // without any, and does nothing if there is none.
    onSecondAction(type, data, dispatch) {
      hide(type, data, dispatch);
      dispatch(UiActions.hideOverlay("slot-tours-map"));
    },
  },
  "tour-goal-already-completed": {
    ...OKAY,
    titleKey: "popups.slotTours.goalAlreadyCompleted.title",
    // Reads `gameTitle` from the popup's data, so whoever opens this popup has to pass it along
    // for the message to name the game.
    getMessage: ({ gameTitle }) => phrase("popups.slotTours.goalAlreadyCompleted", { gameTitle }),
  },
  "slot-battle-over": {
    ...OKAY,
    styles: slotBattleOver,
    styleCSS: "popup-custom-bg",
    titleKey: "popups.slotbattle.close.title",
    messageKey: "popups.slotbattle.close.text",
  },
  "no-slot-battle-running": {
    ...OKAY,
    styles: slotBattleOver,
    styleCSS: "popup-custom-bg",
    titleKey: "popups.slotbattle.inbound.error",
  },
  "no-spin-off-running": {
    ...OKAY,
    titleKey: "error.title",
    messageKey: "popups.spinOff.inbound.error",
  },
  "arcade-room-submission-error": {
    ...OKAY,
    titleKey: "popups.ArcadeRoom.submission.error.header",
    messageKey: "popups.ArcadeRoom.submission.error.body",
  },
} satisfies GenericPopups;
