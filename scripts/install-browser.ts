/** Installs the journeys' browsers where they are missing and we may: on Linux machines with Debian's packages. */
import { spawnSync } from "node:child_process";
import { findBrowser, findProgram } from "./find-browser.ts";

/**
 * Windows has no getuid, so the call is optional. Without a terminal to ask in, sudo fails at once
 * instead of waiting for a password.
 */
const asRoot = process.getuid?.() === 0 ? [] : ["sudo", "--non-interactive"];
const run = (...command: string[]) => {
  const [program = "", ...rest] = [...asRoot, ...command];
  spawnSync(program, rest, { stdio: "inherit" });
};

/**
 * Each program that isn't found adds its package, and xvfb-run adds two.
 */
const missing = [
  ...(findBrowser() ? [] : ["chromium"]),
  ...(findProgram("firefox", "firefox-esr") ? [] : ["firefox-esr"]),
  ...(findProgram("WebKitWebDriver") ? [] : ["webkit2gtk-driver"]),
  ...(findProgram("xvfb-run") ? [] : ["xvfb", "xauth"]),
];
if (missing.length && process.platform === "linux") {
  run("apt-get", "update");
  run("apt-get", "install", "--yes", "--no-install-recommends", ...missing);
}
// Searched again after the installation. Only this browser is indispensable: the script doesn't
// fail for want of the others.
if (!findBrowser()) {
  console.error("The journeys need Chrome or Chromium: please install it (https://www.google.com/chrome).");
  process.exit(1);
}
