/** How players and teams show themselves to others, and the avatars to choose from. */
import { type ApiImage, chooseImage } from "#core/api/api-images.ts";
import type { DisplayFactor } from "#core/system/system-records.ts";
import { readServerTime } from "#core/time/server-dates.ts";
import { type Complete, pluck } from "#core/utils/app-utils.ts";
import { findVipStatus, type VipStatusKey } from "./player-records.ts";

/**
 * One picture a player can wear. The address is already the one picked for this display, so a
 * change of display factor doesn't alter records that are mapped.
 */
export interface AvatarRecord {
  id: number;
  type: string;
  imageUrl?: string | null;
}

/** Avatars to choose from, won in a game; bears the id of the user avatar that it came with. */
export interface AvatarDropRecord {
  /**
   * The same number as the `id` of the surrounding user avatar, set by `mapApiUserAvatar`; it is
   * not the id of one of the `avatars`.
   */
  id: number;
  avatars?: AvatarRecord[];
  description?: string | null;
  title?: string | null;
}

/**
 * Holds an avatar, a drop to choose from, or both, as the server sent them. `selectedAt` is set
 * only together with `avatar`; a record with just a drop has none.
 */
export interface UserAvatarRecord {
  id: number;
  /** Milliseconds. */
  selectedAt?: number;
  avatarDrop?: AvatarDropRecord;
  avatar?: AvatarRecord;
}

/** The face that a player shows to others. */
export interface UserProfileRecord {
  userId: number;
  name?: string | null;
  avatar?: { imageUrl?: string | null };
  levelId: number;
  vipLevelKey?: VipStatusKey | null;
  facebookId?: string | null;
}

/**
 * What a whole profile shows: the face, widened by birthday, country and place, then the team if
 * there is one, and the wins. `biggestWins` is always a list, if need be an empty one.
 */
export interface PlayerProfileRecord {
  userProfile: UserProfileRecord & {
    birthdayDate?: string | null;
    countryCode?: string | null;
    locationName?: string | null;
  };
  teamProfile?: TeamProfileRecord;
  biggestWins: BiggestWinRecord[];
}

/**
 * Flat, where the API nests the game: `{ credits: 500, gameProfile: { gameId: 11 } }` becomes `{
 * credits: 500, gameId: 11 }`.
 */
export interface BiggestWinRecord {
  credits: number;
  gameId: number;
}

export type MemberRole = "admin" | "coadmin" | "member";

export interface TeamProfileRecord {
  teamId: number;
  hashedTeamId?: string;
  name: string;
  avatarUrl?: string | null;
  levelId: number;
  memberRole?: MemberRole | null;
  daysSinceJoined?: number | null;
  currentMemberCount: number;
  maxMemberCount: number;
  missionCompletedCount?: number;
  /** The league tier; absent when the team plays no league. */
  tierKey?: string | null;
  rank?: number | null;
}

/**
 * As the API sends it: in place of one `imageUrl` it has the image fields from which `chooseImage`
 * picks.
 */
interface ApiAvatar extends Omit<AvatarRecord, "imageUrl">, ApiImage<"image"> {}

/**
 * Here the date is text and may be null, as may the avatar and the drop; `mapApiUserAvatar` turns
 * the date into milliseconds and a null avatar or drop into undefined.
 */
export interface ApiUserAvatar {
  id: number;
  selectedAt?: string | null;
  avatar?: ApiAvatar | null;
  avatarDrop?: { avatars?: ApiAvatar[] | null; description?: string | null; title?: string | null } | null;
}

/** An avatar without a date counts as selected when the list was loaded, `loadedAt` in milliseconds. */
export const mapApiUserAvatar = (
  { id, avatar, avatarDrop, selectedAt }: ApiUserAvatar,
  factor: DisplayFactor | undefined,
  loadedAt: number,
): Complete<UserAvatarRecord> => ({
  id,
  selectedAt: avatar ? (selectedAt ? readServerTime(selectedAt) : loadedAt) : undefined,
  avatarDrop: avatarDrop
    ? {
        id,
        avatars: avatarDrop.avatars?.map((choice) => mapApiAvatar(choice, factor)),
        description: avatarDrop.description,
        title: avatarDrop.title,
      }
    : undefined,
  avatar: avatar ? mapApiAvatar(avatar, factor) : undefined,
});

/**
 * Stands below `mapApiUserAvatar`, which uses it; that works because the mapper is first called
 * after this module has been evaluated.
 */
const mapApiAvatar = (avatar: ApiAvatar, factor?: DisplayFactor): Complete<AvatarRecord> => ({
  id: avatar.id,
  type: avatar.type,
  imageUrl: chooseImage(avatar, "image", factor),
});

export interface ApiUserProfile extends Omit<UserProfileRecord, "avatar"> {
  avatar?: ApiImage<"image"> | null;
}

/**
 * The extra fields of `userProfile` are derived from the record: whatever `PlayerProfileRecord`
 * adds to the plain face is expected here too. A field added there must also be named in the
 * `pluck` of `mapApiPlayerProfile`, or it isn't copied.
 */
export interface ApiPlayerProfile {
  userProfile: ApiUserProfile & Omit<PlayerProfileRecord["userProfile"], keyof UserProfileRecord>;
  teamProfile?: ApiTeamProfile | null;
  biggestWins: { credits: number; gameProfile: { gameId: number } }[];
}

export interface ApiTeamProfile extends Omit<TeamProfileRecord, "avatarUrl">, ApiImage<"avatar"> {}

/**
 * Copies the plain fields by name, so nothing else from the answer gets into the store. The VIP
 * key goes through `findVipStatus` instead of being copied, and a null avatar becomes undefined.
 */
export const mapApiPublicUserProfile = (
  profile: ApiUserProfile,
  factor?: DisplayFactor,
): Complete<UserProfileRecord> => ({
  ...pluck(profile, ["userId", "name", "levelId", "facebookId"]),
  vipLevelKey: findVipStatus(profile.vipLevelKey),
  avatar: profile.avatar ? { imageUrl: chooseImage(profile.avatar, "image", factor) } : undefined,
});

/**
 * Builds on the public face and adds the three private fields. A missing or null team becomes
 * undefined; the wins keep the server's order.
 */
export const mapApiPlayerProfile = (
  { userProfile, teamProfile, biggestWins }: ApiPlayerProfile,
  factor?: DisplayFactor,
): Complete<PlayerProfileRecord> => ({
  userProfile: {
    ...mapApiPublicUserProfile(userProfile, factor),
    ...pluck(userProfile, ["birthdayDate", "countryCode", "locationName"]),
  },
  teamProfile: teamProfile ? mapApiTeamProfile(teamProfile, factor) : undefined,
  biggestWins: biggestWins.map(({ credits, gameProfile }) => ({ credits, gameId: gameProfile.gameId })),
});

/**
 * Also used on its own for teams. The image fields are left out of the list on purpose of the
 * record's shape: they end up as the one `avatarUrl`.
 */
export const mapApiTeamProfile = (
  team: ApiTeamProfile,
  factor?: DisplayFactor,
): Complete<TeamProfileRecord> => ({
  ...pluck(team, [
    "teamId",
    "hashedTeamId",
    "name",
    "levelId",
    "memberRole",
    "daysSinceJoined",
    "currentMemberCount",
    "maxMemberCount",
    "missionCompletedCount",
    "tierKey",
    "rank",
  ]),
  avatarUrl: chooseImage(team, "avatar", factor),
});
