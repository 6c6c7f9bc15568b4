/** The app's data directory on a phone or tablet, and the operations on its files as promises. */
import { devicePlugins } from "../bridge.ts";
import { deviceEvents } from "../device-events.ts";
import { selectByPlatform } from "../platform/platform-switch.ts";
import {
  type DirectoryEntry,
  type Entry,
  type FileEntry,
  type FileError,
  type FileOptions,
  type FileWriter,
  PATH_EXISTS,
} from "./file-entries.ts";

let dataDirectory: { path: string; entry: DirectoryEntry } | undefined;

/** Without a data directory the app still starts: it only can't keep games and pictures. */
async function openDataDirectory() {
  const { files } = devicePlugins();
  for (const path of [files.externalDataDirectory, files.dataDirectory]) {
    if (!path) continue;
    try {
      const entry = await new Promise<DirectoryEntry>((resolve, reject) =>
        files.resolveDirectory(path, resolve, reject),
      );
      dataDirectory = { path, entry };
      // Keeps the pictures of the app out of the player's gallery.
      getFile(entry, ".nomedia", { create: true }).catch(() => {});
      // Earlier versions have kept the server's answers there.
      getDirectory(entry, "cache/api", {})
        .then(removeEntryRecursively)
        .catch(() => {});
      return;
    } catch (error) {
      deviceEvents.emit("ERROR", error);
    }
  }
}

const noDataDirectory = async () => {};

/** Once, before anybody asks for a file. */
export const initializeDeviceFiles = selectByPlatform(openDataDirectory, noDataDirectory, noDataDirectory);

/** The options go to the file system as they are. */
const getFile = (directory: DirectoryEntry, name: string, options: FileOptions) =>
  new Promise<FileEntry>((resolve, reject) => directory.getFile(name, options, resolve, reject));

const openDirectory = (parent: DirectoryEntry, path: string, options: FileOptions) =>
  new Promise<DirectoryEntry>((resolve, reject) => parent.getDirectory(path, options, resolve, reject));

/** With `create`, every missing directory on the way is made. */
async function getDirectory(parent: DirectoryEntry, path: string, options: FileOptions) {
  if (!options.create) return openDirectory(parent, path, options);
  let directory = parent;
  for (const name of path.split("/")) {
    directory = await openDirectory(directory, name, { create: true }).catch((error: FileError) => {
      if (error.code !== PATH_EXISTS) throw error;
      return openDirectory(directory, name, {});
    });
  }
  return directory;
}

/** Nothing, when the file is there but can't be read. */
async function readTextFile(directory: DirectoryEntry, name: string, options: FileOptions) {
  const entry = await getFile(directory, name, options);
  const file = await new Promise<Blob>((resolve, reject) => entry.file(resolve, reject));
  return file.text().catch(() => undefined);
}

/** Replaces what the file holds. */
async function writeTextFile(directory: DirectoryEntry, name: string, options: FileOptions, text: string) {
  const entry = await getFile(directory, name, options);
  const writer = await new Promise<FileWriter>((resolve, reject) => entry.createWriter(resolve, reject));
  const step = (start: () => void) =>
    new Promise<void>((resolve, reject) => {
      writer.onwriteend = resolve;
      writer.onerror = reject;
      start();
    });
  // A shorter text would keep the end of the longer one before it.
  await step(() => writer.truncate(0));
  await step(() => writer.write(new Blob([text])));
}

const renameFile = (directory: DirectoryEntry, file: FileEntry, newName: string) =>
  new Promise<FileEntry>((resolve, reject) => file.moveTo(directory, newName, resolve, reject));

const listEntries = (directory: DirectoryEntry) =>
  new Promise<Entry[]>((resolve, reject) => directory.createReader().readEntries(resolve, reject));

const removeEntryRecursively = (entry: Entry) =>
  new Promise<void>((resolve, reject) => entry.removeRecursively(resolve, reject));

/** In bytes, with everything below a directory. */
async function getEntrySize(entry: Entry): Promise<number> {
  if (entry.isFile) {
    return new Promise((resolve, reject) => entry.getMetadata(({ size }) => resolve(size), reject));
  }
  if (!entry.isDirectory) return 0;
  const sizes = await Promise.all((await listEntries(entry)).map(getEntrySize));
  return sizes.reduce((sum, size) => sum + size, 0);
}

export const DeviceFiles = {
  /** Ends with a separator, so that a folder's name can follow. */
  getDataDirectoryPath: () => dataDirectory?.path ?? "",
  getDataDirectory: () => dataDirectory?.entry,
  getDirectory,
  getFile,
  readTextFile,
  writeTextFile,
  renameFile,
  listEntries,
  removeEntryRecursively,
  getEntrySize,
};
