/*
 * Shows the current bet and a button for the highest affordable one. Tapping the amount toggles
 * the choice of bets, while the other button sets the highest bet directly. Beside that, a hook
 * watches the bet that the game reports and replaces it if it isn't among the allowed ones.
 */
import { useEffect } from "react";
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { formatCreditsForSlotUi } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import {
  isInActiveBonusGame,
  selectAllowedBets,
  selectHighestAffordableBet,
} from "#game/bridge/game-wrapper-selectors.ts";
import { selectGameStateName, selectGameWrapper } from "#game/bridge/game-wrapper-state.ts";
import { useTouch } from "#ui-kit/controls/use-touch.ts";
import classes from "./bet-controls.module.css";

/** The bet in play, and the way to the highest one. */
export function BetControls({ toggleBetSelect }: { toggleBetSelect: () => void }) {
  const bet = useAppSelector((state) => selectGameWrapper(state).bet);
  const highestBet = useAppSelector(selectHighestAffordableBet);
  const stateName = useAppSelector(selectGameStateName);
  const isInBonusGame = useAppSelector(isInActiveBonusGame);
  const isOff = isInBonusGame || stateName === "Spinning" || stateName === "Gamble";
  const isAtMax = highestBet === bet;
  useAllowedBet(bet);

  const openBets = useTouch({ onAction: toggleBetSelect, sound: "button" });
  const raiseBet = useTouch({
    onAction() {
      // Where there is nothing to raise, the tap opens the choice instead. That is so at the
      // highest bet, and also when no bet is affordable and highestBet is undefined.
      if (isAtMax || highestBet === undefined) toggleBetSelect();
      else GameWrapper.setBet(highestBet);
    },
    sound: "button",
  });
  // Shows 0 until the game has told its bet.
  const amount = formatCreditsForSlotUi(bet ?? 0);
  return (
    <div className={classes[isOff ? "controls-inactive" : "controls"]}>
      <button type="button" id="bet-controls" className={classes.bet} {...openBets}>
        <span style={{ fontSize: `${getFontSize(amount)}%` }}>{amount}</span>
      </button>
      <TooltipPosition type="GAME_MAX_BET_BUTTON">
        <button
          type="button"
          id="max-bet-controls"
          className={classes[isAtMax ? "max-reached" : "max"]}
          {...raiseBet}
        >
          <span>{t("game.slotui.max.button")}</span>
        </button>
      </TooltipPosition>
    </div>
  );
}

/** In percent. */
function getFontSize({ length }: string) {
  // Separators count as well: a text like 12,500,000 has ten characters and gets 80, one like
  // 1,250,000 has nine and gets 90.
  if (length === 10) return 80;
  return length === 9 ? 90 : 100;
}

/** The game may come with a bet that isn't allowed, from an earlier session. */
function useAllowedBet(bet: number | undefined) {
  const bets = useAppSelector(selectAllowedBets);
  const isInitialized = useAppSelector((state) => selectGameWrapper(state).isGameInitialized);
  useEffect(() => {
    // Waits until the game is initialized and has a bet. Once an allowed bet is in the store, this
    // check also ends the correction, though the effect runs again after the change.
    if (!isInitialized || bet === undefined || bets.includes(bet)) return;
    // With the bets 100, 200 and 500, a bet of 300 becomes 200. A bet of 50 has no lower one and
    // becomes the first, 100. This relies on a list in ascending order; an empty one gives
    // undefined, and the bet stays.
    const nearest = findNearestBet(bet, bets);
    if (nearest !== undefined) GameWrapper.setBet(nearest, true);
  }, [bet, bets, isInitialized]);
}

/** The next lower one, so that nobody bets more than they meant to. */
const findNearestBet = (bet: number, bets: readonly number[]) =>
  bets.findLast((each) => each < bet) ?? bets[0];
