/*
 * Plays the setting of a purchase limit through a real store, with the server replaced by spies
 * and the player by `answer`. `open` prepares a player with euros and a known limit, `start`
 * begins the questions and gives a promise for their end. `answer` then deals with the dialogs in
 * the order they appear, and `holdNext` keeps a server answer back so that two attempts can
 * overlap. The mocked server is shared, so it is set up afresh before each test.
 */
import { beforeEach, expect, it, test, vi } from "vitest";
import { profilesReceive } from "#accounts/connect/profiles-actions.ts";
import { createAppStore } from "#app/store/store.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import type { ServerInfo } from "#core/api/server-errors.ts";
import { I18n } from "#core/i18n/i18n.ts";
import { ShareService } from "#device/share-service.ts";
import { popupTypesAsList } from "#overlays/ui-selectors.ts";
import { currentUserCurrencyUpdate } from "#profile/current-user-actions.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { OpenDialogs } from "#ui-kit/dialogs/dialogs.ts";
import { PurchaseLimit } from "./purchase-limit-thunks.ts";
import { purchaseLimitReceived, selectCurrentPurchaseLimit } from "./purchase-limits-state.ts";

await I18n.initialize("en-US");
const set = vi.spyOn(ApiClient, "setSelfImposedPurchaseLimit");
/**
 * No mail program is opened. The test on support only counts the calls.
 */
const mail = vi.spyOn(ShareService, "shareWithEmail").mockResolvedValue();
/**
 * The thunk picks its branch by the `type` in this info.
 */
const refusal = (info: ServerInfo) => new ApiError("refused", 422, info);
const euros = (amount: number, type = "self_imposed") => ({ amount, currency: "EUR", type });

beforeEach(() => {
  // By default the server accepts everything and gives the amount back as text, "500.00" for 500.
  // The tests expect numbers in the state, so the conversion is covered as well. The reset also
  // drops calls and held answers of earlier tests.
  set.mockReset().mockImplementation(async (amount, currency) => ({
    limit: { amount: `${amount}.00`, currency, type: "self_imposed" },
  }));
});

/** Answers one question after the other, and calls off where there is no text. Gives what was asked. */
async function answer(...texts: (string | undefined)[]) {
  const titles: string[] = [];
  for (const text of texts) {
    // The next dialog may open only after a server answer, so it is waited for.
    const dialog = await vi.waitUntil(OpenDialogs.current);
    titles.push(dialog.title);
    // `undefined` calls off, while an empty text confirms. In a plain question that means yes, in
    // the prompt it is an answer that isn't a number.
    if (text === undefined) dialog.cancel();
    else dialog.confirm(text);
    // Otherwise the next round could pick up the same dialog again and count it twice.
    await vi.waitUntil(() => OpenDialogs.current() !== dialog);
  }
  return titles;
}

/**
 * Each call makes a store of its own. Currency and limit are set before anything is asked, because
 * the prompt and the comparison with the known limit rely on them.
 */
function open(limit = euros(50)) {
  const store = createAppStore([]);
  store.dispatch(currentUserCurrencyUpdate({ currency: "EUR" }));
  store.dispatch(purchaseLimitReceived({ limit }));
  const { dispatch, getState } = store;
  return {
    ...store,
    start: () => dispatch(PurchaseLimit.setPurchaseLimit()),
    limit: () => selectCurrentPurchaseLimit(getState()),
    popups: () => popupTypesAsList(getState()).toArray(),
  };
}

it("asks until it is a number, checks it, and sets it when the player has confirmed", async () => {
  const { start, limit } = open();
  const end = start();
  // In pairs: "1.000", "-5" and the empty text are turned down, each followed by the closing of
  // the notice. Then "0500" is accepted, and the last empty text confirms the limit.
  const titles = await answer("1.000", "", "-5", "", "", "", "0500", "");
  await end;
  expect(titles.at(-1)).toBe("Set your monthly limit to € 500.00?");
  // The same amount goes out twice, first as a check and then to be set.
  expect(set.mock.calls).toEqual([
    [500, "EUR", true],
    [500, "EUR", false],
  ]);
  expect(limit()).toEqual(euros(500));
});

it("keeps the limit that was set while an older one was on its way", async () => {
  const { dispatch, start, limit } = open();
  let answer50 = () => {};
  const older = new Promise<void>((resolve) => {
    answer50 = resolve;
  });
  const fetch = vi.spyOn(ApiClient, "fetchCurrentSupportOrSelfImposedPurchaseLimit");
  fetch.mockReturnValue(older.then(() => ({ limit: euros(50) })));
  // Asked before the player starts and answered after the 80 is set, so the 50 arrives as the
  // older answer.
  const fetching = dispatch(PurchaseLimit.fetch());
  const end = start();
  await answer("80", "");
  await end;
  answer50();
  await fetching;
  expect(limit()).toEqual(euros(80));
});

/** The server takes its time for the next question, and answers it when told. */
function holdNext() {
  let end = (_error?: ApiError) => {};
  // Holds a single call. Those after it get the default answer at once.
  set.mockImplementationOnce(async (amount, currency) => {
    await new Promise<void>((resolve, reject) => {
      end = (error) => (error ? reject(error) : resolve());
    });
    return { limit: { ...euros(amount), currency } };
  });
  // Wrapped in a function, because `end` gets its real value only when the server is called.
  // Returning `end` itself would hand out the empty one.
  return (error?: ApiError) => end(error);
}

// Whether the overtaken check succeeds or is refused, the outcome has to be the same.
it.each([undefined, refusal({ type: "below_minimum" })])(
  "forgets the limit that the server still checks when the player types another one: %o",
  async (outcome) => {
    const { start, limit } = open();
    const end = holdNext();
    const first = start();
    await answer("3");
    const second = start();
    await answer("30");
    // The check of the 3 ends only now, when 30 has taken its place. It must bring neither a
    // question nor a notice.
    end(outcome);
    expect(await answer("")).toEqual(["Set your monthly limit to € 30.00?"]);
    await Promise.all([first, second]);
    expect(limit()).toEqual(euros(30));
  },
);

it("returns to the limit that holds while the server sets another one", async () => {
  const { start, limit } = open(euros(50));
  const first = start();
  await answer("80");
  // Placed after the check of the 80, so that it is the setting which is held back.
  const end = holdNext();
  await answer("");
  const second = start();
  // The state still says 50 here. It is sent all the same because the 80 is under way.
  await answer("50");
  end();
  await answer("");
  await Promise.all([first, second]);
  expect(limit()).toEqual(euros(50));
  // The last thing the server hears has to be the 50, and not as a mere check.
  expect(set.mock.lastCall).toEqual([50, "EUR", false]);
});

it("sends nothing for the limit that the player has set already, but may set the one of support", async () => {
  const own = open(euros(50));
  const end = own.start();
  // One answer is enough: the thunk ends right after the prompt, without a question to confirm.
  await answer("50");
  await end;
  expect(set).not.toHaveBeenCalled();

  const support = open(euros(50, "support"));
  const secondEnd = support.start();
  await answer("50", "");
  await secondEnd;
  // The amount is unchanged, but the type has turned from "support" to "self_imposed".
  expect(support.limit()).toEqual(euros(50));
});

it("only checks what the player doesn't confirm, and warns guests", async () => {
  const { dispatch, start, limit } = open();
  const messages: (string | undefined)[] = [];
  // First a guest, then a player with an e-mail profile, for whom the warning disappears.
  for (const profiles of [{}, { email: { id: 1, type: "email", email: "ada@example.com" } as const }]) {
    dispatch(profilesReceive({ profiles }));
    const end = start();
    await answer("80");
    // `answer` gives only titles, so the dialog is awaited here to read its message before it is
    // called off.
    await vi.waitFor(() => expect(OpenDialogs.current()?.title).toContain("80.00"));
    messages.push(OpenDialogs.current()?.message);
    await answer(undefined);
    await end;
  }
  expect(messages).toEqual(["Please note: to raise your limit later, you need to register.", ""]);
  expect(set.mock.calls.every(([, , checkOnly]) => checkOnly)).toBe(true);
  expect(limit()).toEqual(euros(50));
});

// The first row has no limit in the refusal, so the known 50 is named. The second takes the 100
// that the server sends along.
test.each<[ServerInfo, string]>([
  [{ type: "user_not_registered" }, "Your limit can be € 50.00 at most"],
  [
    { type: "above_default_or_support_limit", limit: euros(100, "default_unregistered") },
    "Your limit can be € 100.00 at most",
  ],
  [{ type: "below_minimum" }, "This limit is too low. Please choose a higher amount."],
])("says why it can't be, and leaves the limit as it was: %o", async (info, title) => {
  const { start, limit, popups } = open();
  set.mockRejectedValue(refusal(info));
  const end = start();
  // The 300 is refused at the check, and the notice that follows is called off.
  expect((await answer("300", undefined)).at(-1)).toBe(title);
  await end;
  expect([limit(), popups()]).toEqual([euros(50), []]);
});

it("leads beyond the highest limit to support", async () => {
  const { start } = open();
  // A highest limit of type "support" can't be raised by registering, so the message leads to an
  // e-mail.
  set.mockRejectedValue(refusal({ type: "above_default_or_support_limit", limit: euros(1000, "support") }));
  const end = start();
  await answer("3000", "");
  await end;
  expect(mail).toHaveBeenCalledOnce();
});

it("asks again in the currency that the player has now", async () => {
  const { start, getState } = open();
  set.mockRejectedValueOnce(refusal({ type: "currency_mismatch", currentCurrency: "USD" }));
  const end = start();
  // Types an amount, calls off the notice about the currency, and then calls off the new prompt.
  // That the prompt comes at all shows that closing the notice doesn't end the flow.
  const titles = await answer("300", undefined, undefined);
  await end;
  expect(titles.at(-1)).toBe("Your monthly limit in $");
  expect(selectCurrentUser(getState()).currency).toBe("USD");
});

// One error carries no server info, the other a type that has no branch of its own.
test.each([new ApiError("", 0), refusal({ type: "unprocessable_entity" })])(
  "tells that a confirmed limit doesn't hold: %o",
  async (error) => {
    const { start, limit, popups } = open();
    // The check passes and only the setting fails, so the player has already confirmed when the
    // error comes.
    set.mockResolvedValueOnce({ limit: euros(300) }).mockRejectedValue(error);
    const end = start();
    await answer("300", "");
    await end;
    expect([limit(), popups()]).toEqual([euros(50), ["unexpected-error"]]);
  },
);
