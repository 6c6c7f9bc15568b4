/*
 * Puts an overlay into a fresh store, dispatches `renewApp` with that overlay and counts the calls
 * of `appRestart`. The page check and the restart are mocked, so nothing is loaded, and a case can
 * change the store while `renewApp` still waits for the check.
 */
import { expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { handOverTo } from "#core/storage/account-values.ts";
import { appRestart } from "#device/app-restart-thunks.ts";
import { overlay } from "#overlays/shown-selectors.ts";
import { forcedPageSet, overlayShow } from "#overlays/ui-actions.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { renewApp } from "./renew-app-thunks.ts";

/**
 * `vi.mock` runs before the imports, so the mock that its factory hands out has to be hoisted with
 * it.
 */
const pageAnswer = vi.hoisted(() => vi.fn());
vi.mock("#core/start/begin-again.ts", () => ({ canLoadPage: pageAnswer }));
vi.mock("#device/app-restart-thunks.ts", () => ({ appRestart: vi.fn(() => () => {}) }));

it.each([
  { what: "begins again for a screen that the player waits for", restarts: 1 },
  { what: "takes nobody back to a screen that was closed meanwhile", isLeft: true, restarts: 0 },
  { what: "takes no account from a player whose browser keeps nothing", isForgetful: true, restarts: 0 },
])("$what", async ({ isLeft = false, isForgetful = false, restarts }) => {
  // The cases share this mock, and its count would run on from one to the next.
  vi.mocked(appRestart).mockClear();
  // There is no storage here.
  if (isForgetful) handOverTo("q1");
  const { dispatch, getState } = createAppStore([]);
  dispatch(forcedPageSet({ forcedPage: "LOBBY" }));
  dispatch(UiActions.showOverlay("events"));
  const missing = overlay(getState());
  if (!missing) throw new Error("The overlay doesn't show");
  pageAnswer.mockImplementation(async () => {
    if (isLeft) dispatch(UiActions.hideOverlay("events"));
    return true;
  });
  await dispatch(renewApp(overlayShow(missing)));
  expect(appRestart).toHaveBeenCalledTimes(restarts);
});
