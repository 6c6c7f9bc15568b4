/*
 * Checks the selectors on hand-made states, without a store or a disk. The first test gives game 1
 * some builds and a local state, then compares its status with the version that could be played,
 * since the two must agree. The second checks the order of the downloaded games.
 */
import { List, Map } from "immutable";
import { expect, it } from "vitest";
import type { GameVersionRecord } from "#lobby/state/game-records.ts";
import { gameOf, lobbyOf } from "#lobby/state/lobby-fixture.ts";
import { selectPlayableGameVersions } from "./game-version-selectors.ts";
import type { IncompleteGameStatus, LocalGameVersion } from "./local-game-records.ts";
import { LocalGameSelectors } from "./local-game-selectors.ts";

/**
 * Has both an id and a revision number, so an installed package can match it by either:
 * gameVersionId 70 or revisionNumber 7.
 */
const build: GameVersionRecord = {
  id: 70,
  revisionNumber: 7,
  buildUrl: "",
  supplier: "brassmoor",
  uiType: "classic",
  index: 1,
  state: "active",
};
const network = { ...build, supplier: "tessaline_play" } as const;

/**
 * What is left out falls back to one active build, nothing installed and no install running.
 */
interface Device {
  builds?: GameVersionRecord[];
  installed?: Omit<LocalGameVersion, "folderName">;
  running?: IncompleteGameStatus;
  sessionInstalledIds?: number[];
}

const stateOf = ({ builds = [build], installed, running, sessionInstalledIds = [] }: Device) =>
  lobbyOf([gameOf(1)])
    .set("gameVersions", { 1: builds })
    .update("localGame", (localGame) =>
      localGame
        .set("versions", Map(installed ? [[1, { folderName: "1", ...installed }]] : []))
        .set("incomplete", Map(running ? [[1, running]] : []))
        .set("sessionInstalledIds", List(sessionInstalledIds)),
    );

// Where plays is missing, no version may be playable. The last row has two network builds: they
// need no package, a failed install doesn't matter, and index 0 puts build 71 before build 70.
it.each<Device & { status: string; plays?: number }>([
  { status: "NOT_AVAILABLE" },
  { status: "AVAILABLE", installed: { gameVersionId: 70 }, plays: 70 },
  { status: "AVAILABLE", installed: { revisionNumber: 7 }, plays: 70 },
  { status: "UPDATE_REQUIRED", installed: { gameVersionId: 69 } },
  { status: "UPDATE_REQUIRED", installed: { gameVersionId: 70 }, builds: [{ ...build, state: "archived" }] },
  { status: "UPDATE_REQUIRED", sessionInstalledIds: [1] },
  { status: "DOWNLOADING", installed: { gameVersionId: 69 }, running: "DOWNLOADING" },
  { status: "AVAILABLE", builds: [network, { ...network, id: 71, index: 0 }], running: "ERROR", plays: 71 },
])("finds a game $status", ({ status, plays, ...device }) => {
  const state = stateOf(device);
  expect(LocalGameSelectors.status(state)).toEqual({ 1: status });
  expect(selectPlayableGameVersions(state)[1]?.id).toBe(plays);
});

it("puts the largest games first, then by title those that aren't measured yet", () => {
  const unsupported = gameOf(5, { tags: [] });
  const games = ["Llama", "Yarn", "Crab", "Ghost"].map((title, place) => gameOf(place + 1, { title }));
  const state = lobbyOf([...games, unsupported]).update("localGame", (localGame) =>
    localGame
      .set("versions", Map([1, 2, 3, 4, 5].map((gameId) => [gameId, { folderName: `${gameId}` }])))
      .set(
        "fileSizes",
        Map([
          [1, 5],
          [3, 9],
        ]),
      ),
  );
  // Game 3 with 9 bytes precedes game 1 with 5. Games 4 and 2 have no size, so Ghost comes before
  // Yarn. Game 5 is installed but unsupported, so it is left out.
  expect(LocalGameSelectors.orderedDownloadedGameIds(state)).toEqual([3, 1, 4, 2]);
});
