// @vitest-environment jsdom
import { expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { handleBackButton } from "#chrome/back-button/back-button-thunks.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { popup } from "#overlays/shown-selectors.ts";
import { forcedPageSet } from "#overlays/ui-actions.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { LanguageSelection } from "./language-selection-thunks.ts";

// The back button has to be harmless while the choice is under way and work again once it has
// failed.
it("lets nobody go on to a game while the app is about to start in another language", async () => {
  const { dispatch, getState } = createAppStore([]);
  const shown = () => popup(getState())?.type;
  dispatch(forcedPageSet({ forcedPage: "LOBBY" }));
  dispatch(UiActions.showPopup("language-selection"));
  // The refusal lets the choice end; after a success it would stay pending and the await below
  // would hang.
  vi.spyOn(ApiClient, "setLanguage").mockRejectedValue(new Error("no answer"));
  // Not awaited yet, so the back button is pressed in the middle of the choice.
  const end = dispatch(LanguageSelection.choose("de"));
  dispatch(handleBackButton());
  expect(shown()).toBe("language-selection");

  await end;
  expect(shown()).toBe("unexpected-error");
  // The first press takes the error away, the second the language selection beneath it.
  dispatch(handleBackButton());
  dispatch(handleBackButton());
  expect(shown()).toBeUndefined();
});
