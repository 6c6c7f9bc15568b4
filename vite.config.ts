import react from "@vitejs/plugin-react";
import { defineConfig } from "vitest/config";
import { pictures } from "./assets/pictures/vite-plugin.ts";
import { platform } from "./src/device/platform/vite-plugin.ts";

export default defineConfig({
  plugins: [react(), platform(), pictures()],
  test: {
    projects: [
      { extends: true, test: { name: "unit", include: ["{src,assets,server,scripts}/**/*.test.{ts,tsx}"] } },
    ],
  },
});
