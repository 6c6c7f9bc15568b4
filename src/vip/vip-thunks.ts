import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import type { NavigationTabs } from "#overlays/ui-records.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { vipLevelsReceive, vipStatusReceive } from "./vip-actions.ts";

const fetchLevels = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(vipLevelsReceive(await ApiClient.fetchVipLevels()));
};

const fetchStatus = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(vipStatusReceive(await ApiClient.fetchVipStatus()));
};

const showLoungeOverlay =
  (tab: NavigationTabs["vipLounge"] = "status"): AppThunk =>
  (dispatch) => {
    dispatch(UiActions.showOverlay("vip-lounge"));
    dispatch(UiActions.changeNavigationTab({ target: "vipLounge", tab }));
  };

export const VipThunks = { fetchLevels, fetchStatus, showLoungeOverlay };
