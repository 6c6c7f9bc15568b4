import { deviceKey } from "#core/storage/local-store.ts";
import { isText } from "#core/utils/shapes.ts";

/** The app's folders below the data directory. */
export const DirectoryNames = {
  GAMES_DIRECTORY_NAME: "games",
  /** Archives of games that are being installed. */
  DOWNLOADS_DIRECTORY_NAME: "downloads",
  IMAGE_CACHE_DIRECTORY_NAME: "cache/images",
} as const;

/** The address of the folder with the installed games, for the page that runs their scripts: it takes no others. */
export const GAMES_FOLDER = deviceKey("GAMES_FOLDER", isText);
