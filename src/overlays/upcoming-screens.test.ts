/*
 * Dispatches what a tap would on a real store, and checks that `coming-soon` opens instead of a
 * screen that isn't built.
 */
import { expect, it, vi } from "vitest";
import { createAppStore } from "#core/store/store.ts";
import { selectUi } from "./ui-state.ts";
import { UiActions } from "./ui-thunks.ts";

// Vitest hoists this above the imports, so the store sees only these two answers, whatever the
// real lists hold.
vi.mock("./upcoming-screens.ts", () => ({
  isOverlayBuilt: (type: string) => type !== "shop",
  isPopupBuilt: (type: string) => type !== "xp",
}));

it.each([
  ["an overlay", UiActions.showOverlay("shop")],
  ["a popup", UiActions.showPopup("xp")],
])("tells the player when %s is still to be built", (_, tap) => {
  const store = createAppStore([]);
  store.dispatch(tap);
  const ui = selectUi(store.getState());
  expect(ui.get("popups").toJS()).toEqual([{ type: "coming-soon", data: {} }]);
  expect(ui.get("overlays").size).toBe(0);
});
