/*
 * Tests the picture cache across starts of the app. `startApp` loads the modules anew and gives
 * back a function that caches a picture and returns its local address, while `disk` outlives the
 * start. The fake `download` notes each address in `downloads`, so the cases can tell a picture
 * taken from the disk from one fetched again.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { installFakeBridge } from "../fake-bridge.ts";
import { fakeDirectory } from "../files/fake-files.ts";
import type { DirectoryEntry } from "../files/file-entries.ts";

let disk: DirectoryEntry;
let downloads: string[];
let isOnline: boolean;

/** Loads the cache anew, as the next start of the app does. The disk keeps what it holds. */
async function startApp() {
  // Throws away what the modules remember, so that after a second start only the disk can know a
  // picture.
  vi.resetModules();
  const { initializeDeviceFiles } = await import("../files/device-files.ts");
  await initializeDeviceFiles();
  const { cacheImage, findCachedUrl } = await import("./image-cache.ts");
  return async (url: string) => {
    // Every address is cached for the same thing, so a second address stands for its new picture.
    await cacheImage(url, "game-icons/7");
    return findCachedUrl(url, "game-icons/7");
  };
}

beforeEach(() => {
  disk = fakeDirectory("disk");
  downloads = [];
  isOnline = true;
  vi.stubEnv("MODE", "native");
  installFakeBridge({
    files: {
      dataDirectory: "file:///disk/",
      resolveDirectory: (_path, onSuccess) => onSuccess(disk),
      download(url, targetPath, onSuccess, onFailure) {
        downloads.push(url);
        const path = targetPath.replace("file:///disk/", "").split("/");
        const name = path.pop() ?? "";
        // The fake disk answers in a microtask, so `finish`, set further down, is ready by the
        // time the folder arrives.
        disk.getDirectory(
          path.join("/"),
          {},
          (folder) => folder.getFile(name, { create: true }, finish, onFailure),
          onFailure,
        );
        // The file exists by now, so a download that fails offline leaves an empty one behind, as
        // a cut-off download would.
        const finish = () => (isOnline ? onSuccess() : onFailure("offline"));
        return { abort() {} };
      },
    },
  });
});

afterEach(() => {
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
});

it("fetches a picture once, also when many ask for it or the app starts again", async () => {
  const show = await startApp();
  // The second request comes before the first has finished, so both must share one download.
  const [first, second] = await Promise.all([show("https://a/1.png"), show("https://a/1.png")]);
  expect(first).toMatch(/^file:.*1\.png$/);
  expect(second).toBe(first);
  const showLater = await startApp();
  expect(await showLater("https://a/1.png")).toBe(first);
  expect(downloads).toEqual(["https://a/1.png"]);
});

it("shows a thing's new picture, and keeps only that", async () => {
  const show = await startApp();
  await show("https://a/1.png");
  expect(await show("https://a/2.png")).toMatch(/2\.png$/);
  const showLater = await startApp();
  // The first picture has to be fetched again, since the second took its place: three downloads in
  // all.
  await showLater("https://a/1.png");
  expect(downloads).toEqual(["https://a/1.png", "https://a/2.png", "https://a/1.png"]);
});

it("never takes a download that was cut off for the picture", async () => {
  isOnline = false;
  const show = await startApp();
  await expect(show("https://a/1.png")).rejects.toBe("offline");
  isOnline = true;
  // Asks again in the same run, with the failed file still a possible leftover. The two downloads
  // counted below are the failed one and this one.
  expect(await show("https://a/1.png")).toMatch(/1\.png$/);
  expect(downloads).toHaveLength(2);
});
