import { LocalStore } from "#core/storage/local-store.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { localGameVersionsReceive } from "./local-game-actions.ts";
import { LocalGameFiles } from "./local-game-files.ts";
import { LOCAL_GAME_INCOMPLETE_GAMES } from "./local-games-storage.ts";

/** At the start of the app. What is left of an install or a removal that the end of the app cut off, goes. */
export const initializeLocalGames = (): AppThunk<Promise<void>> => async (dispatch) => {
  await LocalGameFiles.initialize();
  const cutOff = Object.keys(LocalStore.getObject(LOCAL_GAME_INCOMPLETE_GAMES, {})).map(Number);
  await Promise.all(cutOff.flatMap(removeFiles));
  LocalStore.removeKey(LOCAL_GAME_INCOMPLETE_GAMES);
  dispatch(localGameVersionsReceive({ versions: await LocalGameFiles.getVersions() }));
};

export const removeFiles = (gameId: number) => [
  LocalGameFiles.removePreviousVersions(gameId),
  LocalGameFiles.deleteDownloadsDirectory(gameId),
];
