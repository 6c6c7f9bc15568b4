import react from "@vitejs/plugin-react";
import { defineConfig } from "vitest/config";
import { pictures } from "./assets/pictures/vite-plugin.ts";
import { sounds } from "./assets/sounds/vite-plugin.ts";
import { gameServer } from "./server/vite-plugin.ts";
import { platform } from "./src/device/platform/vite-plugin.ts";
import { sheets } from "./src/styles/build/vite-plugin.ts";

export default defineConfig({
  plugins: [sheets(), pictures(), sounds(), platform(), gameServer(), react()],
  css: { transformer: "lightningcss", lightningcss: { drafts: { customMedia: true } } },
  build: { rolldownOptions: { input: ["index.html", "game-host.html"] } },
  test: {
    projects: [
      {
        extends: true,
        test: {
          name: "unit",
          include: ["{src,assets,server,scripts}/**/*.test.{ts,tsx}"],
          setupFiles: ["src/core/state/map-drafts.ts"],
        },
      },
      {
        extends: true,
        // One after the other, in one process: they share the browser and the server that some of them disturb.
        test: {
          name: "journeys",
          include: ["journeys/*.test.ts"],
          fileParallelism: false,
          isolate: false,
          testTimeout: 20_000,
          hookTimeout: 20_000,
        },
      },
    ],
  },
});
