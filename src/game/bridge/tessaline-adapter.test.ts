// @vitest-environment jsdom
import { beforeEach, expect, it, vi } from "vitest";
import { putGameIntoFrame } from "./game-fixture.ts";
import { GameWrapper } from "./game-wrapper.ts";
import { gameWrapperEvents } from "./game-wrapper-events.ts";
import type { GameWrapperStart } from "./game-wrapper-records.ts";

// Checks the Tessaline adapter by posting a game's messages with `say` and running the app's
// commands with `hear`. Both give back, in order, the events for the app and, marked with "< ",
// what was posted to the game. Much of it is about bets: the app counts in total bets, the game in
// bets per line, and the multiplier that the game tells lies between them. Until the game has told
// its bets and its multiplier, none can be sent, so tests about bets begin with `BETS`. Stored
// bets are emptied before each test.
beforeEach(() => localStorage.clear());

const play = (start?: Partial<GameWrapperStart>) => putGameIntoFrame(start, "tessaline_play");
/**
 * The game speaks in two forms: events name themselves in `event` and keep their values in
 * `params`, while notices have a `name` with the values beside it.
 */
const event = (event: string, params?: object, name?: string) => ({ event, name, params });
const notice = (name: string, values?: object) => ({ name, ...values });
/**
 * `JSON.stringify` leaves out undefined `params`, so a command without values is just its name.
 */
const command = (name: string, params?: object) => `< ${JSON.stringify({ name, params })}`;
/**
 * With the multiplier of 20 the total bets are 20, 40, 100, 200, 1000 and 2000.
 */
const BETS = [
  event("betInfo", { betsPerLine: [1, 2, 5, 10, 50, 100] }),
  event("betMultiplier", { betMultiplier: 20 }),
];
const total = (amount?: number) => ({ total: { amount } });

it("tells a game that has loaded its limits, once, and hides the buttons that the app has itself", () => {
  const { say } = play({ desiredMinBet: 30, isSoundEnabled: false });
  say(...BETS);
  // The lowest total bet of 30 is 1.5 per line, so the next step up, 2, becomes the limit. The
  // second notice that loading has ended adds nothing.
  expect(say(notice("gameLoadingEnded"), notice("gameLoadingEnded"))).toEqual([
    command("setMaxBet", { maxBetPerLine: 50 }),
    command("setMinBet", { minBetPerLine: 2 }),
    '< {"event":"setVolume","params":{"muted":true}}',
    "GAME_INITIALIZED",
    'GAME_BEFORE_SPIN {"gamble":false}',
    ...["hidePaytableButton", "hideMenuButton", "hideSoundButton", "hidePaytableControls"].map((name) =>
      command(name),
    ),
  ]);
  // The player plays more lines.
  expect(say(event("betMultiplier", { betMultiplier: 100 }))).toEqual([
    "BET_MULTIPLIER 100",
    command("setMaxBet", { maxBetPerLine: 10 }),
    command("setMinBet", { minBetPerLine: 2 }),
  ]);
});

it("turns total bets into those of one line, and sends none that the game doesn't have", () => {
  const { say, hear } = play();
  // Without steps and multiplier the bet can't be turned into one per line, so nothing is sent.
  expect(hear(() => GameWrapper.setBet(100))).toEqual([]);
  say(...BETS);
  // 100 divided by 20 is 5, which is a step of the game. The app hears of the bet at once, without
  // an answer from the game.
  expect(hear(() => GameWrapper.setBet(100))).toEqual([command("setBet", { betPerLine: 5 }), "BET 100"]);
  expect(localStorage.getItem("GAME_LAST_BET")).toBe("100");
  // 19 is less than one per line and 0 is no bet. 2000 would be the step 100, but lies above the
  // limit. None of them replaces the stored 100.
  expect(hear(() => [19, 0, 2000].forEach((bet) => void GameWrapper.setBet(bet)))).toEqual([]);
  expect(localStorage.getItem("GAME_LAST_BET")).toBe("100");

  // Whoever plays fewer lines still reaches the lowest bet.
  say(event("betMultiplier", { betMultiplier: 10 }), event("betMultiplier", { betMultiplier: 25 }));
  // 50 is divided by 10, the smallest multiplier so far, and not by the present 25, which would
  // give 2.
  expect(hear(() => GameWrapper.setMinBet(50))).toEqual([command("setMinBet", { minBetPerLine: 5 })]);
  expect(hear(() => GameWrapper.setMaxBet(250))).toEqual([command("setMaxBet", { maxBetPerLine: 10 })]);
});

it("takes back a bet that is too high each time, and reports it once with what was said last", () => {
  // A log of two entries, so that the messages in `BETS` have dropped out by the time of the
  // report.
  const { say } = play({ savedLogItemCountSetting: 2 });
  say(...BETS, event("betChanged", { bet: 40 }));
  const tooHigh = event("betChanged", { bet: 2000 });
  const limit = command("setMaxBet", { maxBetPerLine: 50 });
  expect(say(tooHigh, tooHigh)).toEqual([limit, expect.stringMatching(/^ERROR .*"currentBet":2000/), limit]);
  // Looked at after the second high bet has come, while the report still shows the state at the
  // first: one command, and the bet of 40 before the high one. The logs in the report must
  // therefore be copies, not the lists that go on growing.
  expect(vi.mocked(gameWrapperEvents.emit)).toHaveBeenCalledWith(
    "ERROR",
    expect.objectContaining({
      lastCommands: [{ name: "setMaxBet", params: { maxBetPerLine: 50 } }],
      lastMessages: [event("betChanged", { bet: 40 }), tooHigh],
    }),
  );
  expect(say(event("betChanged", { bet: 40 }))).toEqual([]);
});

it("plays a round, celebrates one big win a session and measures how long things take", () => {
  // The clock stands still but for the 700 ms below, which makes the durations exact.
  vi.useFakeTimers();
  const { say, hear } = play();
  const round = [
    notice("spinStarted"),
    notice("gameRoundStarted", { betAmount: 40 }),
    notice("resultShown", { amount: 960, betAmount: 40, winAmount: 400 }),
    notice("gameRoundEnded", { amount: 1360 }),
  ];
  const spin = ["VIBRATE 30", 'SPIN {"totalBet":40}'];
  const ready = 'GAME_BEFORE_SPIN {"gamble":false}';
  // A win of 400 on a bet of 40 is celebrated when the result is shown, before the round has
  // ended. The balance goes from 960 to 1360, which is the win added.
  expect(say(...round)).toEqual([
    "VIBRATE 30",
    "BET 40",
    'SPIN {"totalBet":40}',
    "CREDITS_UPDATE 960",
    'BIG_WIN {"bet":40,"win":400}',
    "CREDITS_UPDATE 1360",
    ready,
  ]);
  // In the second round BET is missing because the bet is the same, and BIG_WIN because the
  // session has had its one.
  expect(say(...round)).toEqual([...spin, "CREDITS_UPDATE 960", "CREDITS_UPDATE 1360", ready]);

  const track = (action: string, duration: number) =>
    `TRACK_SLOT_ACTION ${JSON.stringify({ supplier: "tessaline_play", action, duration })}`;
  // The request goes out in two forms, as plain text and as JSON.
  expect(hear(GameWrapper.refreshBalance)).toEqual(["< updateBalance", '< {"type":"RefreshBalance"}']);
  vi.advanceTimersByTime(700);
  const balance = event("updateBalance", total(250), "post_updateBalance");
  // The balance update ends both measurements, that of the round and that of the refresh. Its 250
  // is told as 2.5. The same message again finds nothing to measure and no new balance.
  expect(say(balance, balance)).toEqual([
    track("game_round", 700),
    track("refresh_balance", 700),
    "CREDITS_UPDATE 2.5",
  ]);
  say(notice("spinStarted"));
  expect(hear(GameWrapper.onAppPause)).toEqual(['< {"type":"Tilt"}']);
  // The pause has dropped the round begun just before, so no duration is tracked for it.
  expect(say(balance)).toEqual([]);
  vi.useRealTimers();
});

// A balance of 0 is told, but a missing one or one given as text is not. `updateBalance` is
// divided by 100, while the 7 of `visualBalanceUpdate` is told as it is. A notice sent as JSON
// text leads to nothing, since this game posts objects.
it.each([
  { message: event("loadingProgress", { percentage: 40 }), told: ["LOADING_PROGRESS 40"] },
  { message: event("updateBalance", total(0)), told: ["CREDITS_UPDATE 0"] },
  {
    message: event("visualBalanceUpdate", { newAmount: 7, win: 3 }),
    told: ["CREDITS_UPDATE 7", "VIBRATE 150"],
  },
  { message: event("autoplayEnded"), told: ["AUTO_PLAY false"] },
  { message: event("sessionClosed"), told: ["GAME_CLOSING"] },
  { message: notice("gameQuit"), told: ["GAME_CLOSING"] },
  { message: notice("openCashier"), told: ["NO_CREDITS"] },

  { message: event("updateBalance", total()), told: [] },
  { message: event("updateBalance"), told: [] },
  { message: event("updateBalance", total("900" as never)), told: [] },
  { message: event("constructor"), told: [] },
  { message: notice("gameRoundStarted"), told: [] },
  { message: JSON.stringify(notice("gameQuit")), told: [] },
])("$message leads to $told", ({ message, told }) => {
  expect(play().say(message)).toEqual(told);
});
