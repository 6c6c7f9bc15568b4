/** Unpacks zip files on the device. */
import { devicePlugins, type OnProgress } from "../bridge.ts";
import { deviceEvents } from "../device-events.ts";

/**
 * Carries the game's id, so that whoever catches it can tell which installation failed.
 */
export class UnzipError extends Error {
  override name = "UnzipError";
  readonly gameId: number;

  constructor(reason: unknown, gameId: number) {
    // An Error gives its message, "disk full" stays as it is, and a missing reason gives an empty
    // message instead of "undefined".
    super(reason instanceof Error ? reason.message : String(reason ?? ""));
    this.gameId = gameId;
  }
}

/** Tries the second unpacker when the first is missing or fails. Rejects with nothing but an `UnzipError`. */
async function unzipFile(archivePath: string, targetPath: string, gameId: number, onProgress: OnProgress) {
  // The first failure is dropped here; `unzip` has already reported it as an event if the plugin
  // ran. Only the second unpacker's reason reaches the caller.
  try {
    await unzip(archivePath, targetPath, gameId, onProgress);
  } catch {
    await extract(archivePath, targetPath, onProgress).catch((reason) => {
      throw new UnzipError(reason, gameId);
    });
  }
}

const unzip = (archivePath: string, targetPath: string, gameId: number, onProgress: OnProgress) =>
  new Promise<void>((resolve, reject) => {
    const { zip } = devicePlugins();
    // Thrown inside the promise's executor, this becomes a rejection, so a missing plugin leads to
    // the second unpacker without an ERROR event.
    if (!zip) throw new Error("No zip plugin");
    const onDone = (result: number, error?: { message?: string }) => {
      if (result === 0) return resolve();
      const failure = new UnzipError(error?.message, gameId);
      deviceEvents.emit("ERROR", failure);
      reject(failure);
    };
    zip.unzip(archivePath, targetPath, onDone, onProgress);
  });

/**
 * Rejects with the plugin's bare reason; `unzipFile` wraps it.
 */
const extract = (archivePath: string, targetPath: string, onProgress: OnProgress) =>
  new Promise<void>((resolve, reject) => {
    const { archive } = devicePlugins();
    if (!archive) throw new Error("No archive plugin");
    archive.extract(archivePath, targetPath, resolve, reject, onProgress);
  });

export const Unzipper = { unzipFile };
