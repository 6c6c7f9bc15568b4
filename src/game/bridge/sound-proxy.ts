/** Lets games on phones and tablets play their sounds with the device's player, which keeps better time than the page. */
import { SoundPlayer } from "#device/sound/sound-player.ts";

const PREFIX = "SPSP->";

/** Positions are in seconds. */
type SoundCommand =
  | { action: "setup"; url: string }
  | {
      action: "play";
      id: string | number;
      key: string;
      volume: number;
      pan?: number;
      startpos?: number;
      endpos?: number;
      loop?: boolean;
      restartpos?: number;
    }
  | { action: "stop"; id: string | number; fadeout?: number }
  | { action: "volume"; id: string | number; volume: number };

export const isSoundMessage = (data: unknown): data is string =>
  typeof data === "string" && data.startsWith(PREFIX);

/** `baseDir` is the folder of the game's package. A broken command is the game's own affair: it stays silent. */
export function playSoundMessage(message: string, baseDir: string) {
  try {
    execute(JSON.parse(message.slice(PREFIX.length)), baseDir);
  } catch {}
}

function execute(command: SoundCommand, baseDir: string) {
  switch (command.action) {
    case "setup":
      return SoundPlayer.setGameSoundsPath(command.url.replace(baseDir, ""));
    case "play": {
      const { id, key, volume, pan, startpos = 0, endpos = 0, loop, restartpos = -1 } = command;
      return SoundPlayer.playGameSound(id, key, {
        volume,
        pan,
        ...(startpos > 0 && { startTime: startpos }),
        ...(loop && restartpos >= 0 && { restartTime: restartpos }),
        ...(endpos > 0 && { endTime: endpos }),
      });
    }
    case "stop":
      return SoundPlayer.stop(command.id, command.fadeout);
    case "volume":
      return SoundPlayer.setVolume(command.id, command.volume);
  }
}
