/*
 * Tests the web player with fakes for the browser's audio classes, network and window. A file's
 * address serves as its content and travels from fetch through decoding to the source, which notes
 * the sound as played. Clock, network answers and touches are in the tests' hands.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import type { SoundPlayer } from "./sound-player.ts";

let played: string[];
let now: number;
let player: SoundPlayer;
let touch: () => void;
/** What the network gives for a file. */
let fetchFile: (address: string) => Promise<string>;

/** A browser whose sounds are only noted down. */
beforeEach(async () => {
  played = [];
  now = 0;
  fetchFile = async (address) => address;
  class FakeContext {
    state = "running";
    destination = {};
    get currentTime() {
      return now;
    }
    async decodeAudioData(file: string) {
      return file;
    }
    async suspend() {}
    async resume() {}
  }
  class FakeVolume {
    gain = { setTargetAtTime() {} };
    connect() {}
  }
  class FakeSource {
    private readonly file: string;
    constructor(_context: unknown, { buffer }: { buffer: string }) {
      this.file = buffer;
    }
    connect() {}
    start() {
      // An address that contains "sounds/dart-" is noted as "dart", and one of another form in
      // full.
      played.push(/sounds\/(\w+)-/.exec(this.file)?.[1] ?? this.file);
    }
  }
  vi.stubGlobal("AudioContext", FakeContext);
  vi.stubGlobal("OfflineAudioContext", FakeContext);
  vi.stubGlobal("GainNode", FakeVolume);
  vi.stubGlobal("AudioBufferSourceNode", FakeSource);
  vi.stubGlobal("fetch", async (address: string) => ({ arrayBuffer: () => fetchFile(address) }));
  vi.stubGlobal("window", new EventTarget());
  // Speaker, flags and recordings live in the module, so each test needs a fresh import.
  vi.resetModules();
  player = (await import("./web-sound-player.ts")).webSoundPlayer;
  touch = () => window.dispatchEvent(new Event("pointerup"));
});

afterEach(() => vi.unstubAllGlobals());

/**
 * A timeout runs after the pending promise steps, so fetching, decoding and starting are through
 * by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));

it("plays from the first touch on, while it's neither muted nor paused", async () => {
  player.initialize(true);
  player.unmute();
  player.playAppSound("overlay");
  touch();
  // The mute that follows doesn't stop it: the player looks at its flags when it is asked, before
  // it waits for the file.
  player.playAppSound("button");
  player.mute();
  player.playAppSound("popup");
  player.unmute();
  player.pause();
  player.playAppSound("popup");
  player.resume();
  player.playAppSound("error");
  await settle();
  expect(played).toEqual(["button", "error"]);
});

it("stays silent about a file that fails or comes too late, and has it the next time", async () => {
  player.initialize(false);
  touch();
  // A failed fetch is forgotten, so the next call asks the network again.
  fetchFile = () => Promise.reject(new Error("offline"));
  player.playAppSound("dart");
  await settle();
  // The file comes 1 second after the call, later than the 0.4 allowed, so the sound is dropped.
  // Its recording is kept, and the third call plays it without a fetch.
  fetchFile = async (address) => {
    now += 1;
    return address;
  };
  player.playAppSound("dart");
  await settle();
  expect(played).toEqual([]);
  player.playAppSound("dart");
  await settle();
  expect(played).toEqual(["dart"]);
});
