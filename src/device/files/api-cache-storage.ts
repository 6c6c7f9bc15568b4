/** Where the cache of the server's answers lies: in a file on the phones, else in the local storage. */
import type { CacheStorage } from "#core/api/response-cache.ts";
import { deviceKey, LocalStore } from "#core/storage/local-store.ts";
import { PromiseQueue } from "#core/utils/promise-queue.ts";
import { isText } from "#core/utils/shapes.ts";
import { decodeText, encodeText } from "#core/utils/text-codec.ts";
import { selectByPlatform } from "#device/platform/platform-switch.ts";
import { DeviceFiles } from "./device-files.ts";
import { DirectoryNames } from "./directory-names.ts";

const FILE_NAME = "index.txt";

const openFolder = async () => {
  const data = DeviceFiles.getDataDirectory();
  if (!data) throw new Error("The device gives no room for files");
  return DeviceFiles.getDirectory(data, DirectoryNames.API_CACHE_DIRECTORY_NAME, { create: true });
};

/**
 * Saves go through this queue because writing a file takes two steps, emptying it and filling it.
 * Two saves running at once could mix their steps.
 */
const writes = new PromiseQueue(1);
let writeCount = 0;

const inFile: CacheStorage = {
  async load() {
    // With `create`, a first start makes the file instead of failing. A file that can't be read
    // gives undefined, and the fallback text is decoded in its place.
    const text = await DeviceFiles.readTextFile(await openFolder(), FILE_NAME, { create: true });
    return decodeText(text ?? "");
  },
  save(text) {
    // Gives each save a number of its own in the queue, so no two share one.
    writeCount += 1;
    return writes.enqueue(writeCount, async () =>
      DeviceFiles.writeTextFile(await openFolder(), FILE_NAME, { create: true }, encodeText(text)),
    );
  },
};

/** As JSON. */
const CACHE_API = deviceKey("CACHE_API", isText);

const inLocalStorage: CacheStorage = {
  load: async () => LocalStore.getString(CACHE_API, ""),
  save: async (text) => LocalStore.setString(CACHE_API, text),
};

/**
 * In the order native, browser, development: only the native build writes a file.
 */
export const apiCacheStorage = selectByPlatform(inFile, inLocalStorage, inLocalStorage);
