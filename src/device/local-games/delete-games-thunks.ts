/** Lets the player make room on the device. */
import { t } from "#core/i18n/i18n.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { GameListThunks } from "#lobby/state/game-list-thunks.ts";
import { selectGamesEntities } from "#lobby/state/game-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { showConfirmDialog } from "#ui-kit/dialogs/dialogs.ts";
import { LocalGameInstaller } from "./local-game-installer-thunks.ts";
import { LocalGameSelectors } from "./local-game-selectors.ts";

/** The rows keep their places while sizes arrive. */
const showDeleteGamesOverlay = (): AppThunk => (dispatch, getState) => {
  // A snapshot that travels with the overlay: the list sorts by it, and not by what the store says
  // later.
  const initialDownloadedGameIdsOrder = LocalGameSelectors.orderedDownloadedGameIds(getState());
  dispatch(UiActions.showOverlay("delete-games", { initialDownloadedGameIdsOrder }));
};

/** Which games are still offered is known only when their records have come, or won't. */
const fetchInstalledGames = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const gameIds = LocalGameSelectors.installedGameIds(getState());
  // Each failure is swallowed by itself, so the second step runs without the first, and the page
  // that waits for both can take its loader away.
  await dispatch(GameListThunks.fetchGamesByIds({ gameIds })).catch(() => {});
  await dispatch(LocalGameInstaller.fetchUnavailableGameIds()).catch(() => {});
};

/**
 * Asks first, and removes only after a yes. The flag chooses the question for leftover data, which
 * names no game.
 */
const deleteGames =
  (gameIds: readonly number[], isNoLongerNeeded = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Only the first game gives its title. An empty list or a game without a record gives an empty
    // one.
    const gameTitle = selectGamesEntities(getState())[gameIds[0] ?? 0]?.title ?? "";
    const question = isNoLongerNeeded
      ? showConfirmDialog(t("overlays.preferences.deleteSlots.description"))
      : showConfirmDialog(
          t("overlays.deleteSlot.prompt.title", { gameTitle }),
          t("overlays.deleteSlot.prompt.description"),
        );
    // The dialog rejects when the player declines. Turned into false, that ends the thunk quietly
    // and not as an error.
    const isConfirmed = await question.then(
      () => true,
      () => false,
    );
    if (isConfirmed) await dispatch(LocalGameInstaller.deleteLocalGames(gameIds));
  };

export const DeleteGamesThunks = { showDeleteGamesOverlay, fetchInstalledGames, deleteGames };
