/** Pretends to install games, at the pace of a good network, so that a desktop browser shows what a phone would. */
import { deviceKey, LocalStore } from "#core/storage/local-store.ts";
import { Emitter } from "#core/utils/emitter.ts";
import { isNumber, isOptional, isRecordWith, isTableOf, isText } from "#core/utils/shapes.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import { browserGameFiles } from "./browser-game-files.ts";
import type { GameFileEvents, GameFiles } from "./local-game-files.ts";
import type { LocalGameVersion } from "./local-game-records.ts";

/**
 * The length of a download and of an unzip, each. The quarters come after 250, 500 and 750 ms.
 */
const TRANSFER_MS = 1000;
/** No game exists with it. */
const UNAVAILABLE_GAME_ID = -1;

/** What this build pretends to have installed, by game id. */
const DEVELOPMENT_INSTALLED_VERSIONS = deviceKey(
  "DEVELOPMENT_INSTALLED_VERSIONS",
  isTableOf(
    isRecordWith<LocalGameVersion>({
      folderName: isText,
      gameVersionId: isOptional(isNumber),
      revisionNumber: isOptional(isNumber),
    }),
  ),
);

const events = new Emitter<GameFileEvents>();
/**
 * By address, since that is all abortDownload is given. An entry lives only as long as its
 * download.
 */
const cancelDownload = new Map<string, () => void>();
/**
 * Replaced on each change and never altered in place, because getVersions hands out this very
 * object.
 */
let installed: Record<string, LocalGameVersion> = {};

const save = () => LocalStore.setObject(DEVELOPMENT_INSTALLED_VERSIONS, installed);
const tell = (text: string) => console.log(`[Local Game] ${text}`);

/**
 * Between 2 and 20 million bytes, new on each call, so a game's size changes when it is measured
 * again.
 */
const inventSize = (gameId: number) =>
  events.emit("READ_GAME_FILE_SIZE", {
    gameId,
    fileSize: Math.round(18_000_000 * Math.random() + 2_000_000),
  });

/**
 * Gives back the timers, so that a download can stop the quarters still to come.
 */
const passQuarters = (transfer: "download" | "unzip", gameId: number) =>
  [25, 50, 75].map((percent) =>
    setTimeout(() => events.emit(`${transfer}:${gameId}`, percent), (TRANSFER_MS * percent) / 100),
  );

/**
 * What isn't overridden comes from the browser's version, such as the address a game runs from.
 * The spread must stay first, or its empty on and off would win.
 */
export const developmentGameFiles: GameFiles = {
  ...browserGameFiles,
  on: events.on,
  off: events.off,

  async initialize() {
    tell("initialize");
    installed = LocalStore.getObject(DEVELOPMENT_INSTALLED_VERSIONS, {});
  },
  async getVersions() {
    tell("get versions");
    return installed;
  },
  removePreviousVersions: async (gameId) => tell(`remove previous versions of game ${gameId}`),
  createDownloadsDirectory: async (gameId) => tell(`create download directory of game ${gameId}`),
  deleteDownloadsDirectory: async (gameId) => tell(`delete download directory of game ${gameId}`),

  // Tells a size at once, 0 percent after 100 ms, then the quarters, and settles after a second.
  download(gameId, gameVersionId, url) {
    tell(`download of game ${gameId}`);
    inventSize(gameId);
    return new Promise((resolve, reject) => {
      const begin = () => {
        events.emit(`download:${gameId}`, 0);
        events.emit(`totalSize:${gameId}`, 5.56);
      };
      const finish = () => {
        resolve();
        installed = { ...installed, [gameId]: { folderName: "path", gameVersionId } };
        save();
        cancelDownload.delete(url);
      };
      const timers = [
        setTimeout(begin, 100),
        ...passQuarters("download", gameId),
        setTimeout(finish, TRANSFER_MS),
      ];
      // With the timers cleared, finish can't record the game as installed after the rejection.
      cancelDownload.set(url, () => {
        timers.forEach(clearTimeout);
        reject(new UserCancelledError());
      });
    });
  },
  abortDownload(url) {
    tell(`abort download of url ${url}`);
    // Does nothing for a download that has ended, as its entry is gone.
    cancelDownload.get(url)?.();
    cancelDownload.delete(url);
  },
  unzip(gameId) {
    tell(`unzip of game ${gameId}`);
    events.emit(`unzip:${gameId}`, 0);
    passQuarters("unzip", gameId);
    return new Promise((resolve) => setTimeout(() => resolve(""), TRANSFER_MS));
  },

  // The sizes arrive a second apart: that of the unavailable game after one second, that of the
  // first installed game after two.
  async getUnavailableGameIdsAndReadFileSizes() {
    const gameIds = [UNAVAILABLE_GAME_ID, ...Object.keys(installed).map(Number)];
    gameIds.forEach((gameId, place) => {
      setTimeout(() => inventSize(gameId), 1000 * (place + 1));
    });
    return [UNAVAILABLE_GAME_ID];
  },
  async deleteGames(gameIds) {
    // The keys of the table are text, so the ids must be too, or none would match.
    const deleted = gameIds.map(String);
    installed = Object.fromEntries(Object.entries(installed).filter(([gameId]) => !deleted.includes(gameId)));
    save();
    // The record goes at once but the news a second later, which leaves time to see the loader in
    // the row.
    for (const gameId of gameIds) setTimeout(() => events.emit("DELETE_GAME", gameId), 1000);
  },
};
