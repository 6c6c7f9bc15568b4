/** A phone for tests: its disk, and downloads and archives that go on when the test says so. */
import type { OnProgress } from "../bridge.ts";
import { installFakeBridge } from "../fake-bridge.ts";
import { DeviceFiles, initializeDeviceFiles } from "../files/device-files.ts";
import { fakeDirectory, fakeFile } from "../files/fake-files.ts";

/**
 * A download or an extraction under way. It stays open until the test calls finish or fail, and
 * the lists hold them in the order in which they began.
 */
interface Transfer {
  onProgress: OnProgress;
  finish(): void;
  fail(): void;
}

export async function installPhone(...gameFolders: string[]) {
  // Each installed game has a single file of four bytes, which is the size that a test sees
  // measured.
  const games = fakeDirectory(
    "games",
    ...gameFolders.map((name) => fakeDirectory(name, fakeFile("index.html", "game"))),
  );
  const disk = fakeDirectory("disk", games);
  const downloads: Transfer[] = [];
  const extractions: Transfer[] = [];
  installFakeBridge({
    files: {
      dataDirectory: "disk/",
      // Whatever path is asked for, the answer is the one disk.
      resolveDirectory: (_path, onSuccess) => onSuccess(disk),
      download(_url, _target, finish, onFailure, onProgress) {
        const fail = () => onFailure("lost");
        downloads.push({ onProgress, finish, fail });
        // An abort reaches the app as a failed download.
        return { abort: fail };
      },
    },
    zip: {
      unzip(_archive, target, onDone, onProgress) {
        // Paths are looked up from the disk itself, so "disk/games/7_GVID_70" becomes
        // "games/7_GVID_70".
        const path = target.replace("disk/", "");
        // From the first file on, the folder looks like that of an installed game.
        const begun = DeviceFiles.getDirectory(disk, path, { create: true });
        extractions.push({
          onProgress,
          // Success is told only once the folder exists, while a failure leaves the begun folder
          // where it is.
          finish: () => begun.then(() => onDone(0)),
          fail: () => onDone(1),
        });
      },
    },
  });
  await initializeDeviceFiles();
  return {
    downloads,
    extractions,
    games,
    listGames: async () => (await DeviceFiles.listEntries(games)).map(({ name }) => name),
    listDownloads: async () => {
      const folder = await DeviceFiles.getDirectory(disk, "downloads", {});
      return (await DeviceFiles.listEntries(folder)).map(({ name }) => name);
    },
  };
}
