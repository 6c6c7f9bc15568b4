/** Games in every state of their install, for tests and the gallery. */
import type { RootState } from "#core/store/root-state.ts";
import type { IncompleteGameStatus, LocalGameStatus } from "#device/local-games/local-game-records.ts";
import type { GameVersionRecord } from "../state/game-records.ts";

/**
 * The single build of each game in the fixture. AVAILABLE installs this same id.
 */
const build: GameVersionRecord = {
  id: 1,
  buildUrl: "",
  supplier: "brassmoor",
  uiType: "classic",
  index: 0,
  state: "active",
};

/**
 * The compiler doesn't compare this list with IncompleteGameStatus, so the two must be kept in
 * step by hand.
 */
const isIncomplete = (status: LocalGameStatus): status is IncompleteGameStatus =>
  ["INSTALL_QUEUED", "DOWNLOADING", "EXTRACTING", "ERROR"].includes(status);

/**
 * Returns a change of the state, to be applied by the caller. A status that no branch names leaves
 * localGame as it was.
 */
export const withInstall = (gameId: number, status: LocalGameStatus) => (state: RootState) => {
  const installed = state.update("localGame", (localGame) => {
    if (isIncomplete(status)) return localGame.setIn(["incomplete", gameId], status);
    if (status === "AVAILABLE") {
      return localGame.setIn(["versions", gameId], { folderName: "", gameVersionId: build.id });
    }
    return status === "UPDATE_REQUIRED"
      ? localGame.update("sessionInstalledIds", (gameIds) => gameIds.push(gameId))
      : localGame;
  });
  // The build is set for each status and replaces the builds the game had before.
  return installed.update("gameVersions", (versions) => ({ ...versions, [gameId]: [build] }));
};
