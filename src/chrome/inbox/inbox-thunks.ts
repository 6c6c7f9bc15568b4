import type { AppThunk } from "#core/store/root-state.ts";
import { DeviceCapabilities } from "#device/device-capabilities-selectors.ts";
import { PushService } from "#device/push/push-service.ts";
import { UiActions } from "#overlays/ui-thunks.ts";

/** The push service draws its inbox itself. */
const open = (): AppThunk => (dispatch, getState) => {
  try {
    if (DeviceCapabilities.inbox(getState())) return PushService.openInbox();
  } catch {
    // Its script hasn't come: for the player it's the same.
  }
  dispatch(UiActions.showPopup("inbox-not-available"));
};

export const InboxOpener = { open };
