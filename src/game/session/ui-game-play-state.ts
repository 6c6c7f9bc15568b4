import { List, Map, Set } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";

export interface IngameNotificationData {
  HIGHEST_WIN: { highestWinValue: number };
  TEAM_BIG_WIN: { userId: number; collectedAmount: number };
  TEAM_MISSION_GOAL_REACHED: { missionId: number; goalKey: string };
  SLOT_TOUR_GOAL_REACHED: undefined;
  SPIN_OFF_ENDED: undefined;
  MYSTERY_EVENT_ENDED: undefined;
  TIMED_BONUS_READY: { credits: number };
  ARCADE_ROOM_UNTIL_ENDED: { minutesRemaining: number; arcadeRoomId: number };
  SCREENSHOT_TAKEN: undefined;
  SCREENSHOT_NOT_ENOUGH_STORAGE: undefined;
  SCREENSHOT_ERROR: undefined;
}

/** News shown over the running game. */
export type IngameNotification = {
  [Type in keyof IngameNotificationData]: { type: Type; id: string; data: IngameNotificationData[Type] };
}[keyof IngameNotificationData];

/** What may appear over the running game. */
const initialState = Map<{
  /** Keys of the overlays, popups and tooltips that may lie over the game now. */
  ingameShowables: Set<string>;
  /** Oldest first. */
  ingameNotificationsQueue: List<IngameNotification>;
  /** The game has waited long enough for its server to let the player go. */
  waitingForServerShowBackButton: boolean;
  isMysteryIntroButtonActive: boolean;
}>({
  ingameShowables: Set(),
  ingameNotificationsQueue: List(),
  waitingForServerShowBackButton: false,
  isMysteryIntroButtonActive: false,
});

export const selectIngameShowables = (state: RootState) => state.get("uiGamePlay").get("ingameShowables");

export const uiGamePlayReducer = immutableReducer(initialState);
