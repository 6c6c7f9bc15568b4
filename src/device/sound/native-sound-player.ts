/** Plays through the device's audio plugin, which is quicker and gentler on the battery than a web page's audio. */
import appSounds from "virtual:app-sounds";
import { devicePlugins } from "../bridge.ts";
import type { SoundPlayer } from "./sound-player.ts";

let localGamePath = "";
let gameSoundsPath = "";
let appSoundsPlayed = 0;
const gameSounds = new Set<string>();

/** Without the plugin the app is silent. */
const audio = () => devicePlugins().audio;
const gameSoundId = (id: string | number) => `game-${id}`;

export const nativeSoundPlayer: SoundPlayer = {
  initialize(startsMuted) {
    audio()?.onfree((id) => gameSounds.delete(id));
    if (startsMuted) audio()?.mute();
  },
  playAppSound: (name) => audio()?.play(`app-${appSoundsPlayed++}`, appSounds[name], { volume: 1 }),
  mute: () => audio()?.mute(),
  unmute: () => audio()?.unmute(),
  pause: () => audio()?.pause(),
  resume: () => audio()?.resume(),

  setLocalGamePath(path) {
    localGamePath = path.replace(/\/+$/, "");
  },
  setGameSoundsPath(path) {
    gameSoundsPath = path.replace(/^\/+|\/+$/g, "");
  },
  playGameSound(id, key, options) {
    const file = [localGamePath, gameSoundsPath, key].filter(Boolean).join("/");
    // The game names the file, and it has no business outside its folder.
    if (!localGamePath || file.split("/").includes("..")) return;
    gameSounds.add(gameSoundId(id));
    audio()?.play(gameSoundId(id), file, options);
  },
  stop: (id, fadeOut) => audio()?.stop(gameSoundId(id), fadeOut),
  setVolume: (id, volume) => audio()?.setVolume(gameSoundId(id), volume),
  stopAllGameSounds() {
    for (const id of gameSounds) audio()?.stop(id);
    gameSounds.clear();
  },
};
