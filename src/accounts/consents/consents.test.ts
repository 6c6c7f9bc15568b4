/*
 * Runs the consent thunks against a real store while the calls to the server are replaced by
 * spies. Each test opens a store of its own, dispatches what a player would set off, and then
 * reads selectors and the list of popups. Covered are giving and withdrawing, failures, answers
 * that cross on their way, terms accepted before the login, and addresses that can't be opened.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { BootupSlice } from "#core/start/bootup-state.ts";
import { popupTypesAsList } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { PageThunks } from "../terms/page-thunks.ts";
import { ConsentThunks } from "./consent-thunks.ts";
import { consentsAcceptSuccess, consentsReceive } from "./consents-actions.ts";
import {
  hasAcceptedLatest,
  hasAcceptedLatestMarketing,
  hasAnswered,
  selectHasAcceptedTermsBeforeLogin,
  selectIsAccepting,
  selectIsRevokingMarketing,
} from "./consents-state.ts";

const setConsent = vi.spyOn(ApiClient, "setConsent");
// The reset removes the rejection that a previous test has set. The void matters: Vitest would
// take a returned function, and a mock is one, for a cleanup and call it after the test.
beforeEach(() => void setConsent.mockReset().mockResolvedValue(undefined));

/**
 * The state is read anew at each call of ask and popups, so they can be used before and after a
 * dispatch.
 */
function open() {
  const store = createAppStore([]);
  const ask = <Result>(select: (state: ReturnType<typeof store.getState>) => Result) =>
    select(store.getState());
  return { ...store, ask, popups: () => popupTypesAsList(store.getState()).toArray() };
}

it("gives the marketing consent and takes it back, and remembers that the player was thanked", async () => {
  const { dispatch, ask, popups } = open();
  dispatch(ConsentThunks.showMarketingPopup("preferences"));
  await dispatch(ConsentThunks.acceptMarketing("preferences"));
  expect([ask(hasAcceptedLatestMarketing), popups()]).toEqual([true, []]);

  dispatch(UiActions.showPopup("consent-marketing-revoke"));
  await dispatch(ConsentThunks.revokeMarketing());
  // The withdrawn consent no longer counts as accepted but still counts as answered.
  expect([ask(hasAcceptedLatestMarketing), ask(hasAnswered("marketing")), popups()]).toEqual([
    false,
    true,
    [],
  ]);
});

it("says so when the server doesn't take the answer, and lets the player give it again", async () => {
  const { dispatch, ask, popups } = open();
  // Holds for both calls of this test, the accepting one and the revoking one below.
  setConsent.mockRejectedValue(new ApiError("", 0));
  dispatch(ConsentThunks.showMarketingPopup("preferences"));
  await dispatch(ConsentThunks.acceptMarketing("preferences"));
  // The popup that asks is still there beneath the error.
  expect(popups()).toEqual(["unexpected-error", "consent-marketing"]);
  expect([ask(selectIsAccepting("marketing")), ask(hasAnswered("marketing"))]).toEqual([false, false]);

  // Puts an accepted consent in place first, so that a failed withdrawal has something to leave
  // unchanged.
  dispatch(consentsReceive({ consents: [{ type: "marketing", isAccepted: true, isLatest: true }] }));
  await dispatch(ConsentThunks.revokeMarketing());
  expect([ask(selectIsRevokingMarketing), ask(hasAcceptedLatestMarketing)]).toEqual([false, true]);
});

it("keeps an answer that was given while an older one was on its way", async () => {
  const { dispatch, ask } = open();
  // The executor below runs at once and swaps this placeholder for the real resolve, so answerNo
  // can release the list later.
  let answerNo = () => {};
  const older = new Promise<void>((resolve) => {
    answerNo = resolve;
  });
  const consents = [{ type: "marketing" as const, isAccepted: false, isLatest: false }];
  vi.spyOn(ApiClient, "fetchConsents").mockReturnValue(older.then(() => ({ consents })));
  // The order is the point here: the list is asked for first, the consent is given while it waits,
  // and only then does the old refusal arrive.
  const fetching = dispatch(ConsentThunks.fetchConsents());
  await dispatch(ConsentThunks.acceptMarketing("preferences"));
  answerNo();
  await fetching;
  expect(ask(hasAcceptedLatestMarketing)).toBe(true);
});

it("keeps terms that were accepted before the login apart from those of the account", () => {
  const { dispatch, ask } = open();
  dispatch(consentsAcceptSuccess({ type: "terms_and_conditions", hasAcceptedBeforeLogin: true }));
  expect([ask(selectHasAcceptedTermsBeforeLogin), ask(hasAcceptedLatest("terms_and_conditions"))]).toEqual([
    true,
    false,
  ]);
});

it("lets somebody who has tapped twice before the terms came go on once", async () => {
  const { dispatch } = open();
  dispatch(BootupSlice.actions.error({ errorType: "USER_LOGIN_REQUIRED" }));
  // Both calls wait for the same terms, so neither can be awaited before the acceptance below.
  const taps = [dispatch(PageThunks.showOverlay()), dispatch(PageThunks.showOverlay())];
  dispatch(PageThunks.acceptTermsBeforeLogin());
  // The first tap is expected to reject, which would make Promise.all fail before both results are
  // known.
  const ends = await Promise.allSettled(taps);
  expect(ends.map(({ status }) => status)).toEqual(["rejected", "fulfilled"]);
});

it("opens no page at an address that isn't one", () => {
  const { dispatch, popups } = open();
  dispatch(ConsentThunks.showText(undefined));
  dispatch(ConsentThunks.showText("javascript:alert(1)"));
  dispatch(ConsentThunks.showText("https://quillora.example/terms"));
  // Two refused addresses leave a single error popup, and only the web address opens the page.
  expect(popups()).toEqual(["consent-text", "unexpected-error"]);
});
