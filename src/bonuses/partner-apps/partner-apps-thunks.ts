import { ApiClient } from "#core/api/api-client.ts";
import { mapApiPartnerApp, type PartnerAppRecord } from "#core/data/bonus-records.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { UrlOpener } from "#device/url-opener.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { PartnerAppsSlice } from "./partner-apps-state.ts";

const { receive, linkFetchReceive } = PartnerAppsSlice.actions;

export const fetchPartnerApps = (): AppThunk<Promise<void>> => async (dispatch) => {
  const { partnerApps, mirnFactor } = await ApiClient.fetchPartnerApps();
  dispatch(receive({ partnerApps: partnerApps.map(mapApiPartnerApp), mirnFactor }));
};

/** Leads to the app, or to where it can be installed. Both ways end in the link between the two accounts. */
export const openPartnerApp =
  ({ id, externalId }: PartnerAppRecord): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      const { linkUrl } = await ApiClient.fetchPartnerAppLink(id);
      dispatch(linkFetchReceive({ externalId }));
      UrlOpener.openExternalURL(linkUrl);
    } catch {
      dispatch(UiActions.showPopup("unexpected-error"));
    }
  };
