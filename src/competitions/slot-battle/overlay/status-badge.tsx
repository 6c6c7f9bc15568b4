import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import type { SlotBattleRecord } from "../../competition-records.ts";
import { getSlotBattleBadgeText } from "./badge-text.tsx";
import classes from "./status-badge.module.css";

/** The time left, or what happens to the result. */
export const StatusBadge = ({ battle }: { battle: SlotBattleRecord }) => (
  <div className={classes.badge}>
    <div className={classes.text}>
      {getSlotBattleBadgeText(battle.state, calculateSecondsUntil(battle.endsAt, true))}
    </div>
  </div>
);
