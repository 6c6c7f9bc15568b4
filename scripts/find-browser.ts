/** The browsers that the journeys are played in: any that is made of Chromium, and what else the machine has. */
import { accessSync, constants } from "node:fs";
import { delimiter, join } from "node:path";

const NAMES = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable"];
const MAC_NAMES = ["Google Chrome", "Chromium", "Microsoft Edge"];
const WINDOWS_PATHS = ["Google/Chrome/Application/chrome.exe", "Microsoft/Edge/Application/msedge.exe"];

export const findBrowser = () => [...inPath(...NAMES), ...whereItIsInstalled()].find(isExecutable);
export const findProgram = (...names: string[]) => inPath(...names).find(isExecutable);

const foldersIn = (...variables: string[]) =>
  variables.flatMap((name) => process.env[name]?.split(delimiter) ?? []);

const inPath = (...names: string[]) =>
  foldersIn("PATH").flatMap((folder) => names.map((name) => join(folder, name)));

/** Macs and Windows machines don't have it among their commands. */
function whereItIsInstalled() {
  if (process.platform === "darwin")
    return MAC_NAMES.map((name) => `/Applications/${name}.app/Contents/MacOS/${name}`);
  if (process.platform !== "win32") return [];
  const folders = foldersIn("PROGRAMFILES", "PROGRAMFILES(X86)", "LOCALAPPDATA");
  return folders.flatMap((folder) => WINDOWS_PATHS.map((path) => join(folder, path)));
}

function isExecutable(path: string) {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}
