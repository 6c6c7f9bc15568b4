/*
 * Sends game actions through a store with the sound middleware and notes, in order, what it asks
 * of the player. Spies stand in for the player's methods and the folder lookup, so nothing really
 * sounds.
 */
import { expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { GamePlayActions } from "#game/session/game-play-actions.ts";
import { localGameVersionsReceive } from "../local-games/local-game-actions.ts";
import { LocalGameFiles } from "../local-games/local-game-files.ts";
import { soundMiddleware } from "./sound-middleware.ts";
import { SoundPlayer } from "./sound-player.ts";

it("silences a game for the next one, which never plays the files of the last", () => {
  const heard: string[] = [];
  vi.spyOn(SoundPlayer, "stopAllGameSounds").mockImplementation(() => void heard.push("silence"));
  vi.spyOn(SoundPlayer, "setLocalGamePath").mockImplementation((path) => void heard.push(path || "nothing"));
  vi.spyOn(LocalGameFiles, "getPath").mockImplementation((folderName) => folderName);
  const { dispatch } = createAppStore([soundMiddleware]);
  dispatch(localGameVersionsReceive({ versions: { 1: { folderName: "1_GVID_10" } } }));

  const enter = (gameId: number) => dispatch(GamePlayActions.enter({ gameId } as never));
  enter(1);
  // Game 2 runs from the network.
  dispatch(GamePlayActions.leaveSuccess({ gameId: 1 }));
  enter(2);
  // Entering game 1 gives the first two, leaving it the third, and entering game 2 the last two,
  // where the empty path is noted as "nothing".
  expect(heard).toEqual(["silence", "1_GVID_10", "silence", "silence", "nothing"]);
});
