/*
 * Runs the lobby's selectors on hand-built root states and compares the ids, modes and levels of
 * the cards that come out. A state starts with `lobbyOf`, and helpers such as `withFeature`,
 * `withSettings` and `withRooms` each give a function from state to state, so that changes can be
 * nested or reduced one after the other. No store and no server take part: each change gives a new
 * state, and the one it started from can be used again. The last test needs no state, as it asks
 * `LobbyLayout` for card types directly.
 */
import { List } from "immutable";
import { describe, expect, it } from "vitest";
import { arcadeRoomOf, withArcadeRooms } from "#competitions/arcade-room/arcade-room-fixture.ts";
import { settingsFixture } from "#core/settings/settings-fixture.ts";
import { mapApiSettings } from "#core/settings/settings-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import { AvailabilityTarget } from "#shop/shop-records.ts";
import { gameOf, lobbyOf, withFeature } from "./lobby-fixture.ts";
import { LobbyLayout } from "./lobby-layout.ts";
import type { FavouriteEntry, LobbyGame } from "./lobby-records.ts";
import { LobbySelectors } from "./lobby-selectors.ts";

/**
 * Replaces single application settings and leaves the rest of the fixture as it is, going through
 * `mapApiSettings` so that the selectors read mapped settings.
 */
const withSettings = (application: object) => (lobby: RootState) =>
  lobby.set(
    "settings",
    mapApiSettings(
      { ...settingsFixture, application: { ...settingsFixture.application, ...application } },
      "browser",
    ),
  );

const games = (count: number) => Array.from({ length: count }, (_, place) => gameOf(place + 1));
const idsOf = (cards: readonly LobbyGame[]) => cards.map(({ id }) => id);

describe("the list of all games", () => {
  const lobby = withSettings({ lobbyInitialRenderedGamesCount: 7 })(lobbyOf(games(12)));

  it("shows its first part in full columns, and all of it on demand", () => {
    // Seven cards pass the place limit, but the seventh would leave the last column with a hole,
    // so it is cut off and six remain.
    expect(idsOf(LobbySelectors.lobbyGamesAll(lobby))).toEqual([1, 2, 3, 4, 5, 6]);
    const full = lobby.update("uiLobby", (ui) => ({ ...ui, shouldShowFullGameList: true }));
    expect(LobbySelectors.lobbyGamesAll(full)).toHaveLength(12);
  });

  it("brings the games of features to the front or makes them big", () => {
    // Game 11 lies beyond the limit of seven and gets in only because it is brought to the front.
    // It comes after the four leading games, which gives 1, 2, 3, 4, 11, 5, 6, 7, and then the
    // last card is cut off to end with a full column.
    const boosted = [
      withFeature({ gameId: 11, bringToFront: true }),
      withFeature({ gameId: 1, useBigTile: true }),
    ];
    const cards = LobbySelectors.lobbyGamesAll(boosted.reduce((state, change) => change(state), lobby));
    expect(idsOf(cards)).toEqual([1, 2, 3, 4, 11, 5, 6]);
    expect(cards[0]).toMatchObject({ bigIcon: true, gameMode: "feature" });
  });

  it("offers games that the device can't run up to a place, if they are open", () => {
    // Game 2 drops out because its level is too high, and game 4 because its place, counted from
    // zero, is 3 and so past the limit of 2. Games 3 and 1 remain, in the order of the search
    // results.
    const lobby = lobbyOf([1, 2, 3, 4].map((id) => gameOf(id, { tags: [], minLevelId: id === 2 ? 50 : 1 })));
    const searched = withSettings({ showUnsupportedGamesUntilIndex: 2 })(lobby).update("uiLobby", (ui) => ({
      ...ui,
      gameSearch: {
        ...ui.gameSearch,
        searchTerm: "game",
        results: [4, 3, 2, 1].map((gameId) => ({ gameId })),
      },
    }));
    expect(idsOf(LobbySelectors.lobbyGamesSearched(searched))).toEqual([3, 1]);
  });
});

it("tells every reason for which a game is special, and what can be bought cheaper", () => {
  // Games 3, 4 and 5 are locked by their level. Game 2 is on sale too, but it can be played
  // already, so it must not turn up among the sales.
  const lobby = lobbyOf([1, 2, 3, 4, 5].map((id) => gameOf(id, { minLevelId: id > 2 ? 50 : 1 })));
  const discounts = new Map([2, 3, 4, 5].map((gameId) => [gameId, { id: gameId, gameId, identifier: "" }]));
  const special = withRooms(
    3,
    1,
  )(withFeature({ gameId: 3 })(lobby))
    .update("shop", (shop) => shop.setIn(["games", "gameDiscounts"], discounts))
    .update("availabilities", (state) => {
      const onSale = [2, 3, 5, 4].map((id) => {
        const offer = {
          id,
          targetId: id,
          targetType: AvailabilityTarget.GAME_DISCOUNT,
          endingAt: "2199-01-01",
        };
        return [id, offer] as const;
      });
      return { ...state, entities: new Map([...state.entities, ...onSale]) };
    });
  // Game 3 has two reasons and gets an entry for each, but none for its sale, because a game with
  // a special mode is left out of the sales. Games 4 and 5 come in sorted order, although the
  // offers were put in with 5 first.
  expect(LobbySelectors.specialGameIdsAndType(special)).toEqual([
    { gameId: 3, type: "arcade-room" },
    { gameId: 3, type: "feature" },
    { gameId: 1, type: "arcade-room" },
    { gameId: 4, type: "sale" },
    { gameId: 5, type: "sale" },
  ]);
  // Two entries for game 3 make one card, in the mode of its first reason. A sale is no mode to
  // play in, so those cards stay at the default.
  expect(LobbySelectors.lobbyGamesSpecial(special).map(({ id, gameMode }) => [id, gameMode])).toEqual([
    [3, "arcade-room"],
    [1, "arcade-room"],
    [4, "default"],
    [5, "default"],
  ]);
});

/**
 * A test further up uses this constant too. That works because vitest runs the bodies of tests
 * after the module has been evaluated; a call at the top level above this line would fail.
 */
const withRooms = (...gameIds: number[]) => withArcadeRooms(gameIds.map((gameId) => arcadeRoomOf(gameId)));

it("keeps places on the carousel for news, however many games have a feature", () => {
  const ids = [1, 2, 3, 4, 5, 6, 7, 8, 9];
  const news = { type: "skyscraper" as const, priority: 1, secondsUntilOffline: 60, loadedAt: 0 };
  const lobby = ids
    .map((gameId) => withFeature({ gameId, priority: gameId, withSkyscraper: true }))
    .reduce((state, change) => change(state), withSettings({ maxSkyscraperFeatures: 2 })(lobbyOf(games(9))))
    .update("announcements", (announcements) => ({
      ...announcements,
      skyscraper: new Map(ids.map((id) => [id, { ...news, id }])),
    }));
  const slides = LobbySelectors.skyscrapers(lobby).map(({ type }) => type);
  // Of nine features the setting lets two through, and these take their places first. The six
  // places that are left go to the first of the nine announcements, which still stand before the
  // features.
  expect(slides).toEqual([...Array(6).fill("announcement"), "game-feature", "game-feature"]);
});

it("offers the last two games in the mode in which they were played, for as long as there is one", () => {
  // The last entries count, so game 1 drops out. Game 2 keeps the feature mode although its arcade
  // room has priority, while game 3 has no feature any more and falls back to the default.
  const played = [
    { gameId: 1, gameMode: "default", highrollerLevel: 0 },
    { gameId: 2, gameMode: "feature", highrollerLevel: 1 },
    { gameId: 3, gameMode: "feature", highrollerLevel: 0 },
  ] as const;
  const lobby = withRooms(2)(withFeature({ gameId: 2 })(lobbyOf(games(3)))).update(
    "gameStatistics",
    (statistics) => statistics.set("lastPlayedGames", List(played)),
  );
  const cards = LobbySelectors.lobbyGamesLastPlayed(lobby);
  expect(cards.map(({ id, gameMode, highrollerLevel }) => [id, gameMode, highrollerLevel])).toEqual([
    [2, "feature", 1],
    [3, "default", 0],
  ]);
});

// A bare number counts as level 0, and so does a missing level in the question. Without bundles
// the level is ignored on both sides, so one stored level makes all of them favourites.
it.each<[highrollerBundles: boolean, favourite: FavouriteEntry, levels: (number | undefined)[]]>([
  [true, 7, [undefined, 0]],
  [true, { gameId: 7, highrollerLevel: 0 }, [undefined, 0]],
  [true, { gameId: 7, highrollerLevel: 2 }, [2]],
  [false, { gameId: 7, highrollerLevel: 2 }, [undefined, 0, 1, 2]],
])(
  "knows the levels of a game that are favourites (bundles: %s, stored: %j)",
  (highrollerBundles, favourite, levels) => {
    const lobby = lobbyOf(games(7))
      .update("uiLobby", (ui) => ({ ...ui, gameFavourites: [favourite] }))
      .set("featureFlags", { highrollerBundles, highrollerLevels: false });
    const isFavourite = (highrollerLevel?: number) =>
      LobbySelectors.isGameVariantFavourite({ id: 7, highrollerLevel })(lobby);
    expect([undefined, 0, 1, 2].filter(isFavourite)).toEqual(levels);
  },
);

it.each([
  [1, "B"],
  [2, "PP"],
  [4, "PssP"],
  [5, "ssPss"],
  [6, "ssssss"],
  [7, "PPPPPPP"],
])("gives a series of %i its shape: %s", (length, shape) => {
  const card = { linkedSeriesName: "prismVault" } as const;
  const letters = { big: "B", default: "d", "linked-jackpot-portrait": "P", "linked-jackpot-square": "s" };
  // Places count from 1 here, while the index of `Array.from` starts at 0.
  const types = Array.from({ length }, (_, place) => LobbyLayout.getGameCardType(card, length, place + 1));
  expect(types.map((type) => letters[type]).join("")).toBe(shape);
});
