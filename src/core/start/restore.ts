/** Brings back what the last run has stored. A value must be back before the first action that would write over it. */
import { tooltipsRestore } from "#chrome/tooltips/tooltips-restore.ts";
import { slotToursRestore } from "#competitions/slot-tours/slot-tours-restore.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { videoAdsRestore } from "#device/video-ads/video-ads-restore.ts";
import { uiGameRestore } from "#game/screens/ui-game-restore.ts";
import { statisticsRestore } from "#game/session/game-statistics-restore.ts";
import { preferencesRestore } from "#game/session/preferences-restore.ts";
import { lobbyRestore } from "#lobby/lobby-restore.ts";
import { teamsRestore } from "#teams/teams-restore.ts";

type Stage = "beforeFirstScreen" | "afterSettings" | "afterLogin";

/** A feature's lines, in `*-restore.ts`. */
export type Restore = Partial<Record<Stage, AppThunk>>;

const features: readonly Restore[] = [
  lobbyRestore,
  preferencesRestore,
  slotToursRestore,
  statisticsRestore,
  teamsRestore,
  tooltipsRestore,
  uiGameRestore,
  videoAdsRestore,
];

export const restoreStoredState =
  (stage: Stage): AppThunk =>
  (dispatch) => {
    for (const { [stage]: restore } of features) if (restore) dispatch(restore);
  };
