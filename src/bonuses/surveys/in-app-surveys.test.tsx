// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import type { ServerInfo } from "#core/api/server-errors.ts";
import { BootupSlice } from "#core/start/bootup-state.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { type ApiUserVoucher, VoucherState, VoucherTarget } from "#shop/shop-records.ts";
import { UserVouchers } from "#shop/vouchers/user-vouchers-thunks.ts";
import { VoucherSelectors } from "#shop/vouchers/voucher-selectors.ts";
import { selectVouchersById } from "#shop/vouchers/vouchers-state.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { BonusClaims } from "../bonus-claims-thunks.ts";
import type { ApiBonus } from "../bonus-records.ts";
import InAppSurvey from "./in-app-survey.tsx";
import { InAppSurveys } from "./in-app-surveys-thunks.ts";

// Waits inside the thunks run on this clock, so the tests move it by hand.
vi.useFakeTimers();

const survey = { id: 5, surveyUrl: "https://surveys/5" };
/**
 * The player's voucher has id 9, and that is what the requests take; voucherId 1 must not turn up
 * in them. It is valid for long unless a test passes a date that is over.
 */
const invitation = (state: VoucherState, expiresAt = "2199-01-01"): ApiUserVoucher => ({
  id: 9,
  voucherId: 1,
  state,
  expiresAt,
  target: { type: VoucherTarget.IN_APP_SURVEY, id: survey.id },
});
/**
 * A refusal has a reason in its info. Status 500 stands for a server that stumbles, and the bare
 * errors with status 0 for requests that don't get through.
 */
const refusal = (info: ServerInfo, status = 403) => new ApiError("", status, info);

let store: ReturnType<typeof createAppStore>;
/**
 * Receiving id 9 again moves the same voucher to another state.
 */
const receive = (state: VoucherState) =>
  store.dispatch(UserVouchers.receiveUserVoucher({ apiUserVoucher: invitation(state) }));
/**
 * Popups are listed before overlays, whichever opened first, so the order in the expectations
 * isn't one of time.
 */
const open = () => {
  const ui = selectUi(store.getState());
  return [...ui.get("popups"), ...ui.get("overlays")].map(({ type }) => type);
};
const data = { surveyId: 5, voucherId: 9 };

// The old spies go before new ones are set, and localStorage and the store start empty, so no test
// inherits another's unheard answers. The survey's answer is ready before the voucher comes,
// because an invitation has its survey fetched.
beforeEach(async () => {
  vi.restoreAllMocks();
  localStorage.clear();
  store = createAppStore([]);
  vi.spyOn(ApiClient, "fetchInAppSurvey").mockResolvedValue({ inAppSurvey: survey });
  vi.spyOn(ApiClient, "startInAppSurvey").mockResolvedValue({
    userVoucher: invitation(VoucherState.REDEEMED),
  });
  await receive(VoucherState.ASSIGNED);
});

/**
 * The voucher is read from the store at each call, so accept acts on the state it has by then.
 */
const accept = () =>
  store.dispatch(
    InAppSurveys.acceptInvitation({ survey, voucher: selectVouchersById(store.getState()).get(9) }),
  );

// Both taps set out while the voucher is still ASSIGNED, yet one overlay comes of them. The start
// answers with a REDEEMED voucher, which STARTABLE admits and which still counts among the survey
// vouchers, so the survey can be opened again.
it("opens with the first tap, of which the server hears first, and can be left and opened again", async () => {
  vi.spyOn(ApiClient, "setVoucherSeen").mockResolvedValue({ userVoucher: invitation(VoucherState.SEEN) });
  await Promise.all([accept(), accept()]);
  expect(open()).toEqual(["in-app-survey"]);
  expect(VoucherSelectors.selectSurveyVouchers(store.getState())).toHaveLength(1);
});

// acceptInvitation goes by the voucher's state after the request: still ASSIGNED means that the
// server hasn't heard, so the survey isn't started.
it("says so when the first tap doesn't get through", async () => {
  vi.spyOn(ApiClient, "setVoucherSeen").mockRejectedValue(new ApiError("", 0));
  await accept();
  expect([open(), vi.mocked(ApiClient.startInAppSurvey).mock.calls]).toEqual([["unexpected-error"], []]);
});

// accept isn't awaited at first, so that the other overlay opens while the start is under way;
// showSurvey looks for one only after the answer.
it("doesn't open over what the player has gone on to", async () => {
  store.dispatch(BootupSlice.actions.complete());
  await receive(VoucherState.SEEN);
  const accepted = accept();
  store.dispatch(UiActions.showOverlay("events"));
  await accepted;
  expect(open()).toEqual(["events"]);
});

// The two refusals with a voucher are settled by checkAndHandleError before explain is asked: the
// voucher of 2020 brings "voucher-error", the valid one nothing. The bare "not_redeemable" reaches
// the table that showSurvey extends, and a refusal without a type finds no popup there.
it.each<[string, ServerInfo, string[]]>([
  ["the player isn't meant", { type: "not_targeted" }, ["campaign-not-targeted"]],
  ["it is over", { type: "expired" }, ["campaign-not-found"]],
  ["enough have answered", { type: "limit_reached" }, ["campaign-not-found"]],
  ["it can't be opened", { type: "not_redeemable" }, ["campaign-not-found"]],
  [
    "the invitation is over",
    { type: "not_redeemable", userVoucher: invitation(VoucherState.SEEN, "2020-01-01") },
    ["voucher-error"],
  ],
  ["it is open elsewhere", { type: "not_redeemable", userVoucher: invitation(VoucherState.SEEN) }, []],
  ["the server gives no reason", {}, []],
])("doesn't open when %s", async (_, info, popups) => {
  await receive(VoucherState.SEEN);
  vi.spyOn(ApiClient, "startInAppSurvey").mockRejectedValue(refusal(info));
  await accept();
  expect(open()).toEqual(popups);
});

it("hears of the answers from its own page only, and brings the bonus", async () => {
  await receive(VoucherState.SEEN);
  await accept();
  const { page } = show(
    <Provider store={store}>
      <InAppSurvey {...data} overlayType="in-app-survey" isInEnterTransition={false} />
    </Provider>,
  );
  const bonus: ApiBonus = { id: 3, type: "in_app_survey", credits: 100 };
  const finish = vi.spyOn(ApiClient, "finishInAppSurvey").mockResolvedValue({ bonus });
  const frame = page.querySelector("iframe");
  // A dispatched event lets the test choose the source, which a real postMessage sets by itself.
  const post = (source: Window | null | undefined, data: unknown) =>
    window.dispatchEvent(new MessageEvent("message", { source, data }));

  const completed = { zohosurvey_respondentStatus: "completed" };
  // Three messages that must not count: the right words from the wrong window, another status from
  // the frame, and data that isn't an object.
  post(window, completed);
  post(frame?.contentWindow, { zohosurvey_respondentStatus: "started" });
  post(frame?.contentWindow, null);
  expect(finish).not.toHaveBeenCalled();
  // act waits until the report is through and the loader's state has been set.
  await act(async () => post(frame?.contentWindow, completed));
  expect(finish.mock.calls).toEqual([[5, 9]]);
  expect(open()).toEqual(["survey-bonus", "in-app-survey"]);
  expect(VoucherSelectors.selectSurveyVouchers(store.getState())).toEqual([]);
});

// In each case the list holds the popup alone, which shows that the survey's overlay was closed as
// well.
it.each([
  ["aren't taken", refusal({ type: "limit_reached" }), "campaign-not-found"],
  ["don't get through", new ApiError("", 0), "unexpected-error"],
  ["make the server stumble", refusal({}, 500), "unexpected-error"],
])("closes when its answers %s, and says so", async (_, error, popup) => {
  await receive(VoucherState.SEEN);
  await accept();
  vi.spyOn(ApiClient, "finishInAppSurvey").mockRejectedValue(error);
  const finished = store.dispatch(InAppSurveys.finish(data.surveyId, data.voucherId));
  // The clock moves before the promise is awaited; the other way round, a wait inside finish would
  // never end.
  await vi.advanceTimersByTimeAsync(20_000);
  await finished;
  expect(open()).toEqual([popup]);
});

// The failed report leaves the answers as unheard. The next accept therefore goes from showSurvey
// straight to finish, and the bonus comes without the survey opening again.
it("asks nobody the same questions again when only the server hasn't heard the answers", async () => {
  await receive(VoucherState.SEEN);
  const finish = vi.spyOn(ApiClient, "finishInAppSurvey").mockRejectedValue(new ApiError("", 0));
  const finished = store.dispatch(InAppSurveys.finish(data.surveyId, data.voucherId));
  await vi.advanceTimersByTimeAsync(20_000);
  await finished;
  // Closed so that the last expectation sees only what the second try opens.
  store.dispatch(UiActions.hidePopup("unexpected-error"));

  finish.mockResolvedValue({ bonus: { id: 3, type: "in_app_survey", credits: 100 } });
  await accept();
  expect(open()).toEqual(["survey-bonus"]);
});

it("offers the bonus once, though the page says again that all is answered", async () => {
  await receive(VoucherState.SEEN);
  const bonus: ApiBonus = { id: 3, type: "in_app_survey", credits: 100 };
  const finish = vi.spyOn(ApiClient, "finishInAppSurvey").mockResolvedValue({ bonus });
  const complete = () => store.dispatch(InAppSurveys.finish(data.surveyId, data.voucherId));
  await complete();
  // The second answer is on its way while the player collects the bonus.
  let answer = () => {};
  // The promise runs its function at once, so answer is already the real resolver when it is
  // called further down.
  finish.mockReturnValue(
    new Promise((resolve) => {
      answer = () => resolve({ bonus });
    }),
  );
  const again = complete();
  vi.spyOn(ApiClient, "claimBonus").mockResolvedValue({ user: {} });
  await store.dispatch(BonusClaims.claimById(3));
  // The late answer brings bonus 3 again after it was collected, and must not offer it a second
  // time.
  answer();
  await again;
  expect(open()).toEqual(["bonus-claim-success"]);

  // Even a refusal stays silent now: finish finds the voucher USED and returns before it explains
  // anything.
  finish.mockRejectedValue(refusal({ type: "limit_reached" }));
  await complete();
  expect(open()).toEqual(["bonus-claim-success"]);
});
