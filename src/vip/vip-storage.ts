/*
 * Carries VIP facts over a restart in local storage: when the reminders were closed, which status
 * the player has been told of, and whether a level-up popup is still unread. After login the
 * reminder times go into the store; from then on the persist table writes on the same hide actions
 * that the reducer handles. The known status and the unread mark stay out of the store and are
 * read through the exported functions.
 */
import { tooltipHide } from "#chrome/tooltips/tooltip-actions.ts";
import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import type { RootState } from "#core/store/root-state.ts";
import { isBoolean, isNumber, isRecordWith, isText } from "#core/utils/shapes.ts";
import { popupHide, popupShow } from "#overlays/ui-actions.ts";
import { popupTypesAsList } from "#overlays/ui-selectors.ts";
import { findVipStatus } from "#profile/player-records.ts";
import { shopPurchaseSuccess } from "#shop/purchase/purchase-actions.ts";
import { vipDataRestore } from "./vip-actions.ts";
import { selectCurrentStatus } from "./vip-state.ts";

/**
 * One key for each reminder, so closing the tooltip doesn't count as closing the popup.
 */
const VIP_DOWNGRADE_WARNING_POPUP_SHOWN_AT = storedKey("VIP_DOWNGRADE_WARNING_POPUP_SHOWN_AT", isNumber);
const VIP_DOWNGRADE_POPUP_SHOWN_AT = storedKey("VIP_DOWNGRADE_POPUP_SHOWN_AT", isNumber);
const VIP_DOWNGRADE_WARNING_TOOLTIP_SHOWN_AT = storedKey("VIP_DOWNGRADE_WARNING_TOOLTIP_SHOWN_AT", isNumber);

/**
 * The check asks for just any text, so the key still goes through findVipStatus when it is read.
 */
const VIP_KNOWN_STATUS = storedKey("VIP_KNOWN_STATUS", isRecordWith({ vipLevelKey: isText }));

/** The status that the player knows of. Nothing for a player who was never here. */
export const readKnownStatus = () =>
  findVipStatus(LocalStore.getObject(VIP_KNOWN_STATUS, undefined)?.vipLevelKey);

/**
 * Call it once the status has arrived: before that, selectCurrentStatus gives its fallback, and
 * the lowest level or "none" would be stored as what the player knows.
 */
export const keepKnownStatus = (state: RootState) =>
  LocalStore.setObject(VIP_KNOWN_STATUS, { vipLevelKey: selectCurrentStatus(state) });

/** It waits behind the thanks for a purchase, from which the player may begin the app again. */
const VIP_LEVEL_UP_UNREAD = storedKey("VIP_LEVEL_UP_UNREAD", isBoolean);
/**
 * No stored mark means that nothing is unread.
 */
export const isLevelUpUnread = () => LocalStore.getBoolean(VIP_LEVEL_UP_UNREAD, false);

export const vipStorage: FeatureStorage = {
  // Times that were never stored are restored as undefined, not as 0, which would be a real moment
  // in 1970.
  afterLogin: (dispatch) =>
    dispatch(
      vipDataRestore({
        downgradeWarningPopupShownAt: LocalStore.getNumber(VIP_DOWNGRADE_WARNING_POPUP_SHOWN_AT, undefined),
        downgradeWarningTooltipShownAt: LocalStore.getNumber(
          VIP_DOWNGRADE_WARNING_TOOLTIP_SHOWN_AT,
          undefined,
        ),
        downgradePopupShownAt: LocalStore.getNumber(VIP_DOWNGRADE_POPUP_SHOWN_AT, undefined),
      }),
    ),

  persist: actionTable((on) => {
    // Looks through the list of popups instead of at the action, so the mark is also set when the
    // level-up popup is in that list behind another one. Setting it again changes nothing.
    on([shopPurchaseSuccess, popupShow], (state) => {
      if (popupTypesAsList(state).includes("vip-level-up")) LocalStore.setBoolean(VIP_LEVEL_UP_UNREAD, true);
    });
    on(popupHide, (state, { type, now }) => {
      // Only closing the popup removes the mark; an app that is left before then still finds it at
      // the next start.
      if (type === "vip-level-up") LocalStore.removeKey(VIP_LEVEL_UP_UNREAD);
      if (type === "vip-downgrade-warning") LocalStore.setNumber(VIP_DOWNGRADE_WARNING_POPUP_SHOWN_AT, now);
      // What follows belongs to the downgrade confirmation alone, so new cases for other types
      // have to go above this line.
      if (type !== "vip-downgrade-confirm") return;
      LocalStore.setNumber(VIP_DOWNGRADE_POPUP_SHOWN_AT, now);
      // Closing this popup means that the player has seen the lower status, which now becomes the
      // known one.
      keepKnownStatus(state);
    });
    on(tooltipHide, (_, { type, now }) => {
      if (type === "VIP_DOWNGRADE_WARNING") LocalStore.setNumber(VIP_DOWNGRADE_WARNING_TOOLTIP_SHOWN_AT, now);
    });
  }),
};
