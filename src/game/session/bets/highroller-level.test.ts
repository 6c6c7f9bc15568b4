/*
 * Checks which level a game starts in, by building a lobby state with games 1 and 2, passing it
 * through one change, and handing the result to the resolver. The changes build on one another,
 * from bare feature flags to a lobby in which bundles and reached levels compete. A level of
 * undefined in the table means that the player has to choose or unlock one first.
 */
import { expect, it } from "vitest";
import type { RootState } from "#core/store/root-state.ts";
import { gameOf, lobbyOf } from "#lobby/state/lobby-fixture.ts";
import { resolveHighrollerLevel } from "./highroller-level.ts";

type Change = (state: RootState) => RootState;

/**
 * Replaces both flags at once, so the last call in a chain of changes decides.
 */
const flags =
  (highrollerBundles: boolean, highrollerLevels: boolean): Change =>
  (state) =>
    state.set("featureFlags", { highrollerBundles, highrollerLevels });

/** The player owns the bundle of game 1, up to its second level, and not that of game 2. */
const withBundles: Change = (state) =>
  flags(
    true,
    false,
  )(state).update("highrollerBundles", (bundles) => ({
    ...bundles,
    entities: new Map([
      [5, { id: 5, gameIds: [1], levelTickets: [0, 1, 2] }],
      [6, { id: 6, gameIds: [2], levelTickets: [0, 1, 2] }],
    ]),
    userBundles: new Map([[5, { highrollerBundleId: 5, highrollerLevel: 2 }]]),
  }));

/**
 * Level 0 is a bundle that the player has, but with no level unlocked yet.
 */
const withLockedBundle: Change = (state) =>
  withBundles(state).update("highrollerBundles", (bundles) => ({
    ...bundles,
    userBundles: new Map([[5, { highrollerBundleId: 5, highrollerLevel: 0 }]]),
  }));

const inHighrollerLobby: Change = (state) =>
  flags(
    false,
    true,
  )(state)
    .update("uiLobby", (lobby) => ({ ...lobby, isLobbyModeHighroller: true }))
    .update("userGames", (games) => ({
      ...games,
      entitiesByGameId: { 1: { gameId: 1, highrollerLevel: 3 } },
    }));

/**
 * Each of the two changes switches the other's flag off, so both are set again at the end.
 */
const inBothLobbies: Change = (state) =>
  withBundles(inHighrollerLobby(state)).set("featureFlags", {
    highrollerBundles: true,
    highrollerLevels: true,
  });

const withOwnLevels: Change = (state) =>
  inBothLobbies(state).update("game", (game) => ({
    ...game,
    entities: { ...game.entities, 1: gameOf(1, { hasHighrollerLevels: true }) },
  }));

// With a highest level of 2, a choice of 1 is taken and a choice of 3 is not. In the last row the
// reached level 3 beats the chosen 2, because the game has levels of its own.
it.each<{ when: string; change?: Change; gameId?: number; chosen?: number; level: number | undefined }>([
  { when: "nothing is special", level: 0 },
  { when: "the lobby is that of the high rollers", change: inHighrollerLobby, level: 3 },
  { when: "the player hasn't played it there", change: inHighrollerLobby, gameId: 2, level: 0 },
  { when: "the player has chosen", change: withBundles, chosen: 1, level: 1 },
  { when: "the player has to choose", change: withBundles, level: undefined },
  { when: "the chosen level isn't unlocked", change: withBundles, chosen: 3, level: undefined },
  { when: "all levels are locked", change: withLockedBundle, level: 0 },
  { when: "the bundle isn't the player's", change: withBundles, gameId: 2, level: 0 },
  { when: "another account has chosen", change: withBundles, gameId: 2, chosen: 1, level: undefined },
  { when: "a bundle's game has no levels of its own", change: inBothLobbies, chosen: 2, level: 2 },
  { when: "a bundle's game has some", change: withOwnLevels, chosen: 2, level: 3 },
])("a game starts in level $level when $when", ({ change = (state) => state, gameId = 1, chosen, level }) => {
  expect(resolveHighrollerLevel(change(lobbyOf([gameOf(1), gameOf(2)])), gameId, chosen)).toBe(level);
});
