/**
 * Arcade rooms: for some time, each win in one game earns points, which players hand in for a place on the room's
 * leaderboard. When it has closed and is ranked, the best share a pool.
 */
import type { ArcadeRoomPhase } from "#competitions/arcade-room/arcade-room-records.ts";
import type { createBonuses } from "../bonuses/bonuses.ts";
import { hasReached } from "../first-levels.ts";
import type { GameSession } from "../lobby/game-sessions.ts";
import { refuse } from "../operation.ts";
import { people } from "../people/people.ts";
import type { createPlayers, Player } from "../people/players.ts";
import { crowd } from "../teams/crowd.ts";
import { type Contest, type ContestSeconds, runContest } from "./contests.ts";

/** Open to newcomers, on every device. */
const GAMES = [1, 14, 3, 10];

const SECONDS: ContestSeconds = { announced: 1800, running: 7200, counting: 20, decided: 3600 };

const phases = {
  announced: "PUBLISHED",
  running: "STARTED",
  counting: "PROCESSING",
  decided: "FINALISED",
  over: "RETIRED",
} as const satisfies Record<Contest["phase"], ArcadeRoomPhase>;

const FIRST_POOL_CREDITS = 200_000;
const POOL_CREDITS_PER_SUBMISSION = 10_000;

/** Points for the highest bet, won once. */
const POINTS_PER_MAX_BET = 100;

export interface Submission {
  id: number;
  userId: number;
  arcadePoints: number;
  /** In milliseconds. */
  submittedAt: number;
  /** The same for as many points. */
  rank?: number;
  bonusCredits?: number;
}

export interface Room {
  id: number;
  gameId: number;
  contest: Contest;
  awardedSubmissionCount: number;
  /** Newcomers don't see those that open by themselves. */
  isForAll: boolean;
  /** All that each player has earned, submitted or not. */
  points: Map<Player, number>;
  /** Also those that the people of the house will hand in until the end. */
  submissions: Submission[];
}

interface RoomTerms extends Partial<Pick<Room, "awardedSubmissionCount" | "isForAll">> {
  seconds?: Partial<ContestSeconds>;
}

export const phaseOf = ({ contest }: Room) => phases[contest.phase];

export const submittedBy = (room: Room, player: Player) =>
  room.submissions.filter(({ userId }) => userId === player.user.id);

export const unsubmittedPointsOf = (room: Room, player: Player) =>
  submittedBy(room, player).reduce(
    (rest, { arcadePoints }) => rest - arcadePoints,
    room.points.get(player) ?? 0,
  );

/** A room that was closed early gets no more. */
const submissionsUntilNow = ({ submissions, contest }: Room) =>
  submissions.filter(({ submittedAt }) => submittedAt <= Math.min(Date.now(), contest.endsAt));

export const poolOf = (room: Room) =>
  FIRST_POOL_CREDITS + POOL_CREDITS_PER_SUBMISSION * submissionsUntilNow(room).length;

/** Every third of them plays, each room other ones; some are good at it. */
const rivalsIn = (roomId: number, { startsAt, endsAt }: Contest): Submission[] =>
  [...people, ...crowd]
    .filter(({ id, isBlocked }) => !isBlocked && (id + roomId) % 3 === 0)
    .map(({ id: userId }, place) => {
      const luck = (userId * 7919 + roomId * 104_729) % 1000;
      return {
        id: place + 1,
        userId,
        arcadePoints: 40 + luck * 3 + Math.floor(luck ** 3 / 100_000),
        submittedAt: startsAt + (luck / 1000) * (endsAt - startsAt),
      };
    });

export function createArcadeRooms(
  tell: (player: Player, event: string, payload: object) => void,
  players: ReturnType<typeof createPlayers>,
  bonuses: ReturnType<typeof createBonuses>,
) {
  const rooms: Room[] = [];
  let count = 0;

  /** The best take the greatest part of the pool: the second gets half as much as the first, the third a third. */
  function rank(room: Room) {
    const pool = poolOf(room);
    const { submissions, awardedSubmissionCount } = room;
    const winners = Math.min(awardedSubmissionCount, submissions.length);
    const shares = Array.from({ length: winners }, (_, index) => 1 / (index + 1));
    const share = pool / shares.reduce((sum, each) => sum + each, 0);
    submissions.sort((one, other) => other.arcadePoints - one.arcadePoints);
    for (const [index, submission] of submissions.entries()) {
      submission.rank =
        1 + submissions.findIndex(({ arcadePoints }) => arcadePoints === submission.arcadePoints);
      if (index < winners) submission.bonusCredits = 100 * Math.round(share / (index + 1) / 100);
    }
  }

  function reward(room: Room, player: Player) {
    for (const { id, arcadePoints, rank = 0, bonusCredits } of submittedBy(room, player)) {
      if (!bonusCredits) continue;
      bonuses.grant(player, "arcade_room", {
        credits: bonusCredits,
        arcadeRoomId: room.id,
        arcadeRoomUserSubmissionId: id,
        gameId: room.gameId,
        arcadePoints,
        rank,
        submissionCount: room.submissions.length,
      });
    }
  }

  const run = (arcadeRoomId: number, seconds: ContestSeconds) =>
    runContest(seconds, (phase) => {
      const room = rooms.find(({ id }) => id === arcadeRoomId);
      if (phase !== "decided" || !room) return;
      rank(room);
      for (const player of players.all()) {
        tell(player, "arcade_room_finalised", { arcadeRoomId });
        reward(room, player);
      }
    });

  return {
    open(gameId: number, { seconds, awardedSubmissionCount = 25, isForAll = true }: RoomTerms = {}) {
      count += 1;
      const id = count;
      const contest = run(id, { ...SECONDS, ...seconds });
      const submissions = rivalsIn(id, contest);
      rooms.push({
        id,
        gameId,
        contest,
        awardedSubmissionCount,
        isForAll,
        points: new Map(),
        submissions,
      });
    },

    stop() {
      for (const { contest } of rooms.splice(0)) contest.stop();
    },

    /** The app knows of it when it asks for the rooms the next time. */
    closeIn(seconds: number) {
      for (const room of rooms.filter((each) => phaseOf(each) === "STARTED")) {
        room.contest.stop();
        room.contest = run(room.id, { ...SECONDS, announced: 0, running: seconds, counting: 8 });
      }
    },

    /** When one has closed, the next is announced. The first players find one open. */
    currentFor(player: Player) {
      const isAnyAhead = rooms.some(({ contest }) => Date.now() < contest.endsAt);
      const gameId = GAMES[count % GAMES.length] ?? 1;
      if (bonuses.comeByThemselves && !isAnyAhead)
        this.open(gameId, { seconds: count > 0 ? {} : { announced: 0 }, isForAll: false });
      return rooms.filter(
        (room) => phaseOf(room) !== "RETIRED" && (room.isForAll || hasReached(player, "events")),
      );
    },

    withId: (id: number) => rooms.find((room) => room.id === id) ?? refuse(404),

    /** With each win of a game that is played for a room. */
    count({ player, arcadeRoomId, bets }: GameSession, win: number) {
      const room = rooms.find(({ id }) => id === arcadeRoomId);
      if (!room || phaseOf(room) !== "STARTED") return;
      const arcadePoints =
        (room.points.get(player) ?? 0) + Math.ceil((POINTS_PER_MAX_BET * win) / bets.maxBet);
      room.points.set(player, arcadePoints);
      tell(player, "game_event_aggregator_updated", {
        targetType: "ArcadeRoomUserParticipation",
        targetId: player.user.id,
        data: { arcadeRoomId: room.id, arcadePoints },
      });
    },
  };
}
