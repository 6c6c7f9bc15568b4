/*
 * Marks a game's card with its side in the battle and, where the caller allows it, adds the
 * countdown of the last hour.
 */
import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { SECONDS_PER_HOUR } from "#core/time/time-constants.ts";
import { KeyedCountdown } from "#lobby/cards/keyed-countdown.tsx";
import badges from "#ui-kit/badges/shared-badges.module.css";
import { selectCurrentSlotBattle, shouldShowSlotBattleTimer } from "./slot-battle-selectors.ts";

interface SlotBattleBadgeProps {
  styleCSS: "left" | "right";
  allowToShowTimer: boolean;
}

/** The colours of a game's side in the battle. Its last hour is counted down. */
export function SlotBattleBadge({ styleCSS, allowToShowTimer }: SlotBattleBadgeProps) {
  const battle = useAppSelector(selectCurrentSlotBattle);
  const hasLastHourBegun = useAppSelector(shouldShowSlotBattleTimer);
  const secondsRemaining = battle ? calculateSecondsUntil(battle.endsAt, true) : 0;
  // Either sign is enough. The clock is read only while rendering, so the flag from the store is
  // what redraws a badge already on screen. A badge first drawn with 3000 seconds left needs no
  // flag; with 5400 left it shows no timer.
  const isLastHour = hasLastHourBegun || secondsRemaining <= SECONDS_PER_HOUR;
  return (
    <div className={badges[`slotbattle-${styleCSS}`]}>
      {allowToShowTimer && isLastHour && (
        <KeyedCountdown
          countdownKey="SLOT_BATTLE"
          secondsRemaining={secondsRemaining}
          styleCSS="slot-battle-badge"
          shortFormat
        />
      )}
    </div>
  );
}
