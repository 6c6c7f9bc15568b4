/** Bonuses that belong together: those of a team's mission, of an arcade room, of a recipe. */
import { createSelector } from "@reduxjs/toolkit";
import { List } from "immutable";
import type { MissionGoalKey } from "#teams/team-contest-records.ts";
import type { BonusRecord } from "./bonus-records.ts";
import { selectBonusEntities } from "./bonuses-state.ts";

/** The mission that is told first: the one whose bonus has waited longest. */
const missionIdOfMissionBonus = createSelector(
  [selectBonusEntities],
  (bonuses) =>
    [...bonuses.values()]
      .filter((bonus) => bonus.type === "team_mission")
      .filter(({ claimState }) => claimState !== "CLAIMED")
      .sort((one, other) => one.id - other.id)
      .at(0)?.missionId,
);

/** Each opens over the one before, so that the first goal lies on top. */
const GOALS_IN_OPENING_ORDER: readonly MissionGoalKey[] = ["finalGoal", "secondGoal", "firstGoal"];

const getBonusIdsForMission = createSelector(
  [selectBonusEntities, missionIdOfMissionBonus],
  (bonuses, missionId) =>
    [...bonuses.values()]
      .filter((bonus) => bonus.type === "team_mission")
      .filter((bonus) => bonus.missionId === missionId && bonus.claimState === "CLAIMABLE")
      .sort(
        (one, other) =>
          GOALS_IN_OPENING_ORDER.indexOf(one.goalKey) - GOALS_IN_OPENING_ORDER.indexOf(other.goalKey),
      )
      .map(({ id }) => id),
);

const arcadeRoomBonuses = createSelector([selectBonusEntities], (bonuses) =>
  List(bonuses.values())
    .filter((bonus) => bonus.type === "arcade_room")
    .filter(({ claimState }) => claimState === "CLAIMABLE" || claimState === "CLAIMING"),
);

const arcadeRoomBonusesPerRoomId = createSelector([arcadeRoomBonuses], (bonuses) =>
  bonuses.groupBy(({ arcadeRoomId }) => arcadeRoomId).toMap(),
);

const selectBonusByBonusRecipeId = (bonusRecipeId: number) =>
  createSelector([selectBonusEntities], (bonuses) =>
    [...bonuses.values()].find(
      (bonus): bonus is BonusRecord<"recipe"> =>
        bonus.type === "recipe" && bonus.bonusRecipeId === bonusRecipeId,
    ),
  );

export const BonusGroupSelectors = {
  missionIdOfMissionBonus,
  getBonusIdsForMission,
  arcadeRoomBonuses,
  arcadeRoomBonusesPerRoomId,
  selectBonusByBonusRecipeId,
};
