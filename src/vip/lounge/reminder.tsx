/*
 * Puts together the title, the date until which the status holds and the bar with the reminder
 * text. The flag isAboutToExpire from the VIP state steers several parts at once: it drops the
 * title, turns the icon into a warning and takes the button from the bar. The button subscribes
 * the player to marketing notifications.
 */
import { useState } from "react";
import { ReminderBar } from "#bonuses/timed/reminder-bar.tsx";
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { t } from "#core/i18n/i18n.ts";
import { getCurrentVipPointsText, getTitleForVipStatus } from "#core/i18n/text-builders.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { DeviceCapabilities } from "#device/device-capabilities-selectors.ts";
import { PushSubscriptionSelectors } from "#device/notifications/notifications-state.ts";
import { PushSubscriptions } from "#device/notifications/push-subscriptions-thunks.ts";
import { VipUntil } from "../badges/vip-until.tsx";
import { VipSelectors } from "../vip-selectors.ts";
import { selectCurrentStatus } from "../vip-state.ts";
import classes from "./reminder.module.css";
import { ReminderText } from "./reminder-text.tsx";

/** Until when the status holds, and what matters most now. */
export function Reminder({ isInLastLevel }: { isInLastLevel: boolean }) {
  const isAboutToExpire = useAppSelector((state) => state.get("vip").get("isAboutToExpire"));
  // Compares strictly with 0, so the question mark stays away while the level is unknown and the
  // value is undefined.
  const hasNoCashBack = useAppSelector(
    (state) => VipSelectors.selectCurrentLevel(state)?.cashBackPercent === 0,
  );
  // Called even if the button won't be used, since hooks must run in the same order on each
  // render.
  const reminderButton = useReminderButton();
  return (
    <div className={classes.reminder}>
      {!isAboutToExpire && <Title withPoints={isInLastLevel} />}
      <VipUntil styleCSS={isAboutToExpire ? "icon-warning" : "icon-info"} />
      <div className={classes.bar}>
        <ReminderBar styleCSS="vip" button={isAboutToExpire ? undefined : reminderButton}>
          <ReminderText />
        </ReminderBar>
        {hasNoCashBack && (
          <TooltipPosition type="VIP_LEVEL_CASHBACK">
            <span className={classes.questionmark} />
          </TooltipPosition>
        )}
      </div>
    </div>
  );
}

/** For the monthly bonus. Who hears of offers already needn't be asked; who says so here sees that it is done. */
function useReminderButton() {
  const dispatch = useAppDispatch();
  const hasBonusAhead = useAppSelector((state) => !!state.get("vip").get("status")?.nextBonusAvailableAt);
  const canRemind = useAppSelector(DeviceCapabilities.localNotifications);
  const isSet = useAppSelector(PushSubscriptionSelectors.subscribedMarketing);
  // Keeps the value of the first render. Who subscribes here turns isSet to true while wasSet
  // stays false, so the button remains and can show the change. After the lounge has been opened
  // anew, wasSet is true and the button is gone.
  const [wasSet] = useState(isSet);
  // All three must fit: a bonus to be reminded of, a device that can notify, and no subscription
  // from before.
  if (!hasBonusAhead || !canRemind || wasSet) return undefined;
  return { isSet, onAction: () => dispatch(PushSubscriptions.toggleSubscription("marketing")) };
}

/**
 * The points are added in the last level, where the overview shows a badge instead of the
 * progress. Without a status they count as 0.
 */
function Title({ withPoints }: { withPoints: boolean }) {
  const vipCurrentTitle = getTitleForVipStatus(useAppSelector(selectCurrentStatus));
  const points = useAppSelector((state) => state.get("vip").get("status")?.points ?? 0);
  return (
    <h2>
      {t("overlays.profile.vip.congratulations", { vipCurrentTitle })}
      {withPoints && ` ${getCurrentVipPointsText(points)}.`}
    </h2>
  );
}
