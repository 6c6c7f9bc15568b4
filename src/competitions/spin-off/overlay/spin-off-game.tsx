/*
 * Renders the lobby card of a game in the contest and chooses what lies on top of it.
 * `SpinOffGame` takes the tap handler for itself and passes the remaining props on to the
 * decoration, which picks between a removed icon, a purchase marker and the marks of the contest.
 */
import { useAppSelector } from "#core/store/hooks.ts";
import { GameCardDecoration } from "#lobby/cards/decorations/game-card-decoration.tsx";
import { GameCardIcon } from "#lobby/cards/decorations/game-card-icon.tsx";
import { GrayScale } from "#lobby/cards/decorations/gray-scale.tsx";
import { GameCard } from "#lobby/cards/game-card.tsx";
import { PurchaseMarker } from "#lobby/cards/purchase-marker.tsx";
import { GameSelectors } from "#lobby/state/game-selectors.ts";
import { ConditionalWrapper } from "#ui-kit/controls/conditional-wrapper.tsx";
import type { SpinOffRecord } from "../../competition-records.ts";
import { ContestMarks } from "../../contest-marks.tsx";
import classes from "./spin-off-game.module.css";

interface DecorationProps {
  spinOff: SpinOffRecord;
  gameId: number;
  isWinner: boolean;
  isKickedOut: boolean;
}

/** The card of a game in the contest. */
export function SpinOffGame({ onAction, ...decoration }: DecorationProps & { onAction: () => void }) {
  const { gameId, isKickedOut } = decoration;
  // A kicked-out game turns grey and loses its favourite button and the notice about unsupported
  // devices, since it can't be played by anyone.
  return (
    <div className={classes.card}>
      <ConditionalWrapper condition={isKickedOut} wrapper={(card) => <GrayScale>{card}</GrayScale>}>
        <GameCard
          gameId={gameId}
          onAction={onAction}
          shouldShowFavourite={!isKickedOut}
          isShowingDeviceNotSupportedAllowed={!isKickedOut}
          isGameCardSizeable
          shouldShowBetaLabel
        >
          <SpinOffGameDecoration {...decoration} />
        </GameCard>
      </ConditionalWrapper>
    </div>
  );
}

function SpinOffGameDecoration({ spinOff, gameId, isWinner, isKickedOut }: DecorationProps) {
  // A game that the device doesn't support isn't playable either, but it doesn't count as locked,
  // so it gets no purchase marker.
  const isLocked = useAppSelector(
    (state) =>
      !GameSelectors.playable(state).includes(gameId) &&
      !GameSelectors.notSupportedGameIds(state).includes(gameId),
  );
  // The order matters: a game that is both kicked out and locked shows as removed, not as
  // something to unlock. The lock counts after the end; until then a locked game carries the
  // contest marks like the others.
  if (isKickedOut) return <GameCardIcon styleCSS="removed" />;
  if (spinOff.state === "ended" && isLocked) return <PurchaseMarker gameId={gameId} />;
  // These are the factors for the winner, so the marks of other games get no boosts.
  const boosts = { maxbetFactor: spinOff.winningMaxbetFactor, xpFactor: spinOff.winningXpFactor };
  return (
    <>
      {isWinner && <GameCardDecoration styleCSS="laurel" />}
      <ContestMarks
        gameId={gameId}
        gameMode="spin-off"
        boosts={isWinner ? boosts : undefined}
        styleCSS="spin-off"
      />
    </>
  );
}
