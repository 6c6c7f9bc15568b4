/** Searches the games by name, page by page. */
import { ApiClient } from "#core/api/api-client.ts";
import { MAX_SEARCH_LENGTH } from "#core/constants.ts";
import { t } from "#core/i18n/i18n.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { showPromptDialog } from "#ui-kit/dialogs/dialogs.ts";
import { GameListThunks } from "./game-list-thunks.ts";
import { selectGameListId } from "./game-state.ts";
import {
  uiLobbySearchGamesAssetsLoaded,
  uiLobbySearchGamesFetchReceive,
  uiLobbySearchGamesFetchStart,
} from "./ui-lobby-actions.ts";

/**
 * A term of exactly this length is accepted, as is one of exactly MAX_SEARCH_LENGTH.
 */
const MIN_SEARCH_LENGTH = 3;

/** Asks for the term, again and again until it can be searched for. */
const startGameSearch =
  (previousTerm?: string, message = ""): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      const title = t("overlays.search.searchTerm.prompt");
      const searchTerm = await showPromptDialog(title, message, previousTerm);
      const complaint = complainAbout(searchTerm);
      // The prompt opens anew with the complaint as its message. The previous term is handed on
      // unchanged, not the refused input, so that the comparison below still means the last
      // search.
      if (complaint) return await dispatch(startGameSearch(previousTerm, complaint));
      if (searchTerm === previousTerm) return;
      // Not awaited, so the overlay opens at once and the hits arrive while it is there.
      dispatch(searchGames(searchTerm));
      dispatch(UiActions.showOverlay("game-search"));
    } catch (error) {
      // Closing the prompt is a normal way out. Everything else is passed on to the caller.
      if (!(error instanceof UserCancelledError)) throw error;
    }
  };

/**
 * Returns undefined for a term that can be searched for.
 */
function complainAbout(searchTerm: string) {
  if (searchTerm.length < MIN_SEARCH_LENGTH) {
    return t("overlays.search.searchTerm.tooShort", { number: MIN_SEARCH_LENGTH });
  }
  if (searchTerm.length > MAX_SEARCH_LENGTH) {
    return t("overlays.search.searchTerm.tooLong", { number: MAX_SEARCH_LENGTH });
  }
}

const noHits = { gameSearchResults: [], totalCount: 0 };

/** A page that hasn't come, or not with all of its games, is the next one to be asked for again. */
const searchGames =
  (searchTerm: string, page = 1): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const gameListId = selectGameListId(getState());
    dispatch(uiLobbySearchGamesFetchStart({ searchTerm, page }));
    // Stays false when the search itself throws.
    let isWhole = false;
    try {
      // Without a game list there is nothing to search in. The empty answer then passes through
      // the same steps and counts as a whole page.
      const hits =
        gameListId === undefined ? noHits : await ApiClient.searchGames({ searchTerm, gameListId, page });
      dispatch(uiLobbySearchGamesFetchReceive({ ...hits, searchTerm, page }));
      const gameIds = hits.gameSearchResults.map(({ gameId }) => gameId);
      // Failed games don't reject here but come back as errors. One that the server answers with
      // 404 isn't among them, so it can't keep the page from being whole.
      isWhole = (await dispatch(GameListThunks.fetchGamesByIds({ gameIds }))).length === 0;
    } catch {}
    // If page 3 fails, page 2 is reported as the last whole one. For page 1 that is 0.
    dispatch(uiLobbySearchGamesAssetsLoaded({ searchTerm, page: isWhole ? page : page - 1 }));
  };

export const GameSearchThunks = { startGameSearch, searchGames };
