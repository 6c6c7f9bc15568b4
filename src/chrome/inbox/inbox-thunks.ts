import type { AppThunk } from "#core/store/root-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";

/** No device reports an inbox of push messages yet, so there is none to open. */
const open = (): AppThunk => (dispatch) => {
  dispatch(UiActions.showPopup("inbox-not-available"));
};

export const InboxOpener = { open };
