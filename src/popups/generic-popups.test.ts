// @vitest-environment jsdom
import { expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { appRestart } from "#device/app-restart-thunks.ts";
import { popupShow } from "#overlays/ui-actions.ts";
import type { PopupEntry } from "#overlays/ui-records.ts";
import { GENERIC_POPUPS, type GenericPopupType, resolveGenericPopup } from "./generic-popups.ts";

// The thunk's promise never settles, so nothing that waits for the restart goes on. The spy counts
// calls of `appRestart` itself.
vi.mock("#device/app-restart-thunks.ts", () => ({ appRestart: vi.fn(() => () => new Promise(() => {})) }));

it("leaves no message without a way out, but for those that go by themselves", () => {
  // `in` also finds an `onAction` that came in through a spread. A new popup without one fails
  // here until it is added to the list below.
  const dead = Object.entries(GENERIC_POPUPS).filter(([, popup]) => !("onAction" in popup));
  expect(dead.map(([type]) => type).sort()).toEqual(["loading", "offline", "purchase-verifying"]);
});

type Control = "onAction" | "onSecondAction" | "onActionCloseBtn";

/** Opens a popup, presses one of its buttons, and gives what is open then. */
function press(type: GenericPopupType, control: Control) {
  // A new store for each press, so nothing is open but the popup itself.
  const store = createAppStore([]);
  const data = type === "game-leave-confirmation" ? { gameTitle: "Reels" } : {};
  const popup = { type, data } as PopupEntry;
  store.dispatch(popupShow(popup));
  // A control that the popup lacks is skipped silently, and the popup would then still be listed
  // as open.
  resolveGenericPopup(popup, store.dispatch)?.[control]?.();
  const ui = store.getState().get("ui");
  // Popups come before overlays. Nothing is awaited, so this is what is open right after the
  // press, such as `loading` while work may still be under way.
  return [...ui.get("popups"), ...ui.get("overlays")].map((open) => open.type);
}

it.each<[GenericPopupType, Control, after: string[]]>([
  ["bonus-claim-error", "onAction", []],
  ["game-leave-confirmation", "onAction", []],
  ["game-leave-confirmation", "onSecondAction", ["game-outro"]],
  ["game-general-error", "onAction", ["game-outro"]],
  ["game-loading-error-submitted", "onAction", ["game-outro"]],
  ["error-game-connection", "onAction", []],
  ["update-recommended", "onActionCloseBtn", []],
  ["notification-permission-denied", "onSecondAction", ["notification-permission-denied"]],
  ["payment-details-delete-confirmation", "onSecondAction", ["loading"]],
  ["tour-goal-session-info", "onAction", ["slot-tours-map"]],
  ["already-playing-slot-tour", "onAction", ["slot-tours-locked"]],
])("%s, %s: then %j is open", (type, control, after) => {
  expect(press(type, control)).toEqual(after);
});

it("starts the app anew when it can't go on", () => {
  press("error-multiple-sessions", "onAction");
  expect(appRestart).toHaveBeenCalledOnce();
});
