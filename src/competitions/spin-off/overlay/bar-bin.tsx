/*
 * Draws one game of a contest as a bar standing on its card, and decides what a tap on that card
 * does. `BarBin` drops games that the lobby state doesn't hold, so `Bin` can rely on a known one.
 * `Bin` derives its flags from the selectors, the phase of the contest and the two extreme scores,
 * then gives the same winner and kick-out flags to the words, the card and `usePlay`, so that look
 * and action agree.
 */
import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import { formatCredits } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import type { PlainTextKey } from "#core/i18n/text-keys.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { SECONDS_PER_HOUR } from "#core/time/time-constants.ts";
import { GameHighlight } from "#lobby/highlight/game-highlight-thunks.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { WordArt } from "#ui-kit/pictures/word-art.tsx";
import { useCountdown } from "#ui-kit/status/use-countdown.ts";
import type { SpinOffRecord, SpinOffResult } from "../../competition-records.ts";
import { SpinOffSelectors } from "../spin-off-selectors.ts";
import classes from "./bar-bin.module.css";
import { SpinOffGame } from "./spin-off-game.tsx";

interface BarBinProps extends SpinOffResult {
  spinOff: SpinOffRecord;
  /** Of all games. */
  highScore: number;
  lowScore: number;
}

/** A game of the contest under its bar. One that the app doesn't know has no bin. */
export function BarBin(props: BarBinProps) {
  const isKnown = useAppSelector(selectGameById(props.gameId)) !== undefined;
  return isKnown && <Bin {...props} />;
}

function Bin({ spinOff, gameId, score, highScore, lowScore }: BarBinProps) {
  const isOver = spinOff.state === "ended";
  // With no winner the left side is undefined, which equals no game id, so no bin is crowned.
  const isWinner = useAppSelector(SpinOffSelectors.winnerResult)?.gameId === gameId;
  const isLoser = useAppSelector(SpinOffSelectors.loserGameId) === gameId;
  const isKickedOut = isLoser && !!spinOff.kickoutLosingGame;
  // Equal scores share the lead, and likewise the last place. Before the first spin every score
  // equals a high score of 0, so the check for more than 0 keeps all games from leading and being
  // last at once.
  const isLeading = !isOver && highScore > 0 && score === highScore;
  const isLast = !isOver && highScore > 0 && score === lowScore;
  const onAction = usePlay({ spinOff, gameId, isWinner, isKickedOut });
  // The bar is as high as the game's share of the best score: 500 of 1,000 gives 50%. A high score
  // of 0 short-circuits to "0%" instead of dividing by zero.
  return (
    <div className={classes[isOver ? "bin-result" : "bin-ongoing"]}>
      {isWinner && <Words look="winner" colour="yellow" textKey="skyscraper.slotbattle.winner" />}
      {isLeading && <div className={classes["leading-blaze"]} />}
      <div className={classes.column}>
        <div className={classes.bar} style={{ height: `${highScore && (100 * score) / highScore}%` }}>
          {isWinner && (
            <div className={classes["bubble-wrapper"]}>
              <div className={classes[spinOff.awardsBonus ? "bubble-coins" : "bubble"]} />
            </div>
          )}
          {isKickedOut && <Words look="riding" colour="black" textKey="overlays.spinOff.completed.looser" />}
          {isLast && spinOff.kickoutLosingGame && <Danger endsAt={spinOff.endsAt} />}
          <div className={classes.score}>{formatCredits(score)}</div>
        </div>
      </div>
      <SpinOffGame
        spinOff={spinOff}
        gameId={gameId}
        isWinner={isWinner}
        isKickedOut={isKickedOut}
        onAction={onAction}
      />
    </div>
  );
}

interface WordsProps {
  look: "winner" | "riding";
  colour: "yellow" | "black" | "purple";
  textKey: PlainTextKey;
}

const Words = ({ look, colour, textKey }: WordsProps) => (
  <div className={classes[look]}>
    <div className={classes["word-art"]}>
      <WordArt styleCSS={colour}>{t(textKey)}</WordArt>
    </div>
  </div>
);

/** In the last hour the least played game is in danger, and stays so while the result is counted. */
function Danger({ endsAt }: Pick<SpinOffRecord, "endsAt">) {
  // This hook sits in a component of its own because `Bin` shows the danger under a condition, and
  // hooks may not be called conditionally. The key is the one that the countdown in the footer of
  // the overlay uses.
  const secondsRemaining = useCountdown({
    countdownKey: "SPIN_OFF_UNTIL_ENDED",
    initialValue: calculateSecondsUntil(endsAt, true),
  });
  // Exactly one hour left still shows nothing; the words appear from 3,599 seconds on.
  if (secondsRemaining >= SECONDS_PER_HOUR) return null;
  return <Words look="riding" colour="purple" textKey="overlays.spinOff.ongoing.looser" />;
}

interface PlayedGame {
  spinOff: SpinOffRecord;
  gameId: number;
  isWinner: boolean;
  isKickedOut: boolean;
}

/**
 * Returns the action for a tap. A kicked-out game opens a popup and isn't started. While the
 * contest runs, any other game starts in the mode "spin-off"; afterwards a winner with a factor
 * above 1 starts as "feature", and the rest start without a mode. With an XP factor of 2 and no
 * MaxBet factor, the greater of 2 and 1 is 2, so the winner counts as boosted.
 */
function usePlay({ spinOff, gameId, isWinner, isKickedOut }: PlayedGame) {
  const dispatch = useAppDispatch();
  const { state, winningMaxbetFactor = 1, winningXpFactor = 1 } = spinOff;
  const isBoosted = isWinner && Math.max(winningMaxbetFactor, winningXpFactor) > 1;
  const gameMode = state === "started" ? "spin-off" : isBoosted ? "feature" : undefined;
  return () => {
    if (isKickedOut) dispatch(UiActions.showPopup("game-unavailable"));
    else dispatch(GameHighlight.highlightOrStartGame({ gameId, gameStartOrigin: "spinOff", gameMode }));
  };
}
