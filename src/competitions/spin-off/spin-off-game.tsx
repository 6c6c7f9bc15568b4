/*
 * Draws the card of one game in the contest and lays over it what the contest's phase and the
 * game's place call for. The outer component sets up the card itself, gray and without the
 * favourite option for a game that is out, and hands the other props on to the decoration. The
 * decoration then picks one look: the icon of a removed game, the purchase marker, or the badges.
 * Who has won and who is out comes from the caller as flags, and nothing here checks them against
 * the results.
 */
import type { SpinOffRecord } from "#core/data/competition-records.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { useSelectIsPlayingInGameMode } from "#game/session/use-select-is-playing-in-game-mode.ts";
import { FeaturedBadges } from "#lobby/cards/badges/featured-badges.tsx";
import { RightSide } from "#lobby/cards/badges/right-side.tsx";
import { GameCardDecoration } from "#lobby/cards/decorations/game-card-decoration.tsx";
import { GameCardGlow } from "#lobby/cards/decorations/game-card-glow.tsx";
import { GameCardIcon } from "#lobby/cards/decorations/game-card-icon.tsx";
import { GrayScale } from "#lobby/cards/decorations/gray-scale.tsx";
import { GameCard } from "#lobby/cards/game-card.tsx";
import { PurchaseMarker } from "#lobby/cards/purchase-marker.tsx";
import { GameSelectors } from "#lobby/state/game-selectors.ts";
import { ConditionalWrapper } from "#ui-kit/controls/conditional-wrapper.tsx";
import { FeaturePlaceholder } from "#vip/highroller/feature-placeholder.tsx";
import { useSelectSourceForHighrollerLevel } from "#vip/highroller/highroller-hooks.ts";
import { QuilloraMetaGamesDiamondIcon } from "#vip/highroller/meta-games-diamond-icon.tsx";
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
  const isPlaying = useSelectIsPlayingInGameMode(gameId, "spin-off");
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
          {isPlaying && <GameCardGlow />}
        </GameCard>
      </ConditionalWrapper>
    </div>
  );
}

function SpinOffGameDecoration({ spinOff, gameId, isWinner, isKickedOut }: DecorationProps) {
  const highrollerLevelSource = useSelectSourceForHighrollerLevel(gameId, "spin-off");
  // Neither playable nor listed as unsupported. A game on the list of unsupported ones doesn't
  // count as locked, so it gets no purchase marker.
  const isLocked = useAppSelector(
    (state) =>
      !GameSelectors.playable(state).includes(gameId) &&
      !GameSelectors.notSupportedGameIds(state).includes(gameId),
  );
  // Comes before the purchase marker, so a game that is out shows as removed even if it is locked
  // as well. Both early returns have to stay below the hooks, which React needs in the same order
  // at each render.
  if (isKickedOut) return <GameCardIcon styleCSS="removed" />;
  // Until the final result is there, preliminary_ended included, a locked game keeps its ordinary
  // decoration.
  if (spinOff.state === "ended" && isLocked) return <PurchaseMarker gameId={gameId} />;
  // Renamed because the badges take the factors as maxbetFactor and xpFactor.
  const { winningMaxbetFactor: maxbetFactor, winningXpFactor: xpFactor } = spinOff;
  return (
    <>
      {isWinner && <GameCardDecoration styleCSS="laurel" />}
      <RightSide styleCSS="spin-off">
        {highrollerLevelSource && <FeaturePlaceholder {...{ gameId, highrollerLevelSource }} />}
        {isWinner && (
          <div className={classes["featured-badge"]}>
            <FeaturedBadges gameFeature={{ maxbetFactor, xpFactor }} styleCSS="default" />
          </div>
        )}
      </RightSide>
      <QuilloraMetaGamesDiamondIcon gameId={gameId} />
    </>
  );
}
