/*
 * Moves news from the store's queue into two places on the screen and lets each piece go after 7.5
 * seconds or a tap. An effect takes as many from the front of the queue as there are free places,
 * adds them to local state and has the store drop the same number. From then on only this
 * component holds them. Removing one changes the local state, which runs the effect again and lets
 * the next one in. While news is held back nothing is taken, but what is shown stays and its time
 * runs on.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { HIDE_FOR_SCREENSHOT } from "#friends/screenshots/camera/hide-for-screenshot.ts";
import type { IngameNotification } from "#game/session/in-game/in-game-records.ts";
import { InGameThunks } from "#game/session/in-game/in-game-thunks.ts";
import { selectIngameNotificationsQueue } from "#game/session/ui-game-play-state.ts";
import { keyOf } from "#overlays/screens/lazy-screen.tsx";
import { Transition, type TransitionData } from "#overlays/screens/transition.tsx";
import { TransitionGroup } from "#overlays/screens/transition-group.tsx";
import { shouldHideInGameNotification } from "#overlays/ui-selectors.ts";
import classes from "./in-game-notifications.module.css";
import { NotificationContent } from "./notification-contents.tsx";

const PLACES = 2;
const SHOWS_MS = 7500;

/** Short news that slides in beside the running game. What finds no place waits. */
export function InGameNotifications() {
  const dispatch = useAppDispatch();
  const queue = useAppSelector(selectIngameNotificationsQueue);
  const isHeldBack = useAppSelector(shouldHideInGameNotification);
  const [shown, setShown] = useState<readonly IngameNotification[]>([]);

  useEffect(() => {
    const next = isHeldBack ? [] : queue.take(PLACES - shown.length).toArray();
    // Also ends the cycle: setShown makes a new array, on which this effect depends, so adding
    // nothing would run it forever.
    if (next.length === 0) return;
    setShown([...shown, ...next]);
    dispatch(InGameThunks.shiftIngameNotifications(next.length));
  }, [dispatch, queue, isHeldBack, shown]);

  // Filters the latest list, not the rendered one, so that two removals in a row don't undo each
  // other.
  const remove = (id: string) => setShown((now) => now.filter((notification) => notification.id !== id));
  return (
    <div id="in-game-notifications" className={`${HIDE_FOR_SCREENSHOT} ${classes.corner}`}>
      <TransitionGroup>
        {shown.map((notification, index) => (
          <ShownNotification
            key={keyOf(notification)}
            notification={notification}
            place={index === shown.length - 1 ? "newest" : "older"}
            onEnd={() => remove(notification.id)}
          />
        ))}
      </TransitionGroup>
    </div>
  );
}

type ShownNotificationProps = {
  notification: IngameNotification;
  place: "newest" | "older";
  onEnd: () => void;
};

const slide: TransitionData = {
  type: "notification",
  enterType: "notification-slide-right",
  leaveType: "notification-slide-right",
};

function ShownNotification({ notification, place, onEnd }: ShownNotificationProps) {
  // The timer starts once, on mounting, but every rendering brings a new `onEnd`. This calls the
  // latest without starting the time again.
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    const timer = setTimeout(() => end(), SHOWS_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <div className={classes[place]}>
      <Transition data={slide}>
        <NotificationContent notification={notification} onAction={onEnd} />
      </Transition>
    </div>
  );
}
