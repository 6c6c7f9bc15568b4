/*
 * Celebrates a lottery win with localized header and title pictures and the amount counting up.
 * Celebration decides when it is over, and the overlay is then hidden with the same win it was
 * opened with. Two sounds belong to it: one is started here, the other by the amount box.
 */
import { useEffect } from "react";
import { pictureUrl } from "#assets/pictures/picture-url.ts";
import { I18n } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { SoundPlayer } from "#device/sound/sound-player.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { BigCoinAmountBox } from "./big-coin-amount-box.tsx";
import { RUNNING_CREDITS_DURATION_IN_MILLISECONDS } from "./big-coin-credits.tsx";
import { Celebration } from "./celebration.tsx";
import classes from "./newcomer-lottery-bonus.module.css";

/**
 * Counting takes 2500 ms, so the full amount can be read for the remaining 4000 of the 6500 ms.
 */
const DURATION_MS = RUNNING_CREDITS_DURATION_IN_MILLISECONDS + 4000;

/** A new player has won in the lottery that runs along with the first spins. */
export default function NewcomerLotteryBonusNew({ win }: OverlayProps<"newcomer-lottery-bonus">) {
  const dispatch = useAppDispatch();
  const language = I18n.getLocalizedImage("newcomerWin");
  // The empty list keeps the sound from starting again when the component renders anew, for
  // instance with another win.
  useEffect(() => SoundPlayer.playAppSound("newcomer_lottery"), []);
  return (
    <Celebration
      durationMs={DURATION_MS}
      onHide={() => dispatch(UiActions.hideOverlay("newcomer-lottery-bonus", { win }))}
    >
      <div className={classes.rays}>
        <div />
      </div>
      <div className={classes.glow} />
      <div className={classes.coins} />
      <div
        className={classes.header}
        style={{ backgroundImage: `url(${pictureUrl(`newcomer-header-${language}`)})` }}
      />
      <div className={classes.bag} />
      <div
        className={classes.title}
        style={{ backgroundImage: `url(${pictureUrl(`newcomer-title-${language}`)})` }}
      />
      <div className={classes["amount-box"]}>
        <BigCoinAmountBox totalCredits={win} shouldPlaySound />
      </div>
    </Celebration>
  );
}
