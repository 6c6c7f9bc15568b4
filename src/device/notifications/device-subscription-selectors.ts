import type { RootState } from "#core/store/root-state.ts";
import { DeviceCapabilities } from "../device-capabilities-selectors.ts";
import { LocalSubscriptionSelectors, PushSubscriptionSelectors } from "./notifications-state.ts";

/** Whether this device has nothing left to switch on. */
export const subscribedAllDeviceNotifications = (state: RootState) =>
  (!DeviceCapabilities.localNotifications(state) || LocalSubscriptionSelectors.subscribedAll(state)) &&
  (!DeviceCapabilities.remoteNotifications(state) || PushSubscriptionSelectors.subscribedAll(state));
