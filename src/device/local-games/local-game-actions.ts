/*
 * Defines the actions that tell the store about the games on the device: what is installed, how an
 * install proceeds, what the files take and what is removed. Installs are told game by game, while
 * a removal starts or fails for a list and succeeds for one game at a time.
 */
import { createAction } from "@reduxjs/toolkit";
import type { LocalGameVersion } from "./local-game-records.ts";

interface OneGame {
  gameId: number;
}

/** What the device holds at the start, by game id. */
export const localGameVersionsReceive = createAction<{ versions: Record<number, LocalGameVersion> }>(
  "LOCAL_GAME_VERSIONS_RECEIVE",
);
/**
 * Unlike a size that is received, a restored one is always a number.
 */
export const localGameFileSizesRestore = createAction<{ gameFileSizes: Record<number, number> }>(
  "LOCAL_GAME_FILE_SIZES_RESTORE",
);

export const localGameInstallStart = createAction<OneGame>("LOCAL_GAME_INSTALL_START");
export const localGameDownloading = createAction<OneGame>("LOCAL_GAME_DOWNLOADING");
export const localGameExtracting = createAction<OneGame>("LOCAL_GAME_EXTRACTING");
export const localGameInstallSuccess = createAction<OneGame & { version: LocalGameVersion }>(
  "LOCAL_GAME_INSTALL_SUCCESS",
);
export const localGameInstallError = createAction<OneGame & { error: unknown }>("LOCAL_GAME_INSTALL_ERROR");
export const localGameUserCancelled = createAction<OneGame>("LOCAL_GAME_USER_CANCELLED");
export const localGameErrorDiscard = createAction<OneGame>("LOCAL_GAME_ERROR_DISCARD");

/**
 * An undefined size is an answer too: the device couldn't tell, and the row stops calculating.
 */
export const localGameFileSizeReceive = createAction<OneGame & { fileSize: number | undefined }>(
  "LOCAL_GAME_FILE_SIZE_RECEIVE",
);
export const localGameUnavailableGameIdsReceive = createAction<{ unavailableGameIds: number[] }>(
  "LOCAL_GAME_UNAVAILABLE_GAME_IDS_RECEIVE",
);
/**
 * Also sent at the app's start, for games whose remains couldn't be cleared.
 */
export const localGameDeleteStart = createAction<{ gameIds: number[] }>("LOCAL_GAME_DELETE_START");
/** They are still there. */
export const localGameDeleteError = createAction<{ gameIds: number[] }>("LOCAL_GAME_DELETE_ERROR");
export const localGameDeleteSuccess = createAction<OneGame>("LOCAL_GAME_DELETE_SUCCESS");
