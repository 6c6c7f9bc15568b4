// @vitest-environment jsdom
import { beforeEach, expect, it, vi } from "vitest";
import { persistenceMiddleware, restoreStoredState } from "#app/lists/stored-values.ts";
import { createAppStore } from "#app/store/store.ts";
import { BootupSlice } from "#core/start/bootup-state.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import { popup } from "#overlays/shown-selectors.ts";
import { currentUserReceive } from "#profile/current-user-actions.ts";
import { VoucherCodes } from "#shop/vouchers/voucher-codes-thunks.ts";
import { inboundTaskProcessStart } from "./inbound-actions.ts";
import { INBOUND_TARGETS, type InboundTask } from "./inbound-records.ts";
import { selectQueuedInboundTasks } from "./inbound-state.ts";
import { addInboundTask, removeInboundTasksOfTarget } from "./inbound-thunks.ts";
import { processInboundTasks } from "./process-inbound-tasks-thunks.ts";

const redeem = vi.spyOn(VoucherCodes, "createUserVoucherFromCode");
/**
 * The real function returns a thunk, so the mock returns a function for the store to run. Its
 * promise tells whether the code was redeemed; after `false` the gift stays in the queue.
 */
const isAnswered = (answer: boolean) => () => Promise.resolve(answer);

beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
  // The reset also drops answers that an earlier test has left, and then a code is accepted unless
  // a test says otherwise.
  redeem.mockReset().mockReturnValue(isAnswered(true));
});

/** The app as it runs for the player Q7. */
function startApp({ isComplete = true } = {}) {
  // Every call makes a new store, while both storages stay as they are. A second call within a
  // test therefore stands for the next run of the app, or for the page loaded anew.
  const { dispatch, getState } = createAppStore([persistenceMiddleware]);
  const user = { id: 7, supportId: "Q7", levelId: 1, credits: 0, tickets: 0 };
  dispatch(currentUserReceive({ user, userDevice: {} }));
  // Until this has been dispatched, processing leaves the queue alone.
  if (isComplete) dispatch(BootupSlice.actions.complete());
  return {
    dispatch,
    getState,
    queued: () => selectQueuedInboundTasks(getState()).map(({ target, value }) => [target, value].join(" ")),
    processAll: () => dispatch(processInboundTasks(INBOUND_TARGETS)),
  };
}

const gift = (value: string): InboundTask => ({ target: "link_bonus", value, params: { source: "link" } });

it("follows a link once, however often it is opened, and not before the app is ready", async () => {
  const { dispatch, queued, processAll } = startApp({ isComplete: false });
  dispatch(addInboundTask(gift("A")));
  dispatch(addInboundTask(gift("A")));
  await processAll();
  expect(redeem).not.toHaveBeenCalled();

  dispatch(BootupSlice.actions.complete());
  // The first pass isn't awaited, so the same gift comes again while it runs. `add` leaves an
  // entry that is already there untouched, whether it is queued or being processed, so "A" is
  // redeemed a single time.
  const first = processAll();
  dispatch(addInboundTask(gift("A")));
  await Promise.all([first, processAll()]);
  expect(redeem.mock.calls).toEqual([["A"]]);
  expect(queued()).toEqual([]);
});

it("keeps gifts and invitations for the next run, until they have arrived", async () => {
  redeem.mockReturnValue(isAnswered(false));
  const first = startApp();
  first.dispatch(addInboundTask(gift("A")));
  first.dispatch(addInboundTask({ target: "popup", value: "xp" }));
  first.dispatch(
    addInboundTask({ target: "invite_link", value: "I", params: { name: "Ada", userId: undefined } }),
  );
  // The app is closed before it comes to the invitation.
  await first.dispatch(processInboundTasks(["link_bonus", "popup"]));
  // The popup has been followed and is gone. The refused gift is back in its old place, and the
  // invitation wasn't among the targets of this pass.
  expect(first.queued()).toEqual(["link_bonus A", "invite_link I"]);

  redeem.mockReturnValue(isAnswered(true));
  const second = startApp();
  // The link that opens the app comes before anything has been read back.
  second.dispatch(addInboundTask(gift("B")));
  // The unset `userId` is left out of the key, and the stored task has none either. So this
  // invitation equals the one read back and makes no second entry.
  second.dispatch(
    addInboundTask({ target: "invite_link", value: "I", params: { name: "Ada", userId: undefined } }),
  );
  second.dispatch(restoreStoredState("beforeFirstScreen"));
  // The stored tasks stand before "B", although the link came before the call that restores:
  // adding a task reads the storage first. Otherwise the write that follows the adding would
  // replace the stored list with "B" alone.
  expect(second.queued()).toEqual(["link_bonus A", "invite_link I", "link_bonus B"]);
  await second.processAll();

  const third = startApp();
  third.dispatch(restoreStoredState("beforeFirstScreen"));
  expect(third.queued()).toEqual([]);
});

// Neither target outlives the app, so both tasks go to the storage of the tab, which a reload
// keeps.
it("keeps each link for this tab, whose page may be loaded anew, until it has been followed", async () => {
  const first = startApp({ isComplete: false });
  first.dispatch(addInboundTask({ target: "popup", value: "xp" }));
  first.dispatch(addInboundTask({ target: "voucher_code", value: "A" }));
  // Should the first one be what the app can't bear, it isn't followed again and again.
  first.dispatch(inboundTaskProcessStart({ task: { target: "popup", value: "xp", params: null } }));

  // The popup was marked as being processed when the first app ended. The list of the tab takes
  // queued tasks alone, so the voucher is what comes back.
  const second = startApp();
  second.dispatch(restoreStoredState("beforeFirstScreen"));
  // The refusal holds for one call. The next pass gets the answer set before each test and takes
  // the voucher out of the queue and the storage.
  redeem.mockReturnValueOnce(isAnswered(false));
  await second.processAll();
  expect(second.queued()).toEqual(["voucher_code A"]);
  await second.processAll();
  const third = startApp();
  third.dispatch(restoreStoredState("beforeFirstScreen"));
  expect(third.queued()).toEqual([]);
});

it("holds a message for another account until the player has gone there, or doesn't want to", async () => {
  // The message names Q8 and Q9, but this device knows a login for Q8 alone, so the popup is given
  // one account.
  LocalStore.setLoginDataForSupportId("Q8", { userDeviceSecret: "secret", name: "Ada" });
  const message = { target: "popup", value: "xp", params: { supportIds: ["Q8", "Q9"] } };
  const { dispatch, getState, processAll, queued } = startApp();
  dispatch(addInboundTask(message));
  await processAll();
  await processAll();
  const shown = popup(getState());
  expect(shown).toMatchObject({
    type: "push-login",
    data: { loginData: [{ userDeviceSecret: "secret", name: "Ada" }], inboundTarget: "popup" },
  });

  const next = startApp();
  next.dispatch(restoreStoredState("beforeFirstScreen"));
  // A popup isn't kept for the next run as such; the list of `supportIds` is what makes this one
  // outlive the app.
  expect(next.queued()).toEqual(["popup xp"]);

  dispatch(addInboundTask({ target: "popup", value: "update-recommended" }));
  dispatch(removeInboundTasksOfTarget("popup"));
  // Removing by target takes the message for the other account and leaves the player's own task of
  // the same target.
  expect(queued()).toEqual(["popup update-recommended"]);
  // The player's own popup task lies in the storage of the tab. With that emptied, whatever came
  // back would be the removed message, still in the local storage.
  sessionStorage.clear();
  const last = startApp();
  last.dispatch(restoreStoredState("beforeFirstScreen"));
  expect(last.queued()).toEqual([]);
});

it("leaves the player a gift that waits for the server, when a message with one is for somebody else", async () => {
  redeem.mockReturnValue(isAnswered(false));
  const { dispatch, processAll, queued } = startApp();
  dispatch(addInboundTask(gift("A")));
  // Both gifts have the same target; they differ in the code and in whom they are for. Removing
  // must go by the account, or the player's own gift "A", which still waits for the server, would
  // be lost.
  dispatch(addInboundTask({ ...gift("B"), params: { supportIds: ["Q9"] } }));
  await processAll();
  dispatch(removeInboundTasksOfTarget("link_bonus"));
  expect(queued()).toEqual(["link_bonus A"]);
});
