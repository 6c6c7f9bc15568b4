/** A message is for another account of the player's, who goes there or stays. */
import { AccountSwitch } from "#accounts/connect/account-switch-thunks.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { asOneWish, isUnderWay } from "#core/utils/one-wish.ts";
import type { PopupData } from "#overlays/ui-records.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { removeInboundTasksOfTarget } from "../inbound-thunks.ts";

/** Rejects when there is no way to the account. */
const changeAccount = (userDeviceSecret: string): AppThunk<Promise<void>> =>
  asOneWish("switch account", AccountSwitch.finishProfileSwitch(userDeviceSecret));

/** Not on the way to the other account, which will want the message. */
const stay =
  (data: PopupData["push-login"]): AppThunk =>
  (dispatch) => {
    if (dispatch(isUnderWay("switch account"))) return;
    dispatch(removeInboundTasksOfTarget(data.inboundTarget));
    dispatch(UiActions.hidePopup("push-login", data));
  };

export const PushLogin = { changeAccount, stay };
