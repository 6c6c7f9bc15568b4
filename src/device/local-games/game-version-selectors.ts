/** Which build of a game counts, and which of them this device can play. */
import { createSelector } from "@reduxjs/toolkit";
import type { GameVersionRecord } from "#lobby/state/game-records.ts";
import { selectGameVersions } from "#lobby/state/game-versions-state.ts";
import { selectByPlatform } from "../platform/platform-switch.ts";
import type { LocalGameVersion } from "./local-game-records.ts";
import { selectLocalGame } from "./local-game-state.ts";

type Versions = readonly GameVersionRecord[] | undefined;

/** By game id. */
export const selectActiveGameVersions = createSelector(
  [selectGameVersions],
  (versions): Record<number, GameVersionRecord[]> =>
    Object.fromEntries(
      Object.entries(versions).map(([gameId, builds]) => [
        gameId,
        builds.filter(({ state }) => state === "active"),
      ]),
    ),
);

/** The server lists the one that it wants played first. */
export const getActiveGameVersion = (versions: Versions): GameVersionRecord | undefined =>
  versions?.filter(({ state }) => state === "active").sort((one, other) => one.index - other.index)[0];

const isBrowser = selectByPlatform(false, true, false);

/** Such games run from the network and need no package: in the browser all, elsewhere those of one supplier. */
export const isNetworkGame = (versions: Versions) =>
  !!versions?.[0] && (isBrowser || versions[0].supplier === "tessaline_play");

export const findInstalledVersion = (versions: Versions, installed: LocalGameVersion) =>
  versions?.find(({ id, revisionNumber }) =>
    installed.gameVersionId === undefined
      ? `${revisionNumber}` === `${installed.revisionNumber}`
      : id === installed.gameVersionId,
  );

/** By game id. */
export const selectPlayableGameVersions = createSelector(
  [selectActiveGameVersions, (state) => selectLocalGame(state).get("versions")],
  (activeVersions, installedVersions) => {
    const playable: Record<number, GameVersionRecord | undefined> = {};
    for (const [gameId, installed] of installedVersions) {
      playable[gameId] = findInstalledVersion(activeVersions[gameId], installed);
    }
    for (const [gameId, versions] of Object.entries(activeVersions)) {
      if (isNetworkGame(versions)) playable[Number(gameId)] = getActiveGameVersion(versions);
    }
    return playable;
  },
);
