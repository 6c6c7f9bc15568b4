/** The way into a game whose package is there. */
import { formatYearMonthDay } from "#core/i18n/formats.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectPlayableGameVersions } from "#device/local-games/game-version-selectors.ts";
import { LocalGameFiles } from "#device/local-games/local-game-files.ts";
import { LocalGameSelectors } from "#device/local-games/local-game-selectors.ts";
import { selectLocalGame } from "#device/local-games/local-game-state.ts";
import { presentGame } from "#lobby/highlight/present-game-thunks.ts";
import { GameFeatureSelectors } from "#lobby/state/game-features-selectors.ts";
import { highlightGameHide } from "#lobby/state/game-highlight-actions.ts";
import { GameSelectors } from "#lobby/state/game-selectors.ts";
import { uiHideAll } from "#overlays/ui-actions.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { GamePlayActions } from "./game-play-actions.ts";
import { isGameEmbedded, selectGamePlayGameId, selectGameSessionData } from "./game-play-state.ts";
import type { GameStart } from "./game-session-records.ts";

/** A game that can't start yet is presented instead, with what it takes. */
export const enter =
  (start: GameStart): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { gameId, gameStartOrigin, gameMode, position } = start;
    dispatch(highlightGameHide());
    const state = getState();
    if (selectGamePlayGameId(state) === gameId && selectGameSessionData(state)?.gameMode === gameMode) {
      dispatch(UiActions.hideCurrentOverlay());
      return;
    }
    if (GameSelectors.notSupportedGameIds(state).includes(gameId)) {
      dispatch(UiActions.showPopup("game-not-supported", { gameId }));
      return;
    }
    const gameVersion = selectPlayableGameVersions(state)[gameId];
    const isOpen =
      GameSelectors.playable(state).includes(gameId) || GameFeatureSelectors.perGameId(state).has(gameId);
    if (!gameVersion || LocalGameSelectors.status(state)[gameId] !== "AVAILABLE" || !isOpen) {
      return dispatch(presentGame(start));
    }

    dispatch(uiHideAll({ closeGamePopups: true }));
    if (isGameEmbedded(state)) dispatch(GamePlayActions.leaveSuccess({ gameId }));
    dispatch(
      GamePlayActions.enter({
        gameId,
        gameStartOrigin,
        position,
        credits: selectCurrentUser(state).credits,
        dateString: formatYearMonthDay(new Date()),
        gameVersionId: gameVersion.id,
        highrollerLevel: 0,
      }),
    );
    dispatch(GamePlayActions.gameSessionOpened({ gameId, gameSessionData: { gameMode } }));
    const gameDirectoryName = selectLocalGame(state).get("versions").get(gameId)?.folderName ?? "";
    const baseDir = `${LocalGameFiles.getUrl({ gameDirectoryName, gameVersion })}/`;
    dispatch(GamePlayActions.sessionParameterReceive({ embedUrl: baseDir }));
  };
