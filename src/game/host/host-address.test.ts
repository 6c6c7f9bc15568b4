import { expect, it, vi } from "vitest";
import { buildGameHostAddress, readScriptAddress } from "./host-address.ts";

const BROWSER = "https://quillora.example/play/";
const DEVICE = "file:///android_asset/www/";

it.each([
  { app: BROWSER, baseDir: "games/7 & 8/", script: "https://quillora.example/play/games/7%20&%208/jsout.js" },
  { app: BROWSER, baseDir: "https://builds.example/7/", script: "https://builds.example/7/jsout.js" },
  {
    app: DEVICE,
    baseDir: "file:///data/quillora/games/7/",
    script: "file:///data/quillora/games/7/jsout.js",
  },

  { app: BROWSER, baseDir: "https://evil.example/7/" },
  { app: BROWSER, baseDir: "//evil.example/" },
  { app: BROWSER, baseDir: "https://builds.example@evil.example/" },
  { app: BROWSER, baseDir: "data:text/javascript,alert(1)//" },
  { app: BROWSER, baseDir: "/pictures/upload.png?" },
  { app: BROWSER, baseDir: "" },
  { app: DEVICE, baseDir: "file:///sdcard/Download/" },
  { app: DEVICE, baseDir: "file:///data/quillora/games/../cache/" },
  { app: DEVICE, baseDir: "https://evil.example/games/" },
])("in $app the folder '$baseDir' leads to $script", ({ app, baseDir, script }) => {
  vi.stubEnv("VITE_GAME_BUILDS_ADDRESS", "https://builds.example");
  const page = new URL(buildGameHostAddress(baseDir, { sound: "on" }), app);
  expect(readScriptAddress(page)).toBe(script);
});
