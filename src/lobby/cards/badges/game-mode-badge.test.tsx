// @vitest-environment jsdom
import { act, type ComponentProps } from "react";
import { expect, it, vi } from "vitest";
import { WithState } from "#app/store/store-fixture.tsx";
import { arcadeRoomOf, withArcadeRoom } from "#competitions/arcade-room/arcade-room-fixture.ts";
import type { RootState } from "#core/store/root-state.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { GameModeBadge } from "./game-mode-badge.tsx";

const GAME_ID = 7;

/** Game 7 has a room that closes soon and fights on the right side of a battle. */
const busyDay = (state: RootState) =>
  withArcadeRoom(arcadeRoomOf(GAME_ID, { endsAt: new Date(Date.now() + 3_000_000).toISOString() }))(
    state,
  ).update("slotBattle", (slotBattle) =>
    slotBattle.set("current", {
      id: 1,
      state: "active",
      leftGameId: 3,
      rightGameId: GAME_ID,
      endsAt: 0,
    }),
  );

/**
 * Draws the small lobby badge unless a test overrides the type. The state is built for each call,
 * with a room that ends 3,000,000 ms later, which is 50 minutes.
 */
const draw = (props: Partial<ComponentProps<typeof GameModeBadge>>) => {
  const { page } = show(
    <WithState change={busyDay}>
      <GameModeBadge gameId={GAME_ID} type="lobby" {...props} />
    </WithState>,
  );
  return page;
};

it("draws the marks that it is given also for a game without a mode, and nothing at all without both", () => {
  // Empty markup means that not even the RightSide wrapper is drawn.
  expect(draw({ gameMode: "default" }).innerHTML).toBe("");
  expect(draw({ gameMode: "default", children: "level 3" }).textContent).toBe("level 3");
});

it("shows a game's side in the battle, and none for the others", () => {
  expect(draw({ gameMode: "slot-battle" }).innerHTML).toContain("slotbattle-right");
  // Game 8 is on neither side of the battle between games 3 and 7.
  expect(draw({ gameMode: "slot-battle", gameId: 8 }).innerHTML).not.toContain("slotbattle");
});

it("counts down an arcade room's last hour from its beginning, but not on the small cards of the lobby", () => {
  const room = { gameMode: "arcade-room" } as const;
  // The real clock still runs here, so the text may be 50:00 or, a moment later, 49:59.
  expect(draw({ ...room, type: "default" }).textContent).toMatch(/^(49|50):\d\d$/);
  vi.useFakeTimers();
  // The registered countdown counts here instead of the 50 minutes from the room's end, as long as
  // the key is the one the badge asks for. At 3601 seconds the badge has no text; two seconds
  // later 3599 are left, which reads 59:59.
  CountdownRegistry.register(`ARCADE_ROOM_${GAME_ID}`, 3601);
  const card = draw({ ...room, type: "default" });
  expect(card.textContent).toBe("");
  act(() => vi.advanceTimersByTime(2000));
  expect(card.textContent).toBe("59:59");
  // The lobby type keeps the icon and drops only the timer.
  expect(draw(room).innerHTML).toContain("arcade-room");
  expect(draw(room).textContent).toBe("");
});
