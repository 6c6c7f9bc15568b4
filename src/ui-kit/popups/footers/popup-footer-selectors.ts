import { isGuestAccount } from "#accounts/connect/profiles-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import { DeviceCapabilities } from "#device/device-capabilities-selectors.ts";
import type { PopupFooterType } from "#overlays/ui-records.ts";

const always = () => true;

/** A reminder shows only to those who can follow it. */
const rules: Record<PopupFooterType, (state: RootState) => boolean> = {
  AVATAR_DROP_AVAILABLE: always,
  CONNECT_PROFILE: always,
  LOGIN_REMINDER: isGuestAccount,
  RATE_REMINDER: DeviceCapabilities.isRateable,
  SEND_EMAIL_VERIFICATION: always,
  TEAM_LEAGUE: always,
  TEAM_MISSIONS_CONNECT_PROFILE: always,
  TEAM_MISSIONS_MIN_LEVEL: always,
};

/** The server names the type, and a newer server may name one that this app doesn't know. */
export const shouldShowPopupFooter = (footerType: PopupFooterType | undefined, state: RootState) =>
  footerType !== undefined && Object.hasOwn(rules, footerType) && rules[footerType](state);
