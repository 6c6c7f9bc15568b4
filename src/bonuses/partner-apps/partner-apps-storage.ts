import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import { isListOf, isText } from "#core/utils/shapes.ts";
import { PartnerAppsSlice } from "./partner-apps-state.ts";

/** The apps that the player has set out to link, by their ids in the partner programme. */
const OUTGOING_MIRN_REQUESTS = storedKey("OUTGOING_MIRN_REQUESTS", isListOf(isText));

export const partnerAppsStorage: FeatureStorage = {
  persist(_, action) {
    if (!PartnerAppsSlice.actions.linkFetchReceive.match(action)) return;
    LocalStore.addToList(OUTGOING_MIRN_REQUESTS, action.payload.externalId);
  },
};
