/** News shown over the running game. */
import type { MissionGoalKey } from "#teams/team-contest-records.ts";

/**
 * Gives each type of news the data it carries, undefined where the type says it all. A new kind is
 * added here, and both types below follow.
 */
interface IngameNotificationData {
  HIGHEST_WIN: { highestWinValue: number };
  TEAM_BIG_WIN: { userId: number; collectedAmount: number };
  TEAM_MISSION_GOAL_REACHED: { missionId: number; goalKey: MissionGoalKey };
  SLOT_TOUR_GOAL_REACHED: undefined;
  SPIN_OFF_ENDED: undefined;
  MYSTERY_EVENT_ENDED: undefined;
  TIMED_BONUS_READY: { credits: number };
  ARCADE_ROOM_UNTIL_ENDED: { minutesRemaining: number; arcadeRoomId: number };
  SCREENSHOT_TAKEN: undefined;
  SCREENSHOT_NOT_ENOUGH_STORAGE: undefined;
  SCREENSHOT_ERROR: undefined;
}

type IngameNotificationType = keyof IngameNotificationData;

/**
 * Makes one object type for each key and joins them to a union, so a check of type also narrows
 * data: "HIGHEST_WIN" leaves highestWinValue.
 */
export type IngameNotification = {
  [Type in IngameNotificationType]: { type: Type; id: string; data: IngameNotificationData[Type] };
}[IngameNotificationType];
