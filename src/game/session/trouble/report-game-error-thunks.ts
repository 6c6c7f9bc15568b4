import { SUPPORT_EMAIL } from "#accounts/settings/support-thunks.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { GameListThunks } from "#lobby/state/game-list-thunks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";

/** What can be wrong with a game, as the server counts it. */
export const GAME_ERROR_TEXTS = {
  black_screen: "popups.blacklisted.game.report.blackscreen",
  buttons_inactive: "popups.blacklisted.game.report.buttons",
  not_loading: "popups.blacklisted.game.report.loading",
  other: "popups.blacklisted.game.report.other",
} as const;

export type GameErrorCode = keyof typeof GAME_ERROR_TEXTS;

/** What has no name of its own, the player can write down. */
export const reportErrorFromPopup =
  (report: { gameId: number; errorCode: GameErrorCode; gameVersionId: number | undefined }): AppThunk =>
  (dispatch) => {
    const { errorCode, gameId, gameVersionId } = report;
    dispatch(GameListThunks.submitGameErrorReport(new Error(errorCode)));
    dispatch(UiActions.hidePopup("report-game-error", { gameId, gameVersionId }));
    dispatch(
      errorCode === "other"
        ? UiActions.showPopup("report-game-error-other", { email: SUPPORT_EMAIL })
        : UiActions.showPopup("report-game-error-submitted"),
    );
  };
