import type { SlotBattleRecord } from "#core/data/competition-records.ts";
import { t } from "#core/i18n/i18n.ts";
import { SECONDS_PER_DAY } from "#core/time/time-constants.ts";
import { KeyedCountdown } from "#lobby/cards/keyed-countdown.tsx";

/** "3 days to go", and on the last day the running time. */
const getActiveBattleEventTimer = (secondsRemaining: number) =>
  secondsRemaining > SECONDS_PER_DAY ? (
    t("overlays.slotbattle.days.toGo", { days: Math.ceil(secondsRemaining / SECONDS_PER_DAY) })
  ) : (
    <KeyedCountdown
      countdownKey="SLOT_BATTLE"
      secondsRemaining={secondsRemaining}
      translation={{ key: "overlays.slotbattle.time.toGo", token: "time" }}
    />
  );

export const getSlotBattleBadgeText = (state: SlotBattleRecord["state"], secondsRemaining: number) => {
  if (state === "active") return getActiveBattleEventTimer(secondsRemaining);
  if (state === "processing") return t("overlays.slotbattle.evaluation.headline");
  if (state === "finalised") return t("overlays.slotbattle.result.headline");
  return "";
};
