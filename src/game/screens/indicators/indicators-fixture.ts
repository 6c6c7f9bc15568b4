/** A player who is on a slot tour, and whose team has a mission; for tests and the gallery. */
import { selectSettings } from "#core/settings/settings-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import type { TeamMission } from "#teams/missions/team-mission-state.ts";
import type { TeamMissionRecord } from "#teams/team-contest-records.ts";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import { withGameInPlay } from "../game-in-play-fixture.ts";

const GAME_ID = 7;

/** Tours and teams are for players of some experience, as this one. */
export const withExperience = (state: RootState) => {
  const settings = selectSettings(state);
  return withPlayer({ levelId: 400 })(state).set("settings", {
    ...settings,
    teamMissions: { minLevel: 300 },
    slotTour: { ...settings.slotTour, minimumUserLevel: 300 },
  });
};

/** The game in play is that of the tour's last goal, of which so many percent are reached. */
export const withTour =
  (percent: number, goalsReached = 0) =>
  (state: RootState) =>
    withGameInPlay()(state)
      .update("gamePlay", (gamePlay) => ({
        ...gamePlay,
        gameSessionData: { gameMode: "slot-tour" as const },
      }))
      .update("slotTours", (tours) => ({
        ...tours,
        currentlyPlaying: { tourId: 1, goalNumber: goalsReached + 1 },
        current: {
          id: 1,
          slotTourId: 1,
          expiresAt: "",
          currentBonusAmount: 0,
          goals: Array.from({ length: goalsReached + 1 }, (_, index) => ({
            gameId: index === goalsReached ? GAME_ID : 100 + index,
            number: index + 1,
            type: "spin_more" as const,
            amountCollected: percent,
            amountRequired: 100,
            completed: index < goalsReached,
          })),
        },
      }));

const goal = (amountRequired: number) => ({ amountRequired, creditReward: 1000, missionPoints: 5 });

/** The goals lie at 100, 300 and 600 credits. */
export const withMission = (
  collectedAmount: number,
  missionState: TeamMissionRecord["state"] = "started",
  goalReached?: TeamMission["goalReached"],
) => {
  const mission: TeamMission = {
    id: 4,
    teamId: 1,
    summoned: false,
    state: missionState,
    collectedAmount,
    goalReached,
    firstGoal: goal(100),
    secondGoal: goal(300),
    finalGoal: goal(600),
  };
  return (state: RootState) =>
    withPlayer({ lastMissionId: 4 })(state)
      .update("sorvak", (sorvak) => ({ ...sorvak, status: "OPEN" as const }))
      .update("teamMission", (missions) => ({ ...missions, entities: new Map([[4, mission]]) }));
};
