/*
 * Checks which files the native player hands to the audio plugin and which sounds it stops. A fake
 * bridge notes both and keeps the player's listener, so that the test can report a sound as ended.
 * The player remembers folders and sounding ids between calls, so their order counts.
 */
import { afterEach, expect, it, vi } from "vitest";
import { installFakeBridge } from "../fake-bridge.ts";
import { nativeSoundPlayer as player } from "./native-sound-player.ts";

afterEach(() => vi.unstubAllGlobals());

it("plays a game's sounds from its folder only, and silences all that still sound when it is left", () => {
  const free: ((id: string) => void)[] = [];
  const played: string[] = [];
  const stopped: string[] = [];
  const noop = () => {};
  installFakeBridge({
    audio: {
      play: (id, file) => played.push(`${id} ${file}`),
      stop: (id) => stopped.push(id),
      onfree: (listener) => free.push(listener),
      setVolume: noop,
      pause: noop,
      resume: noop,
      mute: noop,
      unmute: noop,
    },
  });
  player.initialize(true);
  // No game folder is set yet, so this sound is dropped.
  player.playGameSound("early", "reel.mp3", { volume: 1 });
  player.setLocalGamePath("file:///data/games/1_GVID_2");
  player.setGameSoundsPath("sounds/");
  player.playGameSound(1, "reel.mp3", { volume: 1 });
  player.playGameSound(2, "win.mp3", { volume: 1 });
  // The ".." in the key gets it refused, though a folder is set.
  player.playGameSound(3, "../../2_GVID_3/win.mp3", { volume: 1 });
  expect(played).toEqual([
    "game-1 file:///data/games/1_GVID_2/sounds/reel.mp3",
    "game-2 file:///data/games/1_GVID_2/sounds/win.mp3",
  ]);
  // Once reported as ended, game-2 leaves the player's set, and only game-1 is left to stop.
  for (const listener of free) listener("game-2");
  player.stopAllGameSounds();
  expect(stopped).toEqual(["game-1"]);
});
