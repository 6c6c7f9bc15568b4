import { path, sendRequest } from "#core/api/request.ts";
import type { ApiLogin, LoginProfileRecord } from "#core/data/player-records.ts";
import type { buildLoginProperties } from "#core/system/login-properties.ts";
import type { Platform } from "#core/system/system-records.ts";

interface DeviceLogin {
  deviceIdentifier: string;
  platform: Platform;
  properties: ReturnType<typeof buildLoginProperties>;
  /** The language code of the current locale. */
  locale: string;
}

export interface LoginAnswer extends ApiLogin {
  /** Opens the realtime channel. */
  realtimeToken: string;
  /** The secret lets the player return to this account. */
  userDevice: ApiLogin["userDevice"] & { id: number; secret: string };
}

export const loginApi = {
  /** Gives the account that was last used on this device, or a new guest's. */
  loginWithDeviceIdentifier: (login: DeviceLogin) =>
    sendRequest<LoginAnswer>("POST", path`v2/logins/device`, login),

  /** Gives a new account, also when the device has one. */
  loginAsGuest: (login: DeviceLogin) => sendRequest<LoginAnswer>("POST", path`v2/logins/guest`, login),

  /** Sends the player an e-mail with a link that connects the address with the account. */
  sendVerificationLink: (email: string, userDeviceId: number | undefined, deviceIdentifier: string) =>
    sendRequest("POST", path`v2/profiles/email/verification`, { email, userDeviceId, deviceIdentifier }),

  fetchProfiles: () => sendRequest<{ profiles: LoginProfileRecord[] }>("GET", path`v2/profiles`),
};
