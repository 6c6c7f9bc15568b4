/*
 * Checks for each game mode where the request for a session goes, and whether the session then
 * counts as played for that mode. `busyDay` builds a state in which everything runs with ids
 * shifted by the day, and `quietDay` one in which nothing special runs. `ask` builds a request
 * against such a state and reads it back from a spy on the API client. The session data it returns
 * is then put into the states of other days.
 */
import { expect, it, vi } from "vitest";
import { arcadeRoomOf, withArcadeRoom } from "#competitions/arcade-room/arcade-room-fixture.ts";
import type { SpinOffRecord } from "#competitions/competition-records.ts";
import { withSlotBattle } from "#competitions/slot-battle/slot-battle-fixture.ts";
import { goalOf, userTourOf, withSlotTours } from "#competitions/slot-tours/slot-tours-fixture.ts";
import { ApiClient } from "#core/api/api-client.ts";
import type { RootState } from "#core/store/root-state.ts";
import { gameOf, lobbyOf, withFeature } from "#lobby/state/lobby-fixture.ts";
import { type UserVoucherRecord, VoucherState, VoucherTarget } from "#shop/shop-records.ts";
import type { TeamMissionRecord } from "#teams/team-contest-records.ts";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import type { GameMode } from "./game-session-records.ts";
import { buildGameSessionRequest } from "./game-session-request.ts";
import { isPlayedFor, offeredGame } from "./session-purpose-selectors.ts";

/**
 * Targets mystery 60, which `busyDay` ties to game 7. The infinite expiry keeps it from depending
 * on the clock.
 */
const mysteryVoucher: UserVoucherRecord = {
  id: 1,
  voucherId: 1,
  state: VoucherState.SEEN,
  expiresAt: Number.POSITIVE_INFINITY,
  target: { id: 60, type: VoucherTarget.MYSTERY },
};

/**
 * List 5 is the one that the usual address names: `game_lists/5/games/7/sessions`.
 */
const quietDay = lobbyOf([gameOf(7)]).update("game", (games) => ({ ...games, gameListId: 5 }));

/** Game 7 is part of everything that runs. */
const busyDay = (day: number): RootState =>
  [
    withFeature({ id: 10 + day, gameId: 7 }),
    withPlayer({ lastMissionId: 20 + day }),
    withSlotBattle({ id: 30 + day, leftGameId: 7 }),
    withSlotTours({ current: { ...userTourOf(goalOf(3, { gameId: 7 })), id: 50 + day } }),
    withArcadeRoom(arcadeRoomOf(7, { id: 70 + day })),
  ]
    .reduce((state, change) => change(state), quietDay)
    .update("teamMission", (missions) => ({
      ...missions,
      entities: new Map([[20 + day, { id: 20 + day, state: "started" } as TeamMissionRecord]]),
    }))
    .set("spinOff", { current: { id: 40 + day, state: "started", gameIds: [7] } as unknown as SpinOffRecord })
    .set("mysteries", {
      mysteries: new Map([[60, { id: 60, gameId: 7, priority: 1 }]]),
      userMysteries: new Map([[60, { id: 60 + day, state: "started" }]]),
    })
    .update("vouchers", (vouchers) => ({ ...vouchers, entities: new Map([[1, mysteryVoucher]]) }));

/**
 * Nothing goes over the network. Calls pile up across the cases, so only the last one tells of the
 * request just made.
 */
const send = vi.spyOn(ApiClient, "sendRequest").mockResolvedValue(undefined);

function ask(gameMode: GameMode, state: RootState) {
  const { gameSessionData } = buildGameSessionRequest({
    ...offeredGame(state, 7),
    gameVersionId: 1007,
    gameMode,
    desiredBet: 50,
    highrollerLevel: 2,
  });
  // The request is sent before the builder returns, so its call is already recorded and the
  // promise needn't be awaited.
  const [method, path, body] = send.mock.lastCall ?? [];
  return { gameSessionData, request: `${method} ${path}`, body };
}

const common = { gameVersionId: 1007, restoredBet: 50, highrollerLevel: 2 };

// The ids are those of day 1: battle 30 + 1 gives 31, and the mystery goes by the user's id 61,
// not by 60. `namesGame` tells whether the path itself contains the game's id.
it.each<{ mode: GameMode; path: string; namesGame: boolean }>([
  { mode: "default", path: "game_lists/5/games/7/sessions", namesGame: true },
  { mode: "feature", path: "game_features/11/game_session", namesGame: false },
  { mode: "team-mission", path: "missions/21/game_session", namesGame: false },
  { mode: "slot-battle", path: "slotbattle/31/games/7/sessions", namesGame: true },
  { mode: "spin-off", path: "spin_offs/41/games/7/sessions", namesGame: true },
  { mode: "slot-tour", path: "user_slot_tours/51/goals/3", namesGame: false },
  { mode: "mystery", path: "user_mysteries/61/sessions", namesGame: false },
  { mode: "arcade-room", path: "arcade_rooms/71/sessions", namesGame: false },
])("asks for a session of the mode $mode where it is granted", ({ mode, path, namesGame }) => {
  const { gameSessionData, ...asked } = ask(mode, busyDay(1));
  expect(asked).toMatchObject({ request: `POST v2/${path}`, body: common });
  // A path without the game needs `gameId` in the body, and a path with it must leave the key out
  // altogether.
  expect(Object.hasOwn(asked.body ?? {}, "gameId")).toBe(!namesGame);

  const isPlayedOn = (day: RootState) =>
    isPlayedFor(
      day.update("gamePlay", (play) => ({ ...play, gameId: 7, gameSessionData })),
      { gameId: 7, gameMode: mode },
    );
  // The session keeps the id of day 1, such as battle 31, while day 2 runs battle 32. A default
  // session has no such id, so the change of day doesn't matter to it.
  expect(isPlayedOn(busyDay(1))).toBe(true);
  // The next tour, contest or room isn't played in it.
  expect(isPlayedOn(busyDay(2))).toBe(mode === "default");
  // When nothing has taken the place of what ended, the session still counts for its mode.
  expect(isPlayedOn(quietDay)).toBe(true);

  // What has ended since the player saw it, is played as usual.
  expect(ask(mode, quietDay)).toMatchObject({
    gameSessionData: { gameMode: "default" },
    request: "POST v2/game_lists/5/games/7/sessions",
  });
});
