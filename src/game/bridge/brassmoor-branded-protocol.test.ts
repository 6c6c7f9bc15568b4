// @vitest-environment jsdom
import { beforeEach, expect, it, vi } from "vitest";
import { LocalStore } from "#core/storage/local-store.ts";
import { putGameIntoFrame } from "./game-fixture.ts";
import { GameWrapper } from "./game-wrapper.ts";
import { GAME_LAST_BET } from "./last-bet.ts";

// The last bet is kept in storage, so one test's bet would otherwise be there in the next.
beforeEach(() => localStorage.clear());

const INIT = { state: { name: "Init" } };
/**
 * In the expected lists, `< ` marks what the app posts to the game. Lines without it are events
 * for the app: the name, then the values as JSON.
 */
const action = (name: string, values?: object) => `< ${JSON.stringify({ action: { name, ...values } })}`;
/**
 * A touch on the console travels under `console_action`, not under `action`.
 */
const touch = (name: string) => `< ${JSON.stringify({ console_action: { name } })}`;
const state = (name: string, values?: object) => ({ state: { name, ...values } });
const event = (name: string, values?: object) => ({ event: { name, ...values } });

it("sets the player's bet when the game tells what it can, and is ready once", () => {
  const config = { config: { balance: 900, totalBet: 50, baseBet: 10, maxBet: 200, supportsGamble: true } };
  const { say } = putGameIntoFrame({ uiType: "branded", desiredBet: 300 });
  // The game tells a bet of 50, but the player wants 300, so 300 is posted. `CONFIG` still carries
  // the game's own 50.
  expect(say(config)).toEqual([
    action("bet", { value: 300, mode: "SILENT" }),
    'CONFIG {"supportsGamble":true,"bet":50}',
  ]);
  // The player's 300 is stored as the last bet, not the game's 50.
  expect(LocalStore.getNumber(GAME_LAST_BET, 0)).toBe(300);
  // Two messages, yet one `GAME_INITIALIZED`. The minimum of 10 is the `baseBet` from the config.
  expect(say(INIT, event("infopagesOpen", { value: true }))).toEqual([
    action("overrideMinbet", { value: 10 }),
    "GAME_INITIALIZED",
  ]);
  // The game's own highest bet is the player's.
  expect(say(state("BeforeSpin", { gamble: true, win: 80 }))).toEqual([
    'GAME_BEFORE_SPIN {"gamble":true}',
    "WIN 80",
  ]);

  // With this flag the first bet is posted without the `SILENT` mode.
  const jackpotGame = putGameIntoFrame({ uiType: "branded", shouldNotSetInitialBetSilently: true });
  expect(jackpotGame.say(config)).toContain(action("bet", { value: 100 }));
});

it("tells the console what changes, and only that", () => {
  const { say } = putGameIntoFrame({ uiType: "branded" });
  const bets = { VDT_TOTALBET: 40, VDT_BASE_BETS: [1, 2, 5], VDT_BET_MULTIPLIER: 20 };
  expect(say({ viewdata: bets })).toEqual(["BET 40", "BASE_BETS [1,2,5]", "BET_MULTIPLIER 20"]);
  // The same base bets in another order are no change, and a multiplier of 0 is passed over.
  expect(say({ viewdata: { ...bets, VDT_BASE_BETS: [5, 2, 1], VDT_BET_MULTIPLIER: 0 } })).toEqual([]);
  // Fields that are left out keep their values, so just the new base bets are told.
  expect(say({ viewdata: { VDT_BASE_BETS: [1, 2] } })).toEqual(["BASE_BETS [1,2]"]);

  expect(say({ viewdata: { VDT_WIN: 60, TARGETED_UPDATE_FOR: ["credit_win#button"] } })).toEqual([
    "UI_WIN 60",
  ]);
  // An inactive start button ends up as `start: false` in `UI_STATE`, while an active gamble has
  // an event of its own.
  const rules = { VDR_VR_START: { active: false }, VDR_VR_GAMBLE: { active: true } };
  expect(say({ viewdata: { VDT_RULES: rules, VDT_FSPLAYED: 2, VDT_FSWON: 10, VDT_FSTFW: 70 } })).toEqual([
    "UI_FREE_GAMES_TOTAL_WIN 70",
    'UI_STATE {"freeSpinsPlayed":2,"freeSpinsWon":10,"start":false}',
    "GAMBLE_ACTIVE",
  ]);
});

it("plays free games: the first spin opens them, collecting their win ends them", () => {
  const { say } = putGameIntoFrame({ uiType: "branded" });
  // The game tells its highest bet beforehand, and the spins below then bring no post about it.
  say(INIT, event("overrideMaxbet", { value: 1000 }));
  // Two `FreeGamesBeforeSpin` states open the bonus game once but announce two spins. A free spin
  // costs nothing, so its total bet is 0.
  expect(say(state("FreeGamesBeforeSpin"), state("FreeGamesBeforeSpin"), state("FreeGamesSpinning"))).toEqual(
    ["BONUS_GAME_WON false", "GAME_BEFORE_SPIN {}", "GAME_BEFORE_SPIN {}", 'SPIN {"totalBet":0}'],
  );
  // The win of 500 is reported twice, but the total and the end of the bonus game come once.
  expect(say(state("CollectWin", { win: 500 }), state("CollectWin", { win: 500 }))).toEqual([
    "UI_FREE_GAMES_TOTAL_WIN 500",
    "BONUS_GAME_END",
  ]);
});

it("lets autoplay run only for the player who asked for it, fast if wished", () => {
  const { say, hear } = putGameIntoFrame({ uiType: "branded" });
  const autoplay = state("Spinning", { autoplay: true, totalBet: 40 });
  const spin = ['SPIN {"totalBet":40}', "VIBRATE 30"];
  // Nobody asked for this autoplay, so the app switches it off at once. `BET 40` shows up here and
  // not again below, because a bet that stays the same isn't repeated.
  expect(say(autoplay)).toEqual(["BET 40", ...spin, "AUTO_PLAY true", action("autoplayOff")]);

  expect(hear(() => GameWrapper.startAutoplay(true))).toEqual([action("autoplayOn")]);
  // Now the player has asked, so no `autoplayOff` follows. The touch on "spin" is what makes it
  // fast.
  expect(say(autoplay)).toEqual([...spin, touch("spin"), "AUTO_PLAY true"]);
  expect(hear(GameWrapper.stopAutoplay)).toEqual([action("autoplayOff"), "AUTO_PLAY false"]);
  // This message has no bet, so the spin reports the 40 from before.
  expect(say(state("Spinning"))).toEqual(spin);

  // Games of the neon kind may run autoplay without being asked to.
  const neonGame = putGameIntoFrame({ uiType: "neon" });
  expect(neonGame.say(state("BeforeSpin", { autoplay: true }))).not.toContain(action("autoplayOff"));
});

it("shakes the device with each new win, and measures the round that the player stays for", () => {
  // The round's length is the difference of two clock readings, so the clock has to stand still
  // between the steps.
  vi.useFakeTimers();
  const { say, hear } = putGameIntoFrame({ uiType: "branded" });
  const winField = (value?: number | string) => event("winFieldChanged", { value });
  // Four messages, one vibration: 0 and the empty text are no win, and "90" and 90 are the same
  // one.
  expect(say(winField(0), winField("90"), winField(90), winField(""))).toEqual(["VIBRATE 150"]);
  vi.advanceTimersByTime(700);
  // Reporting a round clears its start, so the second summary has nothing to tell.
  expect(say(event("sessionSummary"), event("sessionSummary"))).toEqual([
    'TRACK_SLOT_ACTION {"supplier":"brassmoor","action":"game_round","duration":700}',
  ]);
  say(winField(0));
  // The pause drops the round's start, and the summary below stays silent.
  hear(GameWrapper.onAppPause);
  expect(say(event("sessionSummary"))).toEqual([]);
  vi.useRealTimers();
});

// The first group leads to one event each, apart from kick reason 2. A balance of null counts as
// none, and an unknown state still updates the balance. In the second group nothing may come
// through: a field of the wrong type discards the whole message, so "900" as text prevents even
// the spin. "constructor" is there because every plain object inherits that name, so a careless
// lookup by event name would find it.
it.each([
  { message: event("kickedByServer", { kickReason: 1 }), event: "INACTIVITY" },
  { message: event("kickedByServer", { kickReason: 2 }), event: undefined },
  { message: event("paytable", { value: "movein" }), event: "PAYTABLE_SHOW" },
  { message: event("waitingForServer", { value: "hidden" }), event: "WAITING_FOR_SERVER false" },
  { message: event("gambleSteps", { maxGambleWinReason: "limit" }), event: "MAX_GAMBLE_WON" },
  { message: { error: { name: "resourceLoadingFailed" } }, event: "ERROR_RESOURCE" },
  { message: event("gameClosing"), event: "GAME_CLOSING" },
  { message: state("FreeGamesSpinning", { balance: null }), event: 'SPIN {"totalBet":0}' },
  { message: state("SomethingNew", { balance: 900 }), event: "CREDITS_UPDATE 900" },

  { message: state("Spinning", { balance: "900" }), event: undefined },
  { message: { viewdata: { VDT_BASE_BETS: "1,2,5" } }, event: undefined },
  { message: { viewdata: { VDT_RULES: { VDR_VR_START: "on" } } }, event: undefined },
  { message: event("coreAreaChanged", { coreAreaX: 5 }), event: undefined },
  { message: event("somethingNew"), event: undefined },
  { message: event("constructor"), event: undefined },
  { message: "no JSON", event: undefined },
  { message: "null", event: undefined },
])("$message leads to $event", ({ message, event }) => {
  // The whole list is compared, so a case also fails if a second event or a post comes along.
  expect(putGameIntoFrame({ uiType: "branded" }).say(message)).toEqual(event ? [event] : []);
});
