/**
 * The game packages on a phone or tablet. Each game has a folder named after its id and its build;
 * while one is on its way, its archive lies in a download folder of its own.
 */
import { formatBytesToMegabytes } from "#core/i18n/formats.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import { Emitter } from "#core/utils/emitter.ts";
import { PromiseQueue } from "#core/utils/promise-queue.ts";
import type { OnProgress } from "../bridge.ts";
import { DeviceFiles } from "../files/device-files.ts";
import { DirectoryNames, GAMES_FOLDER } from "../files/directory-names.ts";
import { FileDownloader } from "../files/file-downloader.ts";
import type { DirectoryEntry, Entry } from "../files/file-entries.ts";
import { Unzipper } from "../files/unzipper.ts";
import type { GameFileEvents, GameFiles } from "./local-game-files.ts";
import type { LocalGameVersion } from "./local-game-records.ts";

const PROGRESS_INTERVAL_MS = 330;

interface GameFolder {
  gameId: number;
  entry: Entry;
}

const events = new Emitter<GameFileEvents>();
let gamesDirectory: DirectoryEntry | undefined;
/** What the player has asked for, by game id. Whoever installs such a game again waits until the old one is gone. */
const deletions = new Map<number, Promise<void>>();

/** Without a data directory the device can't keep games, but everything else works. */
async function initialize() {
  const dataDirectory = DeviceFiles.getDataDirectory();
  if (!dataDirectory) return;
  gamesDirectory = await DeviceFiles.getDirectory(dataDirectory, DirectoryNames.GAMES_DIRECTORY_NAME, {
    create: true,
  });
  LocalStore.setString(GAMES_FOLDER, gamesDirectory.toURL());
}

async function listGames(): Promise<GameFolder[]> {
  const entries = gamesDirectory ? await DeviceFiles.listEntries(gamesDirectory) : [];
  return entries.flatMap((entry) => {
    const gameId = Number.parseInt(entry.name, 10);
    return entry.isDirectory && gameId ? [{ gameId, entry }] : [];
  });
}

/** "123_GVID_4567" is named after a build's id, the older "123_7" after its revision. */
async function getVersions() {
  const versions: Record<number, LocalGameVersion> = {};
  for (const { gameId, entry } of await listGames()) {
    const [, kind, number] = /^\d+_(GVID_)?(\d+)/.exec(entry.name) ?? [];
    if (number === undefined) continue;
    const key = kind ? "gameVersionId" : "revisionNumber";
    versions[gameId] = { folderName: entry.name, [key]: Number(number) };
  }
  return versions;
}

async function removePreviousVersions(gameId: number) {
  await deletions.get(gameId);
  const folders = (await listGames()).filter((folder) => folder.gameId === gameId);
  await Promise.all(folders.map(({ entry }) => DeviceFiles.removeEntryRecursively(entry)));
}

const getFolderName = (gameId: number, gameVersionId: number) => `${gameId}_GVID_${gameVersionId}`;
const getPath = (folderName: string) =>
  `${DeviceFiles.getDataDirectoryPath()}${DirectoryNames.GAMES_DIRECTORY_NAME}/${folderName}`;

const getDownloadsPath = (gameId: number) => `${DirectoryNames.DOWNLOADS_DIRECTORY_NAME}/${gameId}`;
const getArchivePath = (gameId: number, gameVersionId: number) =>
  `${DeviceFiles.getDataDirectoryPath()}${getDownloadsPath(gameId)}/${getFolderName(gameId, gameVersionId)}.zip`;

async function openDownloadsDirectory(gameId: number, options: { create?: boolean }) {
  const dataDirectory = DeviceFiles.getDataDirectory();
  if (!dataDirectory) throw new Error("There is no place for games on this device");
  return DeviceFiles.getDirectory(dataDirectory, getDownloadsPath(gameId), options);
}

async function deleteDownloadsDirectory(gameId: number) {
  try {
    await DeviceFiles.removeEntryRecursively(await openDownloadsDirectory(gameId, {}));
  } catch {
    // There was none, or the next download writes over it.
  }
}

/** The platform reports far more often than a card can show, and not every server tells the size. */
function reportPercent(transfer: "download" | "unzip", gameId: number): OnProgress {
  let lastReport = Date.now();
  return ({ loaded, total }) => {
    const now = Date.now();
    if (!total || now < lastReport + PROGRESS_INTERVAL_MS) return;
    lastReport = now;
    events.emit(`${transfer}:${gameId}`, Math.round((loaded / total) * 100));
  };
}

function download(gameId: number, gameVersionId: number, url: string) {
  const report = reportPercent("download", gameId);
  let isSizeTold = false;
  return FileDownloader.downloadFile(url, getArchivePath(gameId, gameVersionId), (progress) => {
    if (!isSizeTold) events.emit(`totalSize:${gameId}`, formatBytesToMegabytes(progress.total));
    isSizeTold = true;
    report(progress);
  });
}

async function unzip(gameId: number, gameVersionId: number) {
  const folderName = getFolderName(gameId, gameVersionId);
  const archivePath = getArchivePath(gameId, gameVersionId);
  await Unzipper.unzipFile(archivePath, getPath(folderName), gameId, reportPercent("unzip", gameId));
  await deleteDownloadsDirectory(gameId);
  // The game needn't wait for its size.
  listGames()
    .then((folders) => folders.filter(({ entry }) => entry.name === folderName).map(measure))
    .catch(() => {});
  return folderName;
}

/** Who waits for the size of a folder that can't be read hears of that too. */
async function measure({ gameId, entry }: GameFolder) {
  const fileSize = await DeviceFiles.getEntrySize(entry).catch(() => undefined);
  events.emit("READ_GAME_FILE_SIZE", { gameId, fileSize });
}

/** One folder after the other. */
const work = new PromiseQueue(1);
/** Folders whose size nobody knows yet, by their names. */
const unmeasured = new Map<string, GameFolder>();

/** Each queues up when the one before is done, so that the player's deletions needn't wait for them all. */
async function measureAll() {
  for (const [name, folder] of unmeasured) {
    await work.enqueue(name, async () => {
      if (unmeasured.delete(name)) await measure(folder);
    });
  }
}

const remove = ({ gameId, entry }: GameFolder) =>
  work.enqueue(entry.name, async () => {
    await DeviceFiles.removeEntryRecursively(entry);
    unmeasured.delete(entry.name);
    events.emit("DELETE_GAME", gameId);
  });

/** One that can't be removed doesn't keep the others. */
async function removeGames(gameIds: readonly number[]) {
  const folders = (await listGames()).filter(({ gameId }) => gameIds.includes(gameId));
  // A cut-off update leaves a game without a folder, which is as good as deleted.
  for (const gameId of gameIds) {
    if (!folders.some((folder) => folder.gameId === gameId)) events.emit("DELETE_GAME", gameId);
  }
  const outcomes = await Promise.allSettled(folders.map(remove));
  for (const outcome of outcomes) if (outcome.status === "rejected") throw outcome.reason;
}

function deleteGames(gameIds: readonly number[]) {
  const deletion = removeGames(gameIds);
  const end = deletion.catch(() => {});
  for (const gameId of gameIds) deletions.set(gameId, end);
  return deletion;
}

async function getUnavailableGameIdsAndReadFileSizes(
  listedGameIds: readonly number[],
  measuredGameIds: readonly number[],
) {
  const folders = await listGames();
  for (const folder of folders) {
    if (!measuredGameIds.includes(folder.gameId)) unmeasured.set(folder.entry.name, folder);
  }
  measureAll();
  const gameIds = new Set(folders.map(({ gameId }) => gameId));
  return [...gameIds].filter((gameId) => !listedGameIds.includes(gameId));
}

export const nativeGameFiles: GameFiles = {
  initialize,
  getVersions,
  removePreviousVersions,
  createDownloadsDirectory: async (gameId) => void (await openDownloadsDirectory(gameId, { create: true })),
  deleteDownloadsDirectory,
  download,
  abortDownload: FileDownloader.abortFileDownload,
  unzip,
  getUrl: ({ gameDirectoryName }) => `${gamesDirectory?.toURL()}${gameDirectoryName}`,
  getPath,
  getUnavailableGameIdsAndReadFileSizes,
  deleteGames,
  abortReadFileSizes: () => unmeasured.clear(),
  on: events.on,
  off: events.off,
};
