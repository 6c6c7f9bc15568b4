import react from "@vitejs/plugin-react";
import { defineConfig } from "vitest/config";
import { fonts } from "./assets/fonts/vite-plugin.ts";
import { pictures } from "./assets/pictures/vite-plugin.ts";
import { sounds } from "./assets/sounds/vite-plugin.ts";
import { swapBuild } from "./scripts/swap-build.ts";
import { gameServer } from "./server/vite-plugin.ts";
import { indexPage } from "./src/app/index-page/vite-plugin.ts";
import { platform } from "./src/device/platform/vite-plugin.ts";
import { sheets } from "./src/styles/build/vite-plugin.ts";

export default defineConfig({
  plugins: [
    fonts(),
    indexPage(),
    sheets(),
    pictures(),
    sounds(),
    platform(),
    gameServer(),
    react(),
    swapBuild(),
  ],
  css: { transformer: "lightningcss", lightningcss: { drafts: { customMedia: true } } },
  // What is in there never changes, but others may claim it: no reason to load a page anew.
  server: { watch: { ignored: ["**/.cache/**"] } },
  build: {
    modulePreload: { polyfill: false },
    rolldownOptions: {
      checks: { bundlerTimings: false },
      input: [
        "index.html",
        "game-host.html",
        "animations/mission-finished/index.html",
        "animations/piggy-bank/index.html",
      ],
      output: {
        codeSplitting: {
          // Each takes along what it needs and those before it don't have: few files, and what is needed first comes first.
          groups: [
            // Also for the pages that games and animations are played in: these load nothing else of the app.
            { name: "pages", test: /(host-address|picture-url|locale-data|shapes)\.ts$/ },
            { name: "app", test: /app\/main\.ts$/ },
            { name: "screens", test: /app\/screens\.tsx$/ },
            { name: "lobby", test: /page\/lobby\.tsx$/ },
            { name: "games", test: /(filtered-list|skyscraper\/slides|welcome-game-thunks)\.tsx?$/ },
          ],
        },
      },
    },
  },
  test: {
    projects: [
      {
        extends: true,
        test: {
          name: "unit",
          include: ["{src,assets,server,scripts}/**/*.test.{ts,tsx}"],
          setupFiles: ["src/core/state/map-drafts.ts", "scripts/patient-tests.ts"],
          // Nothing here waits that long; it only keeps a busy machine from failing what works.
          testTimeout: 60_000,
          hookTimeout: 60_000,
        },
      },
      {
        extends: true,
        // Each process has one browser and one server, which some journeys disturb: there one follows the other.
        test: {
          name: "journeys",
          include: ["journeys/*.test.ts"],
          setupFiles: ["journeys/each-journey.ts"],
          maxWorkers: "40%",
          isolate: false,
          // For a machine that has much else to do. Nobody waits that long for what happens in time.
          testTimeout: 120_000,
          hookTimeout: 120_000,
          expect: { poll: { timeout: 30_000 } },
        },
      },
    ],
  },
});
