/*
 * Draws one row per high-roller level of a game, judged against what the player has reached in the
 * bundle that holds it. The game id leads to the bundle id and that to the player's details, with
 * which each level is compared to find whether it is locked and whether it gets the unlock button.
 * Nothing is drawn when no bundle of the player holds the game.
 */
import { lateBubble } from "#chrome/highlights/late-bubble.tsx";
import { WithHighlight } from "#chrome/highlights/with-highlight.tsx";
import { HIGHROLLER_LEVELS } from "#core/constants.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import type { GameMode } from "#game/session/game-session-records.ts";
import type { LobbyGame } from "#lobby/state/lobby-records.ts";
import { highrollerBundleIdByGameId } from "../highroller-bundles-selectors.ts";
import {
  useGetMaxbetsForGamePerHighrollerLevel,
  useGetUserHighrollerBundleDetails,
} from "../highroller-hooks.ts";
import classes from "./game-levels-list.module.css";
import { HighrollerLevelRow } from "./highroller-level-row.tsx";

const HighrollerBundleSlotLevelHighlight = lateBubble(
  async () =>
    (await import("#chrome/highlights/bubbles/highroller-highlights.tsx")).HighrollerBundleSlotLevelHighlight,
);

type GameLevelsListProps = { game: LobbyGame; gameMode: GameMode; shouldShowLoader: boolean };

/** The levels of the game's bundle: those that are open, the next one with its price, and the others. */
export function GameLevelsList({ game, gameMode, shouldShowLoader }: GameLevelsListProps) {
  const bundleId = useAppSelector(highrollerBundleIdByGameId).get(game.id);
  const details = useGetUserHighrollerBundleDetails(bundleId);
  const maxBets = useGetMaxbetsForGamePerHighrollerLevel(game.id);
  // This check has to stay below the hooks, since React needs the same hooks on every render. So
  // the details hook is also called with an undefined id.
  if (!details || bundleId === undefined) return null;
  return (
    <div className={classes.list}>
      {HIGHROLLER_LEVELS.map((level) => {
        // With level 2 reached and 3 as the next one, rows 1 and 2 are open, 3 is locked but has
        // the unlock button, and those above are just locked.
        const isLocked = details.highrollerLevel < level;
        const row = (
          <HighrollerLevelRow
            key={level}
            game={game}
            gameMode={gameMode}
            isLocked={isLocked}
            highrollerLevel={level}
            maxBet={maxBets[level] ?? 0}
            hasUnlockButton={details.nextHighrollerLevel === level}
            highrollerBundleId={bundleId}
          />
        );
        if (isLocked || shouldShowLoader) return row;
        // Open rows are all wrapped, but only the highest reached level is given a bubble to show.
        const isHighest = details.highrollerLevel === level;
        return (
          <WithHighlight
            key={level}
            type="HIGHROLLER_BUNDLE_SLOT_LEVEL"
            highlightContentComponent={isHighest ? HighrollerBundleSlotLevelHighlight : undefined}
            portalContentStyleCSS="game-highlight-with-scaling"
          >
            {row}
          </WithHighlight>
        );
      })}
    </div>
  );
}
