/** The players' accounts, kept for as long as the server runs, and which of them opens on which device. */
import { randomUUID } from "node:crypto";
import type { ConsentRecord } from "#accounts/consents/consents-records.ts";
import type { ApiBonus } from "#bonuses/bonus-records.ts";
import type { ApiAnnouncement } from "#bonuses/promotion-records.ts";
import type { UserGameRecord } from "#lobby/state/game-records.ts";
import type { ApiUser, LoginProfileRecord } from "#profile/player-records.ts";
import type { ApiUserVoucher, PaymentDetailsRecord } from "#shop/shop-records.ts";
import type { StartedTour } from "../competitions/slot-tours.ts";
import type { NewsName } from "../lobby/announcements.ts";
import type { HiddenBonus } from "../lobby/mysteries.ts";
import type { Parting } from "../teams/team-entry.ts";
import { classicAvatarsOf } from "./avatars.ts";
import { firstFriends } from "./friends.ts";
import type { PinnedScreenshot } from "./screenshots.ts";

export type Player = ReturnType<typeof newPlayer>;

/** A login: the token that every request carries, and the one that opens the realtime channel. */
export interface Session {
  player: Player;
  authenticationToken: string;
  realtimeToken: string;
}

const newUser = (id: number, localeLanguage: string): ApiUser => ({
  id,
  levelId: 1,
  credits: 50_000,
  tickets: 5,
  currentTicketsLimit: 10,
  supportId: `Q${700_000 + id}`,
  publicVipLevel: true,
  currency: "EUR",
  mirnInitialized: false,
  createdAt: new Date().toISOString(),
  countryCode: "DE",
  externalId: `player-${id}`,
  reactivated: false,
  appContext: true,
  name: `Guest ${1000 + id}`,
  localeLanguage,
  vipLevelKey: "none",
});

const newPlayer = (id: number, language: string) => ({
  user: newUser(id, language),
  userDevice: { id: 9000 + id, secret: randomUUID(), notificationChannels: [] as string[] },
  device: { id: 5000 + id, supportsWebgl: true, trackingStatus: null as string | null },
  /** Login profiles; a guest has none. */
  profiles: [] as LoginProfileRecord[],
  /** The player has asked for the account's end, and can still think better of it. */
  isToBeDeleted: false,
  /** For a month, if the player has set one. */
  purchaseLimit: undefined as { amount: number; currency: string; type: string } | undefined,
  vip: {
    /** Gathered towards the next status. */
    points: 0,
    /** When the status falls, in milliseconds. */
    endingAt: 0,
    /** In that month. Some of it comes back in the next one. */
    creditsBought: 0,
    month: new Date().getMonth(),
  },
  /** Experience gathered in the current level. */
  levelXp: 0,
  games: new Map<number, UserGameRecord>(),
  /** What the player has unlocked of each bundle of the high rollers, by its id. */
  highrollerLevels: new Map<number, number>(),
  /** By game. */
  biggestWins: new Map<number, number>(),
  avatars: classicAvatarsOf(id, new Date().toISOString()),
  activeAvatarId: classicAvatarsOf(id, "")[id % 4]?.id,
  ...firstFriends(),
  bonuses: {
    waiting: [] as ApiBonus[],
    claimed: [] as ApiBonus[],
    /** The day of the last visit, and how many came in a row. */
    lastDay: "",
    loginStreak: 0,
  },
  /** The film that the player may be watching for a reward. */
  videoAdId: undefined as number | undefined,
  countedVideoAdId: undefined as number | undefined,
  /** The teams that the player is no longer in. */
  partings: [] as Parting[],
  /** As a co-admin, the player has sent somebody away at that time. */
  lastKickAt: 0,
  linkedAppIds: [] as number[],
  piggyBank: { id: 1, savedCredits: 0 },
  vouchers: [] as ApiUserVoucher[],
  /** What each code has given, by the code. */
  redeemedCodes: new Map<string, ApiUserVoucher>(),
  mysteries: [] as HiddenBonus[],
  slotTour: undefined as StartedTour | undefined,
  announcements: {
    /** Beside those that come with the levels. */
    given: [] as { name: NewsName; changes: Partial<ApiAnnouncement> }[],
    readIds: [] as number[],
    /** On which the player has read one. */
    lastDay: "",
  },
  /** For payments in the browser, if the player has saved them. */
  paymentDetails: undefined as PaymentDetailsRecord | undefined,
  pinwall: [] as PinnedScreenshot[],
  /** Who comes from the website has accepted the terms there. */
  consents: [{ type: "terms_and_conditions", isAccepted: true, isLatest: true }] as ConsentRecord[],
});

export function createPlayers() {
  const players: Player[] = [];
  const byDevice = new Map<string, Player>();
  const sessions: Session[] = [];

  function add(language: string) {
    const player = newPlayer(players.length + 1, language);
    players.push(player);
    return player;
  }

  function beginSession(player: Player): Session {
    const session = { player, authenticationToken: randomUUID(), realtimeToken: randomUUID() };
    sessions.push(session);
    return session;
  }

  return {
    add,
    beginSession,
    /** Opens the account that was last used on the device, or a new one. */
    logIn(deviceIdentifier: string, language: string, supportsWebgl = true): Session {
      const player = byDevice.get(deviceIdentifier) ?? add(language);
      byDevice.set(deviceIdentifier, player);
      player.device.supportsWebgl = supportsWebgl;
      return beginSession(player);
    },
    /** The next login from there opens this account, or a new one. */
    giveDevice(deviceIdentifier: string, player: Player | undefined) {
      if (player) byDevice.set(deviceIdentifier, player);
      else byDevice.delete(deviceIdentifier);
    },
    findSession: (kind: "authenticationToken" | "realtimeToken", token: string | null | undefined) =>
      sessions.find((session) => session[kind] === token),
    onDevice: (deviceIdentifier: string) => byDevice.get(deviceIdentifier),
    all: (): readonly Player[] => players,
    withId: (userId: number) => players.find(({ user }) => user.id === userId),
    withSecret: (secret: unknown) => players.find(({ userDevice }) => userDevice.secret === secret),
  };
}
