/*
 * Runs `ErrorHandler` inside a whole store and judges it by what comes out: the page from
 * `PageSelectors.current`, the popup from `popup`, and for reports what reaches `console.error`.
 * Each test builds its own stores, so no page or popup carries over to the next one. The list of
 * recent actions and the console spy belong to their modules and are shared.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { ApiError } from "#core/api/request.ts";
import type { ServerErrorType } from "#core/api/server-errors.ts";
import { settingsReceive } from "#core/settings/settings-actions.ts";
import { BootupSlice } from "#core/start/bootup-state.ts";
import { systemIsOffline } from "#core/system/system-actions.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import { PageSelectors } from "#overlays/page-selectors.ts";
import { popup } from "#overlays/shown-selectors.ts";
import { termsAndConditionsPageShow } from "#overlays/ui-actions.ts";
import { settingsFixture } from "../settings/settings-fixture.ts";
import { mapApiSettings } from "../settings/settings-records.ts";
import { actionHistoryMiddleware } from "./action-history.ts";
import { ErrorHandler } from "./error-handler.ts";
import {
  LoginRequiredError,
  MaintenanceError,
  MultipleSessionsError,
  UnauthorizedError,
  UpdateRequiredError,
  UserBlockedError,
} from "./session-errors.ts";

const apiError = (status: number, type?: ServerErrorType) => new ApiError("", status, { type });
/**
 * With no report address configured, `reportError` writes to the console, so this spy both
 * silences and records the reports.
 */
const reports = vi.spyOn(console, "error").mockImplementation(() => {});

// `void` matters here: `mockClear` returns the spy, and Vitest would call a function returned from
// `beforeEach` as a clean-up.
beforeEach(() => void reports.mockClear());

const startingApp = () => createAppStore([actionHistoryMiddleware]);
const runningApp = () => {
  const store = startingApp();
  store.dispatch(BootupSlice.actions.complete());
  return store;
};

// Each error goes both ways, through `endStart` and through `handle`. Status 200 is below 400 and
// counts as offline, while status 0 gives `SERVER_DOWN` because a new store takes the device to be
// online.
it.each([
  [new UpdateRequiredError(), "UPDATE_REQUIRED", undefined],
  [new MaintenanceError(), "MAINTENANCE", "error-maintenance"],
  [apiError(503, "maintenance"), "MAINTENANCE", "error-maintenance"],
  [apiError(503, "overload"), "OVERLOAD_ERROR", "error-unexpected-restart"],
  [apiError(500), "SERVER_DOWN", "error-unexpected-restart"],
  [apiError(0), "SERVER_DOWN", "error-unexpected-restart"],
  // A hotel's log-in page.
  [apiError(200), "CLIENT_OFFLINE", "error-unexpected-restart"],
  [new UserBlockedError({}), "USER_BLOCKED", undefined],
  [new LoginRequiredError(), "LOGIN", undefined],
  [new UnauthorizedError(), "BOOTUP", "error-unauthorized"],
  [new MultipleSessionsError(), "BOOTUP", "error-multiple-sessions"],
  [new Error("of no known kind"), "BOOTUP", "error-unexpected-restart"],
  [new UserCancelledError(), "BOOTUP", undefined],
])(
  "shows %s as page %s when it ends the start, and as popup %s when the app runs",
  (error, page, popupType) => {
    const starting = startingApp();
    starting.dispatch(ErrorHandler.endStart(error));
    expect(PageSelectors.current(starting.getState())).toBe(page);

    const running = runningApp();
    running.dispatch(ErrorHandler.handle(error));
    expect(popup(running.getState())?.type).toBe(popupType);
  },
);

// During a start `handle` passes on only what ends the session. Status 500 is diagnosed as
// `SERVER_DOWN`, so its action is dropped and nothing is left to show in the lobby.
it.each([
  [new MultipleSessionsError(), "error-multiple-sessions"],
  [apiError(401, "unauthorized"), "error-unauthorized"],
  [new MaintenanceError(), "error-maintenance"],
  [apiError(500), undefined],
  [new Error("that nobody has caught"), undefined],
])("lets a start go on beside %s, and tells %s in the lobby", (error, popupType) => {
  const { dispatch, getState } = startingApp();
  dispatch(ErrorHandler.handle(error));
  expect(PageSelectors.current(getState())).toBe("BOOTUP");
  expect(popup(getState())).toBeUndefined();
  // The error isn't handled a second time: completing the start is enough to bring out the popup.
  dispatch(BootupSlice.actions.complete());
  expect(popup(getState())?.type).toBe(popupType);
});

it("tells players who are logged out at the terms, which they can't accept any more", () => {
  const { dispatch, getState } = startingApp();
  dispatch(termsAndConditionsPageShow());
  dispatch(ErrorHandler.handle(apiError(401, "unauthorized")));
  expect(popup(getState())?.type).toBe("error-unauthorized");
});

it("tells a missing network from a server that is down, also when the device notices it later", () => {
  const { dispatch, getState } = startingApp();
  const page = () => PageSelectors.current(getState());
  dispatch(ErrorHandler.endStart(apiError(0)));
  expect(page()).toBe("SERVER_DOWN");
  // No new error arrives here; the page changes with the state of the network alone. The next
  // `endStart` then finds `isOnline` false and names status 0 `CLIENT_OFFLINE` by itself.
  dispatch(systemIsOffline());
  expect(page()).toBe("CLIENT_OFFLINE");
  dispatch(ErrorHandler.endStart(apiError(0)));
  expect(page()).toBe("CLIENT_OFFLINE");
});

it("reports errors with the last actions' names, and with nothing that belongs to the player", () => {
  const { dispatch } = runningApp();
  // A count of 2 covers exactly the completed start and these settings. `log` is a thunk without a
  // type, so it takes no place in the history.
  const application = { friendLimit: 0, errorSendActionsCount: 2, errorBlacklistRegExp: "^ResizeObserver" };
  dispatch(settingsReceive({ settings: mapApiSettings({ ...settingsFixture, application }) }));
  dispatch(ErrorHandler.log(new Error("ada@quillora.example follows https://a.example/?token=secret now")));
  const [[, report] = []] = reports.mock.calls;
  expect(report).toMatchObject({
    message: "[e-mail] follows https://a.example/?… now",
    actions: [BootupSlice.actions.complete.type, settingsReceive.type],
  });
  // Searches the whole report, because the stack usually repeats the message and has to be cleaned
  // as well.
  expect(JSON.stringify(report)).not.toMatch(/secret|ada@/);

  // The pattern matches this message, so the count stays at the one report from before.
  dispatch(ErrorHandler.log(new Error("ResizeObserver loop")));
  expect(reports).toHaveBeenCalledOnce();
});
