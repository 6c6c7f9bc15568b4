import { useAppDispatch } from "#core/store/hooks.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { BigCoinAmountBox } from "./big-coin-amount-box.tsx";
import { RUNNING_CREDITS_DURATION_IN_MILLISECONDS } from "./big-coin-credits.tsx";
import classes from "./big-win.module.css";
import { BigWinLocalized } from "./big-win-localized.tsx";
import { Celebration } from "./celebration.tsx";
import { CoinFountain } from "./coin-fountain.tsx";

/** The whole amount stays on the screen for a while. */
const DURATION_MS = RUNNING_CREDITS_DURATION_IN_MILLISECONDS + 3000;

/** A win of many times the bet stops the room. The greater the step, the more coins. */
export default function BigWin({ step, win }: OverlayProps<"big-win">) {
  const dispatch = useAppDispatch();
  return (
    <Celebration
      durationMs={DURATION_MS}
      onHide={() => dispatch(UiActions.hideOverlay("big-win", { step, win }))}
    >
      <div className={classes.shade} />
      <div className={classes.shine} />
      <div className={classes.rays}>
        <div />
      </div>
      <CoinFountain wavesCount={2 + 2 * step} />
      <div className={classes.header}>
        <BigWinLocalized bigWinStep={step} />
      </div>
      <div className={classes.footer}>
        <BigWinLocalized />
      </div>
      <div className={classes["amount-box"]}>
        <BigCoinAmountBox totalCredits={win} />
      </div>
    </Celebration>
  );
}
