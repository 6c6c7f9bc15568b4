/** Lets games on phones and tablets play their sounds with the device's player, which keeps better time than the page. */
import {
  isBoolean,
  isEither,
  isNumber,
  isOneOf,
  isOptional,
  isRecordWith,
  isText,
} from "#core/utils/shapes.ts";
import { SoundPlayer } from "#device/sound/sound-player.ts";
import { parseMessage } from "./parse-message.ts";

const PREFIX = "SPSP->";

export const isSoundMessage = (data: unknown): data is string =>
  typeof data === "string" && data.startsWith(PREFIX);

/** The game names its sounds by ids of its own. */
const isId = isEither(isText, isNumber);

const isSetup = isRecordWith({ action: isOneOf("setup"), url: isText });
/** Positions are in seconds. */
const isPlay = isRecordWith({
  action: isOneOf("play"),
  id: isId,
  key: isText,
  volume: isNumber,
  pan: isOptional(isNumber),
  startpos: isOptional(isNumber),
  endpos: isOptional(isNumber),
  loop: isOptional(isBoolean),
  restartpos: isOptional(isNumber),
});
const isStop = isRecordWith({ action: isOneOf("stop"), id: isId, fadeout: isOptional(isNumber) });
const isVolume = isRecordWith({ action: isOneOf("volume"), id: isId, volume: isNumber });

/** `baseDir` is the folder of the game's package. A broken command is the game's own affair: it stays silent. */
export function playSoundMessage(message: string, baseDir: string) {
  const command = parseMessage(message.slice(PREFIX.length));
  if (isSetup(command)) {
    SoundPlayer.setGameSoundsPath(command.url.replace(baseDir, ""));
  } else if (isPlay(command)) {
    const { id, key, volume, pan, startpos = 0, endpos = 0, loop, restartpos = -1 } = command;
    SoundPlayer.playGameSound(id, key, {
      volume,
      pan,
      ...(startpos > 0 && { startTime: startpos }),
      ...(loop && restartpos >= 0 && { restartTime: restartpos }),
      ...(endpos > 0 && { endTime: endpos }),
    });
  } else if (isStop(command)) {
    SoundPlayer.stop(command.id, command.fadeout);
  } else if (isVolume(command)) {
    SoundPlayer.setVolume(command.id, command.volume);
  }
}
