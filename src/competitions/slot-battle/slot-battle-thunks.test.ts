// @vitest-environment jsdom
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import type { RootState } from "#core/store/root-state.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { gameOf, lobbyOf } from "#lobby/state/lobby-fixture.ts";
import { selectUi } from "#overlays/ui-state.ts";
import type { ApiSlotBattle } from "../competition-records.ts";
import { battleDetailsOf } from "./slot-battle-fixture.ts";
import {
  selectCurrentSlotBattle,
  selectDisplayedSlotBattle,
  selectSlotBattleLeadingSide,
  shouldShowSlotBattleTimer,
} from "./slot-battle-selectors.ts";
import { SlotBattleThunks, SlotBattleUi } from "./slot-battle-thunks.ts";
import { wireSlotBattle } from "./slot-battle-wiring.ts";

const HOUR_MS = 3_600_000;
const noAnswer = new ApiError("", 0);

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(ApiClient, "fetchGame").mockRejectedValue(noAnswer);
  vi.spyOn(ApiClient, "fetchAvailabilities").mockResolvedValue({ availabilities: [] });
  vi.spyOn(ApiClient, "fetchSlotBattle");
  // These default points make the right side lead: 1000 * 0.1 + 10 * 5 = 150 against 3000 * 0.1 +
  // 20 * 5 = 400.
  vi.spyOn(ApiClient, "fetchSlotBattleDetails").mockResolvedValue({ slotbattleDetails: battleDetailsOf() });
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/**
 * Counts from the faked clock, so the same number of hours means a later moment once a test has
 * moved the time.
 */
const inHours = (hours: number) => new Date(Date.now() + HOUR_MS * hours).toISOString();

/**
 * The change is applied to the lobby's state with games 1 and 2 before the store starts with it.
 */
async function start(change = (state: RootState) => state) {
  const { store } = createFreeStore(() => change(lobbyOf([gameOf(1), gameOf(2)])));
  wireSlotBattle(store.dispatch);
  const { dispatch, getState } = store;
  return {
    dispatch,
    getState,
    // The answer stays in force for later requests too, until a test replaces it.
    answerWith(state: ApiSlotBattle["state"], id = 1, endTime = inHours(2)) {
      const slotbattle = { id, state, leftGameId: 1, rightGameId: 2, endTime };
      vi.mocked(ApiClient.fetchSlotBattle).mockResolvedValue({ slotbattle });
      return dispatch(SlotBattleThunks.refreshSlotBattle());
    },
    // Collects the leader after every dispatch, not just at the end. A reload that drops the
    // points for a moment would show up as undefined in the list.
    async leadersDuring(act: () => Promise<void>) {
      const leaders = new Set<string | undefined>();
      const stop = store.subscribe(() => leaders.add(selectSlotBattleLeadingSide(getState())));
      await act();
      stop();
      return [...leaders];
    },
    phase: () => selectCurrentSlotBattle(getState())?.state,
    // Overlays come first, then popups, so the order in the string isn't the order of opening.
    opened: () => {
      const ui = selectUi(getState());
      return [...ui.get("overlays"), ...ui.get("popups")].map(({ type }) => type).join();
    },
  };
}

/**
 * Purpose 1 matches the id that answerWith gives by default, and the embed URL stands for an
 * opened session. Playing in a battle requires both.
 */
const playing = (state: RootState) =>
  state.update("gamePlay", (gamePlay) => ({
    ...gamePlay,
    gameId: 2,
    embedUrl: "/game",
    gameSessionData: { gameMode: "slot-battle" as const, purposeId: 1 },
  }));

it("tells whoever plays on that the battle ended while the line was lost, and believes the newest answer", async () => {
  const { answerWith, dispatch, opened, phase } = await start(playing);
  await answerWith("active");
  const late = { id: 1, state: "active", leftGameId: 1, rightGameId: 2, endTime: inHours(2) } as const;
  let answer = () => {};
  vi.mocked(ApiClient.fetchSlotBattle).mockReturnValueOnce(
    new Promise((resolve) => {
      answer = () => resolve({ slotbattle: late });
    }),
  );
  // Must be sent before the next refresh, so that it takes the one answer that is held back.
  // Battle 2 then arrives first, and the late answer about battle 1 comes after it.
  const overtaken = dispatch(SlotBattleThunks.catchUp());
  await answerWith("active", 2);
  answer();
  await overtaken;
  expect(opened()).toBe("slot-battle-over");
  // A failed catch-up keeps the battle that is known, whereas a failed refresh empties it, as a
  // later test shows.
  vi.mocked(ApiClient.fetchSlotBattle).mockRejectedValue(noAnswer);
  await dispatch(SlotBattleThunks.catchUp());
  expect(phase()).toBe("active");
});

it("takes up an announced battle when it begins, and counts down what is left then", async () => {
  const { answerWith, dispatch, getState, phase } = await start();
  await answerWith("finalised");
  expect(selectSlotBattleLeadingSide(getState())).toBe("right");
  // The announced battle waits beside the finished one: the phase is still that of battle 1, but
  // battle 2 is displayed.
  await answerWith("published", 2, inHours(3));
  expect([phase(), selectDisplayedSlotBattle(getState())?.id]).toEqual(["finalised", 2]);

  const ticks: number[] = [];
  // Listens from before the start, so a tick during the hour of waiting would be caught as well.
  CountdownRegistry.onUpdate("SLOT_BATTLE", (seconds) => ticks.push(seconds));
  vi.advanceTimersByTime(HOUR_MS);
  await dispatch(SlotBattleThunks.notifySlotBattleStarted());
  expect(phase()).toBe("active");
  // The points of the last battle say nothing of this one.
  expect(selectSlotBattleLeadingSide(getState())).toBeUndefined();
  vi.advanceTimersByTime(1000);
  // Three hours less the one that passed leave 7200 seconds, and one more second gives 7199. After
  // another hour 3599 are left, which is within the last hour.
  expect(ticks).toEqual([7199]);
  expect(shouldShowSlotBattleTimer(getState())).toBe(false);
  vi.advanceTimersByTime(HOUR_MS);
  expect(shouldShowSlotBattleTimer(getState())).toBe(true);
});

it("tells a player in the battle that it is over, and brings the result to whoever looks on", async () => {
  const { answerWith, dispatch, phase, opened } = await start(playing);
  await answerWith("active");
  await dispatch(SlotBattleUi.show());
  // Not awaited: the new phase and the popup have to be there as soon as dispatch returns.
  dispatch(SlotBattleThunks.notifySlotBattleEnded());
  expect([phase(), opened()]).toEqual(["processing", "slot-battle,slot-battle-over"]);
  // An answer that was on its way before the end.
  await answerWith("active");
  expect(phase()).toBe("processing");
  const slotbattle = { id: 1, state: "finalised", leftGameId: 1, rightGameId: 2, endTime: "" } as const;
  vi.mocked(ApiClient.fetchSlotBattle).mockResolvedValue({ slotbattle });
  // With the overlay open the result comes without moving the clock, unlike for a player who isn't
  // looking.
  await dispatch(SlotBattleThunks.notifySlotBattleFinalised());
  expect(phase()).toBe("finalised");
  // The winner's prize is among them.
  expect(ApiClient.fetchAvailabilities).toHaveBeenCalledOnce();
});

it("brings the result also to whoever doesn't look, but not to all at once", async () => {
  const { answerWith, dispatch, phase } = await start();
  await answerWith("processing");
  const slotbattle = { id: 1, state: "finalised", leftGameId: 1, rightGameId: 2, endTime: "" } as const;
  vi.mocked(ApiClient.fetchSlotBattle).mockResolvedValue({ slotbattle });
  dispatch(SlotBattleThunks.notifySlotBattleFinalised());
  // Lets everything run that is due now. The phase hasn't changed yet, so the request is still
  // waiting for its timer, which fires within 30 seconds.
  await vi.advanceTimersByTimeAsync(0);
  expect(phase()).toBe("processing");
  await vi.advanceTimersByTimeAsync(30_000);
  expect(phase()).toBe("finalised");
});

it("forgets a battle whose end the app has slept through when the next one is announced", async () => {
  const { answerWith, phase } = await start();
  await answerWith("active", 1, inHours(2));
  await answerWith("published", 2, inHours(30));
  expect(phase()).toBe("active");
  // Moves the clock without firing timers, as when a device sleeps. Battle 1 ended 18 hours ago by
  // now, and the 10 hours below lead to the same end of battle 2 as the 30 before.
  vi.setSystemTime(Date.now() + 20 * HOUR_MS);
  await answerWith("published", 2, inHours(10));
  expect(phase()).toBeUndefined();
});

it("leads out of a battle that the server has forgotten, and says so to whoever comes to see it", async () => {
  const { answerWith, dispatch, opened } = await start();
  await answerWith("processing");
  // Left waiting on purpose, so that the result is still missing when the overlay is asked for.
  // The empty answer then opens the notice instead of the battle.
  dispatch(SlotBattleThunks.notifySlotBattleFinalised());
  vi.mocked(ApiClient.fetchSlotBattle).mockResolvedValue({ slotbattle: null });
  await dispatch(SlotBattleUi.show());
  expect(opened()).toBe("no-slot-battle-running");
});

it("asks for a result that was missed with the next look, and then no more", async () => {
  const { answerWith, dispatch, phase, leadersDuring } = await start();
  await answerWith("processing");
  // Forgets the call made by answerWith, so that the final count covers only what follows.
  vi.mocked(ApiClient.fetchSlotBattle).mockClear();
  const arrival = dispatch(SlotBattleThunks.notifySlotBattleFinalised());
  expect(ApiClient.fetchSlotBattle).not.toHaveBeenCalled();
  const slotbattle = { id: 1, state: "finalised", leftGameId: 1, rightGameId: 2, endTime: "" } as const;
  vi.mocked(ApiClient.fetchSlotBattle).mockResolvedValue({ slotbattle });
  await dispatch(SlotBattleUi.show());
  expect(phase()).toBe("finalised");
  // The lobby, which puts the winner in front, doesn't move at the second look.
  expect(await leadersDuring(() => dispatch(SlotBattleUi.show()))).toEqual(["right"]);
  // Lets the postponed request come due. The first look has already fetched the result, so the
  // count must stay at one.
  await vi.advanceTimersByTimeAsync(30_000);
  await arrival;
  expect(ApiClient.fetchSlotBattle).toHaveBeenCalledOnce();
});

it("brings back a battle, and its points, that didn't come at first", async () => {
  const { answerWith, dispatch, getState, phase } = await start();
  const look = () => dispatch(SlotBattleThunks.followSlotBattle());
  await answerWith("active");
  // Fails once only; the next request gets the default points again, and with them the right
  // side's lead.
  vi.mocked(ApiClient.fetchSlotBattleDetails).mockRejectedValueOnce(noAnswer);
  await dispatch(SlotBattleUi.show());
  expect(selectSlotBattleLeadingSide(getState())).toBeUndefined();
  await look();
  expect(selectSlotBattleLeadingSide(getState())).toBe("right");

  vi.mocked(ApiClient.fetchSlotBattle).mockRejectedValueOnce(noAnswer);
  await dispatch(SlotBattleThunks.refreshSlotBattle());
  expect(phase()).toBeUndefined();
  await look();
  expect([phase(), selectSlotBattleLeadingSide(getState())]).toEqual(["active", "right"]);
});

it("learns of an end that was put off when the player looks", async () => {
  const { answerWith, dispatch, getState } = await start();
  await answerWith("active");
  // The end is fixed before the clock moves: five hours less three leave two, the 7200 seconds
  // expected below. By the first answer the battle would have been over for an hour.
  const slotbattle = { id: 1, state: "active", leftGameId: 1, rightGameId: 2, endTime: inHours(5) } as const;
  vi.mocked(ApiClient.fetchSlotBattle).mockResolvedValue({ slotbattle });
  await vi.advanceTimersByTimeAsync(3 * HOUR_MS);
  await dispatch(SlotBattleUi.show());
  expect(CountdownRegistry.getSecondsRemaining("SLOT_BATTLE")).toBe(7200);
  expect(selectSlotBattleLeadingSide(getState())).toBe("right");
});
