/*
 * Copies the running installs and the folder sizes from the state into local storage. Each write
 * replaces the whole stored table, so an entry that has left the state is gone from storage as
 * well.
 */
import { actionTable } from "#core/state/action-table.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import type { RootState } from "#core/store/root-state.ts";
import {
  localGameDownloading,
  localGameErrorDiscard,
  localGameExtracting,
  localGameFileSizeReceive,
  localGameInstallError,
  localGameInstallStart,
  localGameInstallSuccess,
  localGameUserCancelled,
} from "./local-game-actions.ts";
import { selectLocalGame } from "./local-game-state.ts";

export const localGamesPersistence = actionTable<RootState>((on) => {
  // What is left of an install that the end of the app cuts off is removed at the next start.
  on(
    [
      localGameInstallStart,
      localGameDownloading,
      localGameExtracting,
      localGameInstallSuccess,
      localGameInstallError,
      localGameUserCancelled,
      localGameErrorDiscard,
    ],
    (state) =>
      LocalStore.setObject(
        "LOCAL_GAME_INCOMPLETE_GAMES",
        Object.fromEntries(selectLocalGame(state).get("incomplete")),
      ),
  );
  // Runs for each measured folder. The ids become text keys here, and the reducer turns them back
  // into numbers when sizes are restored.
  on(localGameFileSizeReceive, (state) =>
    LocalStore.setObject(
      "LOCAL_GAME_FILE_SIZES",
      Object.fromEntries(selectLocalGame(state).get("fileSizes")),
    ),
  );
});
