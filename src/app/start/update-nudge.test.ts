// @vitest-environment jsdom
import { expect, it } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { settingsReceive } from "#core/settings/settings-actions.ts";
import { settingsFixture } from "#core/settings/settings-fixture.ts";
import { mapApiSettings } from "#core/settings/settings-records.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { nudgeToUpdate } from "./update-nudge.ts";

/** Starts the app and tells whether it speaks of the update. */
function start({ newest = "99.0", isPopupWaiting = false }) {
  // Each call gets a new store, as a real start would, while the stored count of starts carries
  // over from one call to the next.
  const { dispatch, getState } = createAppStore([]);
  const application = { friendLimit: 0, androidNewestVersionAvailable: newest };
  dispatch(settingsReceive({ settings: mapApiSettings({ ...settingsFixture, application }, "android") }));
  if (isPopupWaiting) dispatch(UiActions.showPopup("offline"));
  dispatch(nudgeToUpdate());
  return selectUi(getState())
    .get("popups")
    .some(({ type }) => type === "update-recommended");
}

it("speaks of an update at every sixth start, and anew for the next update", () => {
  const starts = Array.from({ length: 13 }, (_, index) => (start({}) ? index + 1 : 0)).filter(Boolean);
  // The first start speaks and stores 5, starts two to six bring that down to 0, and the seventh
  // speaks again.
  expect(starts).toEqual([1, 7, 13]);
  expect(start({ newest: "0" })).toBe(false);
  expect(start({ isPopupWaiting: true })).toBe(false);
  // The start with version "0" has removed the count, and the one with a waiting popup has left it
  // alone. With the 5 from the thirteenth start still stored, this one would stay silent.
  expect(start({})).toBe(true);
});
