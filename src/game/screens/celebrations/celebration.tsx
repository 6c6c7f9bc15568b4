/*
 * Shows its children over the reels and calls onHide at most once per run of its effect, whichever
 * comes first: the timeout, a touch beside the celebration, the space bar or a click in the game.
 * All four lead to the same end function.
 */
import { type ReactNode, useEffect, useEffectEvent } from "react";
import { gameWrapperEvents } from "#game/bridge/game-wrapper-events.ts";
import classes from "./celebration.module.css";
import { ReelsMiddle } from "./reels-middle.tsx";

/** Touches of these have nothing to do with the game. */
const BESIDE_THE_GAME = "#celebration, #screenshot-button, #in-game-notifications";

type CelebrationProps = {
  durationMs: number;
  onHide: () => void;
  children: ReactNode;
};

/** Lies over the running game until its time is over, or the player plays on. */
export function Celebration({ durationMs, onHide, children }: CelebrationProps) {
  // Calls the latest onHide without being a dependency, so a new arrow from the parent doesn't
  // start the time again.
  const hide = useEffectEvent(onHide);
  useEffect(() => {
    const listening = new AbortController();
    const { signal } = listening;
    const end = () => {
      // Comes before hide, so that no other trigger can report the end a second time.
      stop();
      hide();
    };
    const onTouch = ({ target }: PointerEvent) => {
      if (target instanceof Element && !target.closest(BESIDE_THE_GAME)) end();
    };
    const onKey = ({ key }: KeyboardEvent) => key === " " && end();
    // Capturing lets this run even if an element further down stops the event.
    document.addEventListener("pointerdown", onTouch, { signal, capture: true });
    document.addEventListener("keydown", onKey, { signal, capture: true });
    gameWrapperEvents.on("SLOT_CLICKED", end);
    const timer = setTimeout(end, durationMs);
    const stop = () => {
      listening.abort();
      gameWrapperEvents.off("SLOT_CLICKED", end);
      clearTimeout(timer);
    };
    return stop;
  }, [durationMs]);
  return (
    <div id="celebration">
      <ReelsMiddle>
        <div className={classes.celebration}>{children}</div>
      </ReelsMiddle>
    </div>
  );
}
