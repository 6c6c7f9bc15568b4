/** The app's folders below the data directory. */
export const DirectoryNames = {
  GAMES_DIRECTORY_NAME: "games",
  /** Archives of games that are being installed. */
  DOWNLOADS_DIRECTORY_NAME: "downloads",
  API_CACHE_DIRECTORY_NAME: "cache/api",
  IMAGE_CACHE_DIRECTORY_NAME: "cache/images",
} as const;
