/*
 * Turns a filter's games into cards, framed series and, under "all", high-roller bundles. Other
 * filters draw their whole list in one go. For "all" the component is used twice with the same
 * games: both uses compute the same cut, one draws what lies before it and the other the rest. The
 * cut depends on the initial count from the settings and falls on a full column where there is
 * one.
 */
import { selectLobbyInitialRenderedGamesCount } from "#core/settings/settings-state.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import type { RootState } from "#core/store/root-state.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { HighrollerBundleCard } from "#vip/highroller/bundles/highroller-bundle-card.tsx";
import { bundlesForAllFilterInLobby } from "#vip/highroller/highroller-bundles-selectors.ts";
import { selectGameById } from "../../state/game-state.ts";
import type { LobbyFilter, LobbyGame } from "../../state/lobby-records.ts";
import { GameElement } from "./game-element.tsx";
import { LinkedJackpotContainer } from "./linked-jackpot-container.tsx";
import { buildListItems, countToFullColumn, type ListItem, splitItems } from "./list-items.ts";

/** Games before the high-roller bundles, rounded up to a full column. */
const GAMES_BEFORE_BUNDLES_COUNT = 6;

interface GameListProps {
  gameList: readonly LobbyGame[];
  type: LobbyFilter;
  /** The part of all games that comes after the first one. */
  isFullGameList?: boolean;
  shouldShowMoreSlots: boolean;
  onGameRender: () => void;
}

/** The games of a filter, as direct items of the strip. */
export function GameListComponent({
  gameList,
  type,
  isFullGameList = false,
  shouldShowMoreSlots,
  onGameRender,
}: GameListProps) {
  const highlighted = useAppSelector(selectHighlightedGame);
  const initialCount = useAppSelector(selectLobbyInitialRenderedGamesCount);
  const bundles = useAppSelector(bundlesForAllFilterInLobby);
  const list = buildListItems(gameList);
  // Searched in the whole list, not in the part drawn here, so just one of the two parts can hold
  // the highlighted game.
  const firstCard = list.items.find(({ linkedSeriesName }) => !linkedSeriesName);

  const draw = (item: ListItem) => {
    const [{ index }] = item.cards;
    // Inside a frame the cards are siblings and need keys of their own; a single card uses its
    // item's key. Mounting is reported only from the second part, until that part is known to be
    // drawn.
    const cards = item.cards.map(({ game, ...place }) => (
      <GameElement
        key={item.linkedSeriesName ? game.title : item.key}
        {...place}
        game={game}
        onDidMount={isFullGameList && !shouldShowMoreSlots ? onGameRender : undefined}
      />
    ));
    if (item.linkedSeriesName) {
      return (
        <LinkedJackpotContainer
          key={item.key}
          linkedSeriesName={item.linkedSeriesName}
          linkedJackpotGamesCount={cards.length}
          index={index}
        >
          {cards}
        </LinkedJackpotContainer>
      );
    }
    // The game that the app wants the player to see takes the first card's place for that time.
    if (type === "all" && item === firstCard && highlighted) {
      // Only the game is exchanged: index and card shape stay those of the card it replaces.
      return <GameElement key={item.key} {...item.cards[0]} game={highlighted} isHighlighted />;
    }
    return cards;
  };

  if (type !== "all") return list.items.map(draw);
  const { first, rest } = splitItems(list.items, countToFullColumn(list, initialCount));
  if (isFullGameList) return rest.map(draw);
  // Bundles follow at least six games where a full column allows it. With one small card, a big
  // one and five small ones, the cells add up to 1, 3, 4, 5, 6, 7, 8; the sixth game leaves a
  // column half full, so the bundles come after the seventh.
  const aroundBundles = splitItems(first, countToFullColumn(list, GAMES_BEFORE_BUNDLES_COUNT));
  return [
    ...aroundBundles.first.map(draw),
    ...bundles.map((bundle) => (
      <HighrollerBundleCard key={`bundle-${bundle.id}`} highrollerBundle={bundle} />
    )),
    ...aroundBundles.rest.map(draw),
  ];
}

/**
 * Compares with undefined, so an id of 0 would still count as a highlighted game.
 */
const selectHighlightedGame = (state: RootState) => {
  const { gameId } = selectUi(state).get("highlightGame");
  return gameId === undefined ? undefined : selectGameById(gameId)(state);
};
