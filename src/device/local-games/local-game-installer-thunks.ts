/** Brings games onto the device, one at a time, and removes them again. */
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { PromiseQueue } from "#core/utils/promise-queue.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import { enter } from "#game/session/enter-game-thunks.ts";
import { selectGamePlayGameId } from "#game/session/game-play-state.ts";
import type { GameStart } from "#game/session/game-session-records.ts";
import type { GameVersionRecord } from "#lobby/state/game-records.ts";
import { GameSelectors } from "#lobby/state/game-selectors.ts";
import { selectGameListEntries, selectGamesEntities } from "#lobby/state/game-state.ts";
import { overlay, popup } from "#overlays/shown-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { getActiveGameVersion, selectActiveGameVersions } from "./game-version-selectors.ts";
import { removeFiles } from "./initialize-local-games-thunks.ts";
import {
  localGameDeleteError,
  localGameDeleteStart,
  localGameDownloading,
  localGameErrorDiscard,
  localGameExtracting,
  localGameInstallError,
  localGameInstallStart,
  localGameInstallSuccess,
  localGameUnavailableGameIdsReceive,
  localGameUserCancelled,
} from "./local-game-actions.ts";
import { LocalGameFiles } from "./local-game-files.ts";
import { LocalGameSelectors } from "./local-game-selectors.ts";
import { selectLocalGame } from "./local-game-state.ts";

const installs = new PromiseQueue(1);
/** Games that the player can still call off: from the tap until their package is unpacked. */
const cancellable = new Set<number>();

interface Install extends GameStart {
  /** The player hasn't asked to play it now. */
  skipAutoStart?: true;
}

/** The game starts by itself if it was the first that the player tapped and nothing has come between. */
const installGame =
  ({ skipAutoStart, ...start }: Install): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { gameId } = start;
    const version = getActiveGameVersion(selectActiveGameVersions(getState())[gameId]);
    // A second tap must not unpack the game over itself.
    if (!version || LocalGameSelectors.isInstalling(gameId)(getState())) return;

    const tappedOn = selectScreenAbovePage(getState());
    dispatch(localGameInstallStart({ gameId }));
    try {
      const folderName = await dispatch(fetchPackage(gameId, version));
      dispatch(localGameInstallSuccess({ gameId, version: { folderName, gameVersionId: version.id } }));
    } catch (error) {
      LocalGameFiles.abortDownload(version.buildUrl);
      // What can't be removed must not keep the card waiting for ever.
      await Promise.allSettled(removeFiles(gameId));
      const isCancelled = error instanceof UserCancelledError;
      dispatch(isCancelled ? localGameUserCancelled({ gameId }) : localGameInstallError({ gameId, error }));
      return;
    }

    const localGame = selectLocalGame(getState());
    const isAwaited = localGame.get("kickStartGameId") === gameId && localGame.get("incomplete").isEmpty();
    const above = selectScreenAbovePage(getState());
    const hasOtherScreenCome = above !== undefined && above !== tappedOn;
    if (isAwaited && !hasOtherScreenCome && !skipAutoStart) await dispatch(enter(start));
  };

const selectScreenAbovePage = (state: RootState) => (popup(state) ?? overlay(state))?.type;

/** Gives the name of the game's folder. An older version goes before the new one has its turn. */
const fetchPackage =
  (gameId: number, { id, buildUrl }: GameVersionRecord): AppThunk<Promise<string>> =>
  async (dispatch) => {
    cancellable.add(gameId);
    try {
      await LocalGameFiles.removePreviousVersions(gameId);
      await LocalGameFiles.createDownloadsDirectory(gameId);
      if (!cancellable.has(gameId)) throw new UserCancelledError();
      return await installs.enqueue(gameId, async () => {
        dispatch(localGameDownloading({ gameId }));
        await LocalGameFiles.download(gameId, id, buildUrl);
        if (!cancellable.delete(gameId)) throw new UserCancelledError();
        dispatch(localGameExtracting({ gameId }));
        return LocalGameFiles.unzip(gameId, id);
      });
    } finally {
      cancellable.delete(gameId);
    }
  };

/** The install then ends as the player's own decision. While the game is unpacked it is too late. */
function cancelGameInstall(gameId: number) {
  if (cancellable.delete(gameId)) installs.dequeue(gameId);
}

const discardGameInstallError = (gameId: number) => localGameErrorDiscard({ gameId });

/** Finds the installed games that are no longer offered. One whose record hasn't come yet may well be. */
const fetchUnavailableGameIds = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const state = getState();
  const games = selectGamesEntities(state);
  const listedGameIds = [
    ...GameSelectors.allSupported(state).map(({ id }) => id),
    ...Object.keys(selectGameListEntries(state))
      .map(Number)
      .filter((gameId) => !games[gameId]),
  ];
  const unavailableGameIds = await LocalGameFiles.getUnavailableGameIdsAndReadFileSizes(
    listedGameIds,
    LocalGameSelectors.availableFileSizeGameIds(state),
  );
  dispatch(localGameUnavailableGameIdsReceive({ unavailableGameIds }));
};

/** Each game is reported when it is gone. A game that is being installed or played stays. */
const deleteLocalGames =
  (gameIds: readonly number[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const deletable = gameIds.filter(
      (gameId) => !LocalGameSelectors.isInstalling(gameId)(state) && gameId !== selectGamePlayGameId(state),
    );
    dispatch(localGameDeleteStart({ gameIds: deletable }));
    try {
      await LocalGameFiles.deleteGames(deletable);
    } catch {
      dispatch(localGameDeleteError({ gameIds: deletable }));
      dispatch(UiActions.showPopup("unexpected-error"));
    }
  };

export const LocalGameInstaller = {
  installGame,
  cancelGameInstall,
  discardGameInstallError,
  fetchUnavailableGameIds,
  deleteLocalGames,
};
