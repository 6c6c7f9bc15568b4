/*
 * Explains one part of the daily bonus, picked by the type. The bonus is looked up in the store by
 * its id, and its numbers go into the translated texts. The VIP part also reads the sorted VIP
 * levels, to compare the bonus's level with the one after it.
 */
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import { selectBonusEntities } from "#bonuses/bonuses-state.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import type { VipStatusKey } from "#profile/player-records.ts";
import { VipSelectors } from "#vip/vip-selectors.ts";
import { Label } from "../label.tsx";
import type { TooltipAlignment } from "../tooltip-records.ts";
import classes from "./daily-bonus-tooltip.module.css";

type Part = "XP" | "LOGIN_STREAK" | "FRIENDS" | "VIP";

type DailyBonusTooltipProps = {
  type: `DAILY_BONUS_${Part}`;
  bonusId: number;
  labelAlignment: TooltipAlignment;
};

/** What one part of the daily bonus depends on. */
export function DailyBonusTooltip({ type, bonusId, labelAlignment }: DailyBonusTooltipProps) {
  const bonus = useAppSelector((state) => selectBonusEntities(state).get(bonusId));
  // Draws nothing for an unknown id or another kind of bonus; past this line the daily fields can
  // be read.
  if (bonus?.type !== "daily") return null;
  return (
    <Label styles={classes} styleCSS={labelAlignment}>
      {type === "DAILY_BONUS_XP" && (
        <>
          <p>{t("dailyBonus.tooltip.level")}</p>
          <p className={classes.note}>{t("dailyBonus.tooltip.baseValue")}</p>
        </>
      )}
      {type === "DAILY_BONUS_LOGIN_STREAK" && <p>{describeVisits(bonus)}</p>}
      {type === "DAILY_BONUS_FRIENDS" && <p>{describeFriends(bonus)}</p>}
      {type === "DAILY_BONUS_VIP" && <VipPart vipLevel={bonus.vipLevel} />}
    </Label>
  );
}

const describeVisits = ({ loginPercent, maxLoginStreak }: BonusRecord<"daily">) =>
  t("dailyBonus.tooltip.visits", { percent: loginPercent, number: maxLoginStreak });

const describeFriends = ({ friendPercent, maxFriendsCount }: BonusRecord<"daily">) =>
  t("dailyBonus.tooltip.friends", { percent: friendPercent, number: maxFriendsCount });

function VipPart({ vipLevel }: { vipLevel: VipStatusKey }) {
  const levels = useAppSelector(VipSelectors.selectSortedLevels);
  // A level without a factor counts as 0. Rounding removes floating-point remains: 0.07 * 100 is
  // slightly more than 7.
  const percents = levels.map(({ dailyBonusFactor = 0 }) => Math.round(dailyBonusFactor * 100)).toArray();
  // Gives -1 for a level that isn't in the list; percents[-1] is undefined, so the percent becomes
  // 0.
  const place = levels.findIndex(({ key }) => key === vipLevel);
  const percent = percents[place] ?? 0;
  const percentNext = percents[place + 1];
  // Has to come first, as a place of -1 would make the first level the next one. It names the
  // highest percent of all levels, and the 0 keeps Math.max from giving -Infinity for an empty
  // list.
  if (!percent) return <p>{t("dailyBonus.tooltip.noVip", { percent: Math.max(0, ...percents) })}</p>;
  // With percents 0, 10 and 25, place 2 has nothing after it and ends here, while place 1 goes on
  // to show 10 and 25.
  if (percentNext === undefined) return <p>{t("dailyBonus.tooltip.vip.lastLevel", { percent })}</p>;
  return <p>{t("dailyBonus.tooltip.vip", { percent, percentNext })}</p>;
}
