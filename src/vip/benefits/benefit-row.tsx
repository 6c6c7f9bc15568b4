/*
 * Draws one line of the comparison table: a label with icon and title, then a cell for each level
 * in the order given. A cell shows a dash when the level's value is falsy, otherwise what describe
 * makes of it. The label is wrapped in a tooltip that gets the benefit's key as its data.
 */
import type { ReactNode } from "react";
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import colours from "../badges/status-colours.module.css";
import type { VipLevelRecord } from "../vip-records.ts";
import { VipBenefitStyles } from "./benefit-box.tsx";
import icons from "./benefit-icon.module.css";
import classes from "./benefit-row.module.css";
import type { TableProps } from "./table.tsx";
import type { VipBenefitKey } from "./vip-benefits.ts";

/**
 * These elements are created once, when the module loads, but Markup turns the keys into text only
 * when it renders.
 */
const titles: Record<VipBenefitKey, ReactNode> = {
  cashBackPercent: <Markup text="vip.benefit.cashback.title" />,
  freeGames: <Markup text="vip.benefit.slotsforfree.title" values={{ break: "" }} />,
  timedBonusIntervalMinutes: <Markup text="vip.benefit.timedbonus.title" />,
  timedBonusMaxFriends: <Markup text="vip.benefit.timedBonus.maxFriends.title" />,
  dailyBonusFactor: <Markup text="vip.benefit.dailybonus.title" />,
};

/**
 * The index is the row's place in the table and goes to the tooltip along with the key.
 */
type BenefitRowProps = TableProps & { benefitKey: VipBenefitKey; index: number };

/** What each level gives of one benefit, which a tap on its name explains. */
export const BenefitRow = ({ levels, vipStatus, benefitKey, index }: BenefitRowProps) => (
  <div className={classes.row}>
    <TooltipPosition type="VIP_LEVEL_BENEFIT_EXPLANATION" index={index} data={{ benefitKey }}>
      <div className={classes.label}>
        <span className={icons[VipBenefitStyles[benefitKey]]} />
        <span>{titles[benefitKey]}</span>
        <i className={classes.questionmark} />
      </div>
    </TooltipPosition>
    {levels.map((level) => (
      <div key={level.key} className={colours[level.key]}>
        <div className={classes[level.key === vipStatus ? "own-value" : "value"]}>
          {level[benefitKey] ? describe(level, benefitKey) : "–"}
        </div>
      </div>
    ))}
  </div>
);

/**
 * Called only for truthy values, since the row has already put a dash for 0, false or nothing. A
 * new benefit key needs a case here, or its cells stay empty.
 */
function describe(level: VipLevelRecord, benefit: VipBenefitKey) {
  switch (benefit) {
    case "cashBackPercent":
      return `${level.cashBackPercent}%`;
    // A benefit that a level has or hasn't, without an amount: a tick is enough.
    case "freeGames":
      return <span className={classes.check} />;
    case "timedBonusIntervalMinutes":
      return (
        <Markup
          text="common.timer.remaining.minutes.short"
          values={{ minutes: level.timedBonusIntervalMinutes }}
        />
      );
    case "timedBonusMaxFriends":
      return level.timedBonusMaxFriends;
    // The factor is a fraction: 0.29 becomes 29. Rounding is needed because 0.29 * 100 gives
    // 28.999999999999996 in floating point.
    case "dailyBonusFactor":
      return t("common.plusPercent", { percent: Math.round((level.dailyBonusFactor ?? 0) * 100) });
  }
}
