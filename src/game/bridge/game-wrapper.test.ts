// @vitest-environment jsdom
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { SoundPlayer } from "#device/sound/sound-player.ts";
import { chooseAdapter } from "./choose-adapter.ts";
import { putGameIntoFrame } from "./game-fixture.ts";
import { GameWrapper } from "./game-wrapper.ts";

// The wait before `GAME_CLOSE` can then be stepped through to the millisecond.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const post = (data: string, source: Window | null) =>
  window.dispatchEvent(new MessageEvent("message", { data, source }));

it("listens to its game's frame and what lies in it, and to nobody else", () => {
  const { frame, hear } = putGameIntoFrame();
  // A frame within the game's frame, as opposed to the stranger, which lies beside it.
  const inner = frame.document.body.appendChild(frame.document.createElement("iframe"));
  const stranger = document.body.appendChild(document.createElement("iframe"));
  const playGameSound = vi.spyOn(SoundPlayer, "stop");

  for (const source of [window, stranger.contentWindow, null]) {
    expect(hear(() => post("BALANCE:999999", source))).toEqual([]);
    // Sound commands take the same way in as game messages, so they are tried from the wrong
    // windows too.
    post('SPSP->{"action":"stop","id":1}', source);
  }
  expect(playGameSound).not.toHaveBeenCalled();
  expect(hear(() => post("BALANCE:7", inner.contentWindow))).toEqual(["CREDITS_UPDATE 7"]);
  // After its message the inner window is the one that the wrapper talks to.
  expect(GameWrapper.getContentWindow()).toBe(inner.contentWindow);
});

it("gives the game time to close, and hears nothing of it after that", () => {
  const { say, hear } = putGameIntoFrame();
  // `doStop` is handed over without its object, so it has to work without `this`.
  expect(hear(GameWrapper.doStop)).toEqual(["< doStop"]);
  expect(say("BALANCE:7")).toEqual([]);
  // Silent up to 499 milliseconds; the next one brings the event.
  expect(hear(() => vi.advanceTimersByTime(499))).toEqual([]);
  expect(hear(() => vi.advanceTimersByTime(1))).toEqual(["GAME_CLOSE"]);
  // A second stop of the same game tells it nothing.
  expect(hear(GameWrapper.doStop)).toEqual([]);

  const next = putGameIntoFrame();
  GameWrapper.removeMessageListener();
  expect(next.say("BALANCE:7")).toEqual([]);
});

it("sends only bets that the player may make, and keeps them for the next game", () => {
  const { hear } = putGameIntoFrame();
  // The limit is 1000 at the start, so 1001 is one too many.
  expect(hear(() => [0, -5, 1001].forEach((bet) => void GameWrapper.setBet(bet)))).toEqual([]);
  GameWrapper.setMaxBet(0);
  GameWrapper.setMaxBet(2000);
  // The same bet that was refused passes once the limit is 2000.
  expect(hear(() => GameWrapper.setBet(1001))).toEqual(["< BET:1001,SILENT"]);
  expect(localStorage.getItem("GAME_LAST_BET")).toBe("1001");
});

it("keeps to limits that come while the game is on its way", () => {
  const { say } = putGameIntoFrame({ uiType: "branded" });
  GameWrapper.setMaxBet(2000);
  GameWrapper.setMinBet(20);
  GameWrapper.setImplementation(chooseAdapter("branded", "brassmoor"));
  // The limits were changed before this adapter was set, yet it sends 20 and 2000 and not the 10
  // and 1000 of the start. The second message is skipped.
  const [minBet, , maxBet] = say({ state: { name: "Init" } }, { state: { name: "BeforeSpin" } });
  expect(minBet).toContain('"overrideMinbet","value":20');
  expect(maxBet).toContain('"overrideMaxbet","value":2000');
});

it("plays the game's sounds with the device's player", () => {
  const { say } = putGameIntoFrame();
  GameWrapper.setBaseDir("file:///games/7/");
  const setPath = vi.spyOn(SoundPlayer, "setGameSoundsPath").mockReturnValue();
  const play = vi.spyOn(SoundPlayer, "playGameSound").mockReturnValue();
  const sound = { action: "play", id: 1, key: "win.mp3", volume: 0.5, startpos: 0, restartpos: 2 };
  // Of the three play commands the last has an object for a key and is not played.
  for (const command of [
    { action: "setup", url: "file:///games/7/sounds" },
    sound,
    { ...sound, startpos: 1.5, endpos: 4, loop: true },
    { ...sound, key: { name: "win.mp3" } },
  ]) {
    say(`SPSP->${JSON.stringify(command)}`);
  }
  // Neither broken JSON nor null adds a call to those counted below.
  say("SPSP->{broken", "SPSP->null");
  // The path is handed on relative to the base directory.
  expect(setPath.mock.calls).toEqual([["sounds"]]);
  // The plain sound drops its start of 0 and its `restartpos`; the looping one passes on both
  // positions and its end.
  expect(play.mock.calls.map(([, , options]) => options)).toEqual([
    { volume: 0.5 },
    { volume: 0.5, startTime: 1.5, restartTime: 2, endTime: 4 },
  ]);
});
