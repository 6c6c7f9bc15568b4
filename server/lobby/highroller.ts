/** The tables with high bets: levels that are unlocked bundle by bundle, and others that are reached by playing. */
import { MAX_HIGHROLLER_LEVEL } from "#core/constants.ts";
import type { highrollerApi } from "#vip/highroller/highroller-api.ts";
import type { HighrollerBundleRecord } from "#vip/highroller/highroller-bundle-records.ts";
import { type AnswerOf, type Operations, refuse } from "../operation.ts";
import type { Player } from "../people/players.ts";
import type { ServerSettings } from "../settings.ts";
import type { CatalogueGame } from "./game-catalogue.ts";
import type { GameSession } from "./game-sessions.ts";
import { hasHighrollerLevels, userGameOf } from "./games.ts";

/** The first one welcomes the player: its first level is a gift. */
const bundles: HighrollerBundleRecord[] = [
  { id: 1, gameIds: [2, 9, 14, 3, 10, 11], levelTickets: [0, 5, 15] },
  { id: 2, gameIds: [5, 6, 7, 13], levelTickets: [5, 15, 30] },
  { id: 3, gameIds: [17, 19, 21, 22, 23, 25], levelTickets: [10, 25, 50] },
];

const offeredTo = ({ user }: Player, { highroller }: ServerSettings) =>
  user.levelId >= (highroller.minimumUserLevel ?? 0) ? bundles : [];

const userBundleOf = ({ highrollerLevels }: Player, highrollerBundleId: number) => ({
  highrollerBundleId,
  highrollerLevel: highrollerLevels.get(highrollerBundleId) ?? 0,
});

/** Nobody sits down at a table that isn't open to them yet. */
export function mayPlayAt(player: Player, game: CatalogueGame, highrollerLevel: number) {
  const unlocked = bundles
    .filter(({ gameIds }) => gameIds.includes(game.id))
    .map(({ id }) => userBundleOf(player, id).highrollerLevel);
  return highrollerLevel <= Math.max(userGameOf(player, game).highrollerLevel ?? 0, ...unlocked);
}

/** Counts a spin towards the next level of the game. Gives the event that tells it. */
export function countSpin({ player, game }: GameSession, { highroller }: ServerSettings) {
  const userGame = userGameOf(player, game);
  const { highrollerLevel = 0 } = userGame;
  if (!hasHighrollerLevels(game) || highrollerLevel >= MAX_HIGHROLLER_LEVEL) return undefined;
  const limits = [highroller.level1SpinLimit, highroller.level2SpinLimit, highroller.level3SpinLimit];
  const result = (userGame.result ?? 0) + 1;
  const isReached = result >= (limits[highrollerLevel] ?? 0);
  const reached = isReached
    ? { highrollerLevel: highrollerLevel + 1, result: 0 }
    : { highrollerLevel, result };
  player.games.set(game.id, { ...userGame, ...reached });
  return isReached
    ? {
        event: "highroller_level_reached",
        payload: { gameId: game.id, highrollerLevel: reached.highrollerLevel },
      }
    : {
        event: "game_event_aggregator_updated",
        payload: { targetType: "UserGame", data: { gameId: game.id, highrollerLevelPoints: result } },
      };
}

export const highrollerOperations: Operations = {
  "GET v2/highroller_bundles"({ player, world }): AnswerOf<typeof highrollerApi.fetchHighrollerBundles> {
    return {
      highrollerBundles: offeredTo(player, world.settings),
      userHighrollerBundles: [...player.highrollerLevels.keys()].map((id) => userBundleOf(player, id)),
    };
  },

  /** Level by level. Who asks again for one that is open, because an answer was lost, doesn't pay again. */
  "POST v2/highroller_bundles/:bundleId/unlock"({
    player,
    world,
    params,
    body,
  }): AnswerOf<typeof highrollerApi.unlockHighrollerBundle> {
    const bundle =
      offeredTo(player, world.settings).find(({ id }) => id === Number(params.bundleId)) ?? refuse(404);
    const { highrollerLevel } = userBundleOf(player, bundle.id);
    const wanted = Number(body.highrollerLevel);
    if (wanted > highrollerLevel) {
      if (wanted !== highrollerLevel + 1) refuse(422, "unprocessable_entity");
      const tickets = bundle.levelTickets[highrollerLevel] ?? refuse(422, "unprocessable_entity");
      if (player.user.tickets < tickets) refuse(422, "not_enough_tickets");
      player.user.tickets -= tickets;
      // Where nothing costs anything, all opens at once.
      const isGift = !bundle.levelTickets.some(Boolean);
      player.highrollerLevels.set(bundle.id, isGift ? MAX_HIGHROLLER_LEVEL : wanted);
    }
    const { tickets, credits } = player.user;
    return { userHighrollerBundle: userBundleOf(player, bundle.id), user: { tickets, credits } };
  },
};
