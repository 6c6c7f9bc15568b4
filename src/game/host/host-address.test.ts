/*
 * Checks which folders readScriptAddress accepts for a game's script, in the browser and on the
 * device. A row's folder goes through buildGameHostAddress into a page address and is read back
 * from there, so both ends of the encoding are tried together. A row without a script expects
 * undefined.
 */
import { expect, it, vi } from "vitest";
import { GAMES_FOLDER } from "#device/files/directory-names.ts";
import { buildGameHostAddress } from "./host-address.ts";

const BROWSER = { mode: "production", app: "https://quillora.example/play/" };
const DEVICE = { mode: "native", app: "file:///android_asset/www/" };

// The folder "/pictures/upload.png?" gives nothing because jsout.js lands in the query, and
// "games/../cache/" because URL resolves it to /data/quillora/cache/ before the prefix is
// compared.
it.each<{ mode: string; app: string; baseDir: string; script?: string }>([
  {
    ...BROWSER,
    baseDir: "games/7 & 8/",
    script: "https://quillora.example/play/games/7%20&%208/jsout.js",
  },
  { ...BROWSER, baseDir: "https://builds.example/7/", script: "https://builds.example/7/jsout.js" },
  {
    ...DEVICE,
    baseDir: "file:///data/quillora/games/7/",
    script: "file:///data/quillora/games/7/jsout.js",
  },

  { ...BROWSER, baseDir: "https://evil.example/7/" },
  { ...BROWSER, baseDir: "//evil.example/" },
  { ...BROWSER, baseDir: "https://builds.example@evil.example/" },
  { ...BROWSER, baseDir: "data:text/javascript,alert(1)//" },
  { ...BROWSER, baseDir: "/pictures/upload.png?" },
  { ...BROWSER, baseDir: "" },
  { ...DEVICE, baseDir: "file:///sdcard/Download/games/7/" },
  { ...DEVICE, baseDir: "file:///data/quillora/games/../cache/" },
  { ...DEVICE, baseDir: "https://builds.example/7/" },
])("in $app the folder '$baseDir' leads to $script", async ({ mode, app, baseDir, script }) => {
  // host-address.ts calls selectByPlatform as it loads, so it has to be loaded afresh once the
  // mode is stubbed.
  vi.resetModules();
  vi.stubEnv("MODE", mode);
  vi.stubEnv("VITE_GAME_BUILDS_ADDRESS", "https://builds.example");
  const { LocalStore } = await import("#core/storage/local-store.ts");
  LocalStore.setString(GAMES_FOLDER, "file:///data/quillora/games/");
  const { readScriptAddress } = await import("./host-address.ts");
  const page = new URL(buildGameHostAddress(baseDir, { sound: "on", basedir: "//evil.example/" }), app);
  expect(readScriptAddress(page)).toBe(script);
});
