/** Writes to the device's storage what an action has changed and the next run of the app shall know. */
import { isAction } from "@reduxjs/toolkit";
import { tooltipsPersistence } from "#chrome/tooltips/tooltips-persistence.ts";
import { slotToursPersistence } from "#competitions/slot-tours/slot-tours-persistence.ts";
import type { AppMiddleware } from "#core/store/root-state.ts";
import { localGamesPersistence } from "#device/local-games/local-games-persistence.ts";
import { videoAdsPersistence } from "#device/video-ads/video-ads-persistence.ts";
import { uiGamePersistence } from "#game/screens/ui-game-persistence.ts";
import { gameStatisticsPersistence } from "#game/session/game-statistics-persistence.ts";
import { preferencesPersistence } from "#game/session/preferences-persistence.ts";
import { lobbyPersistence } from "#lobby/lobby-persistence.ts";
import { profilePersistence } from "#profile/profile-persistence.ts";

/**
 * Every action is offered to each of these in turn, so several may store something for the same
 * one. A feature that is missing here writes nothing through this middleware.
 */
const tables = [
  gameStatisticsPersistence,
  lobbyPersistence,
  localGamesPersistence,
  preferencesPersistence,
  profilePersistence,
  slotToursPersistence,
  tooltipsPersistence,
  uiGamePersistence,
  videoAdsPersistence,
];

export const persistenceMiddleware: AppMiddleware =
  ({ getState }) =>
  (next) =>
  (action) => {
    // The reducers run in here. The tables must come after it, or they would store the state as it
    // was before the action.
    const result = next(action);
    // What has no text as its type, such as a thunk, is passed on but not offered to the tables.
    if (isAction(action)) for (const persist of tables) persist(getState(), action);
    return result;
  };
