import { path, sendRequest } from "#core/api/request.ts";
import { askUntilHeard } from "#core/api/send-until-heard.ts";
import type { buildLoginProperties } from "#core/system/login-properties.ts";
import type { Platform } from "#core/system/system-records.ts";
import { isList, isNumber, isRecordOf, isRecordWith, isText } from "#core/utils/shapes.ts";
import type {
  ApiLogin,
  ApiUser,
  AppleProfileRecord,
  EmailProfileRecord,
  FacebookProfileRecord,
  GoogleProfileRecord,
  LoginProfileRecord,
} from "#profile/player-records.ts";

export interface DeviceLogin {
  deviceIdentifier: string;
  platform: Platform;
  properties: ReturnType<typeof buildLoginProperties>;
  /** The language code of the current locale. */
  locale: string;
}

export interface ProfileLogin extends DeviceLogin {
  /** Of the account that the profile is to be connected with; without it, the profile's own account opens. */
  userDeviceSecret?: string;
}

interface ReplacingLogin extends ProfileLogin {
  /** The player has withdrawn the app's rights at Apple: the new profile takes that one's place. */
  deactivateAppleProfile: boolean;
}

export interface LoginAnswer extends ApiLogin {
  /** Opens the realtime channel. */
  realtimeToken: string;
  /** The secret lets the player return to this account. */
  userDevice: ApiLogin["userDevice"] & { id: number; secret: string };
}

export type ProfileLoginAnswer<Profile = LoginProfileRecord> = LoginAnswer & { profile: Profile };

const isUser = (value: unknown): value is ApiUser => isRecordWith({ id: isNumber, supportId: isText })(value);
const loginNeeds = {
  user: isUser,
  userDevice: isRecordWith({ id: isNumber, secret: isText }),
  realtimeToken: isText,
};

/** None waits for another one, which the player may have given up. */
const logInBy = <Profile extends LoginProfileRecord>(way: Profile["type"], login: object) =>
  askUntilHeard(() =>
    sendRequest<ProfileLoginAnswer<Profile>>("POST", path`v2/logins/${way}`, login, {
      ...loginNeeds,
      profile: isRecordOf<Profile>,
    }),
  );

export const loginApi = {
  /**
   * Gives the account that was last used on this device, or a new guest's. With the secret of another account that one
   * opens, now and from then on.
   */
  loginWithDeviceIdentifier: (login: DeviceLogin & { userDeviceSecret?: string }) =>
    sendRequest<LoginAnswer>("POST", path`v2/logins/device`, login, loginNeeds),

  /** Gives a new account, also when the device has one. */
  loginAsGuest: (login: DeviceLogin) =>
    sendRequest<LoginAnswer>("POST", path`v2/logins/guest`, login, loginNeeds),

  loginWithApple: (login: ProfileLogin & { appleJwtToken?: string }) =>
    logInBy<AppleProfileRecord>("apple", login),

  loginWithFacebook: (login: ReplacingLogin & { id?: string; token?: string }) =>
    logInBy<FacebookProfileRecord>("facebook", login),

  loginWithGoogle: (login: ReplacingLogin & { googleJwtToken?: string }) =>
    logInBy<GoogleProfileRecord>("google", login),

  /** The token comes from the link that was sent to the address. */
  loginWithEmail: (login: ReplacingLogin & { token?: string }, email: string | undefined) =>
    logInBy<EmailProfileRecord>("email", { ...login, email }),

  /** The account goes after some days, in which its player may still return to it. The device has none from now on. */
  deleteUser: () => sendRequest("DELETE", path`v2/user`),

  /** Sends the player an e-mail with a link that connects the address with the account. */
  sendVerificationLink: (email: string, userDeviceId: number | undefined, deviceIdentifier: string) =>
    sendRequest("POST", path`v2/profiles/email/verification`, { email, userDeviceId, deviceIdentifier }),

  updateFacebookToken: (token: string) =>
    sendRequest("PUT", path`v2/profiles/facebook`, { token }, { profile: isRecordOf<FacebookProfileRecord> }),

  fetchProfiles: () => sendRequest("GET", path`v2/profiles`, {}, { profiles: isList<LoginProfileRecord> }),
};
