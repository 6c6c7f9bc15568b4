/*
 * Shows the name of the bonus while an hour or more remains, then a countdown, and then nothing.
 * The selector supplies the mystery, and its countdown key connects the displayed seconds with the
 * registry that reports the end. The end is passed on as a notification in the game, either when
 * the countdown completes or when the badge goes away at or after the expiry.
 */
import { useEffect } from "react";
import { MysteryCountdownKeys } from "#bonuses/mysteries/mysteries-records.ts";
import { type ActiveMystery, mysteryForTheCurrentGame } from "#bonuses/mysteries/mysteries-selectors.ts";
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { TooltipActions } from "#chrome/tooltips/tooltip-thunks.ts";
import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { SECONDS_PER_HOUR } from "#core/time/time-constants.ts";
import { InGameThunks } from "#game/session/in-game/in-game-thunks.ts";
import classes from "#ui-kit/badges/in-game-badge.module.css";
import { CountdownView } from "#ui-kit/status/countdown-view.tsx";
import { useCountdown } from "#ui-kit/status/use-countdown.ts";

/** Tells how long the player can still look for the bonus that is hidden in this game. */
export function MysteryRemaining() {
  const mystery = useAppSelector(mysteryForTheCurrentGame);
  // The key makes React start afresh for another mystery, so its tooltip is shown again and no
  // state is carried over.
  return mystery && <MysteryRemainingContent key={mystery.id} mystery={mystery} />;
}

function MysteryRemainingContent({ mystery }: { mystery: ActiveMystery }) {
  const dispatch = useAppDispatch();
  const { expiresAt } = mystery;
  const countdownKey = MysteryCountdownKeys.getCountdownKey(mystery);
  const secondsRemaining = useCountdown({
    countdownKey,
    initialValue: calculateSecondsUntil(expiresAt, true),
  });
  // Runs when the badge appears and not with each second, as dispatch is its sole dependency.
  useEffect(() => {
    dispatch(TooltipActions.show("MYSTERY"));
  }, [dispatch]);
  useEffect(() => {
    // Shared by the listener and the cleanup below, so that whichever comes second finds it set
    // and one run of the effect tells of the end at most once. Leaving the game with time to spare
    // tells nothing.
    let isTold = false;
    const tellOfEnd = () => {
      if (isTold) return;
      isTold = true;
      const ingameNotification = { type: "MYSTERY_EVENT_ENDED", id: countdownKey, data: undefined } as const;
      dispatch(InGameThunks.addIngameNotification(ingameNotification));
    };
    CountdownRegistry.onComplete(countdownKey, tellOfEnd);
    return () => {
      CountdownRegistry.offComplete(countdownKey, tellOfEnd);
      // The voucher may end a moment before its countdown does, and takes the mystery along.
      if (calculateSecondsUntil(expiresAt, true) === 0) tellOfEnd();
    };
  }, [dispatch, countdownKey, expiresAt]);

  // This has to stay below the hooks, which must run on every render. At exactly 3600 seconds the
  // name is still shown, and at 3599 the countdown takes over with 59:59.
  if (secondsRemaining === 0) return null;
  return (
    <TooltipPosition type="MYSTERY">
      <div className={classes.mystery}>
        {secondsRemaining >= SECONDS_PER_HOUR ? (
          t("common.mysteryBonus")
        ) : (
          <CountdownView secondsRemaining={secondsRemaining} shortFormat />
        )}
      </div>
    </TooltipPosition>
  );
}
