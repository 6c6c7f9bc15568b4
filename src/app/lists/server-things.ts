/**
 * All that the server owns and the app holds a copy of: how each is asked for, and after what. After a pause that was
 * long enough for news the player is logged in anew.
 */
import { catchUpWithLogins } from "#accounts/connect/profiles-thunks.ts";
import { ConsentThunks } from "#accounts/consents/consent-thunks.ts";
import { runAnnouncements } from "#bonuses/announcements/run-announcements-thunks.ts";
import { fetchBonuses } from "#bonuses/bonuses-thunks.ts";
import { fetchBonusPromotions } from "#bonuses/events/bonus-promotions-thunks.ts";
import { reportEarned } from "#bonuses/report-earned-thunks.ts";
import { followCurrentTour } from "#competitions/slot-tours/slot-tours-ui-thunks.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { GameListThunks } from "#lobby/state/game-list-thunks.ts";
import { UserGameThunks } from "#lobby/state/user-game-thunks.ts";
import { fetchUiTheme } from "#lobby/theme/ui-theme-thunks.ts";
import type { OverlayType } from "#overlays/ui-records.ts";
import * as Ui from "#overlays/ui-selectors.ts";
import { selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import { catchUpWithLevel, fetchLevel } from "#profile/level-thunks.ts";
import { loadAvailabilities } from "#shop/availabilities/availabilities-thunks.ts";
import { loadPiggyBank } from "#shop/piggy-bank/load-piggy-bank-thunks.ts";
import { UserVouchers } from "#shop/vouchers/user-vouchers-thunks.ts";
import { LAST_TEAM_DETAILS } from "#teams/teams-storage.ts";
import { fetchUserHighrollerData } from "#vip/highroller/highroller-data-thunks.ts";
import { VipThunks } from "#vip/vip-thunks.ts";

type Fetch = () => AppThunk<Promise<unknown>>;

export interface ServerThing {
  /** With each login: the first screen can't do without it. */
  needed?: Fetch;
  /** With each login: the first screen waits for it, and opens without if it fails. */
  awaited?: Fetch;
  /** With each login: it comes a moment later, or the next time. */
  later?: Fetch;
  /** After a lost line, on which the server may have told news of it. */
  missed?: Fetch;
  /** Whether the player looks at it: then it is the first to be asked for after a lost line. */
  isSeen?: (state: RootState) => boolean;
}

/** The lobby can do without its code. */
const apart =
  (load: () => Promise<Fetch>): Fetch =>
  () =>
  async (dispatch) =>
    dispatch((await load())());

const always = () => true;
const isOpen = (type: OverlayType) => (state: RootState) => Ui.overlayTypesAsList(state).includes(type);

const friends = apart(async () => (await import("#friends/friends-thunks.ts")).FriendsThunks.catchUp);
const ofArcadeRooms = (name: "fetchArcadeRooms" | "catchUp") =>
  apart(async () => (await import("#competitions/arcade-room/arcade-room-thunks.ts")).ArcadeRoomThunks[name]);
const ofSlotBattle = (name: "refreshSlotBattle" | "catchUp") =>
  apart(async () => (await import("#competitions/slot-battle/slot-battle-thunks.ts")).SlotBattleThunks[name]);

/** Whoever had a team the last time may have been sent away since. */
const ofTeam =
  (load: () => Promise<Fetch>): Fetch =>
  () =>
  async (dispatch, getState) => {
    const hadTeam = LocalStore.getObject(LAST_TEAM_DETAILS, undefined) !== undefined;
    if (hadTeam || selectCurrentUserTeamId(getState())) await dispatch((await load())());
  };

const team = ofTeam(async () => (await import("#teams/fetch-teams-thunks.ts")).catchUpWithTeam);
const teamMission = ofTeam(
  async () => (await import("#teams/missions/team-mission-thunks.ts")).TeamMissionOperations.fetchLastMission,
);
/** The lobby shows the team's tier; games tell what a point of the season costs. */
const teamLeague = ofTeam(
  async () => (await import("#teams/league/team-league-thunks.ts")).TeamLeagueThunks.catchUp,
);

/** The apps come last: with one that has just been linked, VIPs hear that it knows their status. */
const vipStatusAndPartnerApps: Fetch = () => async (dispatch) => {
  await dispatch(VipThunks.fetchLevelsAndStatus());
  const code = await import("#bonuses/partner-apps/partner-apps-thunks.ts");
  await dispatch(code.fetchPartnerApps());
};

export const serverThings = {
  consents: { needed: ConsentThunks.fetchConsents },
  games: { needed: GameListThunks.fetchLaunchedGameList },
  gamesOfDevice: { needed: GameListThunks.refreshGameBlacklistings },
  level: { needed: fetchLevel, missed: catchUpWithLevel, isSeen: always },
  offers: { needed: loadAvailabilities, missed: loadAvailabilities },
  bonuses: { awaited: fetchBonuses, missed: fetchBonuses, isSeen: always },
  earnedRewards: { later: reportEarned, missed: reportEarned },
  runningGame: { missed: UserGameThunks.catchUpWithHighrollerLevel, isSeen: Ui.isInGame },
  theme: { later: fetchUiTheme },
  logins: { later: catchUpWithLogins },
  vouchers: { later: UserVouchers.fetchUserVouchers, missed: UserVouchers.fetchUserVouchers },
  promotions: { later: fetchBonusPromotions },
  slotBattle: {
    later: ofSlotBattle("refreshSlotBattle"),
    missed: ofSlotBattle("catchUp"),
    isSeen: (state) => isOpen("slot-battle")(state) || Ui.isInGame(state),
  },
  spinOff: {
    later: apart(
      async () => (await import("#competitions/spin-off/spin-off-thunks.ts")).SpinOffThunks.refreshSpinOff,
    ),
  },
  news: {
    later: () => runAnnouncements("fetchAndFilterClicked"),
    // Some come with a new level.
    missed: () => runAnnouncements("fetchAllTypes"),
  },
  avatars: {
    later: apart(
      async () => (await import("#profile/avatars/avatars-thunks.ts")).AvatarThunks.fetchUserAvatars,
    ),
  },
  friends: { later: friends, missed: friends, isSeen: Ui.doOverlaysContainFriends },
  team: { later: team, missed: team, isSeen: Ui.doOverlaysContainTeamMissionOverview },
  teamMission: { later: teamMission, missed: teamMission, isSeen: Ui.doOverlaysContainTeamMissionOverview },
  teamLeague: { later: teamLeague, missed: teamLeague, isSeen: Ui.doOverlaysContainTeamMissionOverview },
  slotTour: {
    later: followCurrentTour,
    missed: followCurrentTour,
    isSeen: (state) => isOpen("slot-tours-map")(state) || Ui.isInGame(state),
  },
  highrollerData: { later: fetchUserHighrollerData },
  vip: {
    later: vipStatusAndPartnerApps,
    missed: VipThunks.fetchLevelsAndStatus,
    isSeen: isOpen("vip-lounge"),
  },
  arcadeRooms: {
    later: ofArcadeRooms("fetchArcadeRooms"),
    missed: ofArcadeRooms("catchUp"),
    isSeen: (state) => isOpen("arcade-room")(state) || Ui.isInGame(state),
  },
  /** Who opens it asks for it. */
  piggyBank: { missed: loadPiggyBank, isSeen: isOpen("piggy-bank") },
} satisfies Record<string, ServerThing>;

type Things = typeof serverThings;

/** What the server may push news of. It doesn't repeat what it has said while the line was lost, so these have a `missed`. */
export type PushedThing = {
  [Thing in keyof Things]: Things[Thing] extends { missed: Fetch } ? Thing : never;
}[keyof Things];
