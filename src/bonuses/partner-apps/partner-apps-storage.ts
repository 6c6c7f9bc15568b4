import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import { isListOf, isText } from "#core/utils/shapes.ts";
import type { PartnerAppRecord } from "../promotion-records.ts";
import { PartnerAppsSlice } from "./partner-apps-state.ts";

/** The apps that the player has set out to link and that aren't linked yet, by their ids in the partner programme. */
const OUTGOING_MIRN_REQUESTS = storedKey("OUTGOING_MIRN_REQUESTS", isListOf(isText));

export const partnerAppsStorage: FeatureStorage = {
  persist(_, action) {
    if (!PartnerAppsSlice.actions.linkFetchReceive.match(action)) return;
    LocalStore.addToList(OUTGOING_MIRN_REQUESTS, action.payload.externalId);
  },
};

/** The first of the apps that the player has linked since the last time. Each is given once. */
export function takeNewlyLinked(partnerApps: readonly PartnerAppRecord[]) {
  const waiting = LocalStore.getList(OUTGOING_MIRN_REQUESTS, []);
  const linked = partnerApps.filter(
    ({ userLinked, externalId }) => userLinked && waiting.includes(externalId),
  );
  if (!linked.length) return undefined;
  const linkedIds = linked.map(({ externalId }) => externalId);
  LocalStore.setList(
    OUTGOING_MIRN_REQUESTS,
    waiting.filter((externalId) => !linkedIds.includes(externalId)),
  );
  return linked[0];
}
