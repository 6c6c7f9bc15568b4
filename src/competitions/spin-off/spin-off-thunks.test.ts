// @vitest-environment jsdom
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import type { RootState } from "#core/store/root-state.ts";
import { gameOf, lobbyOf } from "#lobby/state/lobby-fixture.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { ApiSpinOff } from "../competition-records.ts";
import { selectSpinOff } from "./spin-off-selectors.ts";
import { SpinOffThunks, SpinOffUi } from "./spin-off-thunks.ts";
import { wireSpinOff } from "./spin-off-wiring.ts";

const HOUR = 3600;
/**
 * Without an argument the server has no contest. Otherwise a second one with id 9 follows, which
 * the app has to ignore, because loadSpinOff takes the first alone. It reads published when
 * called, so beforeEach must have run.
 */
const answerWith = (spinOff?: Partial<ApiSpinOff>) =>
  vi.mocked(ApiClient.fetchSpinOffs).mockResolvedValue({
    spinOffs: spinOff
      ? [
          { ...published, ...spinOff },
          { ...published, id: 9 },
        ]
      : [],
  });
let published: ApiSpinOff;

beforeEach(() => {
  vi.useFakeTimers();
  const inHours = (hours: number) => new Date(Date.now() + 1000 * HOUR * hours).toISOString();
  published = {
    id: 1,
    state: "published",
    games: [{ gameId: 7, score: 3 }],
    startsAt: inHours(1),
    endsAt: inHours(3),
    retiresAt: inHours(5),
  };
  // The thunks look these methods up on ApiClient at each call, so it is enough to replace them
  // there. The first two have no answer yet, and without one the real request would run.
  vi.spyOn(ApiClient, "fetchSpinOffs");
  vi.spyOn(ApiClient, "fetchSpinOffLiveResult");
  vi.spyOn(ApiClient, "fetchGame").mockRejectedValue(new ApiError("", 0));
  vi.spyOn(ApiClient, "fetchAvailabilities").mockResolvedValue({ availabilities: [] });
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/**
 * The purposeId has to equal the contest's id, because isPlayingSpinOffGame compares the two.
 * Otherwise the end would add no notification.
 */
const playing = (state: RootState) =>
  state.update("gamePlay", (gamePlay) => ({
    ...gamePlay,
    gameId: 7,
    gameSessionData: { gameMode: "spin-off" as const, purposeId: 1 },
  }));

/**
 * The listeners are wired before the first load, because that load may already register a
 * countdown or schedule a look. What the server answers has to be set before the call.
 */
async function start(change = (state: RootState) => state) {
  const { store } = createFreeStore(() => change(lobbyOf([gameOf(7)])));
  wireSpinOff(store.dispatch);
  await store.dispatch(SpinOffThunks.refreshSpinOff());
  return {
    ...store,
    // Functions and not values, so that each call reads the store as it is at that moment.
    phase: () => selectSpinOff(store.getState())?.state,
    isOpen: () =>
      selectUi(store.getState())
        .get("overlays")
        .some(({ type }) => type === "spin-off"),
    news: () => store.getState().get("uiGamePlay").get("ingameNotificationsQueue").size,
  };
}
/**
 * One second more than asked, so that a countdown ending exactly then has completed: one hour
 * gives 3,601,000 ms. The async variant also lets promises settle between the timers, which the
 * thunks and their late import need.
 */
const pass = (hours: number) => vi.advanceTimersByTimeAsync(1000 * (HOUR * hours + 1));

it("goes through its phases by itself but for the result, and closes the screen when it retires", async () => {
  answerWith({});
  const { dispatch, phase, isOpen, news } = await start(playing);
  expect(phase()).toBe("published");
  await pass(1);
  expect(phase()).toBe("started");
  dispatch(UiActions.showOverlay("spin-off"));
  await pass(2);
  expect([phase(), news()]).toEqual(["preliminary_ended", 1]);

  // The server is not as quick.
  answerWith({ state: "started" });
  await dispatch(SpinOffThunks.followSpinOff());
  vi.mocked(ApiClient.fetchSpinOffs).mockRejectedValue(new ApiError("", 0));
  await dispatch(SpinOffThunks.followSpinOff());
  // Neither answer changes the phase. The first lies behind what the app knows and is dropped, and
  // followSpinOff swallows the error of the second.
  expect(phase()).toBe("preliminary_ended");
  answerWith({ state: "ended" });
  await dispatch(SpinOffThunks.followSpinOff());
  answerWith({ state: "preliminary_ended" });
  await dispatch(SpinOffThunks.refreshSpinOff());
  expect([phase(), isOpen(), news()]).toEqual(["ended", true, 1]);
  // The winner's prize is among them.
  expect(ApiClient.fetchAvailabilities).toHaveBeenCalledOnce();
  // Retirement also schedules the next look, but that is at least a minute away and only a few
  // seconds are left here, so the contest is still gone at the check.
  await pass(2);
  expect([phase(), isOpen()]).toEqual([undefined, false]);
});

it("learns of the result, and of the next contest, without a look", async () => {
  answerWith({ state: "started", endsAt: new Date().toISOString() });
  vi.mocked(ApiClient.fetchSpinOffs).mockRejectedValueOnce(new ApiError("", 0));
  const { phase } = await start();
  expect(phase()).toBeUndefined();
  // 0.035 hours are 126 seconds, and with the extra one 127, which is more than the 120 seconds
  // that a look waits at most.
  await pass(0.035);
  // A look that fails keeps the contest and schedules another one, whereas a failed refreshSpinOff
  // would have reset it.
  vi.mocked(ApiClient.fetchSpinOffs).mockRejectedValueOnce(new ApiError("", 0));
  await pass(0.035);
  expect(phase()).toBe("preliminary_ended");
  // Its end is put off.
  answerWith({ state: "started", endsAt: new Date(Date.now() + 1000 * HOUR).toISOString() });
  // Here started is no step back to be dropped, because the new end is still ahead. The contest
  // leaves preliminary_ended and its countdown runs again.
  await pass(0.035);
  expect(phase()).toBe("started");
  await pass(1);
  expect(phase()).toBe("preliminary_ended");
  answerWith({ state: "ended" });
  await pass(0.035);
  expect(phase()).toBe("ended");
  // The start is six hours off and only five pass, so the new contest is still published when it
  // is checked. The look after the old one's retirement finds it.
  answerWith({ id: 2, startsAt: new Date(Date.now() + 6 * 1000 * HOUR).toISOString() });
  await pass(5);
  expect(phase()).toBe("published");
});

// An empty list makes loadSpinOff reset the contest, and an error makes refreshSpinOff do it.
it.each<[string, () => unknown]>([
  ["has none any more", () => answerWith()],
  ["doesn't answer", () => vi.mocked(ApiClient.fetchSpinOffs).mockRejectedValue(new ApiError("", 500))],
])("forgets the contest when the server %s", async (_, change) => {
  answerWith({ state: "started" });
  const { dispatch, phase, isOpen } = await start();
  dispatch(UiActions.showOverlay("spin-off"));
  change();
  await dispatch(SpinOffThunks.refreshSpinOff());
  expect([phase(), isOpen()]).toEqual([undefined, false]);
  // Goes past the old contest's start, end and retirement, so that a countdown left running would
  // have had its chance to act.
  await pass(5);
  expect(phase()).toBeUndefined();
});

it("follows the scores, and asks for the whole contest only when the server has forgotten this one", async () => {
  answerWith({ state: "started" });
  const { dispatch, getState } = await start();
  const look = async () => {
    await dispatch(SpinOffThunks.followSpinOff());
    return selectSpinOff(getState())?.results[0]?.score;
  };
  const liveResult = vi.mocked(ApiClient.fetchSpinOffLiveResult);
  liveResult.mockResolvedValue({ spinOff: { games: [{ gameId: 7, score: 40 }] } });
  expect(await look()).toBe(40);
  // The server has no contest from here on, but that shows only when the whole contest is asked
  // for. An error 500 doesn't lead there and leaves the score at 40, while a 404 calls
  // refreshSpinOff, which finds the empty list.
  answerWith();
  liveResult.mockRejectedValue(new ApiError("", 500));
  expect(await look()).toBe(40);
  liveResult.mockRejectedValue(new ApiError("", 404));
  expect(await look()).toBeUndefined();
});

it("learns of an end that was brought forward when the player looks", async () => {
  answerWith({ state: "started" });
  const { dispatch, phase } = await start();
  answerWith({ state: "preliminary_ended" });
  // The contest has begun for the app, so show opens the screen first and loads the contest
  // afterwards. The live result is not requested then, as the contest no longer runs.
  await dispatch(SpinOffUi.show());
  expect(phase()).toBe("preliminary_ended");
});
