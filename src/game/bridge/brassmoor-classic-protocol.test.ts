// @vitest-environment jsdom
import { beforeEach, expect, it } from "vitest";
import { LocalStore } from "#core/storage/local-store.ts";
import { putGameIntoFrame } from "./game-fixture.ts";
import { GameWrapper } from "./game-wrapper.ts";
import { GAME_LAST_BET } from "./last-bet.ts";

// A last bet left behind by one test would change the BET command that the next one expects.
beforeEach(() => localStorage.clear());

/**
 * The shortest way to a running game: LOADING sets the phase, and READY ends it and initializes.
 */
const LOADED = ["GAME_MODE:LOADING", "GAME_MODE:READY"];

it("lifts the intro with the first mode after loading, and sets the last bet once", () => {
  const { say } = putGameIntoFrame();
  // READY alone doesn't initialize, because no LOADING phase came before it.
  expect(say("GAME_MODE:READY")).not.toContain("GAME_INITIALIZED");
  const game = putGameIntoFrame();
  // Lines that begin with "< " are messages sent to the game, the others are events for the app.
  // "40%" is read as 40, and the bet is restored last, after the limit has been sent.
  expect(game.say("GAME_MODE:LOADING", "LOADING_PROGRESS:40%", "BET:200", "GAME_MODE:READY")).toEqual([
    "LOADING_PROGRESS 40",
    "BET 200",
    "GAME_INITIALIZED",
    "BONUS_GAME_END",
    "< OVERRIDE_MAXBET:1000",
    "GAME_BEFORE_SPIN {}",
    "< BET:200,SILENT",
  ]);
  // A second READY makes the game ready again, but restores no bet.
  expect(game.say("MAXBET_ON_MAXLINES:1000", "GAME_MODE:READY")).toEqual([
    "BONUS_GAME_END",
    "GAME_BEFORE_SPIN {}",
  ]);
});

// The default bet is 100. A last bet of 50 is raised to it, and 2000, above what the player may
// bet, falls back to it too and not to the maximum.
it.each([
  { lastBet: 500, set: 500 },
  { lastBet: 50, set: 100 },
  { lastBet: 2000, set: 100 },
])("sets $set when the last bet was $lastBet", ({ lastBet, set }) => {
  // Stored before loading, because the first READY reads it.
  LocalStore.setNumber(GAME_LAST_BET, lastBet);
  expect(putGameIntoFrame().say(...LOADED)).toContain(`< BET:${set},SILENT`);
  // What is sent to the game leaves the stored bet as it was.
  expect(LocalStore.getNumber(GAME_LAST_BET, 0)).toBe(lastBet);
});

it("plays rounds with wins, a gamble and a bonus game", () => {
  const { say } = putGameIntoFrame();
  say(...LOADED, "BET:200", "MAXBET_ON_MAXLINES:1000");

  // The first win, ten times the bet of 200, is a BIG_WIN. The higher count in the same spin
  // brings no second one.
  expect(say("GAME_MODE:SPINNING", "BALANCE:800", "UNCOLLECTED_WIN:2000", "UNCOLLECTED_WIN:4000")).toEqual([
    'SPIN {"totalBet":200}',
    "CREDITS_UPDATE 800",
    'BIG_WIN {"bet":200,"win":2000}',
  ]);
  expect(GameWrapper.hasUncollectedCredits()).toBe(true);
  expect(say("BUTTONSTATE:COLLECT,GAMBLE:0")).toEqual([]);
  // The button state already begins the gamble, so the mode that follows emits nothing more, and
  // the 9000 is ignored while gambling.
  expect(say("BUTTONSTATE:COLLECT,GAMBLE:1", "GAME_MODE:GAMBLE", "UNCOLLECTED_WIN:9000")).toEqual([
    "GAMBLE_ACTIVE",
  ]);
  // "PAID:" has no number to read and leads to no event.
  expect(say("PAID:2000", "PAID:", "GAME_MODE:READY")).toEqual([
    "WIN 2000",
    "BONUS_GAME_END",
    "GAME_BEFORE_SPIN {}",
  ]);
  expect(GameWrapper.hasUncollectedCredits()).toBe(false);

  // In the bonus game a spin costs 0, and the win of 9000 brings no BIG_WIN. After the next READY,
  // wins count against the bet of 200 again.
  expect(say("GAME_MODE:BONUS_GAME", "GAME_MODE:SPINNING", "UNCOLLECTED_WIN:9000")).toEqual([
    "GAME_BEFORE_SPIN",
    "BONUS_GAME_WON false",
    'SPIN {"totalBet":0}',
  ]);
  expect(say("GAME_MODE:READY", "UNCOLLECTED_WIN:2000")).toContain('BIG_WIN {"bet":200,"win":2000}');
});

it("takes a bet back that is too high for the player, and warns once", () => {
  const { say } = putGameIntoFrame();
  const takenBack = ["< OVERRIDE_MAXBET:1000", "< BET:1000,SILENT"];
  const [bet, ...reaction] = say("BET:5000");
  expect(bet).toBe("BET 5000");
  // The third line is the warning, recognized by the bet it names.
  expect(reaction).toEqual([...takenBack, expect.stringContaining('"currentBet":5000')]);
  // A bet within the limit passes untouched. The next one above it is taken back again, but
  // without the warning.
  expect(say("BET:1000", "BET:6000")).toEqual(["BET 1000", "BET 6000", ...takenBack]);

  // Without the warning the bet isn't taken back either.
  expect(putGameIntoFrame({ isMaxBetWarningDisabled: true }).say("BET:5000")).toEqual(["BET 5000"]);
});

// A kick reason emits nothing by itself; it decides what the ERROR mode after it means.
// "constructor" is a key that a lookup in a plain object would find, and here it must lead to
// nothing.
it.each([
  { messages: ["KICK_REASON:1", "GAME_MODE:ERROR"], event: "INACTIVITY" },
  { messages: ["KICK_REASON:2", "GAME_MODE:ERROR"], event: "ERROR_UNKNOWN" },
  { messages: ["ERROR_DESCRIPTION:Resource missing"], event: "ERROR_RESOURCE" },
  { messages: ["WAITINGFORSERVER:TRUE"], event: "WAITING_FOR_SERVER true" },
  { messages: ["BALANCE:soon"], event: undefined },
  { messages: ["constructor:1", "no colon"], event: undefined },
])("$messages leads to $event", ({ messages, event }) => {
  const { say } = putGameIntoFrame();
  // The same ERROR mode means a failed loading before the game is initialized, and an unknown
  // error afterwards.
  expect(say("GAME_MODE:LOADING", "GAME_MODE:ERROR")).toEqual(["ERROR_LOADING"]);
  say(...LOADED);
  expect(say(...messages)).toEqual(event ? [event] : []);
});

it("hears nothing of a disconnected game until it has reconnected", () => {
  const { say, hear } = putGameIntoFrame();
  say("ERROR_DESCRIPTION:DISCONNECTED");
  // This game was never loaded, and reconnecting sends it nothing.
  expect(hear(GameWrapper.reconnect)).toEqual([]);

  const game = putGameIntoFrame();
  game.say(...LOADED);
  // The balance arrives while the game is disconnected and is not passed on.
  expect(game.say("ERROR_DESCRIPTION:DISCONNECTED", "BALANCE:5")).toEqual([
    "< MODAL_DIALOG:OPENED",
    "DISCONNECTED",
  ]);
  expect(GameWrapper.getConnectionLoss()).toBeDefined();
  expect(game.hear(GameWrapper.reconnect)).toEqual(["< BUTTON_CLICK:RECONNECT", "< MODAL_DIALOG:CLOSED"]);
  expect(GameWrapper.getConnectionLoss()).toBeUndefined();
  expect(game.say("BALANCE:5")).toEqual(["CREDITS_UPDATE 5"]);
});

it("pauses the game's script, as often as something changes", () => {
  const { frame, hear } = putGameIntoFrame();
  const calls: string[] = [];
  frame.SLOT = {
    start() {},
    pauseRendering: () => calls.push("pause"),
    resumeRendering() {
      calls.push("resume");
      throw new Error("not ready");
    },
  };
  hear(GameWrapper.pauseRendering);
  hear(GameWrapper.pauseRendering);
  hear(GameWrapper.resumeRendering);
  // The second pause changes nothing and isn't called. The error thrown by resumeRendering doesn't
  // reach the caller.
  expect(calls).toEqual(["pause", "resume"]);
});
