/** The overlays and popups to which a task may lead. */
import { isGuestAccount } from "#accounts/connect/profiles-state.ts";
import { fetchMissingProfiles } from "#accounts/connect/profiles-thunks.ts";
import { ConsentThunks } from "#accounts/consents/consent-thunks.ts";
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { SlotBattleUi } from "#competitions/slot-battle/slot-battle-thunks.ts";
import { SlotTourUiThunks } from "#competitions/slot-tours/slot-tours-ui-thunks.ts";
import { SpinOffUi } from "#competitions/spin-off/spin-off-thunks.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { isOneOf, isText, lookUp } from "#core/utils/shapes.ts";
import { subscribedAllDeviceNotifications } from "#device/notifications/device-subscription-selectors.ts";
import { EmailChannelSelectors } from "#device/notifications/email-channel-selectors.ts";
import { ScreenshotThunks } from "#friends/screenshots/screenshot-thunks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { PlayerProfileThunks } from "#profile/player-profile-thunks.ts";
import { ShopOverlayActions } from "#shop/shop-overlay-thunks.ts";
import { TeamUiThunks } from "#teams/team-ui-thunks.ts";
import { VipThunks } from "#vip/vip-thunks.ts";
import type { InboundTask } from "./inbound-records.ts";
import { InboundTaskError } from "./inbound-task-error.ts";

/** These open as they are. */
const isPlainOverlay = isOneOf(
  "events",
  "highroller-levels-established-tutorial",
  "highroller-levels-general-tutorial",
  "partner-apps",
  "piggy-bank",
  "preferences",
  "timed-bonus",
  "vip-lounge",
);
/**
 * A value that is neither here nor in `popups` opens nothing.
 */
const isPlainPopup = isOneOf(
  "branch-adblock-error",
  "shop-hot-deal",
  "terms-and-conditions",
  "update-recommended",
  "xp",
);

/**
 * What the thunk returns is open, so a way may be a plain dispatch or a promise that the caller
 * can wait for.
 */
type Open = (task: InboundTask) => AppThunk<unknown>;

/** Throws when there is no such overlay. */
export const openInboundOverlay: Open = (task) => (dispatch) => {
  // The check also narrows the value to the names that `showOverlay` takes, so a name has to be in
  // the list before it can be passed on.
  if (isPlainOverlay(task.value)) {
    dispatch(UiActions.showOverlay(task.value));
    return;
  }
  // The value comes from outside and may be the name of something that each object inherits, such
  // as "constructor". It must find nothing here and end in the error, as a name that isn't in the
  // table does.
  const open = lookUp(overlays, task.value);
  if (!open) throw new InboundTaskError(task);
  // The start of the app may wait for the task, and what opens may wait for the start.
  dispatch(open(task));
};

const openScreenshots: Open = (task) => (dispatch, getState) => {
  // While the capabilities aren't known, this counts as a device that takes no screenshots.
  if (!selectSystem(getState()).capabilities?.takingLocalScreenshots) throw new InboundTaskError(task);
  dispatch(ScreenshotThunks.openPinwallTabOfScreenshotGallery());
};

/** For a way that leads guests elsewhere: until the profiles are here, everybody looks like one. */
export const whenProfilesAreKnown =
  (open: Open): Open =>
  (task) =>
  async (dispatch) => {
    // A failed request is swallowed on purpose of the order: the way opens anyway, with whatever
    // the state knows by then, instead of being lost.
    await dispatch(fetchMissingProfiles()).catch(() => {});
    return dispatch(open(task));
  };

/**
 * The table is read when a task is followed, so it may stand below `openInboundOverlay`. But it
 * calls `whenProfilesAreKnown` while the module loads, so it has to stay below that one.
 */
const overlays: Record<string, Open> = {
  "friends-active": () => PlayerProfileThunks.showOverlayWithFriendsTab("active"),
  "friends-find": () => PlayerProfileThunks.showOverlayWithFriendsTab("find"),
  "friends-inactive": () => PlayerProfileThunks.showOverlayWithFriendsTab("inactive"),
  "player-profile:avatars": () => PlayerProfileThunks.showOverlay("avatars"),
  "screenshot-gallery": openScreenshots,
  shop: () => ShopOverlayActions.showCoinpacks(),
  "slot-battle": () => SlotBattleUi.show(),
  "spin-off": () => SpinOffUi.show(),
  "slot-tours-hub": () => SlotTourUiThunks.openSlotToursOverlay(),
  team: whenProfilesAreKnown(() => TeamUiThunks.showTeamOverlay("team")),
  "team-leagues": whenProfilesAreKnown(() => TeamUiThunks.showTeamOverlay("league")),
  "team-missions": whenProfilesAreKnown(() => TeamUiThunks.showTeamOverlay("mission")),
};

/** Does nothing when there is no such popup. */
export const openInboundPopup: Open = (task) => (dispatch) => {
  // Unlike with overlays, the result is handed back, so whoever dispatches this can wait for the
  // popup and hears of a failure. For an unknown value an empty thunk is dispatched.
  if (isPlainPopup(task.value)) dispatch(UiActions.showPopup(task.value));
  else return dispatch(lookUp(popups, task.value)?.(task) ?? (() => {}));
};

const askForConsent: Open =
  ({ params }) =>
  (dispatch) => {
    // The params are unchecked data, so an origin that isn't text is treated like none.
    dispatch(ConsentThunks.showMarketingPopup(isText(params?.origin) ? params.origin : undefined));
  };

/** Only guests have an account to lose. */
const offerLogin: Open = () => async (dispatch, getState) => {
  // There is no catch here, unlike in `whenProfilesAreKnown`: when the profiles can't be fetched,
  // the thunk rejects and no login is offered to somebody who merely looks like a guest.
  await dispatch(fetchMissingProfiles());
  if (isGuestAccount(getState())) dispatch(UiActions.showPopup("profile-connect", { type: "REGISTER" }));
};

/** Newcomers have their welcome bonus to look at, and others may have switched on all that there is. */
const showSubscribeNotificationsAllPopup: Open = () => (dispatch, getState) => {
  const state = getState();
  // A player without a welcome bonus goes on to the next check, and so does one whose bonus isn't
  // claimable.
  if (BonusSelectors.welcome(state)?.claimState === "CLAIMABLE") return;
  // Both have to be complete to skip the popup. With all device notifications on but an email
  // channel still to be had, it is shown.
  if (subscribedAllDeviceNotifications(state) && EmailChannelSelectors.subscribedAllPossible(state)) return;
  dispatch(UiActions.showPopup("subscribe-notifications-all"));
};

const offerDeviceNotifications: Open = () => (dispatch, getState) => {
  if (subscribedAllDeviceNotifications(getState())) return;
  dispatch(UiActions.showPopup("subscribe-notifications-push-and-local"));
};

/**
 * Two ways ask for the profiles, each in its own manner: `offerLogin` fetches them itself and
 * stops on a failure, while the wrapped one goes on. The wrapped function is read while the module
 * loads, so it has to be defined above.
 */
const popups: Record<string, Open> = {
  "consent-marketing": askForConsent,
  "player-profile": () => PlayerProfileThunks.showOverlay(),
  "profile-connect": offerLogin,
  "subscribe-notifications-all": whenProfilesAreKnown(showSubscribeNotificationsAllPopup),
  "subscribe-notifications-push-and-local": offerDeviceNotifications,
  "vip-benefits": () => VipThunks.showLoungeOverlay("benefits"),
};
