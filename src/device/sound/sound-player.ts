/** Plays the app's own sounds and, on phones and tablets, those of the installed game that runs. */
import type { AppSoundName } from "#assets/sounds/recipes.ts";
import type { PlayOptions } from "../bridge.ts";
import { selectByPlatform } from "../platform/platform-switch.ts";
import { nativeSoundPlayer } from "./native-sound-player.ts";
import { webSoundPlayer } from "./web-sound-player.ts";

export interface SoundPlayer {
  /** The start screen still shows when the app starts, so it starts muted. */
  initialize(startsMuted: boolean): void;
  playAppSound(name: AppSoundName): void;
  mute(): void;
  unmute(): void;
  pause(): void;
  resume(): void;
  /** The folder of the installed game that is entered. */
  setLocalGamePath(path: string): void;
  /** The game's folder of sounds, relative to the game's own. */
  setGameSoundsPath(path: string): void;
  /** The game names its sounds by ids of its own; the key is the file. */
  playGameSound(id: string | number, key: string, options: PlayOptions): void;
  stop(id: string | number, fadeOut?: number): void;
  setVolume(id: string | number, volume: number): void;
  stopAllGameSounds(): void;
}

export const SoundPlayer = selectByPlatform<SoundPlayer>(nativeSoundPlayer, webSoundPlayer, webSoundPlayer);
