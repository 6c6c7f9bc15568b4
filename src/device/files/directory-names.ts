/** The app's folders below the data directory. */
export const DirectoryNames = {
  GAMES_DIRECTORY_NAME: "games",
  API_CACHE_DIRECTORY_NAME: "cache/api",
  IMAGE_CACHE_DIRECTORY_NAME: "cache/images",
} as const;
