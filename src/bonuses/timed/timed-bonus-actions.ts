/*
 * Actions that record what the player has seen of the timed bonus and of the shop's timed bonus,
 * each with a counterpart that restores it.
 */
import { createAction } from "@reduxjs/toolkit";

/** Of the hints beside the timed bonus. */
export const markTimedBoxTypeAsSeen = createAction(
  "TIMED_BONUS_MARK_BOX_TYPE_INDEX_SEEN",
  (boxTypeIndex: number) => ({ payload: { boxTypeIndex } }),
);
/**
 * Undefined means that no hint was seen, and the turns begin with the first.
 */
export const timedBonusRestoreLastBoxTypeIndexSeen = createAction<{ boxTypeIndex: number | undefined }>(
  "TIMED_BONUS_RESTORE_LAST_BOX_TYPE_INDEX_SEEN",
);
export const markShopTimedAsSeen = createAction("TIMED_SHOP_BONUS_SEEN", (bonusId: number) => ({
  payload: { bonusId },
}));
export const shopTimedBonusRestoreLastIdSeen = createAction<{ bonusId: number | undefined }>(
  "SHOP_TIMED_BONUS_RESTORE_LAST_ID_SEEN",
);
