/*
 * Runs the e-mail verification thunks against a real store, with the request for the link replaced
 * by a spy. Each test opens a fresh store, plays the player through the prompt dialog and the
 * server through the spy, then reads the e-mail record that the reducers leave behind. The spy and
 * the open dialogs are shared by all tests, so the spy is reset before each one, and a test has to
 * answer or cancel the prompts it opens.
 */
import { beforeEach, expect, it, test, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import type { ServerInfo } from "#core/api/server-errors.ts";
import { OpenDialogs } from "#ui-kit/dialogs/dialogs.ts";
import { retryVerification, startVerification } from "./email-connect-thunks.ts";
import {
  profileEmailConnectInvalidDeviceError,
  profileEmailVerificationErrorReset,
  profileEmailVerificationSendSuccess,
} from "./profiles-actions.ts";
import { hasMail, selectEmailConnect } from "./profiles-state.ts";

const send = vi.spyOn(ApiClient, "sendVerificationLink");
/**
 * Waits for a prompt, as the thunk does other things before it opens one, then gives the waiting
 * code a turn to take the text.
 */
const answer = async (text: string) => {
  (await vi.waitUntil(OpenDialogs.current)).confirm(text);
  await Promise.resolve();
};

// `void` matters: Vitest takes a function returned from `beforeEach` for a cleanup, and a spy is a
// function, so it would be called after each test.
beforeEach(() => void send.mockReset().mockResolvedValue());

/**
 * `record` reads the state anew at each call; a record kept from earlier would not show later
 * dispatches.
 */
function open() {
  const store = createAppStore([]);
  return { ...store, record: () => selectEmailConnect(store.getState()) };
}

it("asks until the address is one, and sends the link there", async () => {
  const { dispatch, record } = open();
  const verification = dispatch(startVerification(false, true));
  await answer("ada@example");
  // The refused text is offered again for correction. Waiting for it also keeps the next answer
  // from going to the first prompt.
  await vi.waitFor(() => expect(OpenDialogs.current()?.defaultText).toBe("ada@example"));
  await answer(" ada@example.com ");
  await verification;
  expect(send.mock.calls.map(([address]) => address)).toEqual(["ada@example.com"]);
  expect(record()).toMatchObject({
    status: "VERIFICATION_SENT",
    verificationEmail: "ada@example.com",
    autoConfirmSwitch: true,
  });
});

it("keeps what was confirmed when the address changes, and ends quietly when the player calls it off", async () => {
  const { dispatch, record } = open();
  const sent = { verificationEmail: "ada@example.com", autoConfirmSwitch: true };
  dispatch(profileEmailVerificationSendSuccess(sent));
  // Without a second argument, a change takes over the pending `autoConfirmSwitch`, here true.
  const change = dispatch(startVerification(true));
  await answer("grace@example.com");
  await change;
  expect(record()).toMatchObject({ verificationEmail: "grace@example.com", autoConfirmSwitch: true });

  const another = dispatch(startVerification(true));
  (await vi.waitUntil(OpenDialogs.current)).cancel();
  await another;
  // The one call is for grace's address: the first mail was merely noted in the store, and the
  // cancelled prompt sends nothing.
  expect(send).toHaveBeenCalledOnce();
});

// The first two types are looked up in `limits`; an answer without a type falls through to
// "ERROR", and its `secondsRemaining` stays undefined.
test.each<[ServerInfo, string]>([
  [{ type: "send_limit_reached_time", secondsRemaining: 40 }, "TIME_LIMIT_REACHED"],
  [{ type: "send_limit_reached_count", secondsRemaining: 9000 }, "COUNT_LIMIT_REACHED"],
  // No answer at all.
  [{}, "ERROR"],
])("tells why no e-mail went out: %o", async (serverInfo, status) => {
  const { dispatch, record } = open();
  send.mockRejectedValue(new ApiError("refused", 403, serverInfo));
  await dispatch(retryVerification());
  expect(record().status).toBe(status);
  expect(record().secondsRemaining).toBe(serverInfo.secondsRemaining);
});

it("has mail for an address only when some has gone there, also after the wait for another one", async () => {
  const { dispatch, record } = open();
  dispatch(
    profileEmailVerificationSendSuccess({ verificationEmail: "adda@example.com", autoConfirmSwitch: false }),
  );
  // The refusal holds for the rest of the test, so the change of address further down gets no mail
  // either.
  send.mockRejectedValue(new ApiError("refused", 403, { type: "send_limit_reached_time" }));
  await dispatch(retryVerification());
  expect(hasMail(record())).toBe(true);
  dispatch(profileEmailVerificationErrorReset());
  expect(record().status).toBe("VERIFICATION_SENT");

  const change = dispatch(startVerification(true));
  await answer("ada@example.com");
  await change;
  expect(hasMail(record())).toBe(false);
  dispatch(profileEmailVerificationErrorReset());
  expect(record().status).toBe("ERROR");
});

it.each([
  ["before", (answers: (() => void)[]) => answers],
  ["after", (answers: (() => void)[]) => answers.toReversed()],
])("minds the newest address alone when the slip's answer comes %s its own", async (_, order) => {
  const { dispatch, record } = open();
  const answers: (() => void)[] = [];
  // Requests hang until the test resolves them, which lets it choose the order of the answers.
  send.mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  for (const [count, address] of ["ada@exmaple.com", "ada@example.com"].entries()) {
    // Not awaited, since it ends only with the answer. Waiting for one, then two entries in
    // `answers` keeps them in the order of the addresses.
    dispatch(startVerification(true));
    await answer(address);
    await vi.waitFor(() => expect(answers).toHaveLength(count + 1));
  }
  // A second tap is no other wish.
  const isSent = dispatch(retryVerification());
  for (const resolve of order(answers)) {
    resolve();
    // Lets the promise callbacks of this answer run before the record is checked.
    await new Promise(setImmediate);
    // If the slip's answer comes first, the newest address is still loading; in the other order it
    // is already sent, and the late answer must not change that.
    expect(["LOADING", "VERIFICATION_SENT"]).toContain(record().status);
    expect(record().verificationEmail).toBe("ada@example.com");
  }
  await isSent;
  expect(send).toHaveBeenCalledTimes(2);
  expect([record().status, hasMail(record())]).toEqual(["VERIFICATION_SENT", true]);
});

it("leaves a login alone that goes on when the wait for another mail is over", async () => {
  const { dispatch, record } = open();
  send.mockRejectedValue(new ApiError("refused", 403, { type: "send_limit_reached_time" }));
  await dispatch(retryVerification());
  // The login fails while the limit is still showing. The reset that follows the wait may clear a
  // limit, but not this newer status.
  dispatch(profileEmailConnectInvalidDeviceError());
  dispatch(profileEmailVerificationErrorReset());
  expect(record().status).toBe("INVALID_DEVICE");
});
