/*
 * Leads through offer, waiting and success within one message box. The step isn't stored: it
 * follows from two values in the store, whether notifications are activated and whether the
 * request is loading. Offer only dispatches subscribeAllNotificationsTutorial, and the box moves
 * on as these values change.
 */
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { notificationsActivated } from "#device/notifications/notifications-state.ts";
import { SuccessBadge } from "#ui-kit/badges/success-badge.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { MessageBox } from "#ui-kit/frames/message-box.tsx";
import { Loader } from "#ui-kit/loading/loader.tsx";
import { GameOutroBoxActions } from "../game-outro-box-thunks.ts";
import { selectGameOutro } from "../game-outro-state.ts";
import classes from "./notification-tutorial-box-message-box.module.css";
import success from "./success.module.css";

/** Offers a beginner to tell when there is the next bonus. The system asks, too. */
export function NotificationTutorialBox() {
  const isActivated = useAppSelector(notificationsActivated);
  const isLoading = useAppSelector(selectGameOutro).get("notificationTutorialIsLoading");
  // Loading goes first: even if notifications are already activated, the loader stays until
  // loading is over. The title waits in the same way, so it doesn't announce success above a
  // loader.
  const Step = isLoading ? Loader : isActivated ? Success : Offer;
  return (
    <MessageBox
      styles={classes}
      styleCSS="box-with-coins"
      title={t(isActivated && !isLoading ? `${TEXTS}.success.title` : `${TEXTS}.title`)}
    >
      <Step />
    </MessageBox>
  );
}

/**
 * The components read this only when they render, so it may stand below the first one that uses
 * it.
 */
const TEXTS = "overlay.gameOutro.bonusBox";

function Offer() {
  const dispatch = useAppDispatch();
  return (
    <>
      <h3>{t(`${TEXTS}.description`)}</h3>
      <Button
        styleCSS="medium"
        onAction={() => dispatch(GameOutroBoxActions.subscribeAllNotificationsTutorial())}
      >
        {t(`${TEXTS}.button.text`)}
      </Button>
    </>
  );
}

function Success() {
  // Decides only on the text: without a timed bonus, the success message is the one for "nobonus".
  const hasBonus = useAppSelector(BonusSelectors.timed) !== undefined;
  return (
    <>
      <h3 className={success.teaser}>
        {t(hasBonus ? `${TEXTS}.success.description` : `${TEXTS}.success.description.nobonus`)}
      </h3>
      <SuccessBadge />
    </>
  );
}
