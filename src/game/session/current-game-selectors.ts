/** The game in play. */
import type { RootState } from "#core/store/root-state.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import { selectGameVersions } from "#lobby/state/game-versions-state.ts";
import { selectLevel } from "#profile/level-state.ts";
import { selectGamePlayGameId, selectGameSessionHighrollerLevel } from "./game-play-state.ts";

const currentlyPlaying = (state: RootState) => selectGameById(selectGamePlayGameId(state))(state);

/** The build that runs. */
const currentlyPlayingGameVersion = (state: RootState) =>
  selectGameVersions(state)[selectGamePlayGameId(state)]?.find(
    ({ id }) => id === state.get("gamePlay").gameVersionId,
  );

/** The highest total bet that the player's level allows in this session. */
const maxBet = (state: RootState) => {
  const level = selectLevel(state);
  const highrollerLevel = selectGameSessionHighrollerLevel(state);
  const bets = [
    level.maxBet,
    level.highrollerLevel1MaxBet,
    level.highrollerLevel2MaxBet,
    level.highrollerLevel3MaxBet,
  ];
  return bets[highrollerLevel] ?? 0;
};

export const CurrentGameSelectors = { currentlyPlaying, currentlyPlayingGameVersion, maxBet };
