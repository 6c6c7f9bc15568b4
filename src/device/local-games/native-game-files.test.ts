/*
 * Runs the game files of a phone against a fake disk and checks what they tell their listeners and
 * which folders are left. Each test installs its own phone and points the module to it, but the
 * module's work queue and its list of unmeasured folders live on between tests. So a test that
 * starts measuring waits for the end of it or calls it off.
 */
import { afterEach, expect, it, vi } from "vitest";
import { wait } from "#core/time/wait.ts";
import { DeviceFiles } from "../files/device-files.ts";
import { nativeGameFiles } from "./native-game-files.ts";
import { installPhone } from "./phone-fixture.ts";

// This runs before the imports are evaluated, so a module that reads MODE while it loads already
// finds "native".
vi.hoisted(() => vi.stubEnv("MODE", "native"));

const { deleteGames, getUnavailableGameIdsAndReadFileSizes } = nativeGameFiles;

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/**
 * The phone has to be there first, since initialize takes the games directory from the data
 * directory of that moment.
 */
async function openPhone(...gameFolders: string[]) {
  const phone = await installPhone(...gameFolders);
  await nativeGameFiles.initialize();
  return phone;
}

/** What the store tells from now on, by the ids of the games. */
function listen() {
  // Each call has a list of its own: nobody takes the listeners off, and those of an earlier test
  // go on writing to theirs.
  const told: string[] = [];
  const onSize = ({ gameId, fileSize = "unknown" }: { gameId: number; fileSize?: number | "unknown" }) =>
    told.push(`${gameId} has ${fileSize} bytes`);
  const onDelete = (gameId: number) => told.push(`${gameId} is gone`);
  nativeGameFiles.on("READ_GAME_FILE_SIZE", onSize);
  nativeGameFiles.on("DELETE_GAME", onDelete);
  return told;
}

it("knows the installed games by their folders, old names and new ones", async () => {
  // Game 12 has two folders, and the one listed last wins. "notes" doesn't begin with a number and
  // so is no game.
  const phone = await openPhone("12_GVID_5", "12_3", "123_GVID_4567", "45_7", "notes");
  expect(await nativeGameFiles.getVersions()).toEqual({
    12: { folderName: "12_3", revisionNumber: 3 },
    45: { folderName: "45_7", revisionNumber: 7 },
    123: { folderName: "123_GVID_4567", gameVersionId: 4567 },
  });
  await nativeGameFiles.removePreviousVersions(12);
  expect(await phone.listGames()).toEqual(["123_GVID_4567", "45_7", "notes"]);
});

it("tells a download's size once and its progress three times a second", async () => {
  const phone = await openPhone();
  vi.useFakeTimers({ toFake: ["Date"] });
  const told: string[] = [];
  nativeGameFiles.on("totalSize:7", (megabytes) => told.push(`${megabytes} MB`));
  nativeGameFiles.on("download:7", (percent) => told.push(`${percent} %`));
  nativeGameFiles.download(7, 70, "build");
  // A percentage needs 330 ms since the last one. With a step every 100 ms that is at 400 ms, with
  // 2 of 5 MB, and at 800 ms, with 4 of 5.
  for (let tenth = 1; tenth <= 10; tenth++) {
    vi.setSystemTime(Date.now() + 100);
    phone.downloads[0]?.onProgress({ loaded: 512 * 1024 * tenth, total: 5 * 1024 * 1024 });
  }
  expect(told).toEqual(["5 MB", "40 %", "80 %"]);
});

it("deletes before it measures, and reports a game without a folder as gone", async () => {
  await openPhone("1_GVID_10", "2_GVID_20", "3_GVID_30");
  const told = listen();
  expect(await getUnavailableGameIdsAndReadFileSizes([1, 2], [])).toEqual([3]);
  await deleteGames([3, 8]);
  await wait(0);
  // Game 2 queues up for measuring only when game 1 is done, and by then the removal of game 3 is
  // in the queue before it.
  expect(told).toEqual(["8 is gone", "1 has 4 bytes", "3 is gone", "2 has 4 bytes"]);
});

it("goes on after a folder that can't be measured, and leaves one alone that can't be removed", async () => {
  const phone = await openPhone("1_GVID_10", "2_GVID_20");
  const told = listen();
  vi.spyOn(DeviceFiles, "getEntrySize").mockRejectedValueOnce("locked");
  await getUnavailableGameIdsAndReadFileSizes([], []);
  await wait(0);
  expect(told.splice(0)).toEqual(["1 has unknown bytes", "2 has 4 bytes"]);

  vi.spyOn(DeviceFiles, "removeEntryRecursively").mockRejectedValueOnce("locked");
  // The error comes out after all removals have ended, so game 2 is gone by now.
  await expect(deleteGames([1, 2])).rejects.toBe("locked");
  // The player may go on with the game: a look at the list mustn't take it.
  await getUnavailableGameIdsAndReadFileSizes([], []);
  await wait(0);
  expect(await phone.listGames()).toEqual(["1_GVID_10"]);
  expect(told).toEqual(["2 is gone", "1 has 4 bytes"]);
});

it("removes what it was told to, but measures nothing more, when nobody waits any more", async () => {
  const phone = await openPhone("1_GVID_10", "2_GVID_20", "3_GVID_30");
  const told = listen();
  const deletion = deleteGames([1, 2]);
  await getUnavailableGameIdsAndReadFileSizes([], []);
  // This empties only the list of folders to measure, on which the removals don't depend.
  nativeGameFiles.abortReadFileSizes();
  await deletion;
  expect(await phone.listGames()).toEqual(["3_GVID_30"]);
  expect(told).toEqual(["1 is gone", "2 is gone"]);
});
