import { GamePlayActions } from "./game-play-actions.ts";

/** Puts a game into the frame; for tests. */
export const enterSomeGame = GamePlayActions.enter({
  gameId: 4,
  gameStartOrigin: "lobby",
  credits: 100,
  dateString: "20260101",
  gameVersionId: 1004,
  highrollerLevel: 0,
});
