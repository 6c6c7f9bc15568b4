import { lateBubble } from "#chrome/highlights/late-bubble.tsx";
import { WithHighlight } from "#chrome/highlights/with-highlight.tsx";
import { useAppSelector } from "#core/store/hooks.ts";
import { GameSpacer } from "#lobby/cards/decorations/game-spacer.tsx";
import { LobbyGameCard } from "#lobby/cards/lobby-game-card.tsx";
import { GameSelectors } from "#lobby/state/game-selectors.ts";
import { LobbySelectors } from "#lobby/state/lobby-selectors.ts";
import classes from "./bundle-games-list.module.css";
import { BundleIcon } from "./bundle-icon.tsx";

const HighrollerBundleSlotHighlight = lateBubble(
  async () =>
    (await import("#chrome/highlights/bubbles/highroller-highlights.tsx")).HighrollerBundleSlotHighlight,
);

/** With the room around it. */
const CARD_VH = 38;
/** More games stand in two rows of the same length, as far as the screen is wide enough. */
const LONGEST_ROW = 4;

type BundleGamesListProps = {
  /** How far the player has come in the bundle. */
  highrollerLevel: number;
  gameIds: readonly number[];
  isUnlockingInProgress: boolean;
};

export function BundleGamesList({ highrollerLevel, gameIds, isUnlockingInProgress }: BundleGamesListProps) {
  const available = useAppSelector(LobbySelectors.lobbyGamesAllAvailable);
  const notSupportedGameIds = useAppSelector(GameSelectors.notSupportedGameIds);
  const games = gameIds.flatMap((gameId) => available.find(({ id }) => id === gameId) ?? []);
  const columns = games.length > LONGEST_ROW ? Math.ceil(games.length / 2) : games.length;
  return (
    <div className={classes.games} style={{ maxWidth: `${columns * CARD_VH}vh` }}>
      {games.map((game, index) => {
        // A tap on a game that can't run here says so.
        const isOpen = highrollerLevel > 0 || notSupportedGameIds.includes(game.id);
        const card = (
          <GameSpacer key={game.id}>
            <BundleIcon styleCSS={isOpen ? "idle" : "locked"}>
              <LobbyGameCard game={game} gameMode={game.gameMode} />
            </BundleIcon>
          </GameSpacer>
        );
        // The tour comes here only when the level before it could be unlocked.
        if (index > 0 || isUnlockingInProgress || !highrollerLevel) return card;
        return (
          <WithHighlight
            key={game.id}
            type="HIGHROLLER_BUNDLE_SLOT"
            highlightContentComponent={HighrollerBundleSlotHighlight}
            portalContentStyleCSS="game-highlight-with-scaling"
          >
            {card}
          </WithHighlight>
        );
      })}
    </div>
  );
}
