/*
 * Keeps the local subscriptions on the device from one start of the app to the next. The stored
 * list is put into the state before the first screen, and written back from the state on actions
 * that change it. Push subscriptions aren't stored here, as they come with the user's record from
 * the server.
 */
import { selectUserBlockedErrorData } from "#core/start/bootup-state.ts";
import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { deviceKey, LocalStore } from "#core/storage/local-store.ts";
import type { RootState } from "#core/store/root-state.ts";
import { isListOf, isText } from "#core/utils/shapes.ts";
import {
  notificationsLocalRestore,
  notificationsLocalSubscribe,
  notificationsLocalUnsubscribe,
  notificationsPermissionDenied,
  notificationsPermissionRemoved,
} from "./notifications-actions.ts";
import { selectLocalSubscriptions } from "./notifications-state.ts";

const NOTIFICATIONS_LOCAL_SUBSCRIPTIONS = deviceKey("NOTIFICATIONS_LOCAL_SUBSCRIPTIONS", isListOf(isText));

const store = (state: RootState) =>
  LocalStore.setList(NOTIFICATIONS_LOCAL_SUBSCRIPTIONS, selectLocalSubscriptions(state).toArray());

export const notificationsStorage: FeatureStorage = {
  beforeFirstScreen(dispatch) {
    const subscriptions = LocalStore.getList(NOTIFICATIONS_LOCAL_SUBSCRIPTIONS, []);
    dispatch(notificationsLocalRestore({ subscriptions }));
  },

  /** Whoever is let in again needn't hear of the end of a block. */
  afterLogin(dispatch, getState) {
    // The unsubscribe action is among those in `persist`, so the channel leaves the stored list
    // too.
    if (!selectUserBlockedErrorData(getState()) && selectLocalSubscriptions(getState()).has("userUnblock"))
      dispatch(notificationsLocalUnsubscribe({ channel: "userUnblock" }));
  },

  persist: actionTable((on) => {
    // The restoring action is left out, as it only brings what has just been read from the same
    // key.
    on(
      [
        notificationsLocalSubscribe,
        notificationsLocalUnsubscribe,
        notificationsPermissionDenied,
        notificationsPermissionRemoved,
      ],
      store,
    );
  }),
};
