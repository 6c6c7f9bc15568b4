/** The player collects what a new level brings, and hears what else it has opened. */
import { isKnownGuest } from "#accounts/connect/profiles-state.ts";
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import { ConnectBonusClaims } from "#bonuses/connect-bonus-claims-thunks.ts";
import { HINT_LEVEL } from "#core/constants.ts";
import type { SettingsRecord } from "#core/data/settings-records.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import type { OverlayType } from "#overlays/ui-records.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { AvatarThunks } from "../avatars/avatars-thunks.ts";
import { celebrateNextLevel, learnLevel } from "./celebrate-level-thunks.ts";

export const collectLevelUp =
  (
    { id, userLevelId, avatarDropId }: BonusRecord<"level_up">,
    shouldSetMaxBet: boolean,
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!(await dispatch(ConnectBonusClaims.claimLevelUpAndSetMaxBet(id, shouldSetMaxBet)))) return;
    // From now on the way to the profile counts them.
    if (avatarDropId) dispatch(AvatarThunks.fetchUserAvatars());
    dispatch(announceNews(userLevelId));
    await dispatch(learnLevel(userLevelId));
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
    if (isKnownGuest(state) && levelId >= HINT_LEVEL)
      dispatch(UiActions.showOverlay("register-required-info"));
    const settings = selectSettings(state);
    for (const { type, comesWith } of news) {
      if (comesWith(settings, levelId)) dispatch(UiActions.showOverlay(type));
    }
  };
