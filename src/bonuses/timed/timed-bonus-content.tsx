/*
 * Shows the parts of the timed bonus and, below them, what the player can do now. The claim state
 * decides: an unclaimable bonus gets a countdown with a reminder and a hint, and any other gets
 * the button to claim it. A bonus that is being claimed therefore keeps its button, in the loading
 * state. The bonus comes in as a prop, while VIP level, promotion, film and reminder are read from
 * the store.
 */
import { useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { DeviceCapabilities } from "#device/device-capabilities-selectors.ts";
import { LocalNotificationSubscriptions } from "#device/notifications/local-subscriptions-thunks.ts";
import { LocalSubscriptionSelectors } from "#device/notifications/notifications-state.ts";
import { selectIsVideoAdShowing } from "#device/video-ads/video-ads-state.ts";
import { KeyedCountdown } from "#lobby/cards/keyed-countdown.tsx";
import { BonusReward } from "#ui-kit/amounts/bonus-reward.tsx";
import { ButtonBar } from "#ui-kit/controls/button-bar.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import { VipSelectors } from "#vip/vip-selectors.ts";
import { selectCurrentStatus } from "#vip/vip-state.ts";
import { BonusClaims } from "../bonus-claims-thunks.ts";
import { type BonusRecord, toBonus } from "../bonus-records.ts";
import { BonusPromotionSelectors } from "../events/bonus-promotion-selectors.ts";
import { TimedBonusTeaser } from "./hints/timed-bonus-teaser.tsx";
import { MaxFriendsReachedHint } from "./max-friends-reached.tsx";
import { BonusParts } from "./parts/bonus-parts.tsx";
import { ReminderBar } from "./reminder-bar.tsx";
import classes from "./timed-bonus-content.module.css";

type TimedBonusProps = { bonus: BonusRecord<"timed"> };

/** What is in the bonus, and under it the bonus itself or the time until then. */
export const TimedBonusContent = ({ bonus }: TimedBonusProps) => (
  <VerticallyCenteredBox styleCSS="with-title-bar">
    <BonusParts bonus={bonus} />
    <div className={classes["below-parts"]}>
      {bonus.claimState === "UNCLAIMABLE" ? <Waiting bonus={bonus} /> : <Ready bonus={bonus} />}
    </div>
  </VerticallyCenteredBox>
);

function Ready({ bonus }: TimedBonusProps) {
  const dispatch = useAppDispatch();
  const isVip = useAppSelector(VipSelectors.isVip);
  const currentVipStatus = useAppSelector(selectCurrentStatus);
  // Undefined as long as there is no current level; the hint about the maximum is then left out.
  const currentMaxFriends = useAppSelector(VipSelectors.selectCurrentLevel)?.timedBonusMaxFriends;
  const isVideoShowing = useAppSelector(selectIsVideoAdShowing);
  // The base amount is handed on only if it differs from the credits: with 130 and 100 the reward
  // gets both, with 100 and 100 just the credits.
  const { id, claimState, credits, baseCredits, activeFriends, inactiveFriends } = bonus;
  // Inactive friends take up places too: 3 active and 1 inactive reach a maximum of 4.
  const hasMaxFriends =
    currentMaxFriends !== undefined && activeFriends.length + inactiveFriends.length >= currentMaxFriends;
  return (
    <>
      {hasMaxFriends && (
        <MaxFriendsReachedHint
          currentVipStatus={currentVipStatus}
          currentMaxFriends={currentMaxFriends}
          isVip={isVip}
        />
      )}
      <ButtonBar
        label={t("common.claim")}
        // The film that the player is watching belongs to this bonus.
        loading={claimState === "CLAIMING" || isVideoShowing}
        onAction={() => dispatch(BonusClaims.claimById(id))}
      >
        <BonusReward credits={credits} baseCredits={baseCredits === credits ? undefined : baseCredits} />
      </ButtonBar>
    </>
  );
}

/**
 * The promotion is handed to the bar and also picks its look, so the two always match. The
 * remaining seconds are worked out from the record at each render.
 */
function Waiting({ bonus }: TimedBonusProps) {
  const promotion = useAppSelector(BonusPromotionSelectors.currentBonusPromotionOfType("timed"));
  const reminderButton = useReminderButton();
  return (
    <>
      <ReminderBar
        styleCSS={promotion ? "promotion" : "general"}
        timedBonusPromotion={promotion}
        button={reminderButton}
      >
        <KeyedCountdown
          countdownKey="TIMED_BONUS"
          secondsRemaining={toBonus(bonus).secondsRemaining}
          translation={{ key: "overlays.timedBonus.bonus.timer", token: "timer" }}
        />
      </ReminderBar>
      <TimedBonusTeaser />
    </>
  );
}

/** Who has a reminder already needn't be asked; who sets it here sees that it is set. */
function useReminderButton() {
  const dispatch = useAppDispatch();
  const canRemind = useAppSelector(DeviceCapabilities.localNotifications);
  const isSet = useAppSelector(LocalSubscriptionSelectors.subscribedTimed);
  // State keeps the value of the first render. Reading isSet directly instead would make the
  // button vanish the moment the player sets the reminder, with no sign that it worked.
  const [wasSet] = useState(isSet);
  if (!canRemind || wasSet) return undefined;
  return {
    isSet,
    // Toggling can only switch the reminder on here, because the button drops its action once
    // isSet is true.
    onAction: () => dispatch(LocalNotificationSubscriptions.toggleSubscription("timedBonus")),
  };
}
