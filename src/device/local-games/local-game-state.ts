import { List, Map } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import { highlightGameHide } from "#lobby/state/game-highlight-actions.ts";
import { overlayShow, popupShow } from "#overlays/ui-actions.ts";
import {
  localGameDeleteError,
  localGameDeleteStart,
  localGameDeleteSuccess,
  localGameDownloading,
  localGameErrorDiscard,
  localGameExtracting,
  localGameFileSizeReceive,
  localGameFileSizesRestore,
  localGameInstallError,
  localGameInstallStart,
  localGameInstallSuccess,
  localGameUnavailableGameIdsReceive,
  localGameUserCancelled,
  localGameVersionsReceive,
} from "./local-game-actions.ts";
import type { IncompleteGameStatus, LocalGameVersion } from "./local-game-records.ts";

/** The game packages on this device, by game id. */
const initialState = Map<{
  /** Installs that have begun and not ended. */
  incomplete: Map<number, IncompleteGameStatus>;
  /** Found at the start or installed since. */
  sessionInstalledIds: List<number>;
  versions: Map<number, LocalGameVersion>;
  /** In bytes. A folder that can't be read has an entry without a size. */
  fileSizes: Map<number, number | undefined>;
  /** Installed, but no longer offered. */
  unavailableGameIds: List<number>;
  deletingGameIds: List<number>;
  /** The game that starts by itself once it is installed. */
  kickStartGameId: number | undefined;
}>({
  incomplete: Map(),
  sessionInstalledIds: List(),
  versions: Map(),
  fileSizes: Map(),
  unavailableGameIds: List(),
  deletingGameIds: List(),
  kickStartGameId: undefined,
});

export const selectLocalGame = (state: RootState) => state.get("localGame");

/** Keys that come as texts become numbers again. */
const byGameId = <Value>(values: Record<number, Value>) =>
  Map(Object.entries(values).map(([gameId, value]) => [Number(gameId), value]));

const without = (gameId: number) => (gameIds: List<number>) => gameIds.filter((id) => id !== gameId);

export const localGameReducer = immutableReducer(initialState, (on) => {
  on(localGameVersionsReceive, (state, payload) => {
    const versions = byGameId(payload.versions);
    return state.set("versions", versions).set("sessionInstalledIds", versions.keySeq().toList());
  });
  on(localGameFileSizesRestore, (state, { gameFileSizes }) =>
    state.set("fileSizes", byGameId(gameFileSizes)),
  );

  const setStatus =
    (status: IncompleteGameStatus) => (state: typeof initialState, game: { gameId: number }) =>
      state.update("incomplete", (incomplete) => incomplete.set(game.gameId, status));
  on(localGameInstallStart, (state, game) => {
    // Only the first of several games that the player taps starts by itself.
    const next = state.get("incomplete").isEmpty() ? state.set("kickStartGameId", game.gameId) : state;
    return setStatus("INSTALL_QUEUED")(next, game);
  });
  on(localGameDownloading, setStatus("DOWNLOADING"));
  on(localGameExtracting, setStatus("EXTRACTING"));
  on(localGameInstallError, setStatus("ERROR"));
  on(localGameInstallSuccess, (state, { gameId, version }) =>
    state
      .update("incomplete", (incomplete) => incomplete.delete(gameId))
      .update("deletingGameIds", without(gameId))
      .update("sessionInstalledIds", (gameIds) => gameIds.push(gameId))
      .update("versions", (versions) => versions.set(gameId, version)),
  );
  on([localGameUserCancelled, localGameErrorDiscard], (state, { gameId }) =>
    state.set("kickStartGameId", undefined).update("incomplete", (incomplete) => incomplete.delete(gameId)),
  );
  // The player has turned to something else, which a game must not push aside.
  on([overlayShow, popupShow, highlightGameHide], (state) => state.set("kickStartGameId", undefined));

  on(localGameFileSizeReceive, (state, { gameId, fileSize }) =>
    state.update("fileSizes", (sizes) => sizes.set(gameId, fileSize)),
  );
  on(localGameUnavailableGameIdsReceive, (state, { unavailableGameIds }) =>
    state.set("unavailableGameIds", List(unavailableGameIds)),
  );
  on(localGameDeleteStart, (state, { gameIds }) =>
    state.update("deletingGameIds", (deleting) => deleting.concat(gameIds)),
  );
  on(localGameDeleteError, (state, { gameIds }) =>
    state.update("deletingGameIds", (deleting) => deleting.filter((gameId) => !gameIds.includes(gameId))),
  );
  on(localGameDeleteSuccess, (state, { gameId }) =>
    state
      .update("deletingGameIds", without(gameId))
      .update("sessionInstalledIds", without(gameId))
      .update("unavailableGameIds", without(gameId))
      .update("fileSizes", (sizes) => sizes.delete(gameId))
      .update("versions", (versions) => versions.delete(gameId)),
  );
});
