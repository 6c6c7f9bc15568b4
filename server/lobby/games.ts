/** The lobby's games: the list, each game with its build, the search, and what this player may do in them. */
import type { ApiGameVersion, ApiUserGame } from "#lobby/state/game-records.ts";
import type { lobbyApi } from "#lobby/state/lobby-api.ts";
import { rulesIn } from "../games/slot-texts.ts";
import { type AnswerOf, type Call, type Operations, refuse } from "../operation.ts";
import type { Player } from "../people/players.ts";
import { priceOf } from "../shop/game-prices.ts";
import { customerOf } from "../shop/prices.ts";
import { type CatalogueGame, catalogue } from "./game-catalogue.ts";
import type { GamePictureKind } from "./game-picture-files.ts";

/**
 * Sessions are begun only under this list id; their operation answers any other with 404.
 */
export const GAME_LIST_ID = 1;
/** A restart may bring other games, so the app has to ask for each again. */
const UPDATED_AT = new Date().toISOString();
const SEARCH_PAGE_SIZE = 30;

/**
 * In the current list, a level given by the slot battles comes before the game's own, even if it
 * is 0, because ?? passes over only null and undefined.
 */
export const gameOperations: Operations = {
  "GET v2/game_lists/current": ({ world }): AnswerOf<typeof lobbyApi.fetchGameList> => ({
    gameList: { id: GAME_LIST_ID },
    gameListEntries: catalogue
      .filter(({ id }) => !world.spinOffs.hasKickedOut(id))
      .map((game) => ({
        gameId: game.id,
        launchDate: game.launchDate,
        minLevelId: world.slotBattles.levelThatOpens(game.id) ?? game.minLevelId,
        priority: game.priority,
        gameUpdatedAt: UPDATED_AT,
        gameTags: game.tags,
        linkedSeriesName: game.series ?? null,
      })),
  }),

  "GET v2/games/:gameId": (call): AnswerOf<typeof lobbyApi.fetchGame> => {
    // An unknown id is refused with 404 here, before any part of the answer is built.
    const game = findGame(call);
    // The price is looked up only when the query says exactly "true"; otherwise false is spread,
    // which adds no fields. Coming last, the price's fields would replace those of the same name
    // in the body.
    return {
      game: {
        ...gameBody(game, call),
        ...(call.query.withPrice === "true" && priceOf(game, customerOf(call))),
      },
      gameVersions: [versionOf(game, call.origin)],
    };
  },

  "GET v2/game_blacklistings": (): AnswerOf<typeof lobbyApi.fetchGameBlacklistings> => ({
    gameIds: catalogue.filter((game) => game.isRefusedByDevices).map((game) => game.id),
  }),

  "GET v2/games/:gameId/user_game": (call): AnswerOf<typeof lobbyApi.fetchUserGame> => {
    return { userGame: userGameOf(call.player, findGame(call)) };
  },

  "POST v2/games/:gameId/errors": ({ params, body }) => {
    // The report is only logged: the id isn't looked up in the catalogue, and the app gets no body
    // back.
    console.warn(`Game ${params.gameId} reports:`, body);
  },

  "GET v2/ui_themes/current": (): AnswerOf<typeof lobbyApi.fetchUiTheme> => ({ uiTheme: null }),

  "GET v2/game_lists/:gameListId/search": ({ query }): AnswerOf<typeof lobbyApi.searchGames> => {
    // Without a term this is an empty string, which every text includes, so the whole catalogue is
    // found.
    const term = (query.searchTerm ?? "").toLowerCase();
    // Title and slogan are searched as one text, so a term may also run from the end of one into
    // the start of the other.
    const hits = catalogue.filter((game) => `${game.title} ${game.slogan}`.toLowerCase().includes(term));
    // Pages count from 1: page 2 starts at 30 * (2 - 1) = 30 and takes the hits 30 to 59. A page
    // past the end is empty, while totalCount still gives all hits.
    const start = SEARCH_PAGE_SIZE * (Number(query.page) - 1);
    return {
      gameSearchResults: hits.slice(start, start + SEARCH_PAGE_SIZE).map((game) => ({ gameId: game.id })),
      totalCount: hits.length,
    };
  },
};

/**
 * The id in the path goes before the one in the body, which serves requests without a game in
 * their path. If neither is there, Number gives NaN, which equals no id, and the call is refused.
 */
export const findGame = ({ params, body }: Pick<Call, "params" | "body">) =>
  catalogue.find((game) => game.id === Number(params.gameId ?? body.gameId)) ?? refuse(404, "no_game");

/**
 * A player without a record for the game gets a fresh one at level 0, which isn't stored here. It
 * enters player.games when countSpin in highroller.ts saves its changed copy.
 */
export const userGameOf = ({ games }: Player, { id: gameId }: CatalogueGame): ApiUserGame =>
  games.get(gameId) ?? { gameId, unlocked: null, highrollerLevel: 0, result: 0 };

/** Higher bets that come with playing. */
export const hasHighrollerLevels = ({ id }: CatalogueGame) => id % 4 === 0;

/** Every picture comes in two sizes, of which the app takes the one that fits its screen. */
export const pictureUrls = (name: string, address: string) => ({
  [`${name}2xUrl`]: `${address}@2x.webp`,
  [`${name}4xUrl`]: `${address}@4x.webp`,
});

function gameBody(game: CatalogueGame, { origin, world, deviceIdentifier }: Call) {
  // The language is that of the player on this device. Without one, rulesIn gets undefined.
  const rules = rulesIn(world.players.onDevice(deviceIdentifier)?.user.localeLanguage);
  const inBothSizes = (name: string, kind: GamePictureKind) =>
    pictureUrls(name, `${origin}/pictures/games/${game.id}/${kind}`);
  return {
    id: game.id,
    name: game.title,
    title: game.title,
    slogan: game.slogan,
    backgroundColor: `hsl(${game.hue} 60% 16%)`,
    loadingLeftTitle: rules.freeGames,
    loadingLeftText: rules.stars,
    loadingRightTitle: "WILD",
    loadingRightText: rules.wild,
    hasHighrollerLevels: hasHighrollerLevels(game),
    tags: game.tags,
    linkedSeriesName: game.series ?? null,
    ...inBothSizes("iconSquare", "square"),
    ...inBothSizes("iconPortrait", "portrait"),
    ...inBothSizes("loadingImage", "scene"),
    ...inBothSizes("loadingLeftImage", "star"),
    ...inBothSizes("loadingRightImage", "wild"),
    ...inBothSizes("teaserLeftImage", "teaser"),
    ...inBothSizes("teaserRightImage", "reels"),
  };
}

/**
 * grantSession compares the app's gameVersionId strictly with this number, so game 7 needs 1007
 * and the string "1007" is refused.
 */
export const versionIdOf = ({ id }: CatalogueGame) => 1000 + id;

const versionOf = (game: CatalogueGame, origin: string): ApiGameVersion => ({
  id: versionIdOf(game),
  buildUrl: `${origin}/games/${game.id}`,
  gameLaunchParameters: {},
  revisionNumber: 7,
  slotClientVersion: "4.2.0",
  supplier: game.supplier,
  uiType: game.uiType,
  bigWinAnimation: true,
  noMaxBetWarning: false,
});
