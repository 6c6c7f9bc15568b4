/** The sessions in which players play: what they may bet, and what their games have won for them. */
import { randomUUID } from "node:crypto";
import type { TourGoalRecord } from "#competitions/competition-records.ts";
import type { gameSessionApi } from "#game/session/game-session-api.ts";
import type { GameSessionResponse } from "#game/session/game-session-records.ts";
import { type AnswerOf, type Call, type Operations, refuse } from "../operation.ts";
import { betLimitsOf, gainExperience } from "../people/levels.ts";
import type { Player } from "../people/players.ts";
import type { CatalogueGame } from "./game-catalogue.ts";
import type { createGameFeatures } from "./game-features.ts";
import { findGame, GAME_LIST_ID, userGameOf, versionIdOf } from "./games.ts";
import { mayPlayAt } from "./highroller.ts";

export interface GameSession {
  /** The game shows it with each of its requests. */
  token: string;
  player: Player;
  game: CatalogueGame;
  deviceIdentifier: string;
  highrollerLevel: number;
  /** Total bets. They grow with the player's level. */
  bets: { minBet: number; maxBet: number };
  /** The player has bet something: there may be more to come back to than the reels. */
  hasBegun: boolean;
  /** The player was asked whether to go on with it. */
  wasOffered: boolean;
  /** What the game has won and not paid yet. It isn't lost when the session ends before. */
  uncollectedWin: number;
  /** Given by the game: plays what is left of the round, such as free games, for a player who doesn't come back. */
  finishRound?(): void;
  /** The player looks for a hidden bonus in it. */
  userMysteryId?: number;
  /** Given by a contest that the game is played for. */
  countSpin?(player: Player): void;
  /** Wins earn points there. */
  arcadeRoomId?: number;
  /** The player wants to reach it on a slot tour. */
  tourGoal?: TourGoalRecord;
}

/** What a session is played for, if not for itself. */
type Purpose = Pick<GameSession, "userMysteryId" | "arcadeRoomId" | "countSpin" | "tourGoal">;

/** What a game gives more of at the moment. */
type BoostOf = ReturnType<typeof createGameFeatures>["boostOf"];

/** Each player has one at most. */
export function createGameSessions(
  tell: (player: Player, event: string, payload: object) => void,
  follow: {
    bet(session: GameSession, totalBet: number): void;
    win(session: GameSession, credits: number): void;
  },
  boostOf: BoostOf,
) {
  const sessions = new Map<Player, GameSession>();

  /** The app hears of the new balance at once. */
  function changeCredits(player: Player, change: number) {
    player.user.credits += change;
    tell(player, "credits", { credits: player.user.credits });
  }

  /** Pays what the game has won: once the reels stand still and the player has seen it. */
  function collect(session: GameSession) {
    const { player, game, uncollectedWin } = session;
    if (!uncollectedWin) return;
    session.uncollectedWin = 0;
    player.biggestWins.set(game.id, Math.max(player.biggestWins.get(game.id) ?? 0, uncollectedWin));
    changeCredits(player, uncollectedWin);
    follow.win(session, uncollectedWin);
  }

  return {
    of: (player: Player) => sessions.get(player),
    withToken: (token?: string) => [...sessions.values()].find((session) => session.token === token),
    begin: (session: GameSession) => void sessions.set(session.player, session),
    end(session: GameSession) {
      session.finishRound?.();
      collect(session);
      sessions.delete(session.player);
    },

    /** Takes the bet of a spin, which also brings experience. */
    placeBet(session: GameSession, totalBet: number) {
      const { player, bets } = session;
      if (!(totalBet >= bets.minBet && totalBet <= bets.maxBet)) refuse(422, "unprocessable_entity");
      if (totalBet > player.user.credits) refuse(422, "insufficient_credits");
      session.hasBegun = true;
      changeCredits(player, -totalBet);
      const news = gainExperience(player, totalBet, boostOf(session.game.id).xpFactor);
      for (const { event, payload } of news) tell(player, event, payload);
      follow.bet(session, totalBet);
      session.countSpin?.(player);
      session.bets = betsIn(session, boostOf);
    },
    collect,
    boostOf,
  };
}

/** For the requests of the games, which bear their session's token in the path: "POST v2/slots/:session/spin". */
export const sessionOf = ({ world, params }: Call) =>
  world.gameSessions.withToken(params.session) ?? refuse(404);

/** What was won before the game is played for one of these doesn't count for it. */
const EARNED_ANEW = ["userMysteryId", "arcadeRoomId", "tourGoal"] as const;

/**
 * A session of the same game goes on, also as a usual one: what it was begun for may be over, and free games left in it.
 * It ends for something new, and for another game unless that is played on another device.
 */
export function grantSession(call: Call, purpose: Purpose = {}): GameSessionResponse {
  const { world, player, deviceIdentifier, body, origin } = call;
  const game = findGame(call);
  if (body.gameVersionId !== versionIdOf(game)) refuse(422, "no_game_version");
  if (game.needsWebgl && !player.device.supportsWebgl) refuse(422, "webgl_required");

  const open = world.gameSessions.of(player);
  const isNew = EARNED_ANEW.some((each) => purpose[each] && purpose[each] !== open?.[each]);
  const goesOn = open?.game === game && !isNew;
  if (open && !goesOn) {
    if (open.game !== game && open.hasBegun && open.deviceIdentifier !== deviceIdentifier)
      refuse(422, "game_session_already_exists");
    world.gameSessions.end(open);
  }
  const highrollerLevel = Number(body.highrollerLevel);
  if (!mayPlayAt(player, game, highrollerLevel)) refuse(422, "unprocessable_entity");
  const terms = {
    highrollerLevel,
    userMysteryId: purpose.userMysteryId,
    arcadeRoomId: purpose.arcadeRoomId,
    tourGoal: purpose.tourGoal,
    countSpin: purpose.countSpin,
    wasOffered: false,
    token: randomUUID(),
    deviceIdentifier,
    bets: betsIn({ game, player, highrollerLevel }, world.gameSessions.boostOf),
  };
  const session: GameSession = goesOn
    ? Object.assign(open, terms)
    : { player, game, hasBegun: false, uncollectedWin: 0, ...terms };
  world.gameSessions.begin(session);
  const launchParameters = {
    session: session.token,
    server: origin,
    bet: Number(body.restoredBet),
    language: player.user.localeLanguage ?? "en",
  };
  return {
    gameSession: {
      launchParameters:
        game.supplier === "tessaline_play" ? { url: addressOf(game, launchParameters) } : launchParameters,
      biggestWin: Math.max(0, ...player.biggestWins.values()),
      gameExternalId: `slot-${game.id}`,
    },
    userGame: userGameOf(player, game),
  };
}

/** The games of one supplier run at a server. */
const addressOf = (game: CatalogueGame, { bet, ...texts }: { server: string; bet: number }) =>
  `${texts.server}/games/${game.id}/index.html?${new URLSearchParams({ ...texts, bet: `${bet}` })}`;

function betsIn(
  { game, player, highrollerLevel }: Pick<GameSession, "game" | "player" | "highrollerLevel">,
  boostOf: BoostOf,
) {
  const { minBet, maxBet } = betLimitsOf(player.user.levelId, highrollerLevel);
  return { minBet, maxBet: Math.floor(maxBet * boostOf(game.id).maxbetFactor) };
}

type ActiveSession = AnswerOf<typeof gameSessionApi.fetchActiveGameSession>;

export const gameSessionOperations: Operations = {
  "POST v2/game_lists/:gameListId/games/:gameId/sessions": (call) =>
    Number(call.params.gameListId) === GAME_LIST_ID ? grantSession(call) : refuse(404, "no_game"),

  /** Who wants to go on asks for the game. Who asks this again doesn't, and gets what the game still wins. */
  "GET v2/games/sessions/active"({ world, player, deviceIdentifier }): ActiveSession {
    const open = world.gameSessions.of(player);
    if (!open?.hasBegun) return { activeGameSession: null };
    if (open.wasOffered && open.deviceIdentifier === deviceIdentifier) {
      world.gameSessions.end(open);
      return { activeGameSession: null };
    }
    open.wasOffered = true;
    return { activeGameSession: { gameId: open.game.id } };
  },

  /** An answer without a body says no. */
  "GET v2/games/:gameId/sessions/resumable"(call) {
    const open = call.world.gameSessions.of(call.player);
    return open && open.game === findGame(call) ? { gameId: open.game.id } : undefined;
  },

  /** The game's own way to end. */
  "POST v2/slots/:session/end": (call) => call.world.gameSessions.end(sessionOf(call)),
};
