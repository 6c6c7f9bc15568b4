/** What the app asks of the arcade rooms. */
import type { arcadeRoomApi } from "#competitions/arcade-room/arcade-room-api.ts";
import type { ApiArcadeRoom } from "#competitions/arcade-room/arcade-room-records.ts";
import { grantSession } from "../lobby/game-sessions.ts";
import { pictureUrls } from "../lobby/games.ts";
import { type AnswerOf, type Call, type Operations, refuse } from "../operation.ts";
import {
  phaseOf,
  poolOf,
  type Room,
  type Submission,
  submittedBy,
  unsubmittedPointsOf,
} from "./arcade-rooms.ts";

const SUBMISSION_TICKET_COST = 2;

/**
 * An unknown id is refused with 404 by withId, so the operations below needn't check for a missing
 * room.
 */
const roomOf = ({ world, params }: Call) => world.arcadeRooms.withId(Number(params.roomId));

const iso = (time: number) => new Date(time).toISOString();

/**
 * State and pool are worked out at each request. The pool grows with the submissions made so far:
 * three of them give 200,000 + 3 × 10,000 = 230,000 credits.
 */
const bodyOf = (room: Room, origin: string): ApiArcadeRoom => ({
  id: room.id,
  gameId: room.gameId,
  state: phaseOf(room),
  startsAt: iso(room.contest.startsAt),
  endsAt: iso(room.contest.endsAt),
  retiresAt: iso(room.contest.retiresAt),
  rewardPoolCredits: poolOf(room),
  submissionTicketCost: SUBMISSION_TICKET_COST,
  awardedSubmissionCount: room.awardedSubmissionCount,
  ...pictureUrls("skyscraperImage", `${origin}/pictures/games/${room.gameId}/event`),
});

/**
 * The rank stays undefined until the room has been ranked at its end.
 */
const submissionBody = (room: Room, { id, arcadePoints, rank }: Submission) => ({
  id,
  arcadeRoomId: room.id,
  arcadePoints,
  rank,
});

export const arcadeRoomOperations: Operations = {
  "GET v2/arcade_rooms": ({ world, player, origin }): AnswerOf<typeof arcadeRoomApi.fetchArcadeRooms> => ({
    arcadeRooms: world.arcadeRooms.currentFor(player).map((room) => bodyOf(room, origin)),
  }),

  "GET v2/arcade_rooms/:roomId/user_points": (
    call,
  ): AnswerOf<typeof arcadeRoomApi.fetchArcadeRoomUserPoints> => ({
    arcadePoints: roomOf(call).points.get(call.player) ?? 0,
  }),

  "GET v2/arcade_rooms/:roomId/reward_pool": (
    call,
  ): AnswerOf<typeof arcadeRoomApi.fetchArcadeRoomRewardPool> => ({ credits: poolOf(roomOf(call)) }),

  "GET v2/arcade_rooms/:roomId/user_submissions"(
    call,
  ): AnswerOf<typeof arcadeRoomApi.fetchArcadeRoomUserSubmissions> {
    const room = roomOf(call);
    // Newest first, as ids count upwards. The filter in submittedBy makes a new array, so sorting
    // it leaves the room's own order alone.
    const own = submittedBy(room, call.player).sort((one, other) => other.id - one.id);
    return { submissions: own.map((submission) => submissionBody(room, submission)) };
  },

  "POST v2/arcade_rooms/:roomId/user_submissions"(call): AnswerOf<typeof arcadeRoomApi.submitArcadePoints> {
    const room = roomOf(call);
    const { user } = call.player;
    // All that is left is handed in at once: with 500 points earned and 300 submitted before, this
    // takes 200.
    const arcadePoints = unsubmittedPointsOf(room, call.player);
    // Ranks and shares are given out once, when the room is decided, so a later submission would
    // get neither. All three checks stand before the payment, and a refusal costs no tickets.
    if (phaseOf(room) !== "STARTED") refuse(422, "expired");
    if (arcadePoints <= 0) refuse(422, "unprocessable_entity");
    if (user.tickets < SUBMISSION_TICKET_COST) refuse(422, "not_enough_tickets");
    user.tickets -= SUBMISSION_TICKET_COST;
    // The rivals hold the ids from 1 on, and entries are never removed, so the next number is
    // free: after 40 rivals the first player gets 41.
    const id = room.submissions.length + 1;
    const submission = { id, userId: user.id, arcadePoints, submittedAt: Date.now() };
    // From here on these points count as submitted, and the pool is larger by one submission.
    room.submissions.push(submission);
    return {
      submission: submissionBody(room, submission),
      user: { credits: user.credits, tickets: user.tickets },
    };
  },

  "GET v2/arcade_rooms/:roomId/leaderboard"(call): AnswerOf<typeof arcadeRoomApi.fetchArcadeRoomLeaderboard> {
    const room = roomOf(call);
    // Before this phase there are no ranks to show, and a retired room is refused as well.
    if (phaseOf(room) !== "FINALISED") refuse(404);
    const { submissions } = room;
    // Pages count from 1: page 2 with a size of 25 takes the entries 25 to 49. A page beyond the
    // end is empty.
    const [page, size] = [Number(call.query.page), Number(call.query.pageSize)];
    // Ranking has already sorted the submissions by points, so a slice is in the right order. Both
    // counts are for the whole room, not for the page.
    return {
      leaderboard: {
        arcadeRoomId: room.id,
        leaderboardEntries: submissions
          .slice(size * (page - 1), size * page)
          .map(({ id, userId, rank = 0, arcadePoints, bonusCredits }) => ({
            id,
            userId,
            rank,
            arcadePoints,
            bonusCredits,
          })),
        submissionCount: submissions.length,
        totalCount: submissions.length,
      },
    };
  },

  "POST v2/arcade_rooms/:roomId/sessions"(call) {
    const room = roomOf(call);
    // The game in the request must be the one the room is about, or its wins would earn points for
    // a foreign game.
    const isOpen = phaseOf(room) === "STARTED" && room.gameId === Number(call.body.gameId);
    // The session keeps the room's id, by which each win later finds the room to add its points
    // to.
    return isOpen ? grantSession(call, { arcadeRoomId: room.id }) : refuse(404);
  },
};
