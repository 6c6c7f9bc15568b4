/** A new level's bonus is the player's. Now there is time for what else the level has opened. */
import { isGuestAccount } from "#accounts/connect/profiles-state.ts";
import { HINT_LEVEL } from "#core/constants.ts";
import type { SettingsRecord } from "#core/settings/settings-records.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import type { OverlayType } from "#overlays/ui-records.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { celebrateNextLevel, learnLevel } from "./celebrate-level-thunks.ts";

/** Further levels may wait to be celebrated. */
export const goOnWithLevel =
  (levelId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(announceNews(levelId));
    await dispatch(learnLevel(levelId));
    await dispatch(celebrateNextLevel());
  };

/** What a level may open, and the screen that this leads to. What is opened last shows first. */
const news: readonly {
  type: Extract<OverlayType, "new-shop-level" | "slot-tours-unlocked" | "team-missions-unlocked">;
  comesWith: (settings: SettingsRecord, levelId: number) => boolean;
}[] = [
  {
    type: "new-shop-level",
    comesWith: ({ application }, levelId) => application.shopBoundaries.includes(levelId),
  },
  {
    type: "slot-tours-unlocked",
    comesWith: ({ slotTour }, levelId) => slotTour.minimumUserLevel === levelId,
  },
  {
    type: "team-missions-unlocked",
    comesWith: ({ teamMissions }, levelId) => teamMissions.minLevel === levelId,
  },
];

const announceNews =
  (levelId: number): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    // The higher the level, the more there is to lose without an account.
    if (isGuestAccount(state) && levelId >= HINT_LEVEL)
      dispatch(UiActions.showOverlay("register-required-info"));
    const settings = selectSettings(state);
    for (const { type, comesWith } of news) {
      if (comesWith(settings, levelId)) dispatch(UiActions.showOverlay(type));
    }
  };
