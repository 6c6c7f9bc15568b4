// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { AccountSwitch } from "#accounts/connect/account-switch-thunks.ts";
import { createAppStore } from "#app/store/store.ts";
import { handleBackButton } from "#chrome/back-button/back-button-thunks.ts";
import { I18n, t } from "#core/i18n/i18n.ts";
import { popup } from "#overlays/shown-selectors.ts";
import { forcedPageSet } from "#overlays/ui-actions.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { selectQueuedInboundTasks } from "../inbound-state.ts";
import { addInboundTask } from "../inbound-thunks.ts";
import PushLoginPopup from "./push-login-popup.tsx";

await I18n.initialize("en");
// Lets press run out whatever timers a click has started, without real waiting.
vi.useFakeTimers();
const finishProfileSwitch = vi.spyOn(AccountSwitch, "finishProfileSwitch");
// The void matters: mockReset gives back the mock, and Vitest would call a function returned from
// beforeEach as a cleanup.
beforeEach(() => void finishProfileSwitch.mockReset());

/** A message for these accounts has been opened. */
function open(names: string[]) {
  const store = createAppStore([]);
  const message = {
    loginData: names.map((name) => ({ name, userDeviceSecret: `secret-${name}` })),
    inboundTarget: "popup",
  };
  store.dispatch(forcedPageSet({ forcedPage: "LOBBY" }));
  // The supportIds make this a task that staying removes; removeInboundTasksOfTarget spares one
  // without them.
  store.dispatch(addInboundTask({ target: "popup", value: "xp", params: { supportIds: ["Q8"] } }));
  // The popup is put into the store and also rendered by hand. So isOpen follows the store, while
  // the page stays mounted even after the popup has been hidden.
  store.dispatch(UiActions.showPopup("push-login", message));
  const { page } = show(
    <Provider store={store}>
      <PushLoginPopup popupType="push-login" isInEnterTransition={false} {...message} />
    </Provider>,
  );
  // Counts as Array.at does: 0 is the first button, which closes the popup if it can be closed,
  // and -1 the last, which is the action. With a single button both are the same.
  const press = (place: number) =>
    act(async () => {
      // Inside an async act, so that a rejected switch and the status it sets have reached the
      // page before the test looks.
      [...page.querySelectorAll("button")].at(place)?.click();
      await vi.runAllTimersAsync();
    });
  return {
    page,
    changeAccount: () => press(-1),
    close: () => press(0),
    goBack: () => store.dispatch(handleBackButton()),
    isOpen: () => popup(store.getState())?.type === "push-login",
    isMessageKept: () => selectQueuedInboundTasks(store.getState()).length === 1,
  };
}

it("goes over to the account that the player chooses, and keeps the message for it", async () => {
  // A promise that never settles keeps the switch under way to the end of the test.
  finishProfileSwitch.mockReturnValue(() => new Promise(() => {}));
  const { page, changeAccount, goBack, isOpen, isMessageKept } = open(["Ada", "Cleo"]);
  act(() => page.querySelectorAll("label")[1]?.click());
  await changeAccount();
  expect(finishProfileSwitch.mock.calls).toEqual([["secret-Cleo"]]);
  // The secrets serve as React keys, which don't appear in the markup; the ids are made of places.
  expect(page.innerHTML).not.toContain("secret");
  // The close button is gone while the switch is loading.
  expect(page.querySelectorAll("button")).toHaveLength(1);
  // Going back must not drop the message now, since the other account will want it.
  goBack();
  expect([isOpen(), isMessageKept()]).toEqual([true, true]);
});

it("says when there is no way to the account, and lets the player stay", async () => {
  // The rejection is made only when the thunk runs, so it has its catch by then.
  finishProfileSwitch.mockReturnValue(() => Promise.reject(new Error()));
  const { page, changeAccount, close, isOpen, isMessageKept } = open(["Ada"]);
  await changeAccount();
  expect(page.textContent).toContain(t("popups.unexpectedError.description"));
  await close();
  expect([isOpen(), isMessageKept()]).toEqual([false, false]);
});

it("can only be closed when none of the accounts has been used here", async () => {
  const { changeAccount: agree, isOpen, isMessageKept } = open([]);
  // Here the only button is wired to stay, not to a switch.
  await agree();
  expect(finishProfileSwitch).not.toHaveBeenCalled();
  expect([isOpen(), isMessageKept()]).toEqual([false, false]);
});
