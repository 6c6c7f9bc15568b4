/** Where a task leads. Its value comes from outside and can be anything. */
import { receiveVerificationTokenAndConnect } from "#accounts/connect/email-connect-thunks.ts";
import { initializeMirn } from "#accounts/connect/mirn-thunks.ts";
import { HelpLinks } from "#accounts/settings/help-links.ts";
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { isServerOut } from "#core/api/request.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { isOneOf, isText, lookUp } from "#core/utils/shapes.ts";
import { isWebAddress, UrlOpener } from "#device/url-opener.ts";
import { FriendsThunks } from "#friends/friends-thunks.ts";
import { ScreenshotThunks } from "#friends/screenshots/screenshot-thunks.ts";
import { GameFeatureSelectors } from "#lobby/game-features/game-features-selectors.ts";
import { GameHighlight } from "#lobby/highlight/game-highlight-thunks.ts";
import { selectGameListEntryById } from "#lobby/state/game-state.ts";
import { LobbyThunks } from "#lobby/state/lobby-thunks.ts";
import { OVERLAY_PLACES } from "#overlays/overlay-places.ts";
import { POPUP_PLACES } from "#overlays/popup-places.ts";
import { overlayShow, popupShow } from "#overlays/ui-actions.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { VoucherCodes } from "#shop/vouchers/voucher-codes-thunks.ts";
import { TeamUiThunks } from "#teams/team-ui-thunks.ts";
import { HighrollerBundleActions } from "#vip/highroller/highroller-bundles-thunks.ts";
import { waitForHighrollerData } from "#vip/highroller/highroller-data-thunks.ts";
import { InboxOpener } from "../inbox/inbox-thunks.ts";
import type { InboundTarget, InboundTask } from "./inbound-records.ts";
import { openInboundOverlay, openInboundPopup, whenProfilesAreKnown } from "./inbound-screen-thunks.ts";
import { InboundTaskError } from "./inbound-task-error.ts";

/** A task is done as soon as its screen opens, but for one that gives a promise. */
type Open = (task: InboundTask) => AppThunk<unknown>;

/** Rejects when the task leads nowhere, or has to be tried again. */
export const openInboundTarget =
  (task: InboundTask): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const open = lookUp(targets, task.target);
    if (!open) throw new InboundTaskError(task);
    await dispatch(open(task));
  };

/** "games/7" and the like. A game that isn't offered to the player stays closed. */
const openGame: Open =
  ({ value, params }) =>
  (dispatch, getState) => {
    const gameId = Number.parseInt(value?.split("/")[1] ?? "", 10);
    const state = getState();
    if (!selectGameListEntryById(gameId)(state)) return;
    const highlight = dispatch(
      GameHighlight.highlightOrStartGame({
        gameId,
        gameStartOrigin: "inboundLink",
        gameMode: GameFeatureSelectors.perGameId(state).has(gameId) ? "feature" : undefined,
        message: isText(params?.message) ? params.message : undefined,
      }),
    );
    // The start of the app shows newcomers where to begin, and waits to hear of this game.
    return BonusSelectors.welcome(state)?.claimState === "CLAIMABLE" ? highlight : undefined;
  };

const openPage: Open =
  ({ value = "" }) =>
  () => {
    if (isWebAddress(value)) UrlOpener.openExternalURL(value);
  };

const openFacebookPage: Open =
  ({ value }) =>
  () => {
    if (value) HelpLinks.openFacebookPage(value);
  };

/** It becomes a part of an address. */
const isVideoId = (value: string) => /^[\w-]+$/.test(value);

const showVideo: Open =
  ({ value = "" }) =>
  (dispatch) => {
    if (isVideoId(value)) dispatch(UiActions.showOverlay("video", { youtubeId: value }));
  };

const isLobbyFilter = isOneOf("all", "favourites", "highrollers", "special", "jackpot");

const filterLobby: Open =
  ({ value }) =>
  async (dispatch) => {
    if (!isLobbyFilter(value)) return;
    // The filter is there only once its bundles are.
    if (value === "highrollers") await dispatch(waitForHighrollerData());
    dispatch(LobbyThunks.changeFilter(value));
  };

const openBundle: Open =
  ({ value }) =>
  (dispatch) => {
    if (value) return dispatch(HighrollerBundleActions.showHighrollerBundleOverlay(Number(value)));
  };

/** The gift of a link or a message isn't lost while the server is out. */
const redeemCode: Open =
  ({ value }) =>
  async (dispatch) => {
    if (!value) return;
    const isSettled = await dispatch(VoucherCodes.createUserVoucherFromCode(value));
    if (!isSettled) throw new Error("The server has not taken a code");
  };

/** The link of an e-mail, which proves that the address is the player's. */
const connectEmail: Open =
  ({ value }) =>
  (dispatch) => {
    if (value) dispatch(receiveVerificationTokenAndConnect(value));
  };

/** Whom the server refuses now, it refuses the next time, too. */
const joinPartnerApps: Open =
  ({ params }) =>
  async (dispatch) => {
    const { mirnRef, mirnToken } = params ?? {};
    const referral = { ...(isText(mirnRef) && { mirnRef }), ...(isText(mirnToken) && { mirnToken }) };
    try {
      await dispatch(initializeMirn(referral));
    } catch (error) {
      if (isServerOut(error)) throw error;
    }
  };

const showScreenshot: Open =
  ({ value }) =>
  async (dispatch) => {
    if (value) await dispatch(ScreenshotThunks.showScreenshotForConsumer(value));
  };

/** Only the app itself asks for it, when it has begun again for a screen: a link has no such parameters. */
const showAgain: Open = (task) => (dispatch) => {
  const show = task.params?.show;
  const isScreen = overlayShow.match(show) || popupShow.match(show);
  // Another version may know other screens.
  if (!isScreen || !(show.payload.type in { ...OVERLAY_PLACES, ...POPUP_PLACES }))
    throw new InboundTaskError(task);
  dispatch(show);
};

const targets: Record<InboundTarget, Open> = {
  affiliate: joinPartnerApps,
  email: connectEmail,
  fb_profile: openFacebookPage,
  highroller_bundle: openBundle,
  in_app_link: openGame,
  inbox: () => InboxOpener.open(),
  invite_link: ({ value, params }) => FriendsThunks.followInviteLink(value, params),
  link_bonus: redeemCode,
  lobby_filter: filterLobby,
  overlay: openInboundOverlay,
  pinwall: showScreenshot,
  popup: openInboundPopup,
  screen: showAgain,
  team_link: whenProfilesAreKnown(({ value, params }) => TeamUiThunks.handleTeamInvite(value, params)),
  video: showVideo,
  voucher_code: redeemCode,
  web: openPage,
};
