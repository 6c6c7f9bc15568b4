/*
 * Carries the player's answer over to later starts: a received answer is written to the device,
 * and a stored one is dispatched again before the first screen.
 */
import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { deviceKey, LocalStore } from "#core/storage/local-store.ts";
import { googleConsentsReceive } from "./google-consents-actions.ts";
import { isGoogleConsents } from "./google-consents-records.ts";

const GOOGLE_CONSENTS = deviceKey("GOOGLE_CONSENTS", isGoogleConsents);

export const googleConsentsStorage: FeatureStorage = {
  beforeFirstScreen(dispatch) {
    const consents = LocalStore.getObject(GOOGLE_CONSENTS, undefined);
    // With nothing stored the state stays without an answer, so startMeasuring can still ask.
    if (consents) dispatch(googleConsentsReceive({ consents }));
  },
  persist: actionTable((on) => {
    on(googleConsentsReceive, (_, { consents }) => LocalStore.setObject(GOOGLE_CONSENTS, consents));
  }),
};
