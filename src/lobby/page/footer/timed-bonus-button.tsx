/*
 * Draws the footer's button for the timed bonus. The bonus record and its claimable flag come from
 * the store, and a single countdown feeds both the arc of bulbs and the text, so the two stay in
 * step. A touch only opens the timed-bonus overlay. Once the bonus is claimable, the text with the
 * wait disappears and all bulbs blink.
 */
import { toBonus } from "#bonuses/bonus-records.ts";
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { useCountdown } from "#ui-kit/status/use-countdown.ts";
import { LobbySelectors } from "../../state/lobby-selectors.ts";
import classes from "./timed-bonus-button.module.css";
import { TimedBonusInfo } from "./timed-bonus-info.tsx";
import { TimedBonusProgress } from "./timed-bonus-progress.tsx";

const BULBS_COUNT = 20;

/** The way to the bonus that comes back every few hours. */
export function TimedBonusButton() {
  const dispatch = useAppDispatch();
  const timedBonus = useAppSelector(BonusSelectors.timed);
  const isClaimable = useAppSelector(BonusSelectors.isTimedBonusClaimable);
  const isHighroller = useAppSelector(LobbySelectors.isLobbyModeHighroller);
  // The countdown has a key only while the bonus is UNCLAIMABLE. Where toBonus yields nothing it
  // starts at 0, which alone would look like a finished wait; the arc therefore checks the bonus
  // itself before it counts.
  const secondsRemaining = useCountdown({
    countdownKey: timedBonus?.claimState === "UNCLAIMABLE" ? "TIMED_BONUS" : undefined,
    initialValue: toBonus(timedBonus)?.secondsRemaining ?? 0,
  });
  // Without a bonus the button is silent and does nothing.
  const touch = timedBonus && {
    sound: "button_large" as const,
    onAction: () => dispatch(UiActions.showOverlay("timed-bonus")),
  };
  // Each look has a dark twin for high-roller mode, so a claimable bonus there gets the class
  // "claimable-dark".
  const look = isClaimable ? "claimable" : "unclaimed";
  return (
    <TooltipPosition type="LOBBY_TIMED_BONUS_BUTTON">
      <div className={classes[isHighroller ? (`${look}-dark` as const) : look]}>
        <TimedBonusProgress
          bonus={timedBonus}
          isTimedBonusClaimable={isClaimable}
          secondsRemaining={secondsRemaining}
          numberOfBulbs={BULBS_COUNT}
        />
        <TouchClick {...touch}>
          {!isClaimable && (
            <span className={classes.info}>
              <TimedBonusInfo timedBonus={timedBonus} secondsRemaining={secondsRemaining} />
            </span>
          )}
          <span className={classes.title}>{t("games.index.footer.bonus")}</span>
        </TouchClick>
      </div>
    </TooltipPosition>
  );
}
