/*
 * Shows the daily bonus as an overlay, from its parts to the claim and what follows it. The outer
 * component waits for the pictures, and the inner one reads the bonus from the store by its id. A
 * press on the claim button dispatches the claim, and the changed `claimState` then brings the
 * loading button and at last the step that offers a reminder. Nothing of this is kept in the
 * components, so a bonus that changes in the store changes the screen, too.
 */
import { useEffect } from "react";
import { pictureUrl } from "#assets/pictures/picture-url.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { DeviceCapabilities } from "#device/device-capabilities-selectors.ts";
import { LocalNotificationSubscriptions } from "#device/notifications/local-subscriptions-thunks.ts";
import { LocalSubscriptionSelectors } from "#device/notifications/notifications-state.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { BonusReward } from "#ui-kit/amounts/bonus-reward.tsx";
import { ButtonBar } from "#ui-kit/controls/button-bar.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { useArrivedPictures } from "#ui-kit/pictures/use-arrived-pictures.ts";
import { TitleBar } from "#ui-kit/title-bars/title-bar.tsx";
import { BonusClaims } from "../bonus-claims-thunks.ts";
import { selectBonusEntities } from "../bonuses-state.ts";
import classes from "./daily-bonus.module.css";
import {
  DailyBonusFriendsBox,
  DailyBonusLoginStreakBox,
  DailyBonusPartnerAppsBox,
  DailyBonusVipBox,
  DailyBonusXpBox,
} from "./daily-bonus-boxes.tsx";
import { DailyBonusReminder } from "./daily-bonus-reminder.tsx";

/**
 * A function, so the addresses are worked out when it is called and not when the module is loaded.
 */
const pictures = () => [
  pictureUrl("daily-bonus-bg"),
  pictureUrl("star"),
  pictureUrl("calendar-bg"),
  pictureUrl("friends"),
  pictureUrl("partner-apps"),
  pictureUrl("btn-bg-red"),
  pictureUrl("btn-big"),
];

/** Often the first that the player sees of the day, so it shows when it is whole. */
export default function DailyBonus({ bonusId }: OverlayProps<"daily-bonus">) {
  // The inner component is mounted only once the pictures are there, so its effect can't close the
  // overlay of a missing bonus before that.
  return useArrivedPictures(pictures) ? <Bonus bonusId={bonusId} /> : <LoaderContent />;
}

/** Today's bonus and what it is made of. It can't be closed before it is collected, or the player has tried in vain. */
function Bonus({ bonusId }: { bonusId: number }) {
  const dispatch = useAppDispatch();
  const bonus = useAppSelector((state) => selectBonusEntities(state).get(bonusId));
  // True for an id that the store doesn't know as well as for a bonus of another type. After the
  // check below, TypeScript takes the bonus for a daily one, which the boxes need.
  const isMissing = bonus?.type !== "daily";
  // The overlay is closed in an effect, because a render must not dispatch. The effect has to
  // stand above the early return, as React needs the same hooks in each render.
  useEffect(() => {
    if (isMissing) dispatch(UiActions.hideOverlay("daily-bonus", { bonusId }));
  }, [dispatch, isMissing, bonusId]);
  if (isMissing) return null;

  // The bonus id goes along, so that the overlay of this very bonus is meant.
  const close = () => dispatch(UiActions.hideOverlay("daily-bonus", { bonusId }));
  const isClaimed = bonus.claimState === "CLAIMED";
  // While the bonus is claimable or being claimed, the claim button is there, and in the second
  // case it shows that it is loading. Once claimed, the next step replaces it and the title bar
  // gets its way to close. After a failed claim both the claim button and the way to close are
  // there.
  return (
    <Background styleCSS="funfair-daily-bonus">
      <TitleBar currencyType="credits" onClose={isClaimed || bonus.hasClaimFailed ? close : undefined}>
        {t("common.dailyBonus")}
      </TitleBar>
      <VerticallyCenteredBox styleCSS="with-title-bar">
        <div className={classes["header-box"]}>
          <DailyBonusXpBox bonus={bonus} />
        </div>
        <div className={classes["boxes-container"]}>
          <DailyBonusLoginStreakBox bonus={bonus} />
          <DailyBonusFriendsBox bonus={bonus} />
          <DailyBonusPartnerAppsBox bonus={bonus} />
          <DailyBonusVipBox bonus={bonus} />
        </div>
        <div className={classes["button-positioner"]}>
          {isClaimed ? (
            <Next onContinue={close} />
          ) : (
            <ButtonBar
              label={t("common.claim")}
              loading={bonus.claimState === "CLAIMING"}
              onAction={() => dispatch(BonusClaims.claimDaily(bonusId))}
            >
              <BonusReward credits={bonus.credits} />
            </ButtonBar>
          )}
        </div>
      </VerticallyCenteredBox>
    </Background>
  );
}

/** What remains to do once the bonus is the player's. */
function Next({ onContinue }: { onContinue: () => void }) {
  const dispatch = useAppDispatch();
  const canRemind = useAppSelector(DeviceCapabilities.localNotifications);
  // Read from the store, so a successful subscription renders this anew and the button for it
  // disappears.
  const isReminderSet = useAppSelector(LocalSubscriptionSelectors.subscribedDaily);
  // A device without local notifications gets only the button to go on.
  if (!canRemind)
    return (
      <div className={classes.next}>
        <ButtonBar label={t("dailyBonus.continue")} onAction={onContinue} />
      </div>
    );
  // The action toggles, so a second press could take the reminder back. The button for it is shown
  // only while no reminder is set, which makes it a way to switch on only.
  return (
    <DailyBonusReminder
      isReminderSet={isReminderSet}
      onRemindMe={() => dispatch(LocalNotificationSubscriptions.toggleSubscription("dailyBonus"))}
      onContinue={onContinue}
    />
  );
}
