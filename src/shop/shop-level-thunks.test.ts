// @vitest-environment jsdom
import { expect, it } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { settingsFixture } from "#core/settings/settings-fixture.ts";
import { mapApiSettings } from "#core/settings/settings-records.ts";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import { selectShouldShowShopLevelNotification } from "./shop-level-notification-state.ts";
import { updateShopAfterLevelUp } from "./shop-level-thunks.ts";

/**
 * The server's form is a text; `mapApiSettings` has to make a list of it, since the thunk calls
 * `some` on the boundaries.
 */
const application = { ...settingsFixture.application, shopBoundaries: "10,25" };
const settings = mapApiSettings({ ...settingsFixture, application }, "browser");

// A boundary counts when it lies above the old level and not above the new one. So 10 counts from
// 9 to 10, but no longer from 10 to 11.
it.each([
  [8, 9, false],
  [9, 10, true],
  [10, 11, false],
  // Several levels can come at once.
  [9, 12, true],
])("has news in the shop from level %d to %d: %s", (previousLevelId, levelId, isNew) => {
  // The store already has the new level; the thunk is given only the old one.
  const { store } = createFreeStore((state) => withPlayer({ levelId })(state).set("settings", settings));
  store.dispatch(updateShopAfterLevelUp(previousLevelId));
  expect(selectShouldShowShopLevelNotification(store.getState())).toBe(isNew);
});
