/** Why games are special today: the competitions, missions, boosts and mysteries that they take part in. */
import { createSelector } from "@reduxjs/toolkit";
import { shallowEqual } from "react-redux";
import { userMysteriesPerGameId } from "#bonuses/mysteries/mysteries-selectors.ts";
import { ArcadeRoomSelectors } from "#competitions/arcade-room/arcade-room-selectors.ts";
import { activeSlotBattleGameIds } from "#competitions/slot-battle/slot-battle-selectors.ts";
import { SlotTourSelectors } from "#competitions/slot-tours/slot-tour-selectors.ts";
import { SpinOffSelectors } from "#competitions/spin-off/spin-off-selectors.ts";
import type { RootState } from "#core/store/root-state.ts";
import { getMissionGameId, TeamMissionSelectors } from "#teams/missions/team-mission-selectors.ts";
import { GameFeatureSelectors } from "../game-features/game-features-selectors.ts";
import { GAME_MODES_BY_PRIORITY, type SpecialGameMode } from "./lobby-records.ts";

/** Every spin moves a goal on; the lobby only cares which ones are still open. With its bonus the tour is over. */
const openTourGoalGameIds = createSelector(
  [SlotTourSelectors.goalsPerGameId, SlotTourSelectors.hasBonus],
  (goals, isOver) =>
    isOver ? [] : [...goals.values()].filter(({ completed }) => !completed).map(({ gameId }) => gameId),
  { memoizeOptions: { resultEqualityCheck: shallowEqual } },
);

const runningMissionGameId = (state: RootState) =>
  TeamMissionSelectors.isMissionStartedOrCreated(state)
    ? getMissionGameId(TeamMissionSelectors.current(state))
    : undefined;

/** The modes in which each special game can be played besides the usual one, by priority. */
export const selectSpecialModesPerGameId = createSelector(
  [
    activeSlotBattleGameIds,
    ArcadeRoomSelectors.startedArcadeRoomsPerGameId,
    openTourGoalGameIds,
    (state: RootState) => SpinOffSelectors.currentActive(state)?.gameIds,
    runningMissionGameId,
    GameFeatureSelectors.perGameId,
    userMysteriesPerGameId,
  ],
  (battle, rooms, goals, spinOff, mission, features, mysteries) => {
    const gameIds: Record<SpecialGameMode, Iterable<number>> = {
      "slot-battle": battle,
      "arcade-room": rooms.keys(),
      "slot-tour": goals,
      "spin-off": spinOff ?? [],
      "team-mission": mission === undefined ? [] : [mission],
      feature: features.keys(),
      mystery: mysteries.keys(),
    };
    const modes = new Map<number, SpecialGameMode[]>();
    for (const mode of GAME_MODES_BY_PRIORITY) {
      for (const gameId of gameIds[mode]) modes.set(gameId, [...(modes.get(gameId) ?? []), mode]);
    }
    return modes;
  },
);
