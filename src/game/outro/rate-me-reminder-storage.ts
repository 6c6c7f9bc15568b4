/*
 * Carries the rating answers from one app start to the next. The rated version and the time of the
 * skip are read from LocalStore into the slice, and written back when rated or rateMeSkipped is
 * dispatched. The count of login days has no part in this, so restore leaves it as it is.
 */
import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import { isNumber, isText } from "#core/utils/shapes.ts";
import { RateMeReminderSlice } from "./rate-me-reminder-state.ts";

const RATE_SKIPPED_DATE = storedKey("RATE_SKIPPED_DATE", isNumber);
const RATED_VERSION = storedKey("RATED_VERSION", isText);

const { restore, rated, rateMeSkipped } = RateMeReminderSlice.actions;

export const rateMeReminderStorage: FeatureStorage = {
  beforeFirstScreen: (dispatch) =>
    void dispatch(
      restore({
        rateMeVersion: LocalStore.getString(RATED_VERSION, undefined),
        skippedDate: LocalStore.getNumber(RATE_SKIPPED_DATE, undefined),
      }),
    ),

  persist: actionTable((on) => {
    on(rated, (_, { appVersion }) => {
      // An empty or absent version isn't written, so the stored one stays.
      if (appVersion) LocalStore.setString(RATED_VERSION, appVersion);
    });
    on(rateMeSkipped, (_, { skippedDate }) => LocalStore.setNumber(RATE_SKIPPED_DATE, skippedDate));
  }),
};
