/** Installs the journeys' browser where there is none and we may: on Linux machines with Debian's packages. */
import { spawnSync } from "node:child_process";
import { findBrowser } from "./find-browser.ts";

const asRoot = process.getuid?.() === 0 ? [] : ["sudo", "--non-interactive"];
const run = (...command: string[]) => {
  const [program = "", ...rest] = [...asRoot, ...command];
  spawnSync(program, rest, { stdio: "inherit" });
};

if (!findBrowser() && process.platform === "linux") {
  run("apt-get", "update");
  run("apt-get", "install", "--yes", "--no-install-recommends", "chromium");
}
if (!findBrowser()) {
  console.error("The journeys need Chrome or Chromium: please install it (https://www.google.com/chrome).");
  process.exit(1);
}
