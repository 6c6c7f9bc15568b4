/*
 * Carries two marks of what the player has seen, a box type index and a bonus id, over to the next
 * start of the app. Before the first screen they are read from local storage and dispatched into
 * the store; later, the actions that mark something as seen write them back.
 */
import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import { isNumber } from "#core/utils/shapes.ts";
import {
  markShopTimedAsSeen,
  markTimedBoxTypeAsSeen,
  shopTimedBonusRestoreLastIdSeen,
  timedBonusRestoreLastBoxTypeIndexSeen,
} from "./timed-bonus-actions.ts";

const TIMED_BONUS_LAST_BOX_INDEX_SEEN = storedKey("TIMED_BONUS_LAST_BOX_INDEX_SEEN", isNumber);
const TIMED_SHOP_BONUS_LAST_ID_SEEN = storedKey("TIMED_SHOP_BONUS_LAST_ID_SEEN", isNumber);

export const timedBonusStorage: FeatureStorage = {
  beforeFirstScreen(dispatch) {
    const boxTypeIndex = LocalStore.getNumber(TIMED_BONUS_LAST_BOX_INDEX_SEEN, undefined);
    const bonusId = LocalStore.getNumber(TIMED_SHOP_BONUS_LAST_ID_SEEN, undefined);
    // A missing number is passed on as undefined. Restoring has its own actions, which the table
    // below doesn't listen to, so reading doesn't cause a write.
    dispatch(timedBonusRestoreLastBoxTypeIndexSeen({ boxTypeIndex }));
    dispatch(shopTimedBonusRestoreLastIdSeen({ bonusId }));
  },

  persist: actionTable((on) => {
    on(markTimedBoxTypeAsSeen, (_, { boxTypeIndex }) =>
      LocalStore.setNumber(TIMED_BONUS_LAST_BOX_INDEX_SEEN, boxTypeIndex),
    );
    on(markShopTimedAsSeen, (_, { bonusId }) => LocalStore.setNumber(TIMED_SHOP_BONUS_LAST_ID_SEEN, bonusId));
  }),
};
