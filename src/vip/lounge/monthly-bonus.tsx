/*
 * Shows the monthly badge of the status above a button with the credits of a waiting bonus. The
 * bonus is handed in by the parent, and its claimState alone decides whether the button is
 * loading, so no state is kept here.
 */
import { BonusClaims } from "#bonuses/bonus-claims-thunks.ts";
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import { tooltipMarkUnseen } from "#chrome/tooltips/tooltip-actions.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import type { VipStatusKey } from "#profile/player-records.ts";
import { BonusReward } from "#ui-kit/amounts/bonus-reward.tsx";
import { ButtonBar } from "#ui-kit/controls/button-bar.tsx";
import { VipMonthlyBonus } from "../badges/vip-monthly-bonus.tsx";
import classes from "./monthly-bonus.module.css";

type MonthlyBonusProps = { bonus: BonusRecord<"vip">; vipStatus: VipStatusKey };

/** What last month's purchases have brought is ready to be collected. */
export function MonthlyBonus({ bonus, vipStatus }: MonthlyBonusProps) {
  const dispatch = useAppDispatch();
  // The claim isn't awaited: the tooltip is marked as unseen straight after it has been sent off,
  // however it ends.
  const collect = () => {
    dispatch(BonusClaims.claimById(bonus.id));
    // The lobby will point to the next one, too.
    dispatch(tooltipMarkUnseen({ type: "VIP_BONUS_READY" }));
  };
  return (
    <div className={classes.bonus}>
      <VipMonthlyBonus status={vipStatus} />
      <ButtonBar label={t("common.claim")} loading={bonus.claimState === "CLAIMING"} onAction={collect}>
        <BonusReward credits={bonus.credits} />
      </ButtonBar>
    </div>
  );
}
