// @vitest-environment jsdom
import { beforeEach, expect, it, vi } from "vitest";
import { putGameIntoFrame } from "./game-fixture.ts";
import { GameWrapper } from "./game-wrapper.ts";
import type { GameWrapperStart } from "./game-wrapper-records.ts";
import type { GameUpdate } from "./ostrevo-messages.ts";

// Drives the Ostrevo adapter from both ends, through `GameWrapper` and through the messages of a
// game in a frame. `say` posts messages as the game and `hear` runs a command of the app; both
// give back, in order, what came of it. Entries that begin with "< " were posted to the game, the
// others are events for the app. The order within a list is part of what is checked. The last bet
// lies in `localStorage`, so it is emptied before each test, or the bet of one would reach into
// the next.
beforeEach(() => localStorage.clear());

const play = (start?: Partial<GameWrapperStart>) => putGameIntoFrame(start, "ostrevo");
const message = (MessageId: string, values?: object) => ({ MessageId, ...values });
const update = (values: GameUpdate) => message("GameUpdate", values);
/**
 * Compared as text, so the order of the keys counts: `Action` first, then the values as the
 * adapter spreads them.
 */
const action = (Action: string, values?: object) => `< ${JSON.stringify({ Action, ...values })}`;
const selection = (SelectedBet: number, ...BetSteps: number[]) =>
  action("SetBetSteps", { BetSteps, SelectedBet });

it("offers the game the bets that the player may make", () => {
  const { say, hear } = play({ desiredMaxBet: 500, desiredBet: 200 });
  // The steps go to the app's console alone here. The game gets them with the first selection,
  // once it has loaded.
  expect(hear(() => GameWrapper.setBetSteps([100, 200, 500, 1000]))).toEqual([
    "BASE_BETS [100,200,500,1000]",
    "BET_MULTIPLIER 1",
  ]);
  // 1000 is missing from the steps because the limit is 500. The selection comes before
  // GAME_INITIALIZED, and the starting bet of 200 isn't stored, as the player hasn't chosen it.
  expect(say(message("LoadingCompleted"))).toEqual([selection(200, 100, 200, 500), "GAME_INITIALIZED"]);
  expect(localStorage.getItem("GAME_LAST_BET")).toBeNull();
  // Of the three bets only 100 goes out: 1000 is above the limit and 0 is no bet. Neither may
  // replace the stored 100.
  expect(hear(() => [100, 1000, 0].forEach((bet) => void GameWrapper.setBet(bet)))).toEqual([
    selection(100, 100, 200, 500),
  ]);
  expect(localStorage.getItem("GAME_LAST_BET")).toBe("100");

  const tooHigh = update({ BetUpdate: { SelectedBet: 1000 } });
  const allowed = update({ BetUpdate: { SelectedBet: 500 } });
  const takenBack = ["BET 1000", selection(500, 100, 200, 500)];
  const report = expect.stringMatching(/^ERROR .*"currentBet":1000/);
  // The second 1000 in a row is no change, so nothing follows. After 500 has been heard, 1000 is a
  // change again and is taken back again, but the report isn't repeated.
  expect(say(tooHigh, tooHigh, allowed, tooHigh)).toEqual([...takenBack, report, "BET 500", ...takenBack]);
  say(allowed);
  // `GameWrapper` writes the new limit into the start record first, so the same bet of 500 goes
  // out with 1000 among its steps.
  expect(hear(() => GameWrapper.setMaxBet(1000))).toEqual([selection(500, 100, 200, 500, 1000)]);
});

it("reports a round's win once, when the game is ready for the next one", () => {
  const { say } = play();
  const spin = update({ SlotState: "Spinning", SpinningBet: 20 });
  const ready = update({ SlotState: "SpinReady" });
  // A balance of 0 is told like any other; only a missing one is skipped.
  expect(say(update({ Balance: 0, BetUpdate: { SelectedBet: 20 } }), spin)).toEqual([
    "CREDITS_UPDATE 0",
    "BET 20",
    'SPIN {"totalBet":20}',
    "VIBRATE 30",
  ]);
  const win = [
    update({ SlotState: "PrimarySpinGains", PrimarySpinGains: 150, LineWinGains: 150 }),
    update({ AccumulatedSpinGains: 300 }),
  ];
  const shown = ["UI_WIN 150", "VIBRATE 150", action("RevealLineWinGains"), "UI_WIN 300"];
  const end = ["WIN 300", 'BIG_WIN {"bet":20,"win":300}', "GAME_BEFORE_SPIN"];
  // The 300 replaces the 150 and isn't added to it. The second "SpinReady" finds the win already
  // reported, and so tells only that the game is ready.
  expect(say(...win, ready, ready)).toEqual([...shown, ...end, "GAME_BEFORE_SPIN"]);
  // A second round with the same win is reported in full, big win included.
  expect(say(spin, ...win, ready).slice(-3)).toEqual(end);
  expect(say(update({ SlotState: "ExtraTime" }))).toEqual([action("ResumeAfterExtraTime")]);
});

it("counts free spins from the one that is about to spin, and puts together what comes in parts", () => {
  const { say } = play();
  const freeSpins = (FreeSpinsUpdate: GameUpdate["FreeSpinsUpdate"]) => update({ FreeSpinsUpdate });
  const played = (freeSpinsPlayed: number) =>
    `FREE_GAMES ${JSON.stringify({ freeSpinsPlayed, freeSpinsWon: 10 })}`;
  // With 10 of 10 left, 10 - 10 + 1 makes the first spin count as played. With 0 left the sum
  // would be 11, so it is held at 10. The second message leaves out `InFreeSpins` and
  // `TotalFreeSpins`, which come from the first.
  expect(
    say(
      freeSpins({ InFreeSpins: true, TotalFreeSpins: 10, RemainingFreeSpins: 10 }),
      freeSpins({ RemainingFreeSpins: 0 }),
      update({ PrimarySpinGains: 70, UIUpdate: { FeatureWinPanelAmount: 90 } }),
    ),
  ).toEqual([
    "BONUS_GAME_WON false",
    played(1),
    played(10),
    "WIN 70",
    "VIBRATE 150",
    "UI_FREE_GAMES_TOTAL_WIN 90",
  ]);
  expect(GameWrapper.hasUncollectedCredits()).toBe(true);
  // The end is told once, since after the first message the bonus game is already left.
  expect(say(freeSpins({ InFreeSpins: false }), freeSpins({ InFreeSpins: false }))).toEqual([
    "BONUS_GAME_END",
  ]);
});

it("leaves the controls as they are during a feature, and waits for its end", () => {
  const { say } = play();
  // "SpinReady" during the feature yields nothing; the same message after FeatureEnded yields
  // GAME_BEFORE_SPIN.
  expect(say(message("FeatureStarted"), update({ SlotState: "SpinReady" }))).toEqual([
    "BONUS_GAME_WON true",
    "VIBRATE 500",
  ]);
  expect(say(message("FeatureEnded", { TotalGains: 800 }), update({ SlotState: "SpinReady" }))).toEqual([
    "UI_FREE_GAMES_TOTAL_WIN 800",
    "WIN 800",
    "BONUS_GAME_END",
    "GAME_BEFORE_SPIN",
  ]);
});

it("spins when the game can, and measures the round that the player stays for", () => {
  // The clock moves only by the 700 ms below, so the measured duration is exact.
  vi.useFakeTimers();
  const { say, hear } = play();
  const canSpin = (SpinEnabled: boolean) => update({ SpinButtonMode: "Start", UIUpdate: { SpinEnabled } });
  // The game hasn't said yet that it can spin, so the button answers a dialog instead.
  expect(hear(GameWrapper.startSpin)).toEqual([action("TriggerActionOfBlockingDialog")]);
  say(canSpin(true));
  expect(hear(GameWrapper.startSpin)).toEqual([action("Spin")]);
  say(canSpin(false));
  vi.advanceTimersByTime(700);
  // Only the first return from false to true closes the measured round. The second has no spin
  // behind it and is not tracked.
  expect(say(canSpin(true), canSpin(false), canSpin(true))).toEqual([
    'TRACK_SLOT_ACTION {"supplier":"ostrevo","action":"game_round","duration":700}',
  ]);
  hear(GameWrapper.startSpin);
  say(canSpin(false));
  // The pause drops the measurement, so the time away from the app isn't counted as play.
  hear(GameWrapper.onAppPause);
  expect(say(canSpin(true))).toEqual([]);
  vi.useRealTimers();
});

it("tells the game what the player does with the console, and only what changes", () => {
  const { hear } = play();
  const { enableTurboSpin, disableTurboSpin, pauseRendering, resumeRendering, toggleSound } = GameWrapper;
  const all = (...commands: (() => void)[]) => hear(() => commands.forEach((command) => void command()));
  const [turboOn, turboOff] = [action("TurboSpinOn"), action("TurboSpinOff")];
  const stop = action("StopAutomaticSpinMechanisms");
  // Switching on twice sends one action, but switching off is sent each time.
  expect(all(enableTurboSpin, enableTurboSpin, disableTurboSpin, disableTurboSpin)).toEqual([
    turboOn,
    turboOff,
    turboOff,
  ]);
  // Fast autoplay brings turbo with it, and the first stop takes it back. The second stop finds
  // turbo off and sends only the stop itself.
  expect(
    all(() => GameWrapper.startAutoplay(true), GameWrapper.stopAutoplay, GameWrapper.stopAutoplay),
  ).toEqual([turboOn, action("AutoSpinStart"), turboOff, stop, stop]);
  // Rendering starts out as running, so the first resume and the repeated pause send nothing.
  expect(all(resumeRendering, pauseRendering, pauseRendering, resumeRendering)).toEqual([
    action("PauseGame", { type: "PauseRendering" }),
    action("ResumeGame", { type: "ResumeRendering" }),
  ]);
  const soundOn = action("ResumeGame", { type: "ResumeSound" });
  expect(
    all(
      () => toggleSound(false),
      () => toggleSound(true),
    ),
  ).toEqual([action("PauseGame", { type: "PauseSound" }), soundOn]);
  // A new game gets a new adapter, whose first sound command is to switch on; only then is the
  // volume sent. Above, the first command was to switch off, which used up that chance.
  const next = play();
  expect(next.hear(() => toggleSound(true))).toEqual([action("SetSoundVolume", { Volume: 1 }), soundOn]);
});

it("hears nothing of a game without its server until it is to go on", () => {
  const { say, hear } = play();
  say(message("LoadingCompleted"));
  const lost = message("ConnectionStatus", { ConnectionStatus: "Disconnected" });
  // The balance that comes after the loss is not heard. The same 5 is told once the app has asked
  // to reconnect, and after GameExit the 6 is ignored again.
  expect(say(lost, update({ Balance: 5 }))).toEqual(["DISCONNECTED"]);
  expect(hear(GameWrapper.reconnect)).toEqual([action("Reconnect")]);
  expect(say(update({ Balance: 5 }), message("GameExit"), update({ Balance: 6 }))).toEqual([
    "CREDITS_UPDATE 5",
    "GAME_CLOSING",
  ]);
});

// The empty results are for input of the wrong shape: a number as text, text in place of a record,
// JSON that is null or no JSON. "constructor" is a name that plain objects inherit, so it must not
// be found among the known messages.
it.each([
  { data: message("LoadingProgress", { Progress: 0.25 }), told: ["LOADING_PROGRESS 25"] },
  {
    data: update({ UIUpdate: { ControlsVisible: false, AutoSpinOn: true } }),
    told: ["GAME_UI_VISIBLE false", "AUTO_PLAY true"],
  },
  { data: message("GameUpdate", { Balance: "900" }), told: [] },
  { data: message("GameUpdate", { UIUpdate: "all" }), told: [] },
  { data: message("constructor"), told: [] },
  { data: "null", told: [] },
  { data: "no JSON", told: [] },
])("$data leads to $told", ({ data, told }) => {
  expect(play().say(data)).toEqual(told);
});
