/*
 * Makes two choices that don't depend on each other. Being a VIP or not decides the upper part,
 * the overview or the invitation, and a waiting bonus decides the lower one, the claim or the list
 * of benefits. Both upper parts get the same way into the shop.
 */
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { VipStatusKey } from "#profile/player-records.ts";
import { ShopOverlayActions } from "#shop/shop-overlay-thunks.ts";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import colours from "../badges/status-colours.module.css";
import { VipSelectors } from "../vip-selectors.ts";
import { MonthlyBonus } from "./monthly-bonus.tsx";
import { NoVip } from "./no-vip.tsx";
import { Overview } from "./overview.tsx";
import classes from "./status-tab.module.css";
import { VipBenefitsList } from "./vip-benefits-list.tsx";

/** Where the player stands, and what that brings. A bonus that waits comes first. */
export function StatusTab({ vipStatus }: { vipStatus: VipStatusKey }) {
  const dispatch = useAppDispatch();
  const isVip = useAppSelector(VipSelectors.isVip);
  // A level alone doesn't make a VIP. The list gets it only if isVip holds, as undefined makes the
  // list show what a VIP could have.
  const level = useAppSelector(VipSelectors.selectCurrentLevel);
  // Once the selector has no bonus any more, the list of benefits takes the place of the claim.
  const bonus = useAppSelector(BonusSelectors.vip);
  const openShop = () => dispatch(ShopOverlayActions.openFromOverlay("vip-lounge"));
  return (
    <VerticallyCenteredBox styleCSS="with-title-bar">
      <div className={colours[vipStatus]}>
        <div className={classes.tab}>
          {isVip ? (
            <Overview vipStatus={vipStatus} onActionShop={openShop} />
          ) : (
            <NoVip onActionShop={openShop} />
          )}
          {bonus ? (
            <MonthlyBonus bonus={bonus} vipStatus={vipStatus} />
          ) : (
            <VipBenefitsList immutableVipLevel={isVip ? level : undefined} />
          )}
        </div>
      </div>
    </VerticallyCenteredBox>
  );
}
