/*
 * Runs the display selectors against states built by the app's own root reducer, so the actions,
 * the reducers and the selectors are checked together. The first table opens overlays by
 * dispatching actions; the second writes a display size straight into the state.
 */
import { expect, it } from "vitest";
import { type RootState, rootReducer } from "#app/lists/root-reducer.ts";
import { forcedPageSet, overlayShow, popupShow } from "./ui-actions.ts";
import type { OverlayEntry } from "./ui-records.ts";
import {
  getBrandedSlotUiScaleRatio,
  isInGame,
  shouldFocusSlot,
  shouldHideInGameNotification,
} from "./ui-selectors.ts";

const initial = rootReducer(undefined, { type: "" }).setIn(["gamePlay"], { gameId: 4 }) as RootState;
/**
 * Forces the game page first, then folds the given actions in order over the shared starting
 * state, which stays unchanged between rows.
 */
const during = (...actions: { type: string }[]) =>
  [forcedPageSet({ forcedPage: "GAME" }), ...actions].reduce<RootState>(rootReducer, initial);

it.each([
  { open: [], isInGame: true, focus: true, hidesNews: false },
  { open: ["big-win"], isInGame: true, focus: true, hidesNews: false },
  { open: ["shop"], isInGame: true, focus: false, hidesNews: true },
  { open: ["game-outro"], isInGame: false, focus: false, hidesNews: true },
])("knows whether the game has the player's attention under $open", ({ open, ...expected }) => {
  const state = during(...open.map((type) => overlayShow({ type, data: {} } as OverlayEntry)));
  expect({
    isInGame: isInGame(state),
    focus: shouldFocusSlot(state),
    hidesNews: shouldHideInGameNotification(state),
  }).toEqual(expected);
  // A popup on top overrules whatever the row expected: the slot loses focus and notifications
  // hide, even under "big-win".
  const covered = rootReducer(state, popupShow({ type: "quit-app" }));
  expect([shouldFocusSlot(covered), shouldHideInGameNotification(covered)]).toEqual([false, true]);
});

// The last row is the rounding edge: 368 / 640 is 0.575, which must become 0.58.
it.each([
  [1136, 640, 1],
  [1280, 720, 1.13],
  [1000, 368, 0.58],
])("scales the controls of branded games on %i × %i by %d", (width, height, ratio) => {
  const state = initial.update("system", (system) => ({ ...system, display: { width, height } as never }));
  expect(getBrandedSlotUiScaleRatio(state)).toBe(ratio);
});
