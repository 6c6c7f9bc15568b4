/*
 * Turns the state that the game reports into the look of one button, and touches of that button
 * into calls of `GameWrapper`. `canStart` serves both sides: it lets a tap start a spin, and it
 * makes the button glow. The one thing kept here is `didFastSpin`, set at a press and read by
 * `getSpinLook`; the rest comes anew from the store at each render.
 */
import { useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { type GameState, selectGameStateName, selectGameWrapper } from "#game/bridge/game-wrapper-state.ts";
import { shouldFocusSlot } from "#overlays/ui-selectors.ts";
import { layoutPixels } from "#styles/layout-pixels.ts";
import { useTouch } from "#ui-kit/controls/use-touch.ts";
import { selectUiGame } from "../ui-game-state.ts";
import classes from "./spin-button.module.css";

/**
 * Spins, and hurries a spin that runs. Held, it spins fast until it is let go. The space bar is a tap. Classic games draw a
 * button of their own, which the app never sees.
 */
export function SpinButton() {
  const stateName = useAppSelector(selectGameStateName);
  const { isAutoPlay, isSpinButtonActive } = useAppSelector((state) => selectGameWrapper(state).brandedUI);
  const hasFocus = useAppSelector(shouldFocusSlot);
  const isChoosingBet = useAppSelector(selectUiGame("renderBetSelect"));
  const [didFastSpin, setDidFastSpin] = useState(false);
  const isStartAllowed = canStart(stateName, isSpinButtonActive);

  function spinOrCollect() {
    if (!hasFocus) return;
    if (stateName === "Gamble") GameWrapper.collect();
    else if (isStartAllowed || stateName === "Spinning") {
      // Set at each press that spins: a press during a spin dims the button, and the press that
      // starts the next one clears that again.
      setDidFastSpin(stateName === "Spinning");
      GameWrapper.startSpin();
    }
  }
  const touch = useTouch({
    onAction: spinOrCollect,
    onHoldAction() {
      // Turbo goes on before the spin is asked for, so that the spin started by this hold already
      // has it.
      GameWrapper.enableTurboSpin();
      spinOrCollect();
    },
    onStopHoldAction: GameWrapper.disableTurboSpin,
    disableClickDelay: true,
    // In the dialog the key presses one of its buttons.
    alternateKey: isChoosingBet ? undefined : "SPACEBAR",
  });

  const look = getSpinLook({ stateName, isAutoPlay, isStartAllowed, didFastSpin });
  return (
    <button type="button" id="spin-button" className={classes.spin} {...touch}>
      {look && <span className={classes[look]}>{look === "collect" && <CollectText />}</span>}
    </button>
  );
}

function CollectText() {
  const text = t("game.slotui.spin.button.collect");
  return <span style={{ fontSize: layoutPixels(getFontSize(text)) }}>{text}</span>;
}

/** Longer words are set smaller, to stay inside the button. */
function getFontSize({ length }: string) {
  // Five letters or fewer get 46, six get 34, seven or eight get 30, and longer texts 25.
  if (length <= 5) return 46;
  if (length === 6) return 34;
  return length <= 8 ? 30 : 25;
}

/**
 * `isSpinButtonActive` counts after a won bonus game alone; the three other states allow a start
 * without it. An unknown state allows none.
 */
const canStart = (stateName: GameState["name"] | undefined, isSpinButtonActive: boolean) =>
  stateName === "BeforeSpin" ||
  stateName === "PaytableShown" ||
  stateName === "WinShown" ||
  (stateName === "BonusGameWon" && isSpinButtonActive);

interface SpinSituation {
  stateName?: GameState["name"];
  isAutoPlay: boolean;
  isStartAllowed: boolean;
  didFastSpin: boolean;
}

/**
 * The order matters. Autoplay is asked before "Spinning", so a hurried spin doesn't dim the button
 * there, and a gamble comes before both. "BonusGameWon" reaches the last line only if no start is
 * allowed.
 */
function getSpinLook({ stateName, isAutoPlay, isStartAllowed, didFastSpin }: SpinSituation) {
  if (stateName === "Gamble") return "collect";
  if (isAutoPlay) return "in-rotation";
  if (stateName === "Spinning") return didFastSpin ? "in-rotation-inactive" : "in-rotation";
  if (isStartAllowed) return "glow";
  return stateName === "NotEnoughCredits" || stateName === "BonusGameWon" ? "inactive" : undefined;
}
