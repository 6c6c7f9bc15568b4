/** What each kind of news says, and how it looks. */
import type { ReactNode } from "react";
import { BonusGroupSelectors } from "#bonuses/bonus-group-selectors.ts";
import { formatCredits } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { getScreenshotsNotificationText, getTeamMissionGoalText } from "#core/i18n/text-builders.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { IngameNotification } from "#game/session/in-game/in-game-records.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { useSelectUserProfile } from "#profile/use-select-user-profile.ts";
import { UserProfileImage } from "#ui-kit/avatars/user-profile-image.tsx";
import { InGameNotificationButton } from "./in-game-notification-button.tsx";
import figures from "./notification-figure.module.css";
import { NotificationTemplate } from "./notification-template.tsx";
import texts from "./notification-text.module.css";
import { NotificationText } from "./notification-text.tsx";

type NotificationType = IngameNotification["type"];
/**
 * Picks the member of the union with this type and adds `onAction` to its data. For HIGHEST_WIN
 * that gives `highestWinValue` and `onAction`.
 */
type ContentProps<Type extends NotificationType> = Extract<IngameNotification, { type: Type }>["data"] & {
  /** Takes the notification off the screen. */
  onAction: () => void;
};

/** It leaves no room for another word on its line. */
const LONG_NAME = 14;

/**
 * Name and amount go into one translated sentence, so Markup fills them in and the look is chosen
 * here, by the name's length: 14 characters still get "plain", 15 get "plain-long".
 */
function TeamBigWin({ userId, collectedAmount, onAction }: ContentProps<"TEAM_BIG_WIN">) {
  // Without a profile the name is empty, and the sentence appears in its short look.
  const name = useSelectUserProfile(userId)?.name ?? "";
  return (
    <NotificationTemplate onAction={onAction}>
      <div className={figures.avatar}>
        <UserProfileImage imageData={{ kind: "UserIdData", userId }} />
      </div>
      <div className={texts[name.length > LONG_NAME ? "plain-long" : "plain"]}>
        <Markup
          text="game.notification.mission.teamWin"
          values={{ name, value: formatCredits(collectedAmount) }}
        />
      </div>
    </NotificationTemplate>
  );
}

/**
 * For the goal "firstGoal" the button looks like "mission-firstGoal", but like "mission-bonus"
 * while the state holds a mission bonus. Whichever it is, a tap on it only ends the notification.
 */
function GoalReached({ goalKey, onAction }: ContentProps<"TEAM_MISSION_GOAL_REACHED">) {
  // Comparing with undefined counts an id of 0 as a bonus too. As the result is a boolean, a
  // change from one id to another renders nothing anew.
  const hasBonus = useAppSelector(
    (state) => BonusGroupSelectors.missionIdOfMissionBonus(state) !== undefined,
  );
  return (
    <NotificationTemplate plate="bullseye" onAction={onAction}>
      <div className={figures["on-plate"]} />
      <NotificationText text={getTeamMissionGoalText(goalKey) || ""} />
      <InGameNotificationButton type={`mission-${hasBonus ? "bonus" : goalKey}`} onAction={onAction} />
    </NotificationTemplate>
  );
}

/** Its button leads to the bonus. */
function TimedBonusReady({ credits, onAction }: ContentProps<"TIMED_BONUS_READY">) {
  const dispatch = useAppDispatch();
  const open = () => {
    // Showing an overlay takes no notification off the screen, so this one is ended here.
    onAction();
    dispatch(UiActions.showOverlay("timed-bonus"));
  };
  // A tap on the frame only sends the news away; the button opens the bonus as well.
  return (
    <NotificationTemplate plate="coin-pile" onAction={onAction}>
      <div className={figures["on-plate"]} />
      <NotificationText text={t("game.notification.timedBonus")}>
        <strong>{formatCredits(credits)}</strong>
      </NotificationText>
      <InGameNotificationButton type="timed-bonus" onAction={open} />
    </NotificationTemplate>
  );
}

/**
 * Without a plate of its own it gets the template's default, "opacity". The amount is a child of
 * the text and so doesn't count towards the length at which NotificationText changes its look.
 */
const HighestWin = ({ highestWinValue, onAction }: ContentProps<"HIGHEST_WIN">) => (
  <NotificationTemplate onAction={onAction}>
    <div className={figures.win} />
    <NotificationText text={t("game.notification.highestWin")}>
      <strong>{formatCredits(highestWinValue)}</strong>
    </NotificationText>
  </NotificationTemplate>
);

/**
 * The button is no more than a sign here: it does the same as a tap on the frame.
 */
const SpinOffEnded = ({ onAction }: ContentProps<"SPIN_OFF_ENDED">) => (
  <NotificationTemplate plate="spin-off" onAction={onAction}>
    <div className={figures["on-plate"]} />
    <NotificationText text={t("game.notification.spinOff")} />
    <InGameNotificationButton type="spin-off" onAction={onAction} />
  </NotificationTemplate>
);

const TourGoalReached = ({ onAction }: ContentProps<"SLOT_TOUR_GOAL_REACHED">) => (
  <NotificationTemplate plate="slot-tour" onAction={onAction}>
    <div className={figures["on-plate"]} />
    <NotificationText text={t("game.notification.slotTours.goalCompleted")} />
    <InGameNotificationButton type="slot-tour" onAction={onAction} />
  </NotificationTemplate>
);

/**
 * With no button, it leaves by a tap on the frame or when its time is over.
 */
const MysteryEventEnded = ({ onAction }: ContentProps<"MYSTERY_EVENT_ENDED">) => (
  <NotificationTemplate onAction={onAction}>
    <div className={figures.mystery} />
    <NotificationText text={t("game.notification.mysteryBonus.over")} />
  </NotificationTemplate>
);

/** Its button leads to where the points can be submitted. */
function ArcadeRoomEnding({
  minutesRemaining,
  arcadeRoomId,
  onAction,
}: ContentProps<"ARCADE_ROOM_UNTIL_ENDED">) {
  const dispatch = useAppDispatch();
  const open = () => {
    onAction();
    // Opens the room that the news is about, by the id that came with it.
    dispatch(UiActions.showOverlay("arcade-room", { arcadeRoomId }));
  };
  // Exactly one minute has a text of its own. Any other number, such as 5 but also 0, is put into
  // the general one.
  return (
    <NotificationTemplate plate="arcade-room" onAction={onAction}>
      <NotificationText
        styleCSS="centred"
        text={
          minutesRemaining === 1
            ? t("game.notification.ArcadeRoom.timerunningout.1min")
            : t("game.notification.ArcadeRoom.timerunningout", { number: minutesRemaining })
        }
      />
      <InGameNotificationButton type="arcade-room" onAction={open} />
    </NotificationTemplate>
  );
}

/**
 * Makes the component for one kind of screenshot news. It is called while the module loads, not
 * during rendering: a component made anew in each rendering would be another type to React, which
 * would then mount it afresh. The text is still looked up at each rendering. Both failures share
 * one button look, so only their texts tell them apart.
 */
const aboutScreenshot =
  (type: Parameters<typeof getScreenshotsNotificationText>[0]) =>
  ({ onAction }: ContentProps<typeof type>) => (
    <NotificationTemplate plate="screenshot" onAction={onAction}>
      <NotificationText styleCSS="strong" text={getScreenshotsNotificationText(type)} />
      <InGameNotificationButton
        type={type === "SCREENSHOT_TAKEN" ? "screenshot-success" : "screenshot-failed"}
        onAction={onAction}
      />
    </NotificationTemplate>
  );

/**
 * Has to name every type of the union: a new kind of notification doesn't compile until it has its
 * component here.
 */
const contents: { [Type in NotificationType]: (props: ContentProps<Type>) => ReactNode } = {
  TEAM_BIG_WIN: TeamBigWin,
  TEAM_MISSION_GOAL_REACHED: GoalReached,
  TIMED_BONUS_READY: TimedBonusReady,
  HIGHEST_WIN: HighestWin,
  SPIN_OFF_ENDED: SpinOffEnded,
  SLOT_TOUR_GOAL_REACHED: TourGoalReached,
  MYSTERY_EVENT_ENDED: MysteryEventEnded,
  ARCADE_ROOM_UNTIL_ENDED: ArcadeRoomEnding,
  SCREENSHOT_TAKEN: aboutScreenshot("SCREENSHOT_TAKEN"),
  SCREENSHOT_NOT_ENOUGH_STORAGE: aboutScreenshot("SCREENSHOT_NOT_ENOUGH_STORAGE"),
  SCREENSHOT_ERROR: aboutScreenshot("SCREENSHOT_ERROR"),
};

type NotificationContentProps = { notification: IngameNotification; onAction: () => void };

/**
 * Chooses the component by the notification's type. TypeScript can't follow that the component
 * found and the data belong to the same member of the union, so the cast leaves only `onAction` to
 * be checked.
 */
export function NotificationContent({ notification, onAction }: NotificationContentProps) {
  // The table holds each type to its own data.
  const Content = contents[notification.type] as (props: { onAction: () => void }) => ReactNode;
  // For news without data this spreads undefined, which adds no props. `onAction` comes last, so
  // that no field of the data can replace it.
  return <Content {...notification.data} onAction={onAction} />;
}
