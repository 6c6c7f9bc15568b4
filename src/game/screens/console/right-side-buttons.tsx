import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { AutoSpinButton } from "./auto-spin-button.tsx";
import { BetButton } from "./bet-button.tsx";
import classes from "./right-side-buttons.module.css";
import { SpinButton } from "./spin-button.tsx";

/** What the player's right thumb rests on. */
export const RightSideButtons = ({ toggleBetSelect }: { toggleBetSelect: () => void }) => (
  <div className={classes.column}>
    <AutoSpinButton />
    <TooltipPosition type="GAME_START_BUTTON">
      <SpinButton />
    </TooltipPosition>
    <BetButton toggleBetSelect={toggleBetSelect} />
  </div>
);
