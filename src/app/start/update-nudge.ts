/** Tells the player of a newer app, but not at every start. */
import { isUpdateRecommended } from "#core/settings/settings-state.ts";
import { deviceKey, LocalStore } from "#core/storage/local-store.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { updateRecommended } from "#core/system/system-actions.ts";
import { isNumber } from "#core/utils/shapes.ts";
import { selectUi } from "#overlays/ui-state.ts";

const APP_STARTS_UNTIL_UPDATE_NUDGE = deviceKey("APP_STARTS_UNTIL_UPDATE_NUDGE", isNumber);
/**
 * The number of silent starts between two nudges, so a nudge comes at every sixth start.
 */
const APP_STARTS_UNTIL_UPDATE_NUDGE_INTERVAL = 5;

export const nudgeToUpdate = (): AppThunk => (dispatch, getState) => {
  // Something more important is waiting to be read.
  if (!selectUi(getState()).get("popups").isEmpty()) return;
  if (!isUpdateRecommended(getState())) {
    // Forgetting the count lets the next update be announced at the first start that finds it.
    LocalStore.removeKey(APP_STARTS_UNTIL_UPDATE_NUDGE);
    return;
  }
  // A missing count reads as 0 and gives -1, which is due at once. A stored 1 gives 0, which is
  // still silent.
  const startsLeft = LocalStore.getNumber(APP_STARTS_UNTIL_UPDATE_NUDGE, 0) - 1;
  const isDue = startsLeft < 0;
  LocalStore.setNumber(
    APP_STARTS_UNTIL_UPDATE_NUDGE,
    isDue ? APP_STARTS_UNTIL_UPDATE_NUDGE_INTERVAL : startsLeft,
  );
  if (isDue) dispatch(updateRecommended());
};
