import { LocalStore } from "#core/storage/local-store.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { deviceEvents } from "../device-events.ts";
import { localGameDeleteStart, localGameVersionsReceive } from "./local-game-actions.ts";
import { LocalGameFiles } from "./local-game-files.ts";
import { LOCAL_GAME_INCOMPLETE_GAMES } from "./local-games-storage.ts";

/**
 * At the start of the app. What is left of an install or a removal that the end of the app cut off, goes. A disk that
 * refuses costs the player games, and not the start.
 */
export const initializeLocalGames = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    await LocalGameFiles.initialize();
    const cutOff = Object.keys(LocalStore.getObject(LOCAL_GAME_INCOMPLETE_GAMES, {})).map(Number);
    const outcomes = await Promise.allSettled(cutOff.map((gameId) => Promise.all(removeFiles(gameId))));
    LocalStore.removeKey(LOCAL_GAME_INCOMPLETE_GAMES);
    dispatch(localGameVersionsReceive({ versions: await LocalGameFiles.getVersions() }));
    // What is still there is half a game. The next start tries again.
    const left = cutOff.filter((_, place) => outcomes[place]?.status === "rejected");
    if (left.length) dispatch(localGameDeleteStart({ gameIds: left }));
  } catch (error) {
    deviceEvents.emit("ERROR", error);
  }
};

export const removeFiles = (gameId: number) => [
  LocalGameFiles.removePreviousVersions(gameId),
  LocalGameFiles.deleteDownloadsDirectory(gameId),
];
