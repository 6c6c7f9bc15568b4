/*
 * Plays voucher codes through a store and its server, and judges them by what is open afterwards.
 * Codes arrive in three ways: typed into the dialog that redeemManually opens, through an inbound
 * link, or passed straight to createUserVoucherFromCode. The tests share the one house opened
 * below; before each, the players' redeemed codes are cleared, so that a code such as "BOTH" can
 * serve in several tests.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { BonusClaims } from "#bonuses/bonus-claims-thunks.ts";
import { openInboundTarget } from "#chrome/inbound/inbound-target-thunks.ts";
import { openHouse } from "#game/session/house-fixture.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { OpenDialogs } from "#ui-kit/dialogs/dialogs.ts";
import { openSpecialDeals } from "../deals/special-deal-selectors.ts";
import { UserVouchers } from "./user-vouchers-thunks.ts";
import { VoucherCodes } from "./voucher-codes-thunks.ts";

const { server, store, open } = await openHouse();
const { dispatch, getState } = store;
const popups = () => selectUi(getState()).get("popups").toArray();

beforeEach(() => {
  for (const player of server.world.players.all()) player.redeemedCodes.clear();
});

it.each([
  { code: "coins", sees: ["special-deal"] },
  { code: "TICKETS", sees: ["special-deal"] },
  { code: "hidden", sees: ["highlight-game"] },
  { code: "toolate", sees: ["preferences", "voucher-error"] },
  { code: "forfriends", sees: ["preferences", "voucher-error"] },
  { code: "tomorrow", sees: ["preferences", "update-recommended"] },
  { code: "../../level", sees: ["preferences", "campaign-not-found"] },
])("answers the code $code, typed into the settings, with $sees", async ({ code, sees }) => {
  dispatch(UiActions.showOverlay("preferences"));
  // Not awaited yet: it waits for the dialogs answered below, so awaiting it here would hold up
  // the test.
  const redeeming = dispatch(VoucherCodes.redeemManually());
  // Where nothing was typed in, the question comes again.
  for (const text of ["  ", code]) {
    // Kept to compare with: after the blank text, another question must have taken its place
    // before the code is typed, or the second round could answer the first question again.
    const question = OpenDialogs.current();
    question?.confirm(text);
    await vi.waitFor(() => expect(OpenDialogs.current()).not.toBe(question));
  }
  await redeeming;
  expect(open()).toEqual(sees);
});

it("opens the deal of a link's code, though another one ends earlier", async () => {
  await dispatch(VoucherCodes.createUserVoucherFromCode("TICKETS"));
  dispatch(openInboundTarget({ target: "link_bonus", value: "BOTH", params: null }));
  // The link's dispatch isn't awaited, so the popups are polled for.
  await vi.waitFor(() => expect(open()).toEqual(["special-deal", "special-deal"]));
  expect(openSpecialDeals(getState()).map(({ id }) => id)).toEqual([2, 3]);
  // The selector gives deal 2 first, but the popups begin with 3, the deal of the link.
  expect(popups()).toMatchObject([
    { data: { specialDeal: { id: 3 } } },
    { data: { specialDeal: { id: 2 } } },
  ]);
});

it("opens a deal once, though its link is followed again after the player has seen it", async () => {
  await dispatch(VoucherCodes.createUserVoucherFromCode("BOTH"));
  // Changes the voucher between the two visits. The second must still leave a single popup, now
  // with wasVoucherSeen set.
  await dispatch(UserVouchers.setVoucherSeen(openSpecialDeals(getState())[0]?.voucherId ?? 0));
  await dispatch(VoucherCodes.createUserVoucherFromCode("BOTH"));
  expect(popups()).toMatchObject([{ data: { specialDeal: { id: 3, wasVoucherSeen: true } } }]);
});

it("brings a present for another code though one like it was collected a moment ago", async () => {
  const [player] = server.world.players.all();
  const collect = async () => {
    await dispatch(VoucherCodes.createUserVoucherFromCode("STORY"));
    await vi.waitFor(() => expect(open()).toEqual(["bonus-recipe-story"]));
    const [popup] = popups();
    if (popup?.type !== "bonus-recipe-story") return;
    await dispatch(BonusClaims.claimById(popup.data.bonusId));
    // Both popups have to go, as the second round expects the recipe's popup to be the only thing
    // open.
    dispatch(UiActions.hidePopup(popup.type, popup.data));
    dispatch(UiActions.hidePopup("bonus-claim-success", popup.data as never));
  };
  await collect();
  // Only the server forgets the code and the claimed bonus. The store isn't reset, so the second
  // round meets what the first left there.
  player?.redeemedCodes.clear();
  player?.bonuses.claimed.splice(0);
  await collect();
});

it("doesn't call a code wrong that the server could not look at", async () => {
  server.control.disturb("v2/user_vouchers", { refusal: { status: 503, info: {} }, times: 2 });
  await dispatch(VoucherCodes.createUserVoucherFromCode("COINS"));
  expect(open()).toEqual(["unexpected-error"]);
});

it("forgets about the code when the player turns back", async () => {
  const redeeming = dispatch(VoucherCodes.redeemManually());
  // Has to come before the await, which would otherwise wait for an answer that nobody gives.
  OpenDialogs.current()?.cancel();
  await redeeming;
  expect(open()).toEqual([]);
});
