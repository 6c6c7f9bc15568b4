/** The lobby's lists of cards, one for each filter, and those of the search and of the last games. */
import { createSelector } from "@reduxjs/toolkit";
import { activeSlotBattleGameIds } from "#competitions/slot-battle/slot-battle-selectors.ts";
import {
  isHighrollerBundlesFeatureEnabled,
  isHighrollerLevelsFeatureEnabled,
} from "#core/settings/feature-flags-state.ts";
import { selectLobbyInitialRenderedGamesCount, selectSettings } from "#core/settings/settings-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import { selectLastPlayedGames } from "#game/session/game-statistics-state.ts";
import { gameIdsOnSale } from "#shop/game-shop/game-discount-selectors.ts";
import { selectHighrollerBundles } from "#vip/highroller/highroller-bundles-state.ts";
import { GameFeatureSelectors } from "../game-features/game-features-selectors.ts";
import { GameSelectors } from "./game-selectors.ts";
import { selectGameListEntries } from "./game-state.ts";
import { buildLobbyCardList, type CardEntry, pairBigIcons, toCard } from "./lobby-cards.ts";
import { LobbyLayout } from "./lobby-layout.ts";
import type { FavouriteEntry, LobbyFilter, LobbyGame, SpecialGameEntry } from "./lobby-records.ts";
import { skyscrapers } from "./skyscraper-selectors.ts";
import { selectSpecialModesPerGameId } from "./special-games-selectors.ts";
import {
  selectUiLobbyGameFavourites,
  selectUiLobbyIsLobbyModeHighroller,
  selectUiLobbySearchResults,
  selectUiLobbySearchTerm,
  selectUiLobbyShouldShowFullGameList,
} from "./ui-lobby-state.ts";

/** Games that this device can't run stay in the list up to this place when the server names none. */
const LAST_PLACE_OF_UNSUPPORTED_GAMES = 25;
/** Games that are brought to the front come after these. */
const LEADING_GAMES_COUNT = 4;
const LAST_PLAYED_CARDS_COUNT = 2;

const playableGameIds = createSelector([GameSelectors.playable], (gameIds) => new Set(gameIds));
const notSupportedGameIds = createSelector(
  [GameSelectors.notSupportedGameIds],
  (gameIds) => new Set(gameIds),
);

const lobbyGamesAllAvailable = createSelector(
  [GameSelectors.all, GameSelectors.gameModePerGame],
  (games, gameModes) => games.map((game) => toCard(game, gameModes[game.id] ?? "default")),
);

/** What the whole list and the search may show. */
const lobbyGamesOffered = createSelector(
  [
    lobbyGamesAllAvailable,
    notSupportedGameIds,
    playableGameIds,
    selectGameListEntries,
    activeSlotBattleGameIds,
    (state: RootState) => selectSettings(state).application.showUnsupportedGamesUntilIndex,
  ],
  (cards, unsupported, playable, listEntries, battle, lastPlace = LAST_PLACE_OF_UNSUPPORTED_GAMES) =>
    cards.filter(({ id }, place) => {
      const isShownHere = !unsupported.has(id) || (place <= lastPlace && playable.has(id));
      return isShownHere && (listEntries[id] || battle.includes(id));
    }),
);

/** Games whose feature shows in the lobby, unless a better reason to play them does. */
const featureGameIds = (look: "useBigTile" | "bringToFront") =>
  createSelector(
    [GameFeatureSelectors.activeFeatures, GameSelectors.gameModePerGame],
    (features, gameModes) =>
      new Set(
        features
          .filter((feature) => feature[look] && gameModes[feature.gameId] === "feature")
          .map(({ gameId }) => gameId),
      ),
  );

const lobbyGamesAll = createSelector(
  [
    lobbyGamesOffered,
    featureGameIds("useBigTile"),
    featureGameIds("bringToFront"),
    activeSlotBattleGameIds,
    selectLobbyInitialRenderedGamesCount,
    selectUiLobbyShouldShowFullGameList,
  ],
  (offered, big, front, battle, initialCount, isFullListShown) => {
    const shown = offered.filter(
      ({ id }, place) => isFullListShown || place < initialCount || front.has(id) || battle.includes(id),
    );
    const others = shown.slice(LEADING_GAMES_COUNT);
    const ordered = [
      ...shown.slice(0, LEADING_GAMES_COUNT),
      ...others.filter(({ id }) => front.has(id)),
      ...others.filter(({ id }) => !front.has(id)),
    ];
    const cards = pairBigIcons(
      ordered.map((card) => toCard(card, card.gameMode, big.has(card.id) || !!card.linkedSeriesName)),
    );
    // The part of the list that shows first ends with a full column.
    const hasHole = !isFullListShown && LobbyLayout.checkPlaceholder(cards, "all");
    return hasHole ? cards.slice(0, -1) : cards;
  },
);

const supportedCards = createSelector([lobbyGamesAllAvailable, notSupportedGameIds], (cards, unsupported) =>
  cards.filter(({ id }) => !unsupported.has(id)),
);

/** The cards of a list that the player or the day has made. */
const cardsOf = (selectEntries: (state: RootState) => readonly CardEntry[]) =>
  createSelector([selectEntries, supportedCards, playableGameIds], buildLobbyCardList);

const toEntry = (favourite: FavouriteEntry): CardEntry =>
  typeof favourite === "number" ? { gameId: favourite } : favourite;

/** Newest first. */
const lobbyGamesFavourites = cardsOf(
  createSelector([selectUiLobbyGameFavourites], (favourites) => favourites.map(toEntry).reverse()),
);

const lobbyGamesJackpot = cardsOf(
  createSelector([GameSelectors.jackpotSlots], (gameIds) => gameIds.map((gameId) => ({ gameId }))),
);

/** Game by game, with all its reasons. What is on sale is only for those who can't play it yet. */
const specialGameIdsAndType = createSelector(
  [
    selectSpecialModesPerGameId,
    gameIdsOnSale,
    playableGameIds,
    selectGameListEntries,
    GameSelectors.supportedListEntries,
  ],
  (specialModes, onSale, playable, listEntries, supported): SpecialGameEntry[] => {
    const priorityOf = (gameId: number) => listEntries[gameId]?.priority ?? 0;
    const sales = onSale
      .filter((gameId) => !playable.has(gameId) && !specialModes.has(gameId))
      .sort((one, other) => priorityOf(other) - priorityOf(one) || one - other);
    const supportedGameIds = new Set(supported.map(({ gameId }) => gameId));
    return [
      ...[...specialModes].flatMap(([gameId, modes]) => modes.map((type) => ({ gameId, type }))),
      ...sales.map((gameId) => ({ gameId, type: "sale" as const })),
    ].filter(({ gameId }) => supportedGameIds.has(gameId));
  },
);

const lobbyGamesSpecial = cardsOf(specialGameIdsAndType);

/** The filters that have something to show, in the order of the filter bar. */
const offeredFilters = createSelector(
  [
    (state: RootState) => GameSelectors.gameListEntriesJackpotGameIds(state).length > 0,
    (state: RootState) => specialGameIdsAndType(state).length > 0,
    (state: RootState) => isHighrollerBundlesFeatureEnabled(state) && selectHighrollerBundles(state).size > 0,
  ],
  (hasJackpots, hasSpecials, hasBundles): LobbyFilter[] => [
    "all",
    "favourites",
    ...(hasJackpots ? (["jackpot"] as const) : []),
    ...(hasSpecials ? (["special"] as const) : []),
    ...(hasBundles ? (["highrollers"] as const) : []),
  ],
);

/** In the mode in which each game was played, for as long as that is on offer. */
const lobbyGamesLastPlayed = createSelector(
  [selectLastPlayedGames, supportedCards, playableGameIds, selectSpecialModesPerGameId],
  (lastPlayed, cards, playable, specialModes) => {
    const played = lastPlayed.toArray();
    const modes = new Map(
      played
        .filter(({ gameId, gameMode }) => ["default", ...(specialModes.get(gameId) ?? [])].includes(gameMode))
        .map(({ gameId, gameMode }) => [gameId, gameMode]),
    );
    const cardsAsPlayed = cards.map((card) => toCard(card, modes.get(card.id) ?? card.gameMode));
    return buildLobbyCardList(played, cardsAsPlayed, playable).slice(-LAST_PLAYED_CARDS_COUNT);
  },
);

/** In the server's order. */
const lobbyGamesSearched = createSelector(
  [selectUiLobbySearchTerm, selectUiLobbySearchResults, lobbyGamesOffered],
  (searchTerm, results, offered): LobbyGame[] => {
    if (!searchTerm) return [];
    const cards = new Map(offered.map((card) => [card.id, card]));
    return results.flatMap(({ gameId }) => cards.get(gameId) ?? []);
  },
);

const isLobbyModeHighroller = (state: RootState) =>
  selectUiLobbyIsLobbyModeHighroller(state) && isHighrollerLevelsFeatureEnabled(state);

/** With bundles each high-roller level of a game is a favourite of its own. */
const favouriteVariants = createSelector(
  [selectUiLobbyGameFavourites, isHighrollerBundlesFeatureEnabled],
  (favourites, hasBundles) => {
    const variantOf = (gameId: number, highrollerLevel = 0) =>
      `${gameId}-${hasBundles ? highrollerLevel : 0}`;
    const variants = new Set(
      favourites.map(toEntry).map(({ gameId, highrollerLevel }) => variantOf(gameId, highrollerLevel)),
    );
    return {
      has: (gameId: number, highrollerLevel?: number) => variants.has(variantOf(gameId, highrollerLevel)),
    };
  },
);

/** Every card of the lobby asks at every change, so the favourites are gone through only once. */
const isGameVariantFavourite =
  ({ id, highrollerLevel }: { id: number; highrollerLevel?: number }) =>
  (state: RootState) =>
    favouriteVariants(state).has(id, highrollerLevel);

export const LobbySelectors = {
  lobbyGamesAllAvailable,
  lobbyGamesAll,
  lobbyGamesFavourites,
  lobbyGamesJackpot,
  lobbyGamesSpecial,
  lobbyGamesLastPlayed,
  lobbyGamesSearched,
  specialGameIdsAndType,
  offeredFilters,
  skyscrapers,
  isLobbyModeHighroller,
  isGameVariantFavourite,
};
