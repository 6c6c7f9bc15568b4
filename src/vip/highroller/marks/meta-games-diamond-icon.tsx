import { useAppSelector } from "#core/store/hooks.ts";
import { highrollerBundleIdByGameId } from "../highroller-bundles-selectors.ts";
import classes from "./meta-games-diamond-icon.module.css";

type QuilloraMetaGamesDiamondIconProps = { gameId: number; styleCSS?: "cx" | "px" };

/** Marks a game that the player can also play with higher bets, whatever level is open. */
export const QuilloraMetaGamesDiamondIcon = ({
  gameId,
  styleCSS = "cx",
}: QuilloraMetaGamesDiamondIconProps) =>
  useAppSelector(highrollerBundleIdByGameId).has(gameId) && <div className={classes[styleCSS]} />;
