/*
 * Draws a heading and boxes of benefits in one of two forms. With a level, the heading names it
 * and the boxes follow from its record. Without one, a general heading stands above a fixed set of
 * five boxes.
 */
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { getTitleForVipStatus } from "#core/i18n/text-builders.ts";
import { BenefitBox } from "../benefits/benefit-box.tsx";
import { VipBenefitText } from "../benefits/vip-benefit-text.tsx";
import { getVipLevelBenefits } from "../benefits/vip-benefits.ts";
import type { VipLevelRecord } from "../vip-records.ts";
import classes from "./vip-benefits-list.module.css";

/** What the player has of the VIP level, or could have of one. */
export const VipBenefitsList = ({ immutableVipLevel: level }: { immutableVipLevel?: VipLevelRecord }) => (
  <div className={classes.box}>
    <h3>
      {level
        ? t("vip.status.benefits.title", { vipStatus: getTitleForVipStatus(level.key) })
        : t("overlays.profile.vip.benefits.headline.vip")}
    </h3>
    <div className={classes.benefits}>
      {level
        ? getVipLevelBenefits(level).map((benefit) => (
            <VipBenefitText key={benefit} type={benefit} immutableVipLevel={level} />
          ))
        : possibleBenefits}
    </div>
  </div>
);

/**
 * Built once, when the module loads, as it depends on no props. The component above may refer to
 * it because it reads it only on rendering, when the module has long been evaluated. The boxes
 * hold text keys instead of calls to t(), which would run at loading, perhaps before the texts are
 * there.
 */
const possibleBenefits = (
  <>
    <BenefitBox styleCSS="timed-bonus">
      <Markup text="overlays.profile.vip.benefits.timedBonus" />
    </BenefitBox>
    <BenefitBox styleCSS="max-friends">
      <Markup text="overlays.profile.vip.benefits.friends" />
    </BenefitBox>
    <BenefitBox styleCSS="daily-bonus">
      <Markup text="vip.benefit.dailybonus.title" />
    </BenefitBox>
    <BenefitBox styleCSS="cashback">
      <Markup text="vip.benefit.cashback.title" />
    </BenefitBox>
    <BenefitBox styleCSS="slots-for-free">
      <Markup text="vip.benefit.slotsforfree.title" values={{ break: "" }} />
    </BenefitBox>
  </>
);
