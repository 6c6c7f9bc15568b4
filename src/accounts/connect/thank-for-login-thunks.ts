import type { ConnectBonusType } from "#bonuses/bonus-records.ts";
import { ConnectBonusClaims } from "#bonuses/connect-bonus-claims-thunks.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { THANKED_LOGINS } from "./connect-storage.ts";

/** Rejects when there was no answer: then the next login to the game asks again. */
export const thankForLogin =
  (bonusType: ConnectBonusType, profileId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(ConnectBonusClaims.award(bonusType));
    LocalStore.addToList(THANKED_LOGINS, profileId);
  };
