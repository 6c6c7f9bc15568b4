/*
 * Runs real builds to prove that the plugin leaves one platform's code in a bundle. Each mode is
 * recognised by texts that occur in only some of the implementations.
 */
import { fileURLToPath } from "node:url";
import { build } from "vite";
import { expect, it } from "vitest";
import { platform } from "./vite-plugin.ts";

const entry = ["device", "spinner", "splash-screen"].map((name) =>
  fileURLToPath(new URL(`../${name}.ts`, import.meta.url)),
);

/** Bundles real device services as the build for one platform does. */
async function bundle(mode: string) {
  // No config file is read, so only the plugin under test acts. Nothing is written to disk, and
  // without minifying the names stay searchable.
  const results = await build({
    mode,
    configFile: false,
    logLevel: "error",
    plugins: [platform()],
    build: { write: false, minify: false, lib: { entry, formats: ["es"] } },
  });
  const chunks = [results].flat().flatMap((result) => ("output" in result ? result.output : []));
  return chunks.map((chunk) => ("code" in chunk ? chunk.code : "")).join();
}

it.each([
  { mode: "native", kept: "deviceBridge", dropped: ["[Spinner]", "postMessage", "visibilitychange"] },
  { mode: "production", kept: "postMessage", dropped: ["[Spinner]", "deviceBridge"] },
  { mode: "development", kept: "[Spinner]", dropped: ["deviceBridge", "postMessage"] },
])("keeps only its own platform's code in a $mode build", async ({ mode, kept, dropped }) => {
  const code = await bundle(mode);
  expect(code).toContain(kept);
  // The switch's own name must be gone too, which shows that no call to it was left over.
  for (const text of [...dropped, "selectByPlatform"]) expect(code).not.toContain(text);
});
