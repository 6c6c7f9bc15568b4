/** The game in play: what it is, and what may be bet in it. */
import { SpinOffSelectors } from "#competitions/spin-off/spin-off-selectors.ts";
import type { RootState } from "#core/store/root-state.ts";
import { GameFeatureSelectors } from "#lobby/game-features/game-features-selectors.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import { selectGameVersions } from "#lobby/state/game-versions-state.ts";
import { BET_FIELDS } from "#profile/level-records.ts";
import { selectLevel, selectMaxBetsOfLevel } from "#profile/level-state.ts";
import { getMaxBetForGame } from "#vip/highroller/max-bet.ts";
import {
  hasOpenSession,
  isGameEmbedded,
  selectGamePlayGameId,
  selectGameSessionHighrollerLevel,
} from "./game-play-state.ts";

const currentlyPlaying = (state: RootState) => selectGameById(selectGamePlayGameId(state))(state);

/** The build that runs. */
const currentlyPlayingGameVersion = (state: RootState) =>
  selectGameVersions(state)[selectGamePlayGameId(state)]?.find(
    ({ id }) => id === state.get("gamePlay").gameVersionId,
  );

/** The build takes care of the highest bet itself. */
const isMaxBetWarningDisabled = (state: RootState) =>
  currentlyPlayingGameVersion(state)?.noMaxBetWarning ?? false;
/** The build leaves the celebration of big wins to the app. */
const bigWinAnimation = (state: RootState) => currentlyPlayingGameVersion(state)?.bigWinAnimation ?? false;

const betFields = (state: RootState) => BET_FIELDS[selectGameSessionHighrollerLevel(state)] ?? BET_FIELDS[0];

const minBet = (state: RootState) => selectLevel(state)[betFields(state).minBet] ?? 0;
const defaultBet = (state: RootState) => selectLevel(state)[betFields(state).defaultBet] ?? 0;

/** A boost of the game raises what the level allows, as its badge in the lobby has promised. */
const boost = (state: RootState, maxBetOfLevel = 0) =>
  getMaxBetForGame(
    selectGamePlayGameId(state),
    maxBetOfLevel,
    GameFeatureSelectors.perGameId(state),
    SpinOffSelectors.currentActive(state),
  );
const maxBet = (state: RootState) => boost(state, selectLevel(state)[betFields(state).maxBet]);

/** The highest bet that came with a level; nothing when it is the same as before, or unknown. */
const newMaxBetOfLevel = (state: RootState, levelId: number) => {
  const [before, since] = [levelId - 1, levelId].map(
    (id) => selectMaxBetsOfLevel(state, id)?.[betFields(state).maxBet],
  );
  return before === undefined || since === undefined || before === since ? undefined : boost(state, since);
};

/** All bets are total bets. */
export const CurrentGameSelectors = {
  currentlyPlaying,
  currentlyPlayingGameVersion,
  isGameEmbedded,
  hasOpenSession,
  isMaxBetWarningDisabled,
  bigWinAnimation,
  minBet,
  maxBet,
  defaultBet,
  newMaxBetOfLevel,
};
