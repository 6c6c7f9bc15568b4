/*
 * Links the local games to the device's storage. Before the first screen the known folder sizes
 * are put back into the state; afterwards, actions that change installs, deletions or sizes write
 * the matching table again as a whole.
 */
import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { deviceKey, LocalStore } from "#core/storage/local-store.ts";
import { isNumber, isTableOf, isText } from "#core/utils/shapes.ts";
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
  localGameUserCancelled,
} from "./local-game-actions.ts";
import { selectLocalGame } from "./local-game-state.ts";

/** In bytes, by game id. */
const LOCAL_GAME_FILE_SIZES = deviceKey("LOCAL_GAME_FILE_SIZES", isTableOf(isNumber));
/** How far each install or removal is, by game id. What the end of the app has cut off goes at the next start. */
export const LOCAL_GAME_INCOMPLETE_GAMES = deviceKey("LOCAL_GAME_INCOMPLETE_GAMES", isTableOf(isText));

export const localGamesStorage: FeatureStorage = {
  // With nothing stored yet, an empty table is restored.
  beforeFirstScreen(dispatch) {
    const gameFileSizes = LocalStore.getObject(LOCAL_GAME_FILE_SIZES, {});
    dispatch(localGameFileSizesRestore({ gameFileSizes }));
  },

  persist: actionTable((on) => {
    on(
      [
        localGameInstallStart,
        localGameDownloading,
        localGameExtracting,
        localGameInstallSuccess,
        localGameInstallError,
        localGameUserCancelled,
        localGameErrorDiscard,
        localGameDeleteStart,
        localGameDeleteSuccess,
        localGameDeleteError,
      ],
      (state) => {
        const localGame = selectLocalGame(state);
        // A game tapped while it is being deleted is in both collections. The later spread wins,
        // so it is stored as INSTALL_QUEUED rather than DELETING. Either way it keeps an entry, by
        // which the next start finds it.
        LocalStore.setObject(LOCAL_GAME_INCOMPLETE_GAMES, {
          ...Object.fromEntries(localGame.get("deletingGameIds").map((gameId) => [gameId, "DELETING"])),
          ...Object.fromEntries(localGame.get("incomplete")),
        });
      },
    );
    on(localGameFileSizeReceive, (state) => {
      const fileSizes = selectLocalGame(state).get("fileSizes");
      // The stored table holds numbers only, so a folder that couldn't be read is left out and
      // counts as unmeasured after a restart.
      const known = fileSizes.filter((size) => size !== undefined);
      LocalStore.setObject(LOCAL_GAME_FILE_SIZES, Object.fromEntries(known));
    });
  }),
};
