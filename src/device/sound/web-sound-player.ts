/** Plays the app's sounds in a browser. The games play theirs by themselves there. */
import appSounds from "virtual:app-sounds";
import type { AppSoundName } from "#assets/sounds/recipes.ts";
import { FirstScreen } from "#core/start/first-screen.ts";
import type { SoundPlayer } from "./sound-player.ts";

/** Heard so often and so close to the finger that they are fetched before the first touch can sound. */
const TOUCH_SOUNDS: AppSoundName[] = ["button", "button_toggle", "popup"];
/** In seconds: a sound that comes later fits nothing any more. */
const LATEST_START = 0.4;

/** There from the player's first touch on: before it, a browser lets nothing sound. */
let speaker: { context: AudioContext; volume: GainNode } | undefined;
let isMuted = false;
let isPaused = false;
const recordings = new Map<AppSoundName, Promise<AudioBuffer>>();

/** Also brings the sound back when the system has taken it away, as for a phone call. */
function wakeSpeaker() {
  if (!speaker) {
    const context = new AudioContext();
    speaker = { context, volume: new GainNode(context) };
    speaker.volume.connect(context.destination);
    setMuted(isMuted);
  }
  if (!isPaused && speaker.context.state !== "running") speaker.context.resume();
}

function setMuted(value: boolean) {
  isMuted = value;
  // Too short to be heard as fading, and long enough not to click.
  speaker?.volume.gain.setTargetAtTime(isMuted ? 0 : 1, speaker.context.currentTime, 0.02);
}

function fetchRecording(name: AppSoundName) {
  const known = recordings.get(name);
  if (known) return known;
  const fetching = fetch(appSounds[name])
    .then((response) => response.arrayBuffer())
    .then((file) => new OfflineAudioContext(1, 1, 48_000).decodeAudioData(file));
  recordings.set(name, fetching);
  // The next one who wants it tries again.
  fetching.catch(() => recordings.delete(name));
  return fetching;
}

async function play(name: AppSoundName) {
  if (!speaker || isMuted || isPaused) return;
  const { context, volume } = speaker;
  const askedAt = context.currentTime;
  const buffer = await fetchRecording(name);
  if (context.currentTime > askedAt + LATEST_START) return;
  const source = new AudioBufferSourceNode(context, { buffer });
  source.connect(volume);
  source.start();
}

export const webSoundPlayer: SoundPlayer = {
  initialize(startsMuted) {
    isMuted = startsMuted;
    // Before the touched thing itself reacts, so that its sound is heard.
    for (const event of ["pointerup", "keydown"])
      window.addEventListener(event, wakeSpeaker, { capture: true });
    FirstScreen.isThere().then(() => {
      for (const name of TOUCH_SOUNDS) fetchRecording(name).catch(() => {});
    });
  },
  playAppSound(name) {
    // Without its file a sound is missing, and nothing else.
    play(name).catch(() => {});
  },
  mute: () => setMuted(true),
  unmute: () => setMuted(false),
  pause() {
    isPaused = true;
    speaker?.context.suspend();
  },
  resume() {
    isPaused = false;
    speaker?.context.resume();
  },
  setLocalGamePath() {},
  setGameSoundsPath() {},
  playGameSound() {},
  stop() {},
  setVolume() {},
  stopAllGameSounds() {},
};
