/** How a login of one kind is connected to the player's account. */
import type { LoginProfileRecord, UserRecord } from "#profile/player-records.ts";

/** The values are the keys of the connect records in the state. */
export const ConnectType = {
  FACEBOOK: "facebookConnect",
  EMAIL: "emailConnect",
  APPLE: "appleConnect",
  GOOGLE: "googleConnect",
} as const;
export type ConnectType = (typeof ConnectType)[keyof typeof ConnectType];

export type ProfileConnectStatus =
  "LOADING" | "CONNECTED" | "SWITCH_CONFIRM" | "TOO_MANY_CONNECTS" | "SWITCHING" | "ERROR";

export type EmailProfileConnectStatus =
  | ProfileConnectStatus
  | "TIME_LIMIT_REACHED"
  | "COUNT_LIMIT_REACHED"
  | "VERIFICATION_SENT"
  | "ACTIVATION_LINK_INVALID"
  | "INVALID_DEVICE";

/** The login belongs to another account: the player may switch to that one. */
export interface SwitchUserPropsRecord {
  user: UserRecord;
  profile: LoginProfileRecord;
  email?: string;
}

export interface TooManyConnectsRecord {
  timeFrameOfLimitInHours: number;
  userConnectsLimit: number;
}

/** How far the player has come in connecting one kind of login. */
export interface ConnectRecord<Status = ProfileConnectStatus> {
  status: Status;
  /** Switches to the account that the login belongs to without asking. */
  autoConfirmSwitch: boolean;
  switchUserProps?: SwitchUserPropsRecord;
  tooManyConnectsProps?: TooManyConnectsRecord;
}

export interface EmailConnectRecord extends ConnectRecord<EmailProfileConnectStatus> {
  /** Where the player wants the link. */
  verificationEmail?: string;
  /** Where the newest link has gone, for all that is known. An address that was just changed may wait for its own. */
  mailedEmail?: string;
  verificationToken?: string;
  /** Until the next link may be sent. */
  secondsRemaining?: number;
}

export interface AppleConnectRecord extends ConnectRecord {
  userFirstName?: string;
}
