/*
 * Turns a battle's state into the words on its badge. Only an active battle gets an element that
 * follows the "SLOT_BATTLE" countdown; the later phases get plain text.
 */
import { t } from "#core/i18n/i18n.ts";
import { SECONDS_PER_DAY } from "#core/time/time-constants.ts";
import { DaysOrCountdown } from "#lobby/cards/days-or-countdown.tsx";
import type { SlotBattleRecord } from "../../competition-records.ts";

/**
 * Rounds up, so 90,000 seconds, a little over a day, are told as 2 days.
 */
const tellDays = (secondsRemaining: number) =>
  t("overlays.slotbattle.days.toGo", { days: Math.ceil(secondsRemaining / SECONDS_PER_DAY) });

export const getSlotBattleBadgeText = (state: SlotBattleRecord["state"], secondsRemaining: number) => {
  if (state === "active") {
    return (
      <DaysOrCountdown
        countdownKey="SLOT_BATTLE"
        secondsRemaining={secondsRemaining}
        tellDays={tellDays}
        translation={{ key: "overlays.slotbattle.time.toGo", token: "time" }}
      />
    );
  }
  if (state === "processing") return t("overlays.slotbattle.evaluation.headline");
  if (state === "finalised") return t("overlays.slotbattle.result.headline");
  // Left for "published", which has nothing to announce.
  return "";
};
