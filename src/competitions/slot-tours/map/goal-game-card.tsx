/*
 * Draws a goal's game as a lobby card and decides what the card may do. The hooks next door say
 * whether the game can still be started and whether it glows. Progress, highroller marks and the
 * favourite sign depend on the first answer, the glow only on the second.
 */
import { useAppDispatch } from "#core/store/hooks.ts";
import { RightSide } from "#lobby/cards/badges/right-side.tsx";
import { GameCardGlow } from "#lobby/cards/decorations/game-card-glow.tsx";
import { GameCard } from "#lobby/cards/game-card.tsx";
import { GameHighlight } from "#lobby/highlight/game-highlight-thunks.ts";
import { useSelectSourceForHighrollerLevel } from "#vip/highroller/highroller-hooks.ts";
import { FeaturePlaceholder } from "#vip/highroller/marks/feature-placeholder.tsx";
import { QuilloraMetaGamesDiamondIcon } from "#vip/highroller/marks/meta-games-diamond-icon.tsx";
import type { TourGoalRecord } from "../../competition-records.ts";
import { GoalProgressBar } from "./goal-progress-bar.tsx";
import { useSelectShouldGameCardGlow, useSelectShouldStartGame } from "./slot-tour-game-card-hooks.ts";

/** A goal's game on the map. It can be played until the goal is reached or the tour is over. */
export function GoalGameCard({ goal }: { goal: TourGoalRecord }) {
  const dispatch = useAppDispatch();
  const { gameId, amountCollected } = goal;
  // False once the goal is reached or a bonus waits. The card then gets no action at all and loses
  // its extras, while the game's card itself stays on the map.
  const isStartable = useSelectShouldStartGame(goal);
  const shouldGlow = useSelectShouldGameCardGlow(gameId);
  const highrollerLevelSource = useSelectSourceForHighrollerLevel(gameId, "slot-tour");
  // The mode "slot-tour" goes along with the game, since the selectors count a session as the
  // tour's own only in that mode.
  const start = () =>
    dispatch(
      GameHighlight.highlightOrStartGame({ gameId, gameStartOrigin: "slotTour", gameMode: "slot-tour" }),
    );
  return (
    <GameCard
      gameId={gameId}
      onAction={isStartable ? start : undefined}
      shouldShowBetaLabel
      shouldShowFavourite={isStartable}
      isGameCardSizeable
      shouldUsePx
    >
      {shouldGlow && <GameCardGlow styleCSS="card" />}
      {isStartable && amountCollected > 0 && <GoalProgressBar goal={goal} />}
      {isStartable && highrollerLevelSource && (
        <RightSide>
          <FeaturePlaceholder gameId={gameId} highrollerLevelSource={highrollerLevelSource} />
        </RightSide>
      )}
      {isStartable && <QuilloraMetaGamesDiamondIcon gameId={gameId} styleCSS="px" />}
    </GameCard>
  );
}
