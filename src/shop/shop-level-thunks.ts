import { selectSettings } from "#core/settings/settings-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectCurrentUserLevel } from "#profile/current-user-state.ts";
import { ShopLevelNotificationSlice } from "./shop-level-notification-state.ts";

/** At some levels the coin packs grow. The player hears of it on the way to the shop. */
export const updateShopAfterLevelUp =
  (previousLevelId: number): AppThunk =>
  (dispatch, getState) => {
    const levelId = selectCurrentUserLevel(getState());
    const { shopBoundaries } = selectSettings(getState()).application;
    if (!shopBoundaries.some((boundary) => previousLevelId < boundary && boundary <= levelId)) return;
    dispatch(ShopLevelNotificationSlice.actions.shopLevelReached({ levelId }));
  };
