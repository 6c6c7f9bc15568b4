// @vitest-environment jsdom
/** What asks the server for something, and is asked for it twice. */
import { expect, it, vi } from "vitest";
import { confirmSwitch } from "#accounts/connect/connect-flow-thunks.ts";
import { retryVerification } from "#accounts/connect/email-connect-thunks.ts";
import { LoginFlow } from "#accounts/connect/login-flow.ts";
import { LanguageSelection } from "#accounts/settings/language-selection-thunks.ts";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { BonusClaims } from "#bonuses/bonus-claims-thunks.ts";
import { openPartnerApp } from "#bonuses/partner-apps/partner-apps-thunks.ts";
import { InAppSurveys } from "#bonuses/surveys/in-app-surveys-thunks.ts";
import { PushLogin } from "#chrome/inbound/push-login/push-login-thunks.ts";
import { ArcadeSubmission } from "#competitions/arcade-room/submit-points-thunks.ts";
import { goalOf, userTourOf, withSlotTours } from "#competitions/slot-tours/slot-tours-fixture.ts";
import { TourLife } from "#competitions/slot-tours/tour-life-thunks.ts";
import type { PartnerAppRecord } from "#core/data/promotion-records.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import type { FriendRecord, UploadedScreenshotRecord } from "#friends/friends-records.ts";
import { FriendsThunks } from "#friends/friends-thunks.ts";
import { ScreenshotsSlice } from "#friends/screenshots/screenshots-state.ts";
import { toggleLike } from "#friends/screenshots/view/like-screenshot-thunks.ts";
import { AvatarThunks } from "#profile/avatars/avatars-thunks.ts";
import { VoucherCodes } from "#shop/vouchers/voucher-codes-thunks.ts";
import { TeamMissionOperations } from "#teams/missions/team-mission-thunks.ts";
import { TeamUiThunks } from "#teams/team-ui-thunks.ts";
import { HighrollerBundleActions } from "#vip/highroller/highroller-bundles-thunks.ts";

/**
 * `as const` keeps "create" a literal type. This mode is what makes the thunk post a new team.
 */
const team = { name: "Owls", avatarKey: "owl", isPublic: true, mode: "create" } as const;
/**
 * The casts allow records with just a few fields. The ids turn up again in the expected requests,
 * as in `partner_apps/1/link` and `friends/5/poke`.
 */
const partnerApp = { id: 1, externalId: "a" } as PartnerAppRecord;
const friend = { userId: 5 } as FriendRecord;

/**
 * Each request is answered with this refusal. It spares the cases a fitting answer of their own,
 * and it shows that a failed request, too, makes room for the next one.
 */
const refusal = JSON.stringify({ error: { type: "unprocessable_entity" } });

/**
 * A function that makes the thunk, so each tap dispatches what a real tap would, and the first and
 * the third tap don't have to share one thunk.
 */
type Tap = () => AppThunk<Promise<unknown>>;

// A row names the one request expected, the first tap and, where it differs, the second. Different
// taps must block each other as well: starting the tour for 10 is dropped while the start for 5 is
// under way, and declining a friend request while it is being accepted. Without a second tap the
// first is repeated.
it.each<[request: string, firstTap: Tap, secondTap?: Tap]>([
  ["POST user_slot_tours", () => TourLife.startStandardTour(5), () => TourLife.startStandardTour(10)],
  ["POST user_slot_tours/70/end", TourLife.endTour, () => TourLife.startStandardTour(5)],
  ["POST arcade_rooms/2/user_submissions", () => ArcadeSubmission.submit(2)],
  ["POST highroller_bundles/3/unlock", () => HighrollerBundleActions.unlockHighrollerBundle(3, 1)],
  [
    "POST teams/7/join",
    () => TeamUiThunks.joinOrSwitchTeam({ type: "join", teamId: 7 }),
    () => TeamUiThunks.joinOrSwitchTeam({ type: "join", teamId: 8 }),
  ],
  ["POST teams", () => TeamUiThunks.createOrEditTeam(team)],
  ["POST missions/4/summon", () => TeamMissionOperations.summonTeamMembers(4)],
  [
    "POST friend_requests/6/accept",
    () => FriendsThunks.acceptFriendRequest(6),
    () => FriendsThunks.declineFriendRequest(6),
  ],
  ["POST friends/5/poke", () => FriendsThunks.poke(friend)],
  ["DELETE friends/5", () => FriendsThunks.remove(5)],
  ["POST screenshots/9/like", toggleLike],
  [
    "POST user_avatars/1/choice",
    () => AvatarThunks.chooseAvatar(1, { id: 11, type: "Avatar::Image" }),
    () => AvatarThunks.chooseAvatar(1, { id: 12, type: "Avatar::Image" }),
  ],
  ["POST bonus_recipes/1/bonus", () => BonusClaims.startBonusRecipe(1, 2)],
  ["POST in_app_surveys/1/finish", () => InAppSurveys.finish(1, 2)],
  ["POST partner_apps/1/link", () => openPartnerApp(partnerApp)],
  ["POST user_vouchers", () => VoucherCodes.createUserVoucherFromCode("TOUR")],
  ["POST logins/guest", LoginFlow.openGuestAccount],
  ["POST logins/email", () => confirmSwitch("emailConnect")],
  ["POST logins/device", () => PushLogin.changeAccount("one"), () => PushLogin.changeAccount("other")],
  ["POST profiles/email/verification", retryVerification],
  ["PUT user/language", () => LanguageSelection.choose("el"), () => LanguageSelection.choose("tr")],
])(
  "asks once for two taps, and anew when that has ended: %s",
  async (request, firstTap, secondTap = firstTap) => {
    // Makes a new `Response` for each call, as the body of one can be read only once. The
    // parameters are there for their types, which `ask.mock.calls` takes over.
    const ask = vi.fn(async (_address: string, _init: RequestInit) => new Response(refusal, { status: 422 }));
    vi.stubGlobal("fetch", ask);
    // The store starts with a running slot tour, without which `endTour` would have nothing to
    // end.
    const { dispatch } = createFreeStore(withSlotTours({ current: userTourOf(goalOf(1)) })).store;
    const screenshot = { id: 9 } as UploadedScreenshotRecord;
    // `toggleLike` is given no id. It finds the screenshot in the state, hence the 9 in
    // `screenshots/9/like`.
    dispatch(ScreenshotsSlice.actions.receiveConsumerScreenshot({ screenshot }));
    // Leaves out GET requests, which a thunk may send besides, and cuts the address down to what
    // follows the version: a POST to an address that ends in `/v2/teams/7/join` becomes "POST
    // teams/7/join".
    const asked = () =>
      ask.mock.calls
        .filter(([, { method }]) => method !== "GET")
        .map(([address, { method }]) => `${method} ${address.split("/v2/")[1]}`);

    // Both taps are dispatched before either is awaited, so the second meets the first still under
    // way. `allSettled` is needed because the refusal may reject a thunk, which is no failure of
    // the test.
    await Promise.allSettled([dispatch(firstTap()), dispatch(secondTap())]);
    // Names the request of the first tap, so a second tap that replaced the first would fail here
    // even though only one request was sent.
    expect(asked()).toEqual([request]);
    // The first request has ended by now. If whatever holds back the second tap were kept after a
    // refusal, this tap would send nothing and the list would stay at one.
    await Promise.allSettled([dispatch(firstTap())]);
    expect(asked()).toEqual([request, request]);
  },
);
