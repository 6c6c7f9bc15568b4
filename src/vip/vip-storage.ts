import { findVipStatus } from "#core/data/player-records.ts";
import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import type { RootState } from "#core/store/root-state.ts";
import { isNumber, isRecordWith, isText } from "#core/utils/shapes.ts";
import { popupHide } from "#overlays/ui-actions.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { vipDataRestore } from "./vip-actions.ts";
import { selectCurrentStatus } from "./vip-state.ts";

const VIP_DOWNGRADE_WARNING_POPUP_SHOWN_AT = storedKey("VIP_DOWNGRADE_WARNING_POPUP_SHOWN_AT", isNumber);
const VIP_DOWNGRADE_POPUP_SHOWN_AT = storedKey("VIP_DOWNGRADE_POPUP_SHOWN_AT", isNumber);
/** The tooltips write it. */
const VIP_DOWNGRADE_WARNING_TOOLTIP_SHOWN_AT = storedKey("VIP_DOWNGRADE_WARNING_TOOLTIP_SHOWN_AT", isNumber);

/** The status that the player knows of, and whose it is. */
const VIP_KNOWN_STATUS = storedKey(
  "VIP_KNOWN_STATUS",
  isRecordWith<{ userId: number; vipLevelKey: string }>({ userId: isNumber, vipLevelKey: isText }),
);

/** Nothing for a player who was never here, or whose place another one has taken. */
export function readKnownStatus(state: RootState) {
  const known = LocalStore.getObject(VIP_KNOWN_STATUS, undefined);
  return known && known.userId === selectCurrentUser(state).id ? findVipStatus(known.vipLevelKey) : undefined;
}

export function keepKnownStatus(state: RootState) {
  const { id: userId } = selectCurrentUser(state);
  if (userId !== undefined) {
    LocalStore.setObject(VIP_KNOWN_STATUS, { userId, vipLevelKey: selectCurrentStatus(state) });
  }
}

export const vipStorage: FeatureStorage = {
  /** What another player has seen doesn't count. */
  afterLogin(dispatch, getState) {
    if (!readKnownStatus(getState())) {
      LocalStore.removeKey(VIP_DOWNGRADE_WARNING_POPUP_SHOWN_AT);
      LocalStore.removeKey(VIP_DOWNGRADE_POPUP_SHOWN_AT);
      return;
    }
    dispatch(
      vipDataRestore({
        downgradeWarningPopupShownAt: LocalStore.getNumber(VIP_DOWNGRADE_WARNING_POPUP_SHOWN_AT, undefined),
        downgradeWarningTooltipShownAt: LocalStore.getNumber(
          VIP_DOWNGRADE_WARNING_TOOLTIP_SHOWN_AT,
          undefined,
        ),
        downgradePopupShownAt: LocalStore.getNumber(VIP_DOWNGRADE_POPUP_SHOWN_AT, undefined),
      }),
    );
  },

  persist: actionTable((on) => {
    on(popupHide, (state, { type, now }) => {
      if (type === "vip-downgrade-warning") LocalStore.setNumber(VIP_DOWNGRADE_WARNING_POPUP_SHOWN_AT, now);
      if (type !== "vip-downgrade-confirm") return;
      LocalStore.setNumber(VIP_DOWNGRADE_POPUP_SHOWN_AT, now);
      keepKnownStatus(state);
    });
  }),
};
