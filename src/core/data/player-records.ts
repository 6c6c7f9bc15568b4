/** The player and other players: accounts, logins, levels, avatars and profiles. */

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

export type VipStatusKey = "none" | "bronze" | "silver" | "gold" | "platinum" | "ruby" | "diamond" | "black";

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
  avatarUrl?: string | null;
  teamId?: number | null;
  hashedTeamId?: string | null;
  lastMissionId?: number | null;
  language?: string | null;
  vipLevelKey?: VipStatusKey | null;
  facebookId?: string | null;
  appContext?: boolean | null;
  applause?: boolean | null;
}

export interface FacebookProfileRecord {
  id: number;
  type: string;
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

/** The bets of a level in each of the three high-roller levels: `highrollerLevel2MaxBet` and so on. */
export type HighrollerBets = {
  [Bet in `highrollerLevel${1 | 2 | 3}${"DefaultBet" | "MaxBet" | "MinBet"}`]: number;
};

export interface LevelRecord extends HighrollerBets {
  id: number;
  /** Experience gathered in this level. */
  levelXp: number;
  minBet: number;
  maxBet: number;
  consentBonusCredits?: number;
  emailConnectBonusCredits?: number;
  googleConnectBonusCredits?: number;
  appleConnectBonusCredits?: number;
  /** Experience that completes this level. */
  xp: number;
  defaultBet: number;
  teamCreationCosts?: number;
  leaguePointsDivisor?: number;
  next: NextLevelRecord;
}

export interface NextLevelRecord extends HighrollerBets {
  levelUpBonusCredits: number;
  maxBet: number;
  milestoneBonusCredits?: number | null;
  levelUpBonusTickets: number;
}

export interface AvatarRecord {
  id: number;
  type: string;
  imageUrl?: string | null;
}

/** Avatars to choose from, won in a game; bears the id of the user avatar that it came with. */
export interface AvatarDropRecord {
  id: number;
  avatars?: AvatarRecord[];
  description?: string | null;
  title?: string | null;
}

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

export interface PlayerProfileRecord {
  userProfile: UserProfileRecord & {
    birthdayDate?: string | null;
    countryCode?: string | null;
    locationName?: string | null;
  };
  teamProfile?: TeamProfileRecord;
  biggestWins: BiggestWinRecord[];
}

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
