/*
 * Picks both the action and the look of one button from the state of the game. In the state Gamble
 * a tap gambles; in the others it toggles the choice of bets, which the parent holds.
 */
import { useAppSelector } from "#core/store/hooks.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { isInActiveBonusGame } from "#game/bridge/game-wrapper-selectors.ts";
import { type GameState, selectGameWrapper } from "#game/bridge/game-wrapper-state.ts";
import { useTouch } from "#ui-kit/controls/use-touch.ts";
import classes from "./round-buttons.module.css";

/** Opens the choice of bets. While a win can be gambled, it does that. */
export function BetButton({ toggleBetSelect }: { toggleBetSelect: () => void }) {
  const gameState = useAppSelector((state) => selectGameWrapper(state).gameState);
  const isInBonusGame = useAppSelector(isInActiveBonusGame);
  const touch = useTouch({
    onAction: gameState?.name === "Gamble" ? GameWrapper.gamble : toggleBetSelect,
    sound: "button",
  });
  const look = getBetLook(gameState, isInBonusGame);
  return <button type="button" id="bet-button" className={classes[look]} {...touch} />;
}

function getBetLook(gameState: GameState | undefined, isInBonusGame: boolean) {
  // Asked before the bonus game, so that a win which can be gambled shows the gamble look even if
  // a bonus game is active.
  if (gameState?.name === "Gamble") return gameState.maxGambleWon ? "gamble-inactive" : "gamble";
  if (isInBonusGame) return "bet-inactive";
  switch (gameState?.name) {
    case "BeforeSpin":
    case "PaytableShown":
    case "NotEnoughCredits":
      return "bet";
    case "Loading":
      return "invisible";
    // Also met when there is no game state yet, as the name is then undefined.
    default:
      return "bet-inactive";
  }
}
