/** In a browser games run from their build's address: there is nothing to keep, and every install succeeds. */
import type { GameFiles } from "./local-game-files.ts";

const nothing = async () => {};

export const browserGameFiles: GameFiles = {
  initialize: nothing,
  getVersions: async () => ({}),
  removePreviousVersions: nothing,
  createDownloadsDirectory: nothing,
  deleteDownloadsDirectory: nothing,
  download: nothing,
  abortDownload() {},
  unzip: async () => "",
  getUrl: ({ gameVersion }) => gameVersion.buildUrl,
  getPath: () => "",
  getUnavailableGameIdsAndReadFileSizes: async () => [],
  deleteGames: nothing,
  abortReadFileSizes() {},
  on() {},
  off() {},
};
