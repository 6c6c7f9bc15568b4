/** The game's sounds. On a phone the app's own player plays them, which is quicker there than a page's. */
import type { SlotSoundName } from "../slot-sounds.ts";
import { fileAddress, visit } from "./package.ts";

/** In seconds: where the music goes back to, and from where. */
const LOOP = { from: 8, end: 16 };
const FADE_OUT = 0.6;

interface Player {
  play(name: SlotSoundName): void;
  stopMusic(): void;
}

/** The app's player, which takes its commands as messages. */
function createAppPlayer(): Player {
  const send = (command: object) => window.parent.postMessage(`SPSP->${JSON.stringify(command)}`, "*");
  send({ action: "setup", url: fileAddress("") });
  return {
    play(name) {
      const loop = name === "music" && { loop: true, restartpos: LOOP.from, endpos: LOOP.end };
      send({ action: "play", id: name, key: `${name}.wav`, volume: 1, ...loop });
    },
    stopMusic: () => send({ action: "stop", id: "music", fadeout: FADE_OUT }),
  };
}

function createPagePlayer(): Player {
  const context = new AudioContext();
  const recordings = new Map<SlotSoundName, AudioBuffer>();
  let music: { source: AudioBufferSourceNode; volume: GainNode } | undefined;

  async function recordingOf(name: SlotSoundName) {
    const response = await fetch(fileAddress(`${name}.wav`));
    const recording = await context.decodeAudioData(await response.arrayBuffer());
    recordings.set(name, recording);
    return recording;
  }

  return {
    async play(name) {
      // A browser lets nothing sound before the first touch, and what comes too late fits nothing any more.
      if (context.state !== "running") return void context.resume();
      const askedAt = context.currentTime;
      const buffer = recordings.get(name) ?? (await recordingOf(name).catch(() => undefined));
      if (!buffer || (name !== "music" && context.currentTime > askedAt + 0.3)) return;
      const source = new AudioBufferSourceNode(context, { buffer, loopStart: LOOP.from, loopEnd: LOOP.end });
      const volume = new GainNode(context);
      source.connect(volume).connect(context.destination);
      source.start();
      if (name !== "music") return;
      source.loop = true;
      music = { source, volume };
    },
    stopMusic() {
      music?.volume.gain.setTargetAtTime(0, context.currentTime, FADE_OUT / 4);
      music?.source.stop(context.currentTime + FADE_OUT);
      music = undefined;
    },
  };
}

let player: Player | undefined;
const getPlayer = () => {
  player ??= location.protocol === "file:" ? createAppPlayer() : createPagePlayer();
  return player;
};

const isOn = { effects: visit.isSoundOn, music: visit.isSoundOn };
let isMusicWanted = false;

/** In milliseconds. */
const SAME_MOMENT = 40;
const playedAt = new Map<SlotSoundName, number>();

/** Five reels that stop together sound like one, and not five times as loud. */
export function playSound(name: Exclude<SlotSoundName, "music">) {
  const now = performance.now();
  if (!isOn.effects || now < (playedAt.get(name) ?? 0) + SAME_MOMENT) return;
  playedAt.set(name, now);
  getPlayer().play(name);
}

/** It goes on until it's no more wanted. */
export function wantMusic(isWanted: boolean) {
  const before = isMusicWanted && isOn.music;
  isMusicWanted = isWanted;
  followMusic(before);
}

export function switchSound(kind: keyof typeof isOn, value: boolean) {
  const before = isMusicWanted && isOn.music;
  isOn[kind] = value;
  followMusic(before);
}

function followMusic(before: boolean) {
  const now = isMusicWanted && isOn.music;
  if (now && !before) getPlayer().play("music");
  if (before && !now) getPlayer().stopMusic();
}
