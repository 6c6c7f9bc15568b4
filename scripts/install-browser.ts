/** Installs the journeys' browser where there is none and we may. */
import { spawnSync } from "node:child_process";
import { findBrowser } from "./find-browser.ts";

const asRoot = process.getuid?.() === 0 ? [] : ["sudo", "--non-interactive"];
const run = (...command: string[]) => {
  const [program = "", ...rest] = [...asRoot, ...command];
  spawnSync(program, rest, { stdio: "inherit" });
};

if (!findBrowser()) {
  run("apt-get", "update");
  run("apt-get", "install", "--yes", "--no-install-recommends", "chromium");
}
if (!findBrowser()) {
  console.error("The journeys need Chromium. Please install it and run them again.");
  process.exit(1);
}
