/*
 * Tells a VIP that the cashback bonus has been collected, in the VIP template that matches the
 * player's current status. The popup carries only the bonus id, and the amount is read from the
 * store. Its single button hides it again and claims nothing.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { PopupTemplateVip } from "#ui-kit/popups/popup-template-vip.tsx";
import { selectCurrentStatus } from "#vip/vip-state.ts";
import { BonusHooks } from "../rewards/bonus-hooks.ts";
import { ExtendBonusReward } from "../rewards/extend-bonus-reward.tsx";
import classes from "./bonus-claim-success-vip-popup.module.css";

/** The monthly bonus of a VIP is in the balance. */
export default function BonusClaimSuccessVipPopup({ bonusId }: PopupProps<"bonus-claim-success-vip">) {
  const dispatch = useAppDispatch();
  const status = useAppSelector(selectCurrentStatus);
  // May be undefined when the store holds no such bonus. The texts still appear then, only the
  // reward is left out.
  const bonus = BonusHooks.useSelectById(bonusId);
  return (
    <PopupTemplateVip
      status={status}
      glimmerStyle="all"
      buttonTextKey="common.ok"
      onAction={() => dispatch(UiActions.hidePopup("bonus-claim-success-vip", { bonusId }))}
    >
      <h1>{t("popups.claimBonusSuccess.title")}</h1>
      <hr />
      <h4>{t("vip.popup.cashback.title")}</h4>
      {bonus && <ExtendBonusReward credits={bonus.credits} />}
      <p className={classes.description}>{t("popups.claimBonusSuccess.description")}</p>
    </PopupTemplateVip>
  );
}
