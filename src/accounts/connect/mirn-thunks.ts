import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { mirnInitialized } from "#profile/current-user-actions.ts";

/** Makes the player known to the programme of the partner apps. A link from one of them tells who has sent the player. */
export const initializeMirn =
  (referral: { mirnRef?: string; mirnToken?: string } = {}): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await ApiClient.initializeMirn(referral);
    dispatch(mirnInitialized({ mirnInitialized: true }));
  };
