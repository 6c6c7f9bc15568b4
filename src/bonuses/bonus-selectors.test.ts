/*
 * Checks which bonuses the selectors pick out of a state that holds several. Each test builds its
 * state from the real root reducer with a handful of bonuses, then calls the selectors on it
 * directly, without a store or a server. The order in which the bonuses are passed matters, since
 * some selectors take the first match.
 */
import { OrderedMap } from "immutable";
import { expect, it } from "vitest";
import { type RootState, rootReducer } from "#app/lists/root-reducer.ts";
import { BonusGroupSelectors } from "./bonus-group-selectors.ts";
import type { BonusClaimState, BonusRecord, BonusType } from "./bonus-records.ts";
import { BonusSelectors } from "./bonus-selectors.ts";

/**
 * The cast lets a test give only the fields that its selectors read.
 */
const bonus = (type: BonusType, id: number, claimState: BonusClaimState, fields: object = {}) =>
  ({ id, type, claimState, credits: 100, ...fields }) as BonusRecord;

/**
 * An unknown action on an undefined state yields the initial state of every slice; then the
 * bonuses are put in.
 */
const stateWith = (...bonuses: BonusRecord[]): RootState =>
  rootReducer(undefined, { type: "" }).update("bonuses", (state) =>
    state.set("entities", OrderedMap(bonuses.map((each) => [each.id, each]))),
  );

it("finds the first bonus of a type that isn't claimed, but remembers the welcome", () => {
  const state = stateWith(
    bonus("welcome", 9, "CLAIMED"),
    bonus("vip", 8, "CLAIMED"),
    bonus("vip", 7, "CLAIMING"),
    bonus("vip", 1, "CLAIMABLE"),
  );
  const { welcome, vip, timed, isTimedBonusClaimable, hasTimedBonusFriends } = BonusSelectors;
  // Of the vip bonuses, 8 is claimed and 7, though being claimed, still counts. It beats 1 because
  // the stored order decides, not the id.
  expect([welcome(state)?.id, vip(state)?.id, timed(state)]).toEqual([9, 7, undefined]);
  expect(welcome(stateWith(bonus("welcome", 9, "CLAIMED"), bonus("welcome", 10, "CLAIMABLE")))?.id).toBe(10);
  // Without a timed bonus both answer false instead of failing.
  expect([isTimedBonusClaimable(state), hasTimedBonusFriends(state)]).toEqual([false, false]);
});

// The first row meets all three conditions; each of the others breaks just one.
it.each([
  { claimState: "CLAIMABLE", fields: { videoAdCredits: 5, videoAdWatched: false }, isAvailable: true },
  { claimState: "CLAIMABLE", fields: { videoAdCredits: 5, videoAdWatched: true }, isAvailable: false },
  { claimState: "CLAIMABLE", fields: { videoAdCredits: 0, videoAdWatched: false }, isAvailable: false },
  { claimState: "UNCLAIMABLE", fields: { videoAdCredits: 5, videoAdWatched: false }, isAvailable: false },
] as const)("offers a film to a $claimState timed bonus with $fields: $isAvailable", (row) => {
  const state = stateWith(bonus("timed", 1, row.claimState, row.fields));
  expect(BonusSelectors.isVideoAdPartOfTimedBonusAvailable(state)).toBe(row.isAvailable);
});

it("tells the goals of one mission at a time, the last goal first", () => {
  const goal = (id: number, missionId: number, goalKey: string, claimState: BonusClaimState = "CLAIMABLE") =>
    bonus("team_mission", id, claimState, { missionId, goalKey });
  const { missionIdOfMissionBonus, getBonusIdsForMission } = BonusGroupSelectors;
  const state = stateWith(
    goal(9, 50, "firstGoal"),
    goal(3, 40, "firstGoal"),
    goal(2, 30, "finalGoal", "CLAIMED"),
    goal(5, 40, "finalGoal"),
    goal(4, 40, "secondGoal", "CLAIMING"),
  );
  // Mission 30 has the lowest id, but its bonus is claimed, so id 3 makes mission 40 the first. Of
  // its goals, 4 is being claimed and drops out, which leaves the final goal 5 before the first
  // goal 3.
  expect([missionIdOfMissionBonus(state), getBonusIdsForMission(state)]).toEqual([40, [5, 3]]);
  expect([missionIdOfMissionBonus(stateWith()), getBonusIdsForMission(stateWith())]).toEqual([undefined, []]);
});

it("keeps the bonuses of an arcade room together until they are claimed", () => {
  const state = stateWith(
    bonus("arcade_room", 1, "CLAIMING", { arcadeRoomId: 7 }),
    bonus("arcade_room", 2, "CLAIMED", { arcadeRoomId: 8 }),
    bonus("arcade_room", 3, "CLAIMABLE", { arcadeRoomId: 7 }),
  );
  const rooms = BonusGroupSelectors.arcadeRoomBonusesPerRoomId(state);
  // Room 8 has only a claimed bonus, so it gets no entry at all, not an empty one.
  expect([...rooms.keys()]).toEqual([7]);
  expect(
    rooms
      .get(7)
      ?.map(({ id }) => id)
      .toArray(),
  ).toEqual([1, 3]);
});
