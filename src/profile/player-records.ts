/** The signed-in player: the account, this installation, and the logins that lead to it. */
import { type ApiImage, chooseImage } from "#core/api/api-images.ts";
import type { DisplayFactor } from "#core/system/system-records.ts";
import { type Complete, pluck } from "#core/utils/app-utils.ts";

/**
 * The form that the app works with after mapApiCurrentUser; ApiLogin is the same answer as it
 * arrives.
 */
export interface CurrentUserRecord {
  authenticationToken?: string;
  user: UserRecord;
  device?: DeviceRecord;
  userDevice: UserDeviceRecord;
}

/** This installation, as the server knows it. */
export interface DeviceRecord {
  id: number;
  supportsWebgl?: boolean;
  trackingStatus?: string | null;
}

/** What ties the player to this installation. */
export interface UserDeviceRecord {
  notificationChannels?: string[];
}

/**
 * The one list behind both the type and the check at run time: a status added here is at once part
 * of VipStatusKey and let through by findVipStatus.
 */
const VIP_STATUS_KEYS = ["none", "bronze", "silver", "gold", "platinum", "ruby", "diamond", "black"] as const;
export type VipStatusKey = (typeof VIP_STATUS_KEYS)[number];

/** Nothing for a status that only a newer app can show. */
export const findVipStatus = (key: string | null | undefined) =>
  VIP_STATUS_KEYS.find((status) => status === key);

/**
 * A new field has to be added to the list in mapApiUser as well, or its value never gets from the
 * answer into the record.
 */
export interface UserRecord {
  id: number;
  levelId: number;
  credits: number;
  tickets: number;
  /** The most tickets that the player may spend on one slot tour. */
  currentTicketsLimit?: number | null;
  /** The player's id towards customer support. */
  supportId: string;
  /** Others may see the player's VIP status. */
  publicVipLevel?: boolean;
  currency?: string | null;
  mirnInitialized?: boolean;
  createdAt?: string;
  countryCode?: string | null;
  /** The player's id towards analytics, attribution and push messages. */
  externalId?: string;
  reactivated?: boolean;
  name?: string | null;
  /**
   * Picked by chooseImage for the display factor, not copied like most other fields.
   */
  avatarUrl?: string | null;
  teamId?: number | null;
  hashedTeamId?: string | null;
  lastMissionId?: number | null;
  /**
   * Arrives from the server as localeLanguage.
   */
  language?: string | null;
  /**
   * Goes through findVipStatus, so an unknown status and null both end as undefined.
   */
  vipLevelKey?: VipStatusKey | null;
  facebookId?: string | null;
  appContext?: boolean | null;
  applause?: boolean | null;
}

/** What a purchase or a claim leaves on the player's account; an absent one is unchanged. */
export type UserBalances = Partial<Pick<UserRecord, "credits" | "tickets">>;

/**
 * The literal in type is what tells the four kinds of login apart, both for the compiler and in
 * mapApiProfiles.
 */
export interface FacebookProfileRecord {
  id: number;
  type: "facebook";
  email?: string | null;
  facebookId: string;
  firstName?: string | null;
  lastName?: string | null;
  pictureUrl?: string | null;
}

export interface AppleProfileRecord {
  id: number;
  appleUserId: string;
  type: "apple";
}

export interface EmailProfileRecord {
  id: number;
  /**
   * Belongs to the email login; the channels of this installation stand apart in UserDeviceRecord.
   */
  notificationChannels?: string[];
  type: "email";
  email: string;
}

export interface GoogleProfileRecord {
  id: number;
  type: "google";
  googleUserId: string;
}

export type LoginProfileRecord =
  FacebookProfileRecord | AppleProfileRecord | EmailProfileRecord | GoogleProfileRecord;

/**
 * Differs from CurrentUserRecord only in the user, which still has the server's form.
 */
export interface ApiLogin extends Omit<CurrentUserRecord, "user"> {
  user: ApiUser;
}

/**
 * Leaves out the two fields that mapApiUser has to work out, and brings what they are made from:
 * the avatar's images and localeLanguage.
 */
export interface ApiUser extends Omit<UserRecord, "avatarUrl" | "language">, ApiImage<"avatar"> {
  localeLanguage?: string | null;
}

/**
 * The device is passed on as the very object that was received, while userDevice is cut down to
 * its notification channels. The display factor matters only for the avatar of the user.
 */
export const mapApiCurrentUser = (login: ApiLogin, factor?: DisplayFactor): Complete<CurrentUserRecord> => ({
  authenticationToken: login.authenticationToken,
  user: mapApiUser(login.user, factor),
  device: login.device,
  userDevice: pluck(login.userDevice, ["notificationChannels"]),
});

/**
 * Copies the listed fields by name, so anything else in the answer stays out of the store. The
 * three fields after the list can't be copied: one is chosen, one renamed, one checked against the
 * known statuses.
 */
export const mapApiUser = (user: ApiUser, factor?: DisplayFactor): Complete<UserRecord> => ({
  ...pluck(user, [
    "id",
    "levelId",
    "credits",
    "tickets",
    "currentTicketsLimit",
    "supportId",
    "publicVipLevel",
    "currency",
    "mirnInitialized",
    "createdAt",
    "countryCode",
    "externalId",
    "reactivated",
    "name",
    "teamId",
    "hashedTeamId",
    "lastMissionId",
    "facebookId",
    "appContext",
    "applause",
  ]),
  avatarUrl: chooseImage(user, "avatar", factor),
  language: user.localeLanguage,
  vipLevelKey: findVipStatus(user.vipLevelKey),
});

/**
 * Gives one record for each login, in the order received and cut to the fields of its kind.
 */
export const mapApiProfiles = (profiles: readonly LoginProfileRecord[]) =>
  profiles.map((profile): LoginProfileRecord => {
    switch (profile.type) {
      case "email":
        return mapApiEmailProfile(profile);
      case "apple":
        return mapApiAppleProfile(profile);
      case "google":
        return mapApiGoogleProfile(profile);
      // Facebook is the one kind left here. A fifth kind in the union would no longer fit the
      // parameter of mapApiFacebookProfile, so the compiler asks for a case of its own.
      default:
        return mapApiFacebookProfile(profile);
    }
  });

/**
 * Keeps seven keys in any case; an address, name or picture that wasn't sent is there as
 * undefined.
 */
export const mapApiFacebookProfile = (profile: FacebookProfileRecord): Complete<FacebookProfileRecord> =>
  pluck(profile, ["id", "type", "email", "facebookId", "firstName", "lastName", "pictureUrl"]);

export const mapApiAppleProfile = (profile: AppleProfileRecord): Complete<AppleProfileRecord> =>
  pluck(profile, ["id", "appleUserId", "type"]);

/**
 * The channels are optional, yet their key is kept, so an email login has four keys even when
 * three were sent.
 */
export const mapApiEmailProfile = (profile: EmailProfileRecord): Complete<EmailProfileRecord> =>
  pluck(profile, ["id", "notificationChannels", "type", "email"]);

export const mapApiGoogleProfile = (profile: GoogleProfileRecord): Complete<GoogleProfileRecord> =>
  pluck(profile, ["id", "type", "googleUserId"]);
