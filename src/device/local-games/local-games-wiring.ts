/*
 * Passes on what the game files report as store actions: a measured size goes in as it comes, a
 * deleted game's id wrapped in an object.
 */
import type { Wire } from "#core/store/root-state.ts";
import { localGameDeleteSuccess, localGameFileSizeReceive } from "./local-game-actions.ts";
import { LocalGameFiles } from "./local-game-files.ts";

export const wireLocalGames: Wire = (dispatch) => {
  LocalGameFiles.on("READ_GAME_FILE_SIZE", (size) => dispatch(localGameFileSizeReceive(size)));
  LocalGameFiles.on("DELETE_GAME", (gameId) => dispatch(localGameDeleteSuccess({ gameId })));
};
