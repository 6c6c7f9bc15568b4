import { expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { appRestart } from "#device/app-restart-thunks.ts";
import { overlay } from "#overlays/shown-selectors.ts";
import { forcedPageSet, overlayShow } from "#overlays/ui-actions.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { renewApp } from "./renew-app-thunks.ts";

const pageAnswer = vi.hoisted(() => vi.fn());
vi.mock("#core/start/begin-again.ts", () => ({ canLoadPage: pageAnswer }));
vi.mock("#device/app-restart-thunks.ts", () => ({ appRestart: vi.fn(() => () => {}) }));

it.each([
  { what: "begins again for a screen that the player waits for", isLeft: false },
  { what: "takes nobody back to a screen that was closed meanwhile", isLeft: true },
])("$what", async ({ isLeft }) => {
  vi.mocked(appRestart).mockClear();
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
  expect(appRestart).toHaveBeenCalledTimes(isLeft ? 0 : 1);
});
