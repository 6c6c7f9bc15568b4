/** Keeps the game in the frame in step with what lies over it and with what the player has set. */
import { isAction } from "@reduxjs/toolkit";
import {
  errorMaintenance,
  errorMultipleSessions,
  errorUnauthorized,
  errorUnexpected,
} from "#core/errors/error-actions.ts";
import { actionTable } from "#core/state/action-table.ts";
import type { AppMiddleware, RootState } from "#core/store/root-state.ts";
import { systemAppPause } from "#core/system/system-actions.ts";
import { Emitter } from "#core/utils/emitter.ts";
import { vibrate } from "#device/vibration.ts";
import { isPanelOpen } from "#game/screens/ui-game-state.ts";
import { isGameEmbedded } from "#game/session/game-play-state.ts";
import { PreferencesSlice, selectPreference } from "#game/session/preferences-state.ts";
import {
  INGAME_SHOWABLE_OVERLAY_TYPES,
  INGAME_SHOWABLE_POPUP_TYPES,
  POINTER_TRANSPARENT_OVERLAY_TYPES,
} from "#overlays/place-lists.ts";
import { overlay, popup } from "#overlays/shown-selectors.ts";
import { onShowChange, overlayShow, popupShow } from "#overlays/ui-actions.ts";
import type { OverlayType } from "#overlays/ui-records.ts";
import { GameWrapper } from "./game-wrapper.ts";
import { hasNoCredits, selectIsInBonusGame } from "./game-wrapper-state.ts";
import { wrapperVibrate } from "./wrapper-actions.ts";

export const gameBridgeEvents = new Emitter<{ NO_CREDITS: [] }>();

/** Celebrations of what the game has just won: it goes on drawing under them. */
const OVERLAYS_OF_THE_GAME: readonly OverlayType[] = [...POINTER_TRANSPARENT_OVERLAY_TYPES, "level-up"];

export const gameBridgeMiddleware: AppMiddleware =
  ({ dispatch, getState }) =>
  (next) =>
  (action) => {
    const wasStranded = isStranded(getState());
    const wasInterrupted = isInterrupted(getState());
    const result = next(action);
    const state = getState();
    if (!isAction(action) || !isGameEmbedded(state)) return result;

    updateRendering(state);
    react(state, action);
    if (!wasInterrupted && isInterrupted(state)) {
      GameWrapper.stopAutoplay();
      // The game stands still under it. A quick finger may have begun the next spin, which is seen afterwards.
      if (isCovered(state)) dispatch(onShowChange({ overlay: overlay(state), popup: popup(state) }));
    }
    if (!wasStranded && isStranded(state)) gameBridgeEvents.emit("NO_CREDITS");
    return result;
  };

/** The player can't spin any more, and isn't looking at anything else, such as the shop. */
const isStranded = (state: RootState) =>
  hasNoCredits(state) && !overlay(state) && !popup(state) && !isPanelOpen(state);

/** What has waited for the end of a spin has its turn. Some games would go on betting under it. */
function isInterrupted(state: RootState) {
  const [shownOverlay, shownPopup] = [overlay(state), popup(state)];
  return (
    (shownOverlay && INGAME_SHOWABLE_OVERLAY_TYPES.includes(shownOverlay.type)) ||
    (shownPopup && INGAME_SHOWABLE_POPUP_TYPES.includes(shownPopup.type))
  );
}

function isCovered(state: RootState) {
  const shownOverlay = overlay(state);
  const isOfTheGame = !shownOverlay || OVERLAYS_OF_THE_GAME.includes(shownOverlay.type);
  return !isOfTheGame || popup(state) !== undefined;
}

function updateRendering(state: RootState) {
  if (isCovered(state)) GameWrapper.pauseRendering();
  else if (!overlay(state)) GameWrapper.resumeRendering();
}

const react = actionTable<RootState>((on) => {
  on(systemAppPause, () => GameWrapper.onAppPause());
  on(popupShow, (state, { type }) => {
    // It waits until the bonus game is over.
    if (selectIsInBonusGame(state) && INGAME_SHOWABLE_POPUP_TYPES.includes(type)) return;
    GameWrapper.stopAutoplay();
  });
  on(overlayShow, (_, { type }) => {
    if (!POINTER_TRANSPARENT_OVERLAY_TYPES.includes(type)) GameWrapper.stopAutoplay();
  });
  on([errorMaintenance, errorMultipleSessions, errorUnauthorized, errorUnexpected], () =>
    GameWrapper.stopAutoplay(),
  );

  on(PreferencesSlice.actions.toggle, (state, { key }) => {
    const isOn = selectPreference(key)(state);
    if (key === "gamble") GameWrapper.changeGambleSetting(isOn);
    if (key === "soundEffects") GameWrapper.toggleSound(isOn);
  });
  on(wrapperVibrate, (state, { duration }) => {
    if (selectPreference("vibration")(state)) vibrate(duration);
  });
});
