import { expect, it, vi } from "vitest";
import { arcadeRoomOf, withArcadeRoom } from "#competitions/arcade-room/arcade-room-fixture.ts";
import { ApiClient } from "#core/api/api-client.ts";
import type { SpinOffRecord } from "#core/data/competition-records.ts";
import { type UserVoucherRecord, VoucherState, VoucherTarget } from "#core/data/shop-records.ts";
import type { TeamMissionRecord } from "#core/data/team-contest-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import { gameOf, lobbyOf } from "#lobby/state/lobby-fixture.ts";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import type { GameMode } from "./game-session-records.ts";
import { buildGameSessionRequest } from "./game-session-request.ts";

const mysteryVoucher: UserVoucherRecord = {
  id: 1,
  voucherId: 1,
  state: VoucherState.SEEN,
  expiresAt: Number.POSITIVE_INFINITY,
  target: { id: 60, type: VoucherTarget.MYSTERY },
};

/** Game 7 is part of everything that runs. */
const busyDay = (state: RootState) =>
  withArcadeRoom(arcadeRoomOf(7, { id: 70 }))(withPlayer({ lastMissionId: 20 })(state))
    .update("teamMission", (missions) => ({
      ...missions,
      entities: new Map([[20, { id: 20, state: "started" } as TeamMissionRecord]]),
    }))
    .update("slotBattle", (battle) =>
      battle.set("current", { id: 30, state: "active", leftGameId: 7, rightGameId: 8, endsAt: 0 }),
    )
    .set("spinOff", { current: { id: 40, state: "started", gameIds: [7] } as unknown as SpinOffRecord })
    .set("mysteries", {
      mysteries: new Map([[60, { id: 60, gameId: 7, priority: 1 }]]),
      userMysteries: new Map([[60, { id: 61, state: "started" }]]),
    })
    .update("vouchers", (vouchers) => ({ ...vouchers, entities: new Map([[1, mysteryVoucher]]) }));

const lobby = lobbyOf([gameOf(7)]).update("game", (games) => ({ ...games, gameListId: 5 }));
const send = vi.spyOn(ApiClient, "sendRequest").mockResolvedValue(undefined);

function ask(gameMode: GameMode, state: RootState) {
  const isBusy = state !== lobby;
  const { gameSessionData } = buildGameSessionRequest({
    state,
    gameId: 7,
    gameVersionId: 1007,
    gameMode,
    desiredBet: 50,
    highrollerLevel: 2,
    gameFeature: isBusy ? { id: 10 } : undefined,
    tourData: isBusy ? { tourId: 50, goalNumber: 3 } : undefined,
  });
  const [method, path, body] = send.mock.lastCall ?? [];
  return { mode: gameSessionData.gameMode, request: `${method} ${path}`, body };
}

const common = { gameVersionId: 1007, restoredBet: 50, highrollerLevel: 2 };

it.each<{ mode: GameMode; path: string; namesGame: boolean }>([
  { mode: "default", path: "game_lists/5/games/7/sessions", namesGame: true },
  { mode: "feature", path: "game_features/10/game_session", namesGame: false },
  { mode: "team-mission", path: "missions/20/game_session", namesGame: false },
  { mode: "slot-battle", path: "slotbattle/30/games/7/sessions", namesGame: true },
  { mode: "spin-off", path: "spin_offs/40/games/7/sessions", namesGame: true },
  { mode: "slot-tour", path: "user_slot_tours/50/goals/3", namesGame: false },
  { mode: "mystery", path: "user_mysteries/61/sessions", namesGame: false },
  { mode: "arcade-room", path: "arcade_rooms/70/sessions", namesGame: false },
])("asks for a session of the mode $mode where it is granted", ({ mode, path, namesGame }) => {
  const asked = ask(mode, busyDay(lobby));
  expect(asked).toMatchObject({ mode, request: `POST v2/${path}`, body: common });
  expect(Object.hasOwn(asked.body ?? {}, "gameId")).toBe(!namesGame);
  // What has ended since the player saw it, is played as usual.
  expect(ask(mode, lobby)).toMatchObject({
    mode: "default",
    request: "POST v2/game_lists/5/games/7/sessions",
  });
});
