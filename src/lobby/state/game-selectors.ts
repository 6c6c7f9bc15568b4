/** The games that the app offers, in the order of the lobby, and what the player and the device can do with them. */
import { createSelector } from "@reduxjs/toolkit";
import { shallowEqual } from "react-redux";
import { activeMysteries } from "#bonuses/mysteries/mysteries-selectors.ts";
import { ArcadeRoomSelectors } from "#competitions/arcade-room/arcade-room-selectors.ts";
import {
  activeSlotBattleGameIds,
  selectCurrentSlotBattle,
  selectSlotBattleDetails,
  selectSlotBattleLeadingSide,
} from "#competitions/slot-battle/slot-battle-selectors.ts";
import { SlotTourSelectors } from "#competitions/slot-tours/slot-tour-selectors.ts";
import { SpinOffSelectors } from "#competitions/spin-off/spin-off-selectors.ts";
import { UNLOCKABLE_GAME_LEVEL_THRESHOLD } from "#core/constants.ts";
import type { RootState } from "#core/store/root-state.ts";
import type { GameMode } from "#game/session/game-session-records.ts";
import { selectCurrentUserDevice, selectCurrentUserLevel } from "#profile/current-user-state.ts";
import { getMissionGameId, TeamMissionSelectors } from "#teams/missions/team-mission-selectors.ts";
import { VipSelectors } from "#vip/vip-selectors.ts";
import { GameFeatureSelectors } from "../game-features/game-features-selectors.ts";
import type { GameRecord } from "./game-records.ts";
import { selectBlacklistedGameIds, selectGameListEntries, selectGamesEntities } from "./game-state.ts";
import { GameVisibility } from "./game-visibility.ts";
import { selectSpecialModesPerGameId } from "./special-games-selectors.ts";
import { selectUnlockedGameIds } from "./user-games-state.ts";

/**
 * A mission's game gets into the list without being listed and is open at any level, because this
 * id feeds both the priority order and the open games.
 */
const missionGameId = (state: RootState) => getMissionGameId(TeamMissionSelectors.current(state));

/** Every spin moves a goal on, but only a new tour brings other games. */
const tourGoalGameIds = createSelector([SlotTourSelectors.goalsPerGameId], (goals) => [...goals.keys()], {
  memoizeOptions: { resultEqualityCheck: shallowEqual },
});

/**
 * Starts from the loaded records, so a listed game that hasn't been loaded yet is missing here.
 * The tag "kickout" keeps out even the mission's game. The sort works on a fresh array and leaves
 * the store alone; games of equal priority stay in ascending order of id, as integer keys are
 * enumerated that way.
 */
const byPriority = createSelector(
  [selectGamesEntities, selectGameListEntries, missionGameId],
  (games, listEntries, missionGameId) =>
    Object.values(games)
      .filter(({ id, tags }) => (listEntries[id] || id === missionGameId) && !tags.includes("kickout"))
      .sort((one, other) => other.priority - one.priority),
);

/** The battle's games stand in front while it runs, and where its result puts them when it is decided. */
const withSlotBattle = createSelector(
  [
    byPriority,
    selectGamesEntities,
    selectCurrentSlotBattle,
    (state: RootState) => selectSlotBattleDetails(state)?.settings,
    selectSlotBattleLeadingSide,
  ],
  (games, entities, battle, settings, leadingSide) => {
    const left = battle && entities[battle.leftGameId];
    const right = battle && entities[battle.rightGameId];
    // Both games have to be loaded, otherwise the order stays as it is. Neither has to be listed,
    // since they are looked up among all loaded games.
    if (!left || !right) return games;
    // With A, B, C and D as the other games this gives A, left, B, right, C, D: the second index
    // already counts the first insertion.
    if (battle.state === "active") return place(games, [left, 1], [right, 3]);
    if (battle.state !== "finalised" || !settings) return games;

    // Any value other than "left", even a missing one, makes the right game the winner.
    const [winner, loser] = leadingSide === "left" ? [left, right] : [right, left];
    // The index is that in the list without the game itself. If the others have priorities 90, 70
    // and 40, a game moved to 80 gets index 1, and one moved to 30 gets the last place.
    const indexOf = (game: GameRecord, priority: number) =>
      GameVisibility.priorityInsertIndex(games, priority, game);
    const winnerIndex = indexOf(winner, settings.winningGame.listPriority);
    const loserIndex = indexOf(loser, settings.losingGame.listPriority);
    // Gives back the same array when both already stand there, so selectors built on it needn't
    // compute again.
    if (games[winnerIndex] === winner && games[loserIndex] === loser) return games;
    return place(games, [winner, winnerIndex], [loser, loserIndex]);
  },
);

/**
 * Takes the moved games out by identity, so they must be the very records of the list, then puts
 * them in one after the other. Filtering copies, which keeps the splices away from the memoized
 * input.
 */
function place(games: readonly GameRecord[], ...placed: [game: GameRecord, index: number][]) {
  const result = games.filter((game) => placed.every(([moved]) => moved !== game));
  for (const [game, index] of placed) result.splice(index, 0, game);
  return result;
}

const all = createSelector(
  [withSlotBattle, selectGamesEntities, tourGoalGameIds, selectCurrentSlotBattle],
  (games, entities, goalGameIds, battle) => {
    const goalGames = goalGameIds.flatMap((gameId) => entities[gameId] ?? []);
    // The set compares records by identity, which works because both lists draw on the same
    // entities. A goal's game that is already there keeps its place, others go to the end. The
    // visibility check comes last so that it covers them too.
    return [...new Set([...games, ...goalGames])].filter((game) =>
      GameVisibility.isVisibleInSlotBattle(game, battle),
    );
  },
);

const allGameIds = createSelector([all], (games) => games.map(({ id }) => id));

/** Games that are open whatever the player's level. */
const openGameIds = createSelector(
  [
    selectUnlockedGameIds,
    missionGameId,
    GameFeatureSelectors.perGameId,
    activeSlotBattleGameIds,
    (state: RootState) => SpinOffSelectors.currentActive(state)?.gameIds,
    (state: RootState) => SpinOffSelectors.winnerResult(state)?.gameId,
    tourGoalGameIds,
    activeMysteries,
    ArcadeRoomSelectors.startedArcadeRoomsPerGameId,
  ],
  (unlocked, missionGame, features, battle, spinOff = [], spinOffWinner, goals, mysteries, arcadeRooms) =>
    new Set([
      ...unlocked,
      missionGame,
      ...features.keys(),
      ...battle,
      ...spinOff,
      spinOffWinner,
      ...goals,
      ...mysteries.map(({ gameId }) => gameId),
      ...arcadeRooms.keys(),
    ]),
);

/**
 * One of the three conditions is enough: at level 10, a game of level 20 needs the VIP right or a
 * place among the open games. Open ids without a game in `all` have no effect. Device support
 * isn't checked here.
 */
const playable = createSelector(
  [all, VipSelectors.canPlayAllSlots, selectCurrentUserLevel, openGameIds],
  (games, canPlayAllSlots, levelId, openGameIds) =>
    games
      .filter(({ id, minLevelId }) => canPlayAllSlots || levelId >= minLevelId || openGameIds.has(id))
      .map(({ id }) => id),
);

/**
 * A device without this flag counts as one without WebGL, which leaves it only games tagged
 * "supports_canvas".
 */
const supportsWebgl = (state: RootState) => !!selectCurrentUserDevice(state).supportsWebgl;

const notSupportedGameIds = createSelector(
  [all, selectBlacklistedGameIds, supportsWebgl],
  (games, blacklistedGameIds, supportsWebgl) =>
    games
      .filter((game) => !GameVisibility.isGameSupported(game, blacklistedGameIds, supportsWebgl))
      .map(({ id }) => id),
);

const allSupported = createSelector([all, notSupportedGameIds], (games, notSupportedGameIds) =>
  games.filter(({ id }) => !notSupportedGameIds.includes(id)),
);

const jackpotSlots = createSelector([all], (games) =>
  games.filter(({ tags }) => tags.includes("jackpot")).map(({ id }) => id),
);

/** Listed games count even before they are loaded. */
const gameListEntriesJackpotGameIds = createSelector([selectGameListEntries], (listEntries) =>
  Object.values(listEntries)
    .filter(({ tags }) => tags?.includes("jackpot"))
    .map(({ gameId }) => gameId),
);

/**
 * Built from list entries rather than records, so it holds games that aren't loaded yet and looks
 * at neither status nor battles.
 */
const supportedListEntries = createSelector(
  [selectGameListEntries, selectBlacklistedGameIds, supportsWebgl],
  (listEntries, blacklistedGameIds, supportsWebgl) =>
    Object.values(listEntries).filter((entry) =>
      GameVisibility.isListEntrySupported(entry, blacklistedGameIds, supportsWebgl),
    ),
);

/** What each level opens; games that are open from the start or have to be bought are left out. */
const unlockedGameIdsByLevel = createSelector([supportedListEntries], (listEntries) => {
  const gameIds: Record<number, number[]> = {};
  for (const { gameId, minLevelId } of listEntries) {
    if (minLevelId === 1 || minLevelId === UNLOCKABLE_GAME_LEVEL_THRESHOLD) continue;
    // If games 7 and 8 both open at level 5, and that isn't the threshold, the result holds 5: [7,
    // 8]. A level that opens nothing has no key, so reading it gives undefined.
    gameIds[minLevelId] = [...(gameIds[minLevelId] ?? []), gameId];
  }
  return gameIds;
});

/** The mode in which a game starts when none is asked for. */
const gameModePerGame = createSelector(
  [all, selectSpecialModesPerGameId],
  (games, specialModes): Record<number, GameMode> =>
    Object.fromEntries(games.map(({ id }) => [id, specialModes.get(id)?.[0] ?? "default"])),
);

export const GameSelectors = {
  all,
  allGameIds,
  playable,
  notSupportedGameIds,
  allSupported,
  jackpotSlots,
  gameListEntriesJackpotGameIds,
  supportedListEntries,
  unlockedGameIdsByLevel,
  gameModePerGame,
};
