/*
 * Checks which games the selectors list, in what order, and which of them can be played. The
 * lobbies are built by hand. Each small Change takes a state and returns one with a battle, a tour
 * or a mission in it, so that a test can name the changes it needs and apply them one after
 * another.
 */
import { describe, expect, it } from "vitest";
import { arcadeRoomOf, withArcadeRoom } from "#competitions/arcade-room/arcade-room-fixture.ts";
import type {
  SlotBattleRecord,
  SlotBattleSettings,
  SpinOffRecord,
  TourGoalRecord,
} from "#competitions/competition-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import { VoucherState, VoucherTarget } from "#shop/shop-records.ts";
import type { TeamMissionRecord } from "#teams/team-contest-records.ts";
import type { VipLevelRecord } from "#vip/vip-records.ts";
import { GameSelectors } from "./game-selectors.ts";
import { gameOf, lobbyOf, withFeature } from "./lobby-fixture.ts";

type Change = (lobby: RootState) => RootState;

/**
 * The end is 0 even for a running battle, so the expected results rest on the state alone.
 */
const withBattle =
  (state: SlotBattleRecord["state"], leftGameId: number, rightGameId: number): Change =>
  (lobby) =>
    lobby.update("slotBattle", (battle) =>
      battle.set("current", { id: 1, state, leftGameId, rightGameId, endsAt: 0 }),
    );

/**
 * No votes are given, so the spins alone decide: 9 to 1 makes the left game the winner.
 */
const withScores =
  (leftSpins: number, rightSpins: number): Change =>
  (lobby) => {
    const outcome = (listPriority: number) => ({
      minUserLevelId: 1,
      xpFactor: 0,
      maxbetFactor: 0,
      listPriority,
    });
    const settings: SlotBattleSettings = {
      facebookVoteFactor: 1,
      spinFactor: 1,
      winningGame: outcome(999),
      losingGame: outcome(1),
    };
    const [leftScore, rightScore] = [leftSpins, rightSpins].map((spins) => ({ spins, facebookVotes: 0 }));
    return lobby.update("slotBattle", (battle) =>
      battle.set("detailsInitializationStatus", "READY").set("details", { leftScore, rightScore, settings }),
    );
  };

/**
 * An untouched goal, 0 of 100, unless the details say otherwise.
 */
const goalOf = (gameId: number, details: Partial<TourGoalRecord> = {}): TourGoalRecord => ({
  gameId,
  number: 1,
  type: "spin_more",
  amountCollected: 0,
  amountRequired: 100,
  completed: false,
  ...details,
});

const withTour =
  (...goals: TourGoalRecord[]): Change =>
  (lobby) =>
    lobby.update("slotTours", (tours) => ({
      ...tours,
      current: { id: 1, slotTourId: 1, expiresAt: "2199-01-01", currentBonusAmount: 0, goals },
    }));

/**
 * The user's lastMissionId and the key in the missions have to agree, here on 3, for the mission
 * to count as the team's. The game travels inside the mission and needn't be in the lobby's list.
 */
const withMission =
  (gameId: number): Change =>
  (lobby) => {
    const mission = { id: 3, state: "completed", game: gameOf(gameId) } as TeamMissionRecord;
    return lobby
      .update("teamMission", (missions) => ({ ...missions, entities: new Map([[3, mission]]) }))
      .update("currentUser", (current) => ({ ...current, user: { ...current.user, lastMissionId: 3 } }));
  };

const idsOf = (state: RootState) => GameSelectors.allGameIds(state);

describe("the order of the games", () => {
  it("follows their priority, without games that are unlisted or thrown out, and with the team's mission", () => {
    const lobby = lobbyOf([
      gameOf(1, { priority: 5 }),
      gameOf(2, { priority: 5 }),
      gameOf(3, { priority: 50 }),
      gameOf(4, { tags: ["kickout"] }),
      gameOf(5, { status: "inactive" }),
    ]);
    // Games 6 and 7 are loaded but stand in no list.
    const unlisted = lobby.update("game", (game) => ({
      ...game,
      entities: { ...game.entities, 6: gameOf(6, { priority: 1 }), 7: gameOf(7) },
    }));
    // Games 1 and 2 share priority 5 and keep their order behind game 3 with 50. Game 4 is out by
    // its tag, game 5 by its status.
    expect(idsOf(unlisted)).toEqual([3, 1, 2]);
    // The mission brings in game 6 only, at the end because of its priority 1. Game 7 stays out.
    expect(idsOf(withMission(6)(unlisted))).toEqual([3, 1, 2, 6]);
  });

  // With 5 on the left and 4 on the right, a running battle gives 1, 5, 2, 4, 3: the other games
  // keep their order and fill the places around the two. Once it is finalised, the winner stands
  // second and the loser last. In the tour's row game 2 is listed already, so it keeps its place
  // and doesn't appear twice.
  it.each<[string, Change[], number[]]>([
    ["puts a battle's games in the second and fourth place", [withBattle("active", 5, 4)], [1, 5, 2, 4, 3]],
    ["hides them while the battle is counted", [withBattle("processing", 5, 4)], [1, 2, 3]],
    ["puts them where the result says", [withBattle("finalised", 5, 2), withScores(9, 1)], [1, 5, 3, 4, 2]],
    [
      "takes the right one for the winner as long as nobody leads",
      [withBattle("finalised", 5, 4), withScores(0, 0)],
      [1, 4, 2, 3, 5],
    ],
    ["adds a tour's games, even thrown out ones", [withTour(goalOf(6), goalOf(2))], [1, 2, 3, 4, 5, 6]],
  ])("%s", (_, changes, order) => {
    const games = [1, 2, 3, 4, 5].map((id) => gameOf(id));
    const lobby = lobbyOf([...games, gameOf(6, { tags: ["kickout"] })]);
    // The changes build on one another from left to right, each on the state that the one before
    // returned.
    expect(idsOf(changes.reduce((state, change) => change(state), lobby))).toEqual(order);
  });
});

describe("games that the player's level doesn't open", () => {
  // Game 2 asks for level 11, which the player of this lobby hasn't reached.
  const lobby = lobbyOf([gameOf(1), gameOf(2, { minLevelId: 11 })]);
  // The game stands both among the spin-off's games and in its results. The case of the won
  // spin-off empties the first, so that only the results can open it.
  const spinOff = { id: 1, gameIds: [2], results: [{ gameId: 2, score: 5 }] } as unknown as SpinOffRecord;
  // The target is added in the mystery's case, where the path runs from the voucher to mystery 4
  // and from there to game 2.
  const voucher = { id: 1, voucherId: 1, state: VoucherState.SEEN, expiresAt: 9 };

  it.each<[string, Change]>([
    [
      "a VIP level with free games",
      (state) =>
        state.update("vip", (vip) =>
          vip.update("levels", (levels) =>
            levels.set("gold", { key: "gold", priority: 1, freeGames: true } as VipLevelRecord),
          ),
        ),
    ],
    ["a purchase", (state) => state.update("userGames", (games) => ({ ...games, unlockedGameIds: [2] }))],
    ["the team's mission", withMission(2)],
    ["a running battle", withBattle("active", 2, 1)],
    ["a running spin-off", (state) => state.set("spinOff", { current: { ...spinOff, state: "started" } })],
    [
      "a won spin-off",
      (state) => state.set("spinOff", { current: { ...spinOff, gameIds: [], state: "ended" } }),
    ],
    ["a goal of a tour, reached or not", withTour(goalOf(2, { completed: true }))],
    ["a feature", withFeature({ gameId: 2 })],
    [
      "a mystery",
      (state) =>
        state
          .update("vouchers", (vouchers) => ({
            ...vouchers,
            entities: new Map([[1, { ...voucher, target: { id: 4, type: VoucherTarget.MYSTERY } }]]),
          }))
          .update("mysteries", (mysteries) => ({
            ...mysteries,
            mysteries: new Map([[4, { id: 4, gameId: 2, priority: 1 }]]),
          })),
    ],
    ["an arcade room", withArcadeRoom(arcadeRoomOf(2))],
  ])("are opened by %s", (_, change) => {
    // Makes sure that game 2 is closed to begin with, otherwise the next line would prove nothing.
    expect(GameSelectors.playable(lobby)).toEqual([1]);
    // Sorted, because a change such as the battle may also move the games, and only their presence
    // counts here.
    expect(GameSelectors.playable(change(lobby)).toSorted()).toEqual([1, 2]);
  });
});

it("tells which games the device can't run", () => {
  const lobby = lobbyOf([gameOf(1), gameOf(2, { tags: [] }), gameOf(3)]).update("game", (game) => ({
    ...game,
    blacklistedGameIds: [3],
  }));
  // Game 2 has no tags and is left out only as long as the device isn't known to support WebGL.
  // Game 3 is blacklisted, so WebGL doesn't help it.
  expect(GameSelectors.notSupportedGameIds(lobby)).toEqual([2, 3]);
  const withWebgl = lobby.update("currentUser", (current) => ({
    ...current,
    device: { supportsWebgl: true },
  }));
  expect(GameSelectors.notSupportedGameIds(withWebgl)).toEqual([3]);
});

it("tells which games a level opens, also before they are loaded", () => {
  // The two large levels lie on either side of a limit: 123456788 still counts as a level to be
  // reached, 123456789 doesn't. Games 4 and 5 share level 20 and so end up in one list.
  const games = [1, 123_456_788, 123_456_789, 20, 20].map((minLevelId, place) =>
    gameOf(place + 1, { minLevelId }),
  );
  // Without the loaded games, the levels can only come from the list entries.
  const lobby = lobbyOf(games).update("game", (game) => ({ ...game, entities: {} }));
  expect(GameSelectors.unlockedGameIdsByLevel(lobby)).toEqual({ 20: [4, 5], 123456788: [2] });
});

it("keeps its lists while a game is played", () => {
  const lobby = withTour(goalOf(2))(lobbyOf([gameOf(1), gameOf(2)]));
  // A spin moves the goal from 0 to 50 and changes the credits, so the tour and the user are new
  // objects.
  const afterSpin = withTour(goalOf(2, { amountCollected: 50 }))(lobby).update("currentUser", (current) => ({
    ...current,
    user: { ...current.user, credits: 7 },
  }));
  for (const select of [GameSelectors.all, GameSelectors.playable, GameSelectors.gameModePerGame]) {
    // The very same object has to come back, not just an equal one. Otherwise whatever compares by
    // reference would take every spin for a change of the lists.
    expect(select(afterSpin)).toBe(select(lobby));
  }
});
