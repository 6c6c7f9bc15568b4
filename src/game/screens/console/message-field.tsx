/*
 * Turns the state of the running game into the text of the console. Free games and ordinary rounds
 * have separate views, chosen by the bonus flag in the store. In an ordinary round a win to be
 * shown displaces the other messages, while in free games the progress and the win stand together.
 * Amounts go through the same credit format in both.
 */
import { formatCreditsForSlotUi } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppSelector } from "#core/store/hooks.ts";
import { type GameState, selectGameWrapper, selectIsInBonusGame } from "#game/bridge/game-wrapper-state.ts";
import { selectLastWin } from "#game/session/game-statistics-state.ts";
import classes from "./message-field.module.css";

/** What the console says: where the round stands, and what it has brought. */
export const MessageField = () => (
  <div className={classes.field}>{useAppSelector(selectIsInBonusGame) ? <BonusGame /> : <Round />}</div>
);

function Round() {
  const gameState = useAppSelector((state) => selectGameWrapper(state).gameState);
  const win = getWinOnShow(gameState);
  // Zero and undefined both fall through to the messages below. Before a spin, a last win of 900
  // gives "Win: 900", while one of 0 gives the request to place a bet.
  if (win) {
    return <h2 className={classes.win}>{t("game.slotui.win", { number: formatCreditsForSlotUi(win) })}</h2>;
  }
  return (
    <>
      {gameState?.name === "BeforeSpin" && <h2>{t("game.slotui.placeBet")}</h2>}
      {gameState?.name === "Spinning" && <h2>{t("game.slotui.goodLuck")}</h2>}
      {gameState?.name === "NotEnoughCredits" && <h2>{t("game.slotui.spin.button.outOfCredits")}</h2>}
      <LastWin />
    </>
  );
}

/** It stays until the next spin. */
function getWinOnShow(gameState: GameState | undefined) {
  // Without a game state, or in a state not listed, no case matches and the result is undefined. A
  // lost gamble gives undefined too, so its amount is no longer shown.
  switch (gameState?.name) {
    case "WinShown":
      return gameState.winAmount;
    case "Gamble":
      return gameState.gambleLost ? undefined : gameState.winAmount;
    case "BeforeSpin":
      return gameState.winOfLastSpin;
  }
}

function BonusGame() {
  const { freeGamesState, brandedUI } = useAppSelector(selectGameWrapper);
  const { freeSpinsPlayed: played, freeSpinsWon: won } = brandedUI;
  // The games are over when all that were won have been played, such as 10 of 10. Two zeros are
  // equal as well but mean that nothing was counted, so they are excluded. Two undefined counts do
  // pass, which is why the number of games is checked once more before it is shown.
  if (freeGamesState === "end" && played === won && won !== 0) {
    return (
      <>
        {played && <FreeGamesPlayed number={played} />}
        <BonusWin />
      </>
    );
  }
  // Until both counts are known and above zero there is no "3 of 10" to show, so a congratulation
  // stands in for it.
  if (!played || !won) return <h2 className={classes.win}>{t("game.slotui.congratulations")}</h2>;
  return (
    <>
      <p>
        <Markup text="game.slotui.freeGames" values={{ x: played, y: won }} />
      </p>
      <BonusWin />
      <LastWin />
    </>
  );
}

const FreeGamesPlayed = ({ number }: { number: number }) => (
  <p>
    {number === 1 ? (
      <Markup text="game.slotui.console.freegamesplayed.single" />
    ) : (
      <Markup text="game.slotui.console.freegamesplayed" values={{ number }} />
    )}
  </p>
);

/** The win that the game shows, or else all that the free games have won so far. */
function BonusWin() {
  const { uiWin, freeGamesTotalWin } = useAppSelector((state) => selectGameWrapper(state).brandedUI);
  // The test is for undefined and not for truth, so a win of 0 is still shown and hides the
  // running total.
  if (uiWin !== undefined) return <Amount text="game.slotui.win" credits={uiWin} />;
  return (
    freeGamesTotalWin !== undefined && <Amount text="game.slotui.featureWin" credits={freeGamesTotalWin} />
  );
}

function LastWin() {
  const lastWin = useAppSelector(selectLastWin);
  // A last win of 0 is shown too; nothing appears only while the value is undefined.
  return lastWin !== undefined && <Amount text="game.slotui.lastWin" credits={lastWin} />;
}

/**
 * The type lists the three texts that take a credit amount as their number, so another text can't
 * be passed by mistake.
 */
type AmountProps = {
  text: "game.slotui.win" | "game.slotui.featureWin" | "game.slotui.lastWin";
  credits: number;
};

/**
 * The last win belongs to the past, so it goes without the highlighting of the other two.
 */
const Amount = ({ text, credits }: AmountProps) => (
  <p className={text === "game.slotui.lastWin" ? undefined : classes.win}>
    <Markup text={text} values={{ number: formatCreditsForSlotUi(credits) }} />
  </p>
);
