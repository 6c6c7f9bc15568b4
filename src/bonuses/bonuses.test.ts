/*
 * Runs a real store, with the bonus countdowns wired to it, against spies that stand for the
 * server. A test sets the next answer with `list`, lets the app ask for it with `fetch`, and reads
 * bonus states, popups or news from the store. The clock is faked, so countdowns and later
 * attempts happen only when a test advances it. Several tests let answers fail, cross each other
 * or arrive after a claim, as the order of events decides there what the player sees.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { enterSomeGame } from "#game/session/enter-fixture.ts";
import { selectIngameNotificationsQueue } from "#game/session/ui-game-play-state.ts";
import { overlayTypesAsList, popupTypesAsList } from "#overlays/ui-selectors.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { BonusClaims } from "./bonus-claims-thunks.ts";
import { someDailyBonus } from "./bonus-fixture.ts";
import { type ApiBonus, toBonus } from "./bonus-records.ts";
import { BonusSelectors } from "./bonus-selectors.ts";
import { bonusReactions } from "./bonuses-realtime.ts";
import { selectBonusEntities } from "./bonuses-state.ts";
import { wireBonuses } from "./bonuses-wiring.ts";
import { selectIsTimedBonusLoading } from "./timed/ui-bonuses-state.ts";

// Nobody here has time to wait for the next attempt.
vi.mock("#core/time/wait.ts", () => ({ wait: async () => {} }));

const consent: ApiBonus = { id: 1, type: "consent", credits: 100 };
const compensation: ApiBonus = { id: 2, type: "compensation", credits: 100 };
/**
 * The moment is reckoned from the faked clock: `timed(0)` can be claimed at once, `timed(60)`
 * after the clock has been advanced by a minute.
 */
const timed = (seconds: number): ApiBonus => ({
  id: 3,
  type: "timed",
  credits: 500,
  baseCredits: 500,
  userLevelId: 1,
  levelCredits: 500,
  friendCredits: 0,
  intervalSeconds: 900,
  videoAdWatched: false,
  claimableAt: new Date(Date.now() + seconds * 1000).toISOString(),
});

let store: ReturnType<typeof createAppStore>;

// The clock is faked before the store is made and wired, so no timer of theirs can start on the
// real one. Without the wiring a countdown would end and none of the bonus thunks would run.
beforeEach(() => {
  vi.useFakeTimers();
  store = createAppStore([]);
  wireBonuses(store.dispatch);
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** What the server has for the player from now on. */
const list = (...bonuses: ApiBonus[]) =>
  vi.spyOn(ApiClient, "fetchBonuses").mockResolvedValue({ bonuses, user: { credits: 700 } });
const fetch = () => store.dispatch(BonusClaims.fetch());
const states = () =>
  selectBonusEntities(store.getState())
    .map(({ claimState }) => claimState)
    .toObject();
/**
 * Sorted, so the expectations don't depend on the order in which the popups were opened.
 */
const popups = () => [...popupTypesAsList(store.getState())].sort();

it("offers what has come, and no longer what was claimed elsewhere", async () => {
  list(consent, compensation);
  await fetch();
  expect(popups()).toEqual(["compensation-bonus", "consent-bonus"]);
  list(compensation);
  await fetch();
  expect(popups()).toEqual(["compensation-bonus"]);
  // Bonus 1 stays in the store as claimed although the list no longer has it. Only its popup goes.
  expect(states()).toEqual({ 1: "CLAIMED", 2: "CLAIMABLE" });
  expect(selectCurrentUser(store.getState()).credits).toBe(700);
});

it("believes a claim more than an answer that was asked for before it", async () => {
  list(consent, timed(0));
  await fetch();
  vi.spyOn(ApiClient, "claimBonus").mockResolvedValue({ user: { credits: 800 }, nextBonus: compensation });
  // The claim happens while the question is under way. The answer then still lists bonus 1 and the
  // 700 credits from before it.
  vi.spyOn(ApiClient, "fetchBonuses").mockImplementation(async () => {
    await store.dispatch(BonusClaims.claimById(1));
    return { bonuses: [consent], user: { credits: 700 } };
  });
  await fetch();
  // Bonus 1 stays claimed, as it changed after the question was asked. Bonus 2 came with the
  // claim; it isn't in the answer, but it wasn't in the state before the question either, so it
  // doesn't count as gone. Bonus 3 was there before and is missing now, so it was claimed
  // elsewhere.
  expect(states()).toEqual({ 1: "CLAIMED", 2: "CLAIMABLE", 3: "CLAIMED" });
  expect(popups()).toEqual(["compensation-bonus"]);
  expect(selectCurrentUser(store.getState()).credits).toBe(800);
});

it.each([[[0, 1]], [[1, 0]]])(
  "ends with what was asked for last when the answers come as %j",
  async (order) => {
    list(consent);
    await fetch();
    const answers: (() => void)[] = [];
    // Each question gets its own credits, 100 for the first and 200 for the second, and its answer
    // is held back until the test lets it go.
    vi.spyOn(ApiClient, "fetchBonuses").mockImplementation(() => {
      const credits = 100 * (answers.length + 1);
      const answer = { bonuses: [{ ...consent, credits }], user: {} };
      return new Promise((resolve) => answers.push(() => resolve(answer)));
    });
    const fetching = [fetch(), fetch()];
    // Each fetch is awaited before the next answer is let go, so the answers are handled strictly
    // in the given order.
    for (const place of order) {
      answers[place]?.();
      await fetching[place];
    }
    // In the order 1, 0 the answer with 100 comes last, but belongs to the older question and is
    // dropped. Both orders end with 200.
    expect(selectBonusEntities(store.getState()).get(1)?.credits).toBe(200);
  },
);

it("lets the player read what lies over a bonus that is told again", async () => {
  list(consent, compensation);
  await fetch();
  const refusal = new ApiError("", 422, { type: "already_claimed" });
  vi.spyOn(ApiClient, "claimBonus").mockRejectedValue(refusal);
  await store.dispatch(BonusClaims.claimById(2));
  list(consent);
  // The app asks again by itself within this time. The compensation is no longer listed, so its
  // own popup goes, while the message about the refused claim stays.
  await vi.advanceTimersByTimeAsync(30_000);
  expect(popups()).toEqual(["bonus-already-claimed", "consent-bonus"]);
});

it("offers a bonus again that had to make way for a game", async () => {
  list({ ...someDailyBonus, id: 5 });
  await fetch();
  // This takes the overlay away but doesn't claim the bonus, so the server goes on listing it and
  // the next answer offers it again.
  store.dispatch(UiActions.hideAll({ closeGamePopups: true }));
  expect(overlayTypesAsList(store.getState()).size).toBe(0);
  await vi.advanceTimersByTimeAsync(30_000);
  expect([...overlayTypesAsList(store.getState())]).toEqual(["daily-bonus"]);
});

it("waits for the next timed bonus when an earlier try has brought the last one", async () => {
  list(timed(0));
  await fetch();
  // The first attempt gets no answer, and the repeated one is told that the bonus is already
  // claimed. So the claim itself never brings the next timed bonus; it has to come from the list.
  vi.spyOn(ApiClient, "claimBonus")
    .mockRejectedValueOnce(new ApiError("", 0))
    .mockRejectedValueOnce(new ApiError("", 422, { type: "already_claimed" }));
  list({ ...timed(900), id: 4 });
  await store.dispatch(BonusClaims.claimById(3));
  expect(selectIsTimedBonusLoading(store.getState())).toBe(true);
  // No time has to pass, but the fetch that is under way needs a chance to finish.
  await vi.advanceTimersByTimeAsync(0);
  expect(selectIsTimedBonusLoading(store.getState())).toBe(false);
  expect(BonusSelectors.timed(store.getState())?.id).toBe(4);
});

it("offers a bonus again some time after its claim has failed, also when the line is lost for longer", async () => {
  list({ id: 4, type: "welcome", credits: 100 });
  await fetch();
  vi.spyOn(ApiClient, "claimBonus").mockRejectedValue(new ApiError("", 0));
  await store.dispatch(BonusClaims.claimById(4));
  expect(popups()).toEqual(["bonus-claim-error"]);

  // The attempt that follows the failed claim fails as well. It has to lead to yet another one, or
  // the welcome bonus wouldn't come back.
  const lost = vi.spyOn(ApiClient, "fetchBonuses").mockRejectedValue(new ApiError("", 0));
  await vi.advanceTimersByTimeAsync(30_000);
  expect(lost).toHaveBeenCalled();
  list({ id: 4, type: "welcome", credits: 100 });
  await vi.advanceTimersByTimeAsync(30_000);
  expect(popups()).toContain("welcome-bonus");
});

it("counts down to the timed bonus, and tells the player in mid-game that it is ready", async () => {
  // The news is added only while the player is in a game; elsewhere the bonus just becomes ready.
  store.dispatch(enterSomeGame);
  list(timed(60));
  await fetch();
  // 59 of the 60 seconds are over, which leaves one, and the bonus can't be claimed yet.
  await vi.advanceTimersByTimeAsync(59_000);
  expect(toBonus(BonusSelectors.timed(store.getState()))).toMatchObject({
    claimState: "UNCLAIMABLE",
    secondsRemaining: 1,
  });
  await vi.advanceTimersByTimeAsync(1000);
  expect(BonusSelectors.isTimedBonusClaimable(store.getState())).toBe(true);
  // The news waits for its turn, and the bonus becomes greater, and is collected.
  const news = () =>
    selectIngameNotificationsQueue(store.getState())
      .map(({ type, id, data }) => [type, id, data])
      .toArray();
  // The id is text here, because the notification is made with the bonus id turned into a string.
  expect(news()).toEqual([["TIMED_BONUS_READY", "3", { credits: 500 }]]);
  list({ ...timed(0), credits: 600 });
  await fetch();
  // The waiting news takes over the new credits. There is still one entry, not a second one beside
  // it.
  expect(news()).toEqual([["TIMED_BONUS_READY", "3", { credits: 600 }]]);
  vi.spyOn(ApiClient, "claimBonus").mockResolvedValue({ user: {} });
  await store.dispatch(BonusClaims.claimById(3));
  expect(news()).toEqual([]);
});

it.each(["friend_added", "friend_reactivated", "vip_updated"])(
  "asks what the bonuses are worth now when the server tells of %s, and once more when it has counted",
  async (event) => {
    const worth = () => BonusSelectors.timed(store.getState())?.credits;
    list(timed(0));
    await fetch();
    list({ ...timed(0), credits: 600 });
    bonusReactions[event]?.react(store.dispatch, undefined);
    // Nothing waits for the reaction, so its first question is given the chance to be answered
    // before the worth is read.
    await vi.advanceTimersByTimeAsync(0);
    expect(worth()).toBe(600);
    list({ ...timed(0), credits: 700 });
    // The second question follows after a delay, which has to lie within these ten seconds.
    await vi.advanceTimersByTimeAsync(10_000);
    expect(worth()).toBe(700);
  },
);

it("brings the next day's bonus while the app stays open, in the place of yesterday's", async () => {
  const server = vi.spyOn(ApiClient, "fetchBonuses");
  const bring = (id: number) =>
    server.mockResolvedValue({
      bonuses: [{ ...someDailyBonus, id }],
      user: {},
      nextDailyBonusAt: new Date(Date.now() + 3_600_000).toISOString(),
    });
  bring(1);
  await fetch();
  bring(2);
  // The next day is 3600 seconds away, so one second is missing and yesterday's bonus must still
  // be open.
  await vi.advanceTimersByTimeAsync(3_599_000);
  const open = () => selectUi(store.getState()).get("overlays").toJS();
  expect(open()).toEqual([{ type: "daily-bonus", data: { bonusId: 1 } }]);
  // Not all players ask at the same moment.
  await vi.advanceTimersByTimeAsync(60_000);
  // Up to 30 random seconds are added to the countdown, so it ends after 3630 seconds at the
  // latest. The clock now stands at 3659.
  expect(open()).toEqual([{ type: "daily-bonus", data: { bonusId: 2 } }]);
});
