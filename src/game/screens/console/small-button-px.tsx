/*
 * Makes a button's look out of two flags, chosen and active, and leaves its touches to `useTouch`.
 */
import { useTouch } from "#ui-kit/controls/use-touch.ts";
import classes from "./small-button-px.module.css";

type SmallButtonPxProps = {
  isChosen: boolean;
  /** Otherwise it can't be touched. */
  isActive: boolean;
  onAction: () => void;
  children: string;
};

/** One of the bets to choose from. */
export function SmallButtonPx({ isChosen, isActive, onAction, children }: SmallButtonPxProps) {
  // A chosen button that isn't active gets `bet-select-green-inactive`, while its label stays
  // `label-green`, which heeds the choice alone.
  const look = isChosen ? "bet-select-green" : "bet-select";
  return (
    <button
      type="button"
      className={classes[isActive ? look : (`${look}-inactive` as const)]}
      {...useTouch({ onAction, sound: "button" })}
    >
      <span className={classes[isChosen ? "label-green" : "label"]}>{children}</span>
    </button>
  );
}
