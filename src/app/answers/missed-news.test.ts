/** What the server has told while the line was lost is made up for: the player sees it without a new login. */
import { expect, it, vi } from "vitest";
import type { RootState } from "#core/store/root-state.ts";
import { enterSomeGame } from "#game/session/enter-fixture.ts";
import { selectLevel } from "#profile/level-state.ts";
import { type SlotTour, slotTours } from "#server/competitions/tour-list.ts";
import { askToBeFriends, befriend, SOCIABLE_ID } from "#server/people/friends.ts";
import { addExperience } from "#server/people/levels.ts";
import type { Player } from "#server/people/players.ts";
import { giveVoucher } from "#server/shop/vouchers.ts";
import { TeamMissionSelectors } from "#teams/missions/team-mission-selectors.ts";
import { TeamSelectors } from "#teams/team-selectors.ts";
import { selectCurrentStatus } from "#vip/vip-state.ts";
import { catchUp } from "../realtime/catch-up-thunks.ts";
import { foundTeam, friends, joinTeamOfOthers, members, ownTeam } from "./changes-among-players-fixture.ts";
import { bonuses, tours, vouchers } from "./own-changes-fixture.ts";
import { enter, type Subject, server } from "./player-fixture.ts";

vi.mock("#core/time/wait.ts", () => ({
  wait: () => new Promise((resolve) => setTimeout(resolve, 1)),
}));

const { world, control } = server;
/**
 * Makes a subject without a `look` of its own: `enter` then just waits until no request is under
 * way and reads the state.
 */
const seen = (shows: (state: RootState) => unknown): Subject => ({ shows });
/**
 * Three plain values are enough to tell a counted win from an ended mission. Without a current
 * mission all three are undefined.
 */
const mission = seen((state) => {
  const { id, state: phase, collectedAmount } = TeamMissionSelectors.current(state) ?? {};
  return [id, phase, collectedAmount];
});
/**
 * Reads the team when the news happens, so `given` must have put the player into one by then.
 * Without a team it gives 0.
 */
const teamOf = ({ user }: Player) => user.teamId ?? 0;

/**
 * Unlike a `Change` it has no request and no `act`: `happens` works on the server's world
 * directly, and the app has no part in it.
 */
interface News {
  of: Subject;
  given?: (player: Player) => unknown;
  happens: (player: Player) => unknown;
}

/**
 * The names complete the test's title. "pays a win" needs no subject, since `shown` has credits
 * and tickets in any case: there the credits go from 5,000,000 to 7.
 */
const news: Record<string, News> = {
  "pays a win": { of: seen(() => undefined), happens: ({ user }) => Object.assign(user, { credits: 7 }) },
  "raises the player's level": {
    of: seen((state) => [selectLevel(state).id, selectLevel(state).levelXp]),
    happens: (player) => addExperience(player, 1_000_000),
  },
  "brings a friend": { of: friends, happens: (player) => befriend(player, SOCIABLE_ID, world) },
  "brings somebody who wants to be a friend": {
    of: friends,
    happens: (player) => askToBeFriends(SOCIABLE_ID, player, world),
  },
  "brings a member": {
    of: members,
    given: foundTeam,
    happens: (player) => control.joinTeam(teamOf(player), "member", world.players.add("en")),
  },
  "sends the player away": {
    of: ownTeam,
    given: joinTeamOfOthers,
    happens: ({ user }) => world.teams.remove(user.id),
  },
  "raises the team's level": {
    of: seen((state) => TeamSelectors.current(state)?.levelId),
    given: foundTeam,
    happens: (player) => control.gainMissionPoints(teamOf(player), 1_000_000),
  },
  "counts a win for the mission": {
    of: mission,
    given: foundTeam,
    happens: ({ user }) => control.winForMission(user.id, 1000),
  },
  "ends the mission": {
    of: mission,
    // The win is there before the first look, so that the end of the mission is the one thing that
    // differs afterwards.
    given(player) {
      foundTeam(player);
      control.winForMission(player.user.id, 1000);
    },
    happens: (player) => control.endMission(teamOf(player)),
  },
  "ends a tour": {
    of: tours,
    given: (player) => world.slotTours.begin(player, slotTours[0] as SlotTour, 5),
    // Without a tour nothing would happen, and the test would then fail because the player sees no
    // difference.
    happens: (player) => player.slotTour && world.slotTours.end(player, player.slotTour),
  },
  "brings a bonus": { of: bonuses, happens: (player) => world.bonuses.grant(player, "compensation") },
  "brings a voucher": { of: vouchers, happens: (player) => giveVoucher(player, "InAppSurvey", 1) },
  "takes a VIP status": {
    of: seen(selectCurrentStatus),
    // The status has to be running at the first look. Its end lies 1,000,000 ms ahead, nearly 17
    // minutes, so it can't run out by itself during the test.
    given(player) {
      player.user.vipLevelKey = "gold";
      player.vip.endingAt = Date.now() + 1_000_000;
    },
    happens: (player) => control.endVipStatusIn(-1, player),
  },
};

it.each(Object.entries(news))(
  "makes up for a lost line on which the server %s",
  async (_, { happens, ...change }) => {
    const { player, dispatch, shown, look, lookAnew } = await enter(change);
    const before = await look();
    // Nothing is dispatched here, so the store still holds the old state until `catchUp` asks the
    // server.
    happens(player);
    await dispatch(catchUp());
    await server.settle();
    // Must come before `lookAnew`: that logs in again and would bring the news even if `catchUp`
    // had missed it.
    const after = shown();
    expect(after).not.toEqual(before);
    expect(after).toEqual(await lookAnew());
  },
);

// The same win as in "pays a win", but with a game entered first. The credits are compared with
// the number itself, and no new login is needed for that.
it("makes up for a win that was paid while the line was lost in a game", async () => {
  const { player, dispatch, shown } = await enter({ of: seen(() => undefined) });
  dispatch(enterSomeGame);
  player.user.credits = 7;
  await dispatch(catchUp());
  await server.settle();
  expect(shown().credits).toBe(7);
});
