import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { ConsoleBranded } from "./console/console-branded.tsx";
import { GameFrame } from "./frame/game-frame.tsx";
import classes from "./in-game-page.module.css";
import { GameCorners } from "./menu/game-corners.tsx";

/** A game that is played: the supplier's part in its frame, and the app's controls over it. */
const InGamePage = () => (
  <div className={classes.page}>
    <GameFrame />
    <TooltipPosition type="GAME_START_BUTTON" />
    <TooltipPosition type="GAME_MAX_BET_BUTTON" />
    <ConsoleBranded />
    <GameCorners />
  </div>
);

export default InGamePage;
