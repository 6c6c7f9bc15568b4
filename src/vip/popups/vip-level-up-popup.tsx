/*
 * Celebrates the VIP level that the store holds while the popup is shown: status and level come
 * from selectors, not from props, so title, badge and benefits change with the store. The button
 * hides the popup by its type "vip-level-up", and vip-storage.ts clears its unread mark on that
 * same type.
 */
import { useEffect } from "react";
import { t } from "#core/i18n/i18n.ts";
import { getTitleForVipStatus } from "#core/i18n/text-builders.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { SoundPlayer } from "#device/sound/sound-player.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { AnimatedRays } from "#ui-kit/effects/animated-rays.tsx";
import { PopupTemplateVip } from "#ui-kit/popups/popup-template-vip.tsx";
import { VipBadge } from "../badges/vip-badge.tsx";
import { VipSelectors } from "../vip-selectors.ts";
import { selectCurrentStatus } from "../vip-state.ts";
import { BenefitSlides } from "./benefit-slides.tsx";
import classes from "./vip-level-up-popup.module.css";

/** A purchase has lifted the player to a new VIP level: what comes with it. */
export default function VipLevelUpPopup() {
  const dispatch = useAppDispatch();
  const status = useAppSelector(selectCurrentStatus);
  // Undefined as long as the levels haven't arrived or hold no record for the status. The status
  // itself has a fallback, so the title and badge can be drawn even then, and just the slides are
  // left out.
  const level = useAppSelector(VipSelectors.selectCurrentLevel);
  const vipStatus = getTitleForVipStatus(status);
  // The empty list ties the sound to mounting: a new status in the store renders the popup again
  // but doesn't play it again.
  useEffect(() => SoundPlayer.playAppSound("level_up"), []);
  return (
    <PopupTemplateVip
      status={status}
      styles={classes}
      glimmerStyle="all"
      buttonTextKey="common.ok"
      onAction={() => dispatch(UiActions.hidePopup("vip-level-up"))}
    >
      <div className={classes.celebration}>
        <AnimatedRays styleCSS="yellow" />
        <h1>{t("overlays.profile.vip.congratulations", { vipCurrentTitle: vipStatus })}</h1>
        <div className={classes.badge}>
          <VipBadge status={status} shine />
        </div>
      </div>
      <h5>{t("vip.status.benefits.title", { vipStatus })}</h5>
      {level && <BenefitSlides level={level} />}
    </PopupTemplateVip>
  );
}
