/** When and how the player is asked to rate the app. */
import { formatYearMonthDay } from "#core/i18n/formats.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { isNumber, isRecordWith, isText } from "#core/utils/shapes.ts";
import { askForReview } from "#device/ask-for-review.ts";
import { type RateMeOrigin, RateMeReminderSlice } from "./rate-me-reminder-state.ts";

/** The last day as "yyyyMMdd". */
const RATE_LOGGED_IN_DAYS = storedKey(
  "RATE_LOGGED_IN_DAYS",
  isRecordWith({ count: isNumber, lastDay: isText }),
);

/** Run with every login: the first one of a day counts. */
const updateLoggedInDaysCount = (): AppThunk => (dispatch) => {
  const today = formatYearMonthDay(new Date());
  let days = LocalStore.getObject(RATE_LOGGED_IN_DAYS, { count: 0, lastDay: "" });
  if (days.lastDay !== today) {
    days = { count: days.count + 1, lastDay: today };
    LocalStore.setObject(RATE_LOGGED_IN_DAYS, days);
  }
  dispatch(RateMeReminderSlice.actions.loggedInDaysUpdate({ count: days.count }));
};

/** Leads to the store's own prompt. */
const rate =
  (origin?: RateMeOrigin): AppThunk =>
  (dispatch, getState) => {
    askForReview();
    const { appVersion } = selectSystem(getState());
    dispatch(RateMeReminderSlice.actions.rated({ origin, appVersion }));
  };

export const RateMeThunks = { updateLoggedInDaysCount, rate };
