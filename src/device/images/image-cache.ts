/** Keeps the server's pictures on the device, so that each is fetched once and shows at once the next time. */
import { DeviceFiles } from "../files/device-files.ts";
import { DirectoryNames } from "../files/directory-names.ts";
import { FileDownloader } from "../files/file-downloader.ts";
import { selectByPlatform } from "../platform/platform-switch.ts";
import { loadPicture } from "./load-picture.ts";

/** Settles with the address of the copy. */
type Keep = (url: string, cachePath: string) => Promise<string>;

/** A folder for each thing holds its one picture, named by its address: so a new picture replaces the old one. */
const keepOnDevice: Keep = async (url, cachePath) => {
  const dataDirectory = DeviceFiles.getDataDirectory();
  if (!dataDirectory) return url;
  const folder = `${DirectoryNames.IMAGE_CACHE_DIRECTORY_NAME}/${toFileName(cachePath)}`;
  const directory = await DeviceFiles.getDirectory(dataDirectory, folder, { create: true });
  const kept = await DeviceFiles.listEntries(directory);
  const name = toFileName(url);
  const copy = kept.find((entry) => entry.name === name);
  if (copy) return copy.toURL();

  await Promise.all(kept.map(DeviceFiles.removeEntryRecursively));
  // A download that is cut off must not pass for the picture at the next start.
  const unfinished = `${name}.part`;
  await FileDownloader.downloadFile(url, `${DeviceFiles.getDataDirectoryPath()}${folder}/${unfinished}`);
  const file = await DeviceFiles.getFile(directory, unfinished, {});
  return (await DeviceFiles.renameFile(directory, file, name)).toURL();
};

/** The end of an address tells pictures apart. No character in it leads out of the folder. */
const toFileName = (text: string) => text.replace(/[^\w.-]+/g, "_").slice(-100);

/** A browser keeps pictures by itself; what's left is to know when one has arrived. */
const loadInBrowser: Keep = async (url) => {
  await loadPicture(url);
  return url;
};

const keep = selectByPlatform(keepOnDevice, loadInBrowser, loadInBrowser);

interface Copy {
  fetching: Promise<string>;
  address?: string;
}

const copies = new Map<string, Copy>();
const keyOf = (url: string, cachePath: string) => `${cachePath} ${url}`;

/** The address of a copy that is known to be there. */
export const findCachedUrl = (url: string, cachePath: string) => copies.get(keyOf(url, cachePath))?.address;

/** Fetches the picture unless there is a copy, once for all who ask. After a failure the next one tries again. */
export async function cacheImage(url: string, cachePath: string) {
  const key = keyOf(url, cachePath);
  const copy = copies.get(key) ?? { fetching: keep(url, cachePath) };
  copies.set(key, copy);
  try {
    copy.address = await copy.fetching;
  } catch (error) {
    copies.delete(key);
    throw error;
  }
}

export const ImagePreloader = {
  /** Nobody waits for it. A picture that doesn't come is asked for again when it is shown. */
  preload(url: string, cachePath: string) {
    cacheImage(url, cachePath).catch(() => {});
  },
};
