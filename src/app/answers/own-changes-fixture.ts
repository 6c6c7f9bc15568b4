/** What players change for themselves, for tests: what they are given, win and want. */
import { vi } from "vitest";
import { selectEmailProfileNotificationChannels } from "#accounts/connect/profiles-state.ts";
import { ConsentThunks } from "#accounts/consents/consent-thunks.ts";
import { hasAcceptedLatestMarketing } from "#accounts/consents/consents-state.ts";
import { LanguageSelection } from "#accounts/settings/language-selection-thunks.ts";
import { LocaleThunks } from "#accounts/settings/locale-thunks.ts";
import { PurchaseLimit } from "#accounts/settings/purchase-limit-thunks.ts";
import { selectCurrentPurchaseLimit } from "#accounts/settings/purchase-limits-state.ts";
import { selectClickedAnnouncementIds } from "#bonuses/announcements/announcements-state.ts";
import { Announcements } from "#bonuses/announcements/announcements-thunks.ts";
import { BonusClaims } from "#bonuses/bonus-claims-thunks.ts";
import { selectBonusEntities } from "#bonuses/bonuses-state.ts";
import { selectUserMysteriesByMysteryId } from "#bonuses/mysteries/mysteries-state.ts";
import { MysteryThunks } from "#bonuses/mysteries/mysteries-thunks.ts";
import { selectPartnerAppsEntities } from "#bonuses/partner-apps/partner-apps-state.ts";
import { choosePartnerApp, fetchPartnerApps } from "#bonuses/partner-apps/partner-apps-thunks.ts";
import { InAppSurveys } from "#bonuses/surveys/in-app-surveys-thunks.ts";
import { ArcadeRoomSelectors } from "#competitions/arcade-room/arcade-room-selectors.ts";
import {
  selectPointsForArcadeRoom,
  selectSubmissionsForArcadeRoom,
} from "#competitions/arcade-room/arcade-room-state.ts";
import { ArcadeRoomThunks } from "#competitions/arcade-room/arcade-room-thunks.ts";
import { ArcadeSubmission } from "#competitions/arcade-room/submit-points-thunks.ts";
import { selectCurrentTour } from "#competitions/slot-tours/slot-tours-state.ts";
import { TourLife } from "#competitions/slot-tours/tour-life-thunks.ts";
import { AccountLanguage } from "#core/i18n/account-language.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { EmailSubscriptions } from "#device/notifications/email-subscriptions-thunks.ts";
import {
  notificationsPushSubscribe,
  notificationsPushUnsubscribe,
} from "#device/notifications/notifications-actions.ts";
import { selectPushSubscriptions } from "#device/notifications/notifications-state.ts";
import { PushSubscriptions } from "#device/notifications/push-subscriptions-thunks.ts";
import { SplashScreen } from "#device/splash-screen.ts";
import { VideoAdService } from "#device/video-ads/video-ads-thunks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { type SlotTour, slotTours } from "#server/competitions/tour-list.ts";
import type { Player } from "#server/people/players.ts";
import { giveVoucher } from "#server/shop/vouchers.ts";
import { PaymentDetails } from "#shop/browser-payment/payment-details-thunks.ts";
import { VoucherTarget } from "#shop/shop-records.ts";
import { createUserVoucherForAvailabilities } from "#shop/vouchers/offered-vouchers-thunks.ts";
import { VoucherCodes } from "#shop/vouchers/voucher-codes-thunks.ts";
import { selectVouchersById } from "#shop/vouchers/vouchers-state.ts";
import { selectUserHighrollerBundles } from "#vip/highroller/highroller-bundles-state.ts";
import { HighrollerBundleActions } from "#vip/highroller/highroller-bundles-thunks.ts";
import { type Change, type Subject, server } from "./player-fixture.ts";

const { world, control } = server;

/**
 * The last of the started rooms, or 0 while the app knows of none. It is worked out anew from the
 * state it is given, so callers must pass the current one.
 */
const roomId = (state: RootState) => ArcadeRoomSelectors.startedArcadeRooms(state).at(-1)?.id ?? 0;
/**
 * `look` picks the room only when it is dispatched, after the login has brought the rooms. Points
 * and the number of submissions both count, so handing in shows even if just one of them changes.
 */
const room: Subject = {
  look: () => (dispatch, getState) => dispatch(ArcadeRoomThunks.fetchEnrichmentData(roomId(getState()))),
  shows: (state) => [
    selectPointsForArcadeRoom(roomId(state))(state),
    selectSubmissionsForArcadeRoom(roomId(state))(state)?.length,
  ],
};
/**
 * Sets the points on the server, in the last of the player's current rooms. `roomId` takes the
 * last one of the app's list, so the two must agree on the order, or the points end up in a room
 * that nobody looks at.
 */
const winPoints = (player: Player) => {
  control.openArcadeRoom(4);
  world.arcadeRooms.currentFor(player).at(-1)?.points.set(player, 500);
};

const tables: Subject = { shows: selectUserHighrollerBundles };
/**
 * The first tour that costs tickets. If the list had none, this would be 0.
 */
const specialTourId = slotTours.find(({ ticketCost }) => ticketCost)?.id ?? 0;
export const tours: Subject = { shows: (state) => selectCurrentTour(state)?.id };
/**
 * The state stands beside the id because a voucher may stay in the list and merely change its
 * state, as it does when it is redeemed.
 */
export const vouchers: Subject = {
  shows: (state) => [...selectVouchersById(state).values()].map((voucher) => [voucher.id, voucher.state]),
};
/**
 * Takes the first voucher that the store holds at the time of the tap. Two entries below share
 * this thunk and differ in the request whose answer is disturbed: "/seen" in one, "/start" in the
 * other.
 */
const followInvitation = (): AppThunk<Promise<void>> => (dispatch, getState) => {
  const [voucher] = selectVouchersById(getState()).values();
  return dispatch(InAppSurveys.acceptInvitation({ survey: { id: 1, surveyUrl: "" }, voucher }));
};
/** Those that wait for the player, and what they are worth. */
export const bonuses: Subject = {
  // A bonus drops out of this list once it is no longer claimable, so collecting one shows as a
  // missing pair of id and credits.
  shows: (state) =>
    [...selectBonusEntities(state).values()]
      .filter(({ claimState }) => claimState === "CLAIMABLE")
      .map(({ id, credits }) => [id, credits]),
};
const mysteries: Subject = { shows: (state) => [...selectUserMysteriesByMysteryId(state).values()] };
const news: Subject = { shows: hasAcceptedLatestMarketing };
/**
 * An id that was clicked twice counts once: [1, 1] becomes [1]. The comparison with a new login
 * thus doesn't depend on how often the app has noted a click.
 */
const readNews: Subject = { shows: (state) => [...new Set(selectClickedAnnouncementIds(state))] };
const limit: Subject = { look: PurchaseLimit.fetch, shows: selectCurrentPurchaseLimit };
const paymentDetails: Subject = {
  look: PaymentDetails.fetch,
  // Tells only whether there is a phone number. The one given below makes this true, and deleting
  // the details has to make it false.
  shows: (state) => Boolean(state.get("shop").get("paymentDetails")?.phoneNumber),
};

/** The next start speaks it. */
let nextLanguage = "en";
// Takes the place of the real `keep`, so the language lands in a variable here. `language` reads
// that variable and not the store.
vi.spyOn(AccountLanguage, "keep").mockImplementation((language) => {
  nextLanguage = language;
});
// The stub has a `reload` that does nothing, so a new start that the app asks for leaves the test
// and its store as they are.
vi.stubGlobal("location", { protocol: "app:", reload() {} });
vi.spyOn(SplashScreen, "showSplash").mockReturnValue();
/**
 * `shows` ignores the state it is given. The server's language is seen only because `look` ends in
 * `AccountLanguage.keep`, which is mocked above.
 */
const language: Subject = { look: LocaleThunks.receiveServerLanguageOnBootup, shows: () => nextLanguage };

/**
 * Turned into a plain array, so that the tests compare the channels themselves and not the
 * collection that holds them.
 */
const messages: Subject = { shows: (state) => selectPushSubscriptions(state).toArray() };
const mails: Subject = { shows: selectEmailProfileNotificationChannels };
const partnerApps: Subject = {
  look: fetchPartnerApps,
  // One entry for each app, in the order of the list: setting out for the first app changes the
  // first entry.
  shows: (state) => selectPartnerAppsEntities(state).map(({ userLinked }) => userLinked),
};

/**
 * Does nothing if the channel is already as wanted. Otherwise it changes the store first and then
 * tells the server. `before` has to be read ahead of that, because `updateOnServer` is handed the
 * channels as they were, and the store no longer has them after the dispatch.
 */
export const wantMessages =
  (isWanted: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const before = selectPushSubscriptions(getState());
    if (before.has("community") === isWanted) return;
    const change = isWanted ? notificationsPushSubscribe : notificationsPushUnsubscribe;
    dispatch(change({ channel: "community" }));
    await dispatch(PushSubscriptions.updateOnServer(before.toArray()));
  };
/**
 * The check is needed because `toggleSubscription` is told no direction: with the channel already
 * as wanted, it would turn it the other way. As with messages, the earlier channels are kept for
 * `updateOnServer`.
 */
export const wantMails =
  (isWanted: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const before = selectEmailProfileNotificationChannels(getState());
    if (before.includes("community") === isWanted) return;
    await dispatch(EmailSubscriptions.toggleSubscription("community"));
    await dispatch(EmailSubscriptions.updateOnServer(before));
  };

/**
 * Each name completes a test's title after "when the player". The tests spread this over
 * `changesAmongPlayers`, so a name used in both would silently replace the other change. `given`
 * prepares the server before the app's first login, and `act` is called after the first look.
 * `request` names the request whose answer is disturbed, with its method where the path alone
 * isn't enough or simply to be exact.
 */
export const ownChanges: Record<string, Change> = {
  "unlocks a table": {
    request: "/unlock",
    of: tables,
    act: () => HighrollerBundleActions.unlockHighrollerBundle(3, 1),
  },
  "begins a tour": {
    request: "POST v2/user_slot_tours",
    of: tours,
    act: () => TourLife.startStandardTour(5),
  },
  "begins a special tour": {
    request: "POST v2/slot_tours",
    of: tours,
    // The voucher is for the same tour that `act` begins, so both must use `specialTourId`.
    given: (player) => giveVoucher(player, "SlotTour", specialTourId),
    act: () => TourLife.startSpecialTour(specialTourId),
  },
  "ends a tour": {
    request: "/end",
    of: tours,
    // The tour begins on the server before the app exists, so the app learns of it with its first
    // questions.
    given: (player) => world.slotTours.begin(player, slotTours[0] as SlotTour, 5),
    act: TourLife.endTour,
  },
  "hands in points": {
    request: "/user_submissions",
    of: room,
    given: winPoints,
    // The room's id is read inside the thunk, since `act` itself gets the server's player and not
    // the app's state.
    act: () => (dispatch, getState) => dispatch(ArcadeSubmission.submit(roomId(getState()))),
  },
  "looks for a hidden bonus": {
    request: "/user_mysteries",
    of: mysteries,
    given: (player) => world.mysteries.hide(player, 2),
    // Mystery and voucher are read from the server's player when `act` is called, by which time
    // `given` has hidden one. The zeros only satisfy the types.
    act: ({ mysteries: [hidden] }) =>
      MysteryThunks.startMysteryFromVoucher(hidden?.mystery.id ?? 0, hidden?.voucher.id ?? 0),
  },
  "collects a bonus": {
    request: "/claim",
    of: bonuses,
    given: (player) => world.bonuses.grant(player, "compensation"),
    // Takes the first waiting bonus, which is there because `given` has granted one.
    act: ({ bonuses: { waiting } }) => BonusClaims.claimById(waiting[0]?.id ?? 0),
  },
  "opens a present": {
    request: "/bonus",
    of: bonuses,
    act: () => BonusClaims.startBonusRecipe(1, 0),
  },
  "follows the invitation to a survey": {
    request: "/seen",
    of: vouchers,
    given: (player) => giveVoucher(player, "InAppSurvey", 1),
    act: followInvitation,
  },
  "begins a survey": {
    request: "/start",
    of: vouchers,
    given: (player) => giveVoucher(player, "InAppSurvey", 1),
    act: followInvitation,
  },
  "answers a survey": {
    request: "/finish",
    of: bonuses,
    // Puts the voucher straight into the state "REDEEMED", so the survey can be finished without
    // following the invitation first.
    given: (player) => Object.assign(giveVoucher(player, "InAppSurvey", 1), { state: "REDEEMED" }),
    act: ({ vouchers: [voucher] }) => InAppSurveys.finish(1, voucher?.id ?? 0),
  },
  "watches a film": {
    request: "/watched",
    of: bonuses,
    // The film's id has to be the one that `act` reports, here 1 in both places.
    given(player) {
      player.videoAdId = 1;
      world.bonuses.grant(player, "timed", { claimableAt: undefined });
    },
    act: () => VideoAdService.report({ videoAdId: 1 }),
  },
  "is offered a voucher": {
    request: "POST v2/vouchers",
    of: vouchers,
    // The deal is started for everybody and not handed to this player, so a voucher appears only
    // once `act` asks for it.
    given: () => world.dealsForAll.start({ type: VoucherTarget.SPECIAL_DEAL_COINPACK, id: 1 }, 60),
    act: createUserVoucherForAvailabilities,
  },
  "types a code": {
    request: "POST v2/user_vouchers",
    of: vouchers,
    act: () => VoucherCodes.createUserVoucherFromCode("STORY"),
  },
  "agrees to news": {
    request: "PUT v2/consents",
    of: news,
    act: () => ConsentThunks.acceptMarketing("preferences"),
  },
  "reads a piece of news": {
    request: "/read",
    of: readNews,
    // `setAsRead` is not awaited: `void` drops its result, and the async function supplies the
    // promise that `act` must return. The tests call `settle` afterwards, which covers the
    // request.
    act: () => async (dispatch) => void dispatch(Announcements.setAsRead(1, "popup")),
  },
  "sets a limit": { request: "v2/purchase_limit", of: limit, act: PurchaseLimit.setPurchaseLimit },
  "wants messages": { request: "v2/user_device", of: messages, act: () => wantMessages(true) },
  "wants mails": { request: "PUT v2/profiles", of: mails, act: () => wantMails(true) },
  "deletes the payment details": {
    request: "DELETE v2/payment_details",
    of: paymentDetails,
    // `paymentDetails` shows just whether a phone number exists, so the details given here need
    // one, or deleting them would change nothing that is seen.
    given: (player) => Object.assign(player, { paymentDetails: { countryCode: "CH", phoneNumber: "079" } }),
    act: PaymentDetails.deletePaymentDetails,
  },
  "chooses a language": {
    request: "v2/user/language",
    of: language,
    // `nextLanguage` outlives a single case. After one that ended with "de", the next would start
    // with "de" as well, and choosing it would change nothing.
    given: () => AccountLanguage.keep("en"),
    // Nobody waits for the app to begin anew.
    act: () => async (dispatch) => {
      // The dispatch is left unawaited, and `settle` tells when its requests are done.
      dispatch(LanguageSelection.choose("de"));
      await server.settle();
    },
  },
  "sets out for a partner app": {
    request: "/link",
    of: partnerApps,
    // The app is picked from the store, which `look` has filled before. The list is fetched again
    // at the end because `userLinked` is read from it. With an empty list no app is chosen, and
    // the test fails for want of a difference.
    act: () => async (dispatch, getState) => {
      dispatch(UiActions.showOverlay("partner-apps"));
      const [app] = selectPartnerAppsEntities(getState());
      if (app) await dispatch(choosePartnerApp(app));
      await dispatch(fetchPartnerApps());
    },
  },
};
