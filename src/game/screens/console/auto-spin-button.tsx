/*
 * Draws the autoplay button from the state of the game, and nothing while there is no such state.
 * A tap stops a running autoplay or starts one; holding starts it with true as the argument.
 */
import { useAppSelector } from "#core/store/hooks.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { type GameState, selectGameStateName, selectGameWrapper } from "#game/bridge/game-wrapper-state.ts";
import { useTouch } from "#ui-kit/controls/use-touch.ts";
import classes from "./round-buttons.module.css";

/** Spins again and again: at a tap in the usual way, when held fast. */
export function AutoSpinButton() {
  const stateName = useAppSelector(selectGameStateName);
  const isAutoPlay = useAppSelector((state) => selectGameWrapper(state).brandedUI.isAutoPlay);
  const touch = useTouch({
    onAction: () => (isAutoPlay ? GameWrapper.stopAutoplay() : GameWrapper.startAutoplay()),
    onHoldAction: () => GameWrapper.startAutoplay(true),
    disableClickDelay: true,
    sound: "button",
  });
  return (
    stateName && (
      <button type="button" className={classes[getAutoSpinLook(stateName, isAutoPlay)]} {...touch} />
    )
  );
}

function getAutoSpinLook(stateName: GameState["name"], isAutoPlay: boolean) {
  // Comes first, because autoplay passes through other states too: even while the reels are
  // spinning, the button has to offer the stop.
  if (isAutoPlay) return "stop";
  if (stateName === "BeforeSpin" || stateName === "PaytableShown") return "start";
  return stateName === "Loading" ? "invisible" : "auto-inactive";
}
