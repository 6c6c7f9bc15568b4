/** What the player can do with each game on this device, and what the installed ones take up. */
import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { GameFeatureSelectors } from "#lobby/game-features/game-features-selectors.ts";
import { GameSelectors } from "#lobby/state/game-selectors.ts";
import { selectGamesEntities } from "#lobby/state/game-state.ts";
import { findInstalledVersion, isNetworkGame, selectActiveGameVersions } from "./game-version-selectors.ts";
import type { LocalGameStatus } from "./local-game-records.ts";
import { selectLocalGame } from "./local-game-state.ts";

/**
 * These plain readers hand out the stored immutable collections themselves, so the memoized
 * selectors below recompute only when one of them has really changed.
 */
const incomplete = (state: RootState) => selectLocalGame(state).get("incomplete");
const versions = (state: RootState) => selectLocalGame(state).get("versions");
const sessionInstalledIds = (state: RootState) => selectLocalGame(state).get("sessionInstalledIds");
const fileSizes = (state: RootState) => selectLocalGame(state).get("fileSizes");
const deletingGameIds = (state: RootState) => selectLocalGame(state).get("deletingGameIds");

/** By game id. Games that the app doesn't offer have none. */
const status = createSelector(
  [
    GameSelectors.allGameIds,
    selectActiveGameVersions,
    incomplete,
    versions,
    sessionInstalledIds,
    deletingGameIds,
  ],
  (gameIds, activeVersions, incomplete, installed, installedIds, deletingIds) => {
    // The order of the checks decides: the first that applies hides all later ones.
    const statusOf = (gameId: number): LocalGameStatus => {
      const builds = activeVersions[gameId];
      // Comes first because such a game needs no package, so even a failed install can't block it.
      if (isNetworkGame(builds)) return "AVAILABLE";
      const running = incomplete.get(gameId);
      // Precedes the deletion check, so a game tapped while it is being deleted shows
      // INSTALL_QUEUED and not NOT_AVAILABLE.
      if (running) return running;
      // Whoever taps it now gets it anew.
      if (deletingIds.includes(gameId)) return "NOT_AVAILABLE";
      const version = installed.get(gameId);
      // With build 70 active, an installed 70 is AVAILABLE and an installed 69 is UPDATE_REQUIRED.
      // If build 70 is archived, the installed 70 needs an update too.
      if (version) return findInstalledVersion(builds, version) ? "AVAILABLE" : "UPDATE_REQUIRED";
      return installedIds.includes(gameId) ? "UPDATE_REQUIRED" : "NOT_AVAILABLE";
    };
    // The cast is needed because Object.fromEntries types its keys as strings.
    return Object.fromEntries(gameIds.map((gameId) => [gameId, statusOf(gameId)])) as Record<
      number,
      LocalGameStatus
    >;
  },
);

/** Its files are being written. After a failure there are none. */
const isInstalling = (gameId: number) => (state: RootState) => {
  // ERROR stays in the table until it is discarded or tried again. It doesn't count here, so a
  // failed game can be tapped again.
  const status = incomplete(state).get(gameId);
  return status !== undefined && status !== "ERROR";
};

const installedGameIds = createSelector([versions], (installed) => [...installed.keys()]);

/**
 * Unlike isInstalling, this is also true for a failed install, because any entry counts.
 */
const isSkyScraperFeaturedGameIncomplete = (state: RootState) =>
  GameFeatureSelectors.skyscrapers(state).some(({ gameId }) => incomplete(state).has(gameId));

/**
 * Leaves out folders that couldn't be read. The installer passes these ids on as already measured,
 * so unread folders aren't among them.
 */
const availableFileSizeGameIds = createSelector([fileSizes], (sizes) => [
  ...sizes.filter((size) => size !== undefined).keys(),
]);

const downloadedGameIds = createSelector(
  [installedGameIds, GameSelectors.allSupported],
  (gameIds, supportedGames) => gameIds.filter((gameId) => supportedGames.some(({ id }) => id === gameId)),
);

/** The largest first; those whose size isn't known follow by their titles. */
const orderedDownloadedGameIds = createSelector(
  [downloadedGameIds, fileSizes, selectGamesEntities],
  (gameIds, sizes, games) => {
    // An unknown size becomes -1, so it sorts even behind a folder of 0 bytes.
    const sizeOf = (gameId: number) => sizes.get(gameId) ?? -1;
    const titleOf = (gameId: number) => games[gameId]?.title ?? "";
    // Sorts a copy, since sort works in place and the input is another selector's memoized result.
    // For sizes 5 and 9 the comparison gives 9 - 5 = 4, which puts the 9 first.
    return [...gameIds].sort(
      (one, other) =>
        sizeOf(other) - sizeOf(one) || (sizes.has(one) ? 0 : titleOf(one).localeCompare(titleOf(other))),
    );
  },
);

/** In bytes. */
const unavailableGameIdsFileSize = createSelector(
  [(state: RootState) => selectLocalGame(state).get("unavailableGameIds"), fileSizes],
  (gameIds, sizes) => gameIds.reduce((sum, gameId) => sum + (sizes.get(gameId) ?? 0), 0),
);

export const LocalGameSelectors = {
  status,
  isInstalling,
  installedGameIds,
  isSkyScraperFeaturedGameIncomplete,
  availableFileSizeGameIds,
  downloadedGameIds,
  orderedDownloadedGameIds,
  unavailableGameIdsFileSize,
};
