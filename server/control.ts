/** What a test or a developer can do to the server while it runs. */
import type { ApiBonus, BonusType } from "#bonuses/bonus-records.ts";
import type { ApiAnnouncement } from "#bonuses/promotion-records.ts";
import type { ServerInfo } from "#core/api/server-errors.ts";
import type { MemberRole } from "#profile/profile-records.ts";
import type { VoucherTarget } from "#shop/shop-records.ts";
import type { ContestSeconds } from "./competitions/contests.ts";
import { announce, type NewsName } from "./lobby/announcements.ts";
import { askToBeFriends } from "./people/friends.ts";
import type { Player } from "./people/players.ts";
import type { createRealtime } from "./realtime.ts";
import { createSettings, type ServerSettings } from "./settings.ts";
import type { PurchaseTrouble } from "./shop/purchases.ts";
import { giveVoucher } from "./shop/vouchers.ts";
import type { World } from "./world.ts";

/** What happens to a request: the server never hears of it, unless the disturbance comes afterwards. */
export interface Disturbance {
  delayMs?: number;
  refusal?: { status: number; info: ServerInfo };
  /** The connection ends without an answer. */
  cut?: true;
  /** What somebody else says in the server's place: a gateway, a hotel's log-in page, a line that breaks in mid-answer. */
  answer?: { status?: number; text: string };
  /** The server does what it was asked for, and only its answer is late, lost or replaced. */
  afterwards?: true;
  /** How many requests it hits; all when it isn't given. */
  times?: number;
}

type SettingsChange = { [Part in keyof ServerSettings]?: Partial<ServerSettings[Part]> };

export function createControl(world: World, realtime: ReturnType<typeof createRealtime>) {
  let disturbances: { requests: string | RegExp; how: Disturbance; left: number }[] = [];

  const control = {
    /** Disturbs all requests whose method and path match: "GET v2/level", "v2/", "games/7", "realtime", /complete$/. */
    disturb(requests: string | RegExp, how: Disturbance) {
      disturbances.push({ requests, how, left: how.times ?? Number.POSITIVE_INFINITY });
    },
    /** Ends all disturbances and the contests, and undoes all changes of the settings. */
    calm() {
      disturbances = [];
      world.spinOffs.stop();
      world.slotBattles.stop();
      world.arcadeRooms.stop();
      Object.assign(world.settings, createSettings());
    },
    changeSettings(change: SettingsChange) {
      for (const [part, values] of Object.entries(change)) {
        Object.assign(world.settings[part as keyof ServerSettings], values);
      }
    },
    push: (event: string, payload?: object, player?: Player) => realtime.push(event, payload, player),
    /** Gives a bonus of any type, with contents of one's choice, to one player or to everybody. */
    grantBonus<Type extends BonusType>(type: Type, contents?: Partial<ApiBonus<Type>>, player?: Player) {
      for (const each of player ? [player] : world.players.all()) world.bonuses.grant(each, type, contents);
    },
    /** Brings one of the news to one player or to everybody. The app asks for it at a login and with a new level. */
    announce(name: NewsName, changes?: Partial<ApiAnnouncement>, player?: Player) {
      for (const each of player ? [player] : world.players.all()) announce(each, name, changes);
    },
    /** Opens an offer to one player or to everybody. The app asks for vouchers when it logs in. */
    giveVoucher(type: VoucherTarget, targetId: number, player?: Player) {
      for (const each of player ? [player] : world.players.all()) giveVoucher(each, type, targetId);
    },
    /** Somebody, by the number in `people.ts` or among the players, wants to be the friend of one player or of everybody. */
    askToBeFriends(senderId: number, player?: Player) {
      for (const each of player ? [player] : world.players.all()) askToBeFriends(senderId, each, world);
    },
    /** Puts one player or everybody into a team of `team-list.ts`. The app knows of it from its next login on. */
    joinTeam(teamId: number, role?: MemberRole, player?: Player) {
      const team = world.teams.withId(teamId);
      if (team) for (const each of player ? [player] : world.players.all()) world.teams.add(team, each, role);
    },
    /** They may raise the team's level. */
    gainMissionPoints(teamId: number, points: number) {
      const team = world.teams.withId(teamId);
      if (team) world.teams.gainMissionPoints(team, points);
    },
    /** Somebody wins in the game of the team's mission: a player, or one of `people.ts`. */
    winForMission(userId: number, credits: number) {
      const team = world.teams.of(userId);
      if (team) world.teamMissions.addWin(userId, world.teamMissions.currentOf(team).gameId, credits);
    },
    /** The time of the team's mission is over. */
    endMission(teamId: number) {
      const team = world.teams.withId(teamId);
      if (team) world.teamMissions.runOut(team);
    },
    gainLeaguePoints(teamId: number, points: number) {
      const team = world.teams.withId(teamId);
      if (team) world.teamLeague.gain(team, points);
    },
    /** Ends what goes on in the team league: the season, the counting of its points, or the break after it. */
    turnLeague: () => world.teamLeague.turn(),
    /** The running season ends in so many seconds, and those after it last as long. The app asks when the team opens. */
    hurryLeague: (seconds: number) => world.teamLeague.hurry(seconds),
    /** By its key in `lobby/promotions.ts`. The app asks for it with its page of events. */
    startPromotion: (key: string, seconds?: number) => world.promotions.start(key, seconds),
    /** The shop celebrates, by a key of `shop-promotions.ts`, or one game costs half: from the next login, or offer, on. */
    startShopTheme: (key: string, seconds?: number) => world.shopPromotions.startTheme(key, seconds),
    startGameSale: (gameId: number, seconds?: number) => world.gameSales.startSale(gameId, seconds),
    /** Hides a bonus in a game, where the third win finds it. */
    hideMystery(gameId: number, seconds?: number, player?: Player) {
      for (const each of player ? [player] : world.players.all()) world.mysteries.hide(each, gameId, seconds);
    },
    /** Games compete from now on, each phase for so many seconds. */
    startSpinOff: (seconds?: Partial<ContestSeconds>) => world.spinOffs.start(seconds),
    startSlotBattle: (seconds?: Partial<ContestSeconds>) => world.slotBattles.start(seconds),
    /** Opens a room for a game; `{ announced: 60 }` keeps players waiting. The app asks for it with its page of events. */
    openArcadeRoom: (gameId: number, seconds?: Partial<ContestSeconds>, awardedSubmissionCount?: number) =>
      world.arcadeRooms.open(gameId, { seconds: { announced: 0, ...seconds }, awardedSubmissionCount }),
    closeArcadeRoomsIn: (seconds: number) => world.arcadeRooms.closeIn(seconds),
    /** The slot tour that the player is on is over in so many seconds. */
    endSlotTourIn(seconds: number, player?: Player) {
      for (const each of player ? [player] : world.players.all()) world.slotTours.endIn(each, seconds);
    },
    /** Leaves a VIP so many days of the status, or the hours of a fraction. With less than none it falls. */
    endVipStatusIn(days: number, player?: Player) {
      for (const each of player ? [player] : world.players.all()) {
        each.vip.endingAt = Date.now() + days * 24 * 3_600_000;
        world.news.emit("NEWS", each, "vip_updated", {});
      }
    },
    /** The next purchases end in one of the ways in which a purchase can fail. */
    troublePurchases: (trouble: PurchaseTrouble, times?: number) => world.purchases.trouble(trouble, times),
    /** A payment reaches the server without the app: the newest purchase that one player, or anybody, has opened. */
    confirmPayment: (player?: Player) => world.purchases.confirmNewest(player),
    closeSockets: () => realtime.closeSockets(),
  };

  return {
    control,
    disturbanceOf(request: string): Disturbance {
      const found = disturbances.find(({ requests, left }) => left > 0 && request.search(requests) >= 0);
      if (found) found.left -= 1;
      return found?.how ?? {};
    },
  };
}
