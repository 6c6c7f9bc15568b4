import type { AppThunk } from "#core/store/root-state.ts";
import type { NavigationTabs } from "#overlays/ui-records.ts";
import { UiActions } from "#overlays/ui-thunks.ts";

const showLoungeOverlay =
  (tab: NavigationTabs["vipLounge"] = "status"): AppThunk =>
  (dispatch) => {
    dispatch(UiActions.showOverlay("vip-lounge"));
    dispatch(UiActions.changeNavigationTab({ target: "vipLounge", tab }));
  };

export const VipThunks = { showLoungeOverlay };
