import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { KeyedCountdown } from "#lobby/cards/keyed-countdown.tsx";
import badges from "#ui-kit/badges/shared-badges.module.css";
import { selectCurrentSlotBattle } from "./slot-battle-selectors.ts";

interface SlotBattleBadgeProps {
  styleCSS: "left" | "right";
  allowToShowTimer: boolean;
}

/** The colours of a game's side in the battle. */
export function SlotBattleBadge({ styleCSS, allowToShowTimer }: SlotBattleBadgeProps) {
  const battle = useAppSelector(selectCurrentSlotBattle);
  return (
    <div className={badges[`slotbattle-${styleCSS}`]}>
      {allowToShowTimer && battle && (
        <KeyedCountdown
          countdownKey="SLOT_BATTLE"
          secondsRemaining={calculateSecondsUntil(battle.endsAt, true)}
          styleCSS="slot-battle-badge"
          shortFormat
        />
      )}
    </div>
  );
}
