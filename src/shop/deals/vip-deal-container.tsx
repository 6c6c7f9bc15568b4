/*
 * Presents a deal by what its VIP points do for the player. It works out the status they lead to
 * and compares it with the current one. A player who isn't a VIP gets one text, a VIP whose status
 * stays the same another, and a VIP who rises sees the badge of the new level. Benefits follow if
 * the status changes and its level is known.
 */
import { VipLabelBadge } from "#bonuses/timed/hints/vip-label-badge.tsx";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppSelector } from "#core/store/hooks.ts";
import { getVipBenefitText } from "#vip/benefits/vip-benefits.ts";
import { VipSelectors } from "#vip/vip-selectors.ts";
import { selectCurrentStatus } from "#vip/vip-state.ts";
import type { ShopType } from "../purchase/purchase-records.ts";
import { type Deal, DealContent } from "./deal-content.tsx";
import classes from "./vip-deal-container.module.css";

/**
 * The benefits to show for each shop type, in this order. The keys also define the VIP deal types,
 * so adding one here makes a shop type count as such.
 */
const benefits = {
  TIMED_BONUS_DEAL_FRIENDS: ["timedBonusMaxFriends"],
  TIMED_BONUS_DEAL_TIME: ["timedBonusIntervalMinutes"],
  VIP_UPGRADE: ["timedBonusMaxFriends", "timedBonusIntervalMinutes"],
} as const satisfies { [Type in ShopType]?: unknown };

/**
 * Each benefit named in the table above needs its class here.
 */
const looks = { timedBonusMaxFriends: "benefit-friends", timedBonusIntervalMinutes: "benefit-time" } as const;

export type VipDealType = keyof typeof benefits;

export const isVipDealType = (shopType: string): shopType is VipDealType => Object.hasOwn(benefits, shopType);

/** The VIP points of the deal matter most: where they take the player, and what that is good for. */
export function VipDealContainer({ deal, shopType }: { deal: Deal; shopType: VipDealType }) {
  // Being a VIP decides only the text. Someone who isn't one still sees the benefits if the deal
  // changes the status.
  const isVip = useAppSelector(VipSelectors.isVip);
  // The status that the deal's points lead to, not the present one. The level, the badge and the
  // comparison below all build on it.
  const status = useAppSelector((state) => VipSelectors.determineVipPointsStyleCSS(state, deal.vipPoints));
  const level = useAppSelector((state) => state.get("vip").get("levels").get(status));
  // High levels are too far apart for one purchase.
  const isRise = useAppSelector(selectCurrentStatus) !== status;
  // The store may have no level for the status. A VIP then still reads about the rise, but the
  // benefits are left out and the container takes the class "without-benefits".
  const hasBenefits = isRise && level !== undefined;
  return (
    <div className={classes[hasBenefits ? "popup-content-container" : "without-benefits"]}>
      <DealContent deal={deal} badgeStarCSS="red">
        <p className={classes.description}>
          {!isVip && t("popups.hotDeal.timedBonus.vipOneMonth")}
          {isVip && !isRise && t("overlays.profile.vip.purchase.info")}
          {isVip && isRise && (
            <>
              {t("vip.purchaseableslot.leveluphint")} <VipLabelBadge nextVipLevelKey={status} />
            </>
          )}
        </p>
        {hasBenefits && (
          <div className={classes.benefits}>
            {benefits[shopType].map((benefit) => (
              <p key={benefit} className={classes[looks[benefit]]}>
                <Markup {...getVipBenefitText(level, benefit)} />
              </p>
            ))}
          </div>
        )}
      </DealContent>
    </div>
  );
}
