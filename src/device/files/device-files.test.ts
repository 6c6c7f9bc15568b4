/*
 * Tests the file operations on a file system in memory. Most cases hand a fake directory straight
 * to `DeviceFiles`; the last one loads the module anew in native mode, because the choice of the
 * data directory depends on the platform and on the bridge's answers.
 */
import { afterEach, expect, it, vi } from "vitest";
import { installFakeBridge } from "../fake-bridge.ts";
import { DeviceFiles } from "./device-files.ts";
import { fakeDirectory, fakeFile } from "./fake-files.ts";

afterEach(() => {
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
});

it("makes only the missing folders of a path", async () => {
  const a = fakeDirectory("a", fakeFile("kept", "here"));
  const root = fakeDirectory("root", a);
  // Without `create` the whole path is asked for at once, and the missing "b" fails it.
  await expect(DeviceFiles.getDirectory(root, "a/b/c", {})).rejects.toEqual({ code: 1 });
  // "a" is there already, so making it fails with `PATH_EXISTS` and it is opened instead; then "b"
  // and "c" are made. The file "kept" shows below that "a" was not replaced.
  const made = await DeviceFiles.getDirectory(root, "a/b/c", { create: true });
  expect(made.name).toBe("c");
  expect(await DeviceFiles.getDirectory(root, "a/b/c", {})).toBe(made);
  expect(await DeviceFiles.readTextFile(a, "kept", {})).toBe("here");
});

it("replaces a file's text also by a shorter one", async () => {
  const directory = fakeDirectory("cache");
  await DeviceFiles.writeTextFile(directory, "index.txt", { create: true }, "a long answer");
  // Without emptying the file first, "shortg answer" would remain.
  await DeviceFiles.writeTextFile(directory, "index.txt", {}, "short");
  expect(await DeviceFiles.readTextFile(directory, "index.txt", {})).toBe("short");
});

it("adds up what lies below a directory", async () => {
  const game = fakeDirectory(
    "game",
    fakeFile("a", "12345"),
    fakeDirectory("empty"),
    fakeDirectory("b", fakeFile("c", "123")),
  );
  // 5 for "a", 0 for the empty folder and 3 for "c" inside "b".
  expect(await DeviceFiles.getEntrySize(game)).toBe(8);
});

it("takes the device's own memory when the external one is gone", async () => {
  vi.resetModules();
  vi.stubEnv("MODE", "native");
  const own = fakeDirectory("own");
  installFakeBridge({
    files: {
      externalDataDirectory: "file:///card/",
      dataDirectory: "file:///own/",
      // The external path is tried first and fails, so the loop goes on to the second one.
      resolveDirectory: (path, onSuccess, onFailure) =>
        path === "file:///own/" ? onSuccess(own) : onFailure({ code: 1 }),
      download: vi.fn(),
    },
  });
  // This fresh copy has its own `dataDirectory`; the `DeviceFiles` imported at the top would not
  // see what is initialized here.
  const { DeviceFiles: NativeFiles, initializeDeviceFiles } = await import("./device-files.ts");
  await initializeDeviceFiles();
  expect(NativeFiles.getDataDirectory()).toBe(own);
  expect(NativeFiles.getDataDirectoryPath()).toBe("file:///own/");
});
