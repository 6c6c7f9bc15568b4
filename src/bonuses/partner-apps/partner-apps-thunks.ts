/*
 * Fetches the list of partner apps into the store and leads the player to a chosen one.
 * Dispatching linkFetchReceive on the way out puts the app's id into storage. The next fetched
 * list is compared with those ids, and a VIP sees a success popup for an app that has become
 * linked. Choosing an app settles the question of VIP status first and then hands over to the
 * opening step, which does not ask again.
 */
import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { asOneWish } from "#core/utils/one-wish.ts";
import { UrlOpener } from "#device/url-opener.ts";
import { doOverlaysContainPartnerApps } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { VipSelectors } from "#vip/vip-selectors.ts";
import { VipThunks } from "#vip/vip-thunks.ts";
import { mapApiPartnerApp, type PartnerAppRecord } from "../promotion-records.ts";
import { PartnerAppsSlice } from "./partner-apps-state.ts";
import { takeNewlyLinked } from "./partner-apps-storage.ts";

const { receive, linkFetchReceive } = PartnerAppsSlice.actions;

export const fetchPartnerApps = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const answer = await ApiClient.fetchPartnerApps();
  const partnerApps = answer.partnerApps.map(mapApiPartnerApp);
  dispatch(receive({ partnerApps, mirnFactor: answer.mirnFactor }));
  // This also takes the matched ids out of storage, so a player who is no VIP uses them up too and
  // gets no late popup.
  const targetApp = takeNewlyLinked(partnerApps);
  if (!targetApp || !VipSelectors.isVip(getState())) return;
  const shouldOpenPartnerAppsOverlay = !doOverlaysContainPartnerApps(getState());
  dispatch(UiActions.showPopup("vip-share-success", { targetApp, shouldOpenPartnerAppsOverlay }));
};

/** A linked app learns the player's VIP status. A VIP is asked first. */
export const choosePartnerApp =
  (partnerApp: PartnerAppRecord): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (partnerApp.userLinked) return dispatch(openPartnerApp(partnerApp));
    // The status is read again after the fetch, because a failed fetch can leave it unknown. Then
    // nothing is opened.
    if (!VipSelectors.isStatusKnown(getState())) await dispatch(VipThunks.fetchLevelsAndStatus());
    if (!VipSelectors.isStatusKnown(getState())) dispatch(UiActions.showPopup("unexpected-error"));
    else if (VipSelectors.isVip(getState()))
      dispatch(UiActions.showPopup("vip-share-confirm", { partnerApp }));
    else await dispatch(openPartnerApp(partnerApp));
  };

/** Leads to the app, or to where it can be installed. Both ways end in the link between the two accounts. */
export const openPartnerApp = ({ id, externalId, userLinked }: PartnerAppRecord): AppThunk<Promise<void>> =>
  asOneWish(`open partner app ${id}`, async (dispatch, getState) => {
    // Called before the first await, still within the tap, since browsers may block a window
    // opened only after an answer.
    const leadTo = UrlOpener.openAhead();
    const answer = await ApiClient.fetchPartnerAppLink(id).catch(() => undefined);
    // Whoever has left the apps meanwhile may be in a game.
    if (!doOverlaysContainPartnerApps(getState())) return leadTo();
    if (!answer) {
      leadTo();
      const isSharing = !userLinked && VipSelectors.isVip(getState());
      dispatch(UiActions.showPopup(isSharing ? "vip-share-fail" : "unexpected-error"));
      return;
    }
    // Noted only once there is a link to follow, and before leaving.
    if (!userLinked) dispatch(linkFetchReceive({ externalId }));
    leadTo(answer.linkUrl);
  });
