/** The address of the page that runs a game's script, and what it may be made to run. */
import { serverAddress } from "#core/api/server-address.ts";
import { DirectoryNames } from "#device/files/directory-names.ts";

declare global {
  interface ImportMetaEnv {
    /** Where the builds of the games lie, such as "https://builds.example"; if not set, at the game server. */
    readonly VITE_GAME_BUILDS_ADDRESS?: string;
  }
}

/** `baseDir` is the folder of the game's package, with a slash at its end; the game itself reads the rest. */
export function buildGameHostAddress(baseDir: string, parameters: Record<string, string | number> = {}) {
  const query = Object.entries({ basedir: baseDir, ...parameters });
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
  return isPlaceOfGames(script, page) ? script.href : undefined;
}

function isPlaceOfGames(script: URL, page: URL) {
  if (!script.pathname.endsWith("/jsout.js")) return false;
  const buildsAddress = import.meta.env.VITE_GAME_BUILDS_ADDRESS ?? serverAddress();
  if (script.protocol.startsWith("http") && script.origin === new URL(buildsAddress).origin) return true;
  if (script.protocol !== page.protocol || script.host !== page.host) return false;
  // All files of a device have the same host: none.
  return page.protocol !== "file:" || script.pathname.includes(`/${DirectoryNames.GAMES_DIRECTORY_NAME}/`);
}
