/** Texts that depend on a value, as `text-builders.ts`, with something in them that is more than words. */
import { SlotTourGoalValue } from "#competitions/slot-tours/slot-tour-goal-value.tsx";
import type { SlotBattleRecord, TourGoalRecord } from "#core/data/competition-records.ts";
import type { CountdownName } from "#core/time/countdown-registry.ts";
import { SECONDS_PER_DAY } from "#core/time/time-constants.ts";
import { calculateDaysFromSeconds } from "#core/time/time-units.ts";
import { lookUp } from "#core/utils/shapes.ts";
import { KeyedCountdown } from "#lobby/cards/keyed-countdown.tsx";
import { phrase, t } from "./i18n.ts";
import { replaceTokensWithComponents } from "./markup.tsx";
import { getPurchaseExceedsLimitEmailProfileText, getRemainingAmount, type Price } from "./text-builders.ts";

/** "3 days to go", and on the last day the running time. */
export const getActiveBattleEventTimer = (countdownKey: CountdownName, secondsRemaining: number) =>
  secondsRemaining > SECONDS_PER_DAY ? (
    t("overlays.slotbattle.days.toGo", { days: Math.ceil(secondsRemaining / SECONDS_PER_DAY) })
  ) : (
    <KeyedCountdown
      countdownKey={countdownKey}
      secondsRemaining={secondsRemaining}
      translation={{ key: "overlays.slotbattle.time.toGo", token: "time" }}
    />
  );

export const getSlotBattleBadgeText = (state: SlotBattleRecord["state"], secondsRemaining: number) => {
  if (state === "active") return getActiveBattleEventTimer("SLOT_BATTLE", secondsRemaining);
  if (state === "processing") return t("overlays.slotbattle.evaluation.headline");
  if (state === "finalised") return t("overlays.slotbattle.result.headline");
  return "";
};

/** When the first season of the team league starts; nothing once it has. */
export const getTeamLeaguesLaunchPhaseNotStartedHeadline = (secondsRemaining?: number) => {
  if (!secondsRemaining) return;
  if (secondsRemaining > SECONDS_PER_DAY) {
    const countdown = calculateDaysFromSeconds(secondsRemaining);
    return t("overlays.teamLeagues.ladderOverview.headline.launchPhase.days", { countdown });
  }
  return (
    <KeyedCountdown
      countdownKey="TEAM_LEAGUE_NEXT_SEASON"
      secondsRemaining={secondsRemaining}
      translation={{
        key: "overlays.teamLeagues.ladderOverview.headline.launchPhase.countdown",
        token: "countdown",
      }}
    />
  );
};

const slotTourGoals = {
  spin_more: "common.slotTours.spin",
  bet_more: "common.slotTours.stake",
  win_more: "common.slotTours.win",
} as const;

/** Nothing for a goal of a kind that only a newer app knows. */
export const getSlotTourGoalText = (goal: TourGoalRecord) => {
  const key = lookUp(slotTourGoals, goal.type);
  return (
    key &&
    replaceTokensWithComponents(phrase(key), {
      value: { component: SlotTourGoalValue, props: { value: getRemainingAmount(goal) } },
    })
  );
};

/** For a player without an e-mail profile, who could register for a higher maximum bet. */
export const getPurchaseExceedsLimitNoEmailProfileText = (
  leftAmount: number,
  leftCurrency: string,
  price: Price,
  maxBetFactor: number,
) => (
  <>
    {getPurchaseExceedsLimitEmailProfileText(leftAmount, leftCurrency, price)}
    <span>{t("popups.purchaseExceedsLimit.registerForBonus", { maxBet: maxBetFactor })}</span>
  </>
);
