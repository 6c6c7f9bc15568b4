/** The address of the page that runs a game's script, and what it may be made to run. */
import { serverAddress } from "#core/api/server-address.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import { GAMES_FOLDER } from "#device/files/directory-names.ts";
import { selectByPlatform } from "#device/platform/platform-switch.ts";

/** `baseDir` is the folder of the game's package, with a slash at its end; the game itself reads the rest. */
export function buildGameHostAddress(baseDir: string, parameters: Record<string, string | number> = {}) {
  const query = Object.entries({ ...parameters, basedir: baseDir });
  return `game-host.html?${query.map((pair) => pair.map(encodeURIComponent).join("=")).join("&")}`;
}

/**
 * Gives the script's address. Anyone can make up an address of this page, and the script runs with the
 * rights of the app: it has to lie where the games do.
 */
export function readScriptAddress(page: URL) {
  const [, baseDir] = /[?&]basedir=([^&=]+)/.exec(page.search) ?? [];
  if (!baseDir) return undefined;
  const script = new URL(`${decodeURIComponent(baseDir)}jsout.js`, page);
  return script.pathname.endsWith("/jsout.js") && isPlaceOfGames(script, page) ? script.href : undefined;
}

/** The app tells its folder through the storage, which this page shares with it. */
function isInFolderOfGames(script: URL, page: URL) {
  const folder = LocalStore.getString(GAMES_FOLDER, undefined);
  return folder !== undefined && script.href.startsWith(new URL(folder, page).href);
}

function isWithBuilds(script: URL, page: URL) {
  const buildsAddress = import.meta.env.VITE_GAME_BUILDS_ADDRESS || serverAddress();
  const origins = [new URL(buildsAddress).origin, page.origin];
  return script.protocol.startsWith("http") && origins.includes(script.origin);
}

const isPlaceOfGames = selectByPlatform(isInFolderOfGames, isWithBuilds, isWithBuilds);
