/*
 * Shows a specimen of each kind of notification content, without the queue, the timers and the
 * slide of a running game. The table gives every specimen a name and a complete record; the
 * component hands the table to Specimens and draws the record that belongs to each name. The state
 * around them holds some players, because the team mate's win looks up a profile by user id.
 */
import { WithState } from "#app/store/store-fixture.tsx";
import { Specimens } from "#gallery/specimens.tsx";
import type { IngameNotification } from "#game/session/in-game/in-game-records.ts";
import { somePlayers, withProfiles } from "#ui-kit/player-fixture.ts";
import { NotificationContent } from "./notification-contents.tsx";

/**
 * Kinds that look different depending on their data appear twice: the two goals for their buttons,
 * 5 minutes and 1 minute for their texts. `satisfies` checks the records but keeps the names as
 * literal keys.
 */
const news = {
  "a team mate wins": { type: "TEAM_BIG_WIN", id: "", data: { userId: 1, collectedAmount: 1_250_000 } },
  "first goal": {
    type: "TEAM_MISSION_GOAL_REACHED",
    id: "",
    data: { missionId: 1, goalKey: "firstGoal" },
  },
  "final goal": {
    type: "TEAM_MISSION_GOAL_REACHED",
    id: "",
    data: { missionId: 1, goalKey: "finalGoal" },
  },
  "time bonus": { type: "TIMED_BONUS_READY", id: "", data: { credits: 5000 } },
  "highest win": { type: "HIGHEST_WIN", id: "", data: { highestWinValue: 1_234_567_890 } },
  "spin-off": { type: "SPIN_OFF_ENDED", id: "", data: undefined },
  "slot tour": { type: "SLOT_TOUR_GOAL_REACHED", id: "", data: undefined },
  mystery: { type: "MYSTERY_EVENT_ENDED", id: "", data: undefined },
  "arcade room": {
    type: "ARCADE_ROOM_UNTIL_ENDED",
    id: "",
    data: { minutesRemaining: 5, arcadeRoomId: 1 },
  },
  "last minute": {
    type: "ARCADE_ROOM_UNTIL_ENDED",
    id: "",
    data: { minutesRemaining: 1, arcadeRoomId: 1 },
  },
  "picture saved": { type: "SCREENSHOT_TAKEN", id: "", data: undefined },
  "no room": { type: "SCREENSHOT_NOT_ENOUGH_STORAGE", id: "", data: undefined },
  "picture failed": { type: "SCREENSHOT_ERROR", id: "", data: undefined },
} as const satisfies Record<string, IngameNotification>;

export default function NotificationsGallery() {
  return (
    <WithState change={withProfiles(somePlayers)}>
      <Specimens title="News beside a game" of={news}>
        {(name) => <NotificationContent notification={news[name]} onAction={() => {}} />}
      </Specimens>
    </WithState>
  );
}
