/** What is fetched with every login: at the start, and again when the app comes back after a while. */
import { ConsentThunks } from "#accounts/consents/consent-thunks.ts";
import { runAnnouncements } from "#bonuses/announcements/run-announcements-thunks.ts";
import { fetchBonuses } from "#bonuses/bonuses-thunks.ts";
import { fetchBonusPromotions } from "#bonuses/events/bonus-promotions-thunks.ts";
import { SlotTourSelectors } from "#competitions/slot-tours/slot-tour-selectors.ts";
import { SlotTourThunks } from "#competitions/slot-tours/slot-tours-thunks.ts";
import { SlotTourUiThunks } from "#competitions/slot-tours/slot-tours-ui-thunks.ts";
import { insistOnAnswers } from "#core/api/request.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { GameListThunks } from "#lobby/state/game-list-thunks.ts";
import { fetchUiTheme } from "#lobby/theme/ui-theme-thunks.ts";
import { selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import { fetchLevel } from "#profile/level-thunks.ts";
import { loadAvailabilities } from "#shop/availabilities/availabilities-thunks.ts";
import { UserVouchers } from "#shop/vouchers/user-vouchers-thunks.ts";
import { LAST_TEAM_DETAILS } from "#teams/teams-storage.ts";
import { fetchUserHighrollerData } from "#vip/highroller/highroller-data-thunks.ts";
import { VipThunks } from "#vip/vip-thunks.ts";
import { fetchProfiles } from "./profiles-thunks.ts";

type Fetch = () => AppThunk<Promise<void>>;

/** The apps come last: with one that has just been linked, VIPs hear that it knows their status. */
const fetchVipStatusAndPartnerApps: Fetch = () => async (dispatch) => {
  await dispatch(VipThunks.fetchLevelsAndStatus());
  const code = await import("#bonuses/partner-apps/partner-apps-thunks.ts");
  await dispatch(code.fetchPartnerApps());
};

/** The lobby can do without the code of these. */
const fetchFriendRequestsCount: Fetch = () => async (dispatch) => {
  const { FriendsThunks } = await import("#friends/friends-thunks.ts");
  await dispatch(FriendsThunks.fetchFriendRequestsCount());
};

const fetchUserAvatars: Fetch = () => async (dispatch) => {
  const { AvatarThunks } = await import("#profile/avatars/avatars-thunks.ts");
  await dispatch(AvatarThunks.fetchUserAvatars());
};

const fetchSlotBattle: Fetch = () => async (dispatch) => {
  const { SlotBattleThunks } = await import("#competitions/slot-battle/slot-battle-thunks.ts");
  await dispatch(SlotBattleThunks.refreshSlotBattle());
};

const fetchSpinOff: Fetch = () => async (dispatch) => {
  const { SpinOffThunks } = await import("#competitions/spin-off/spin-off-thunks.ts");
  await dispatch(SpinOffThunks.refreshSpinOff());
};

/** Whoever had a team the last time may have been sent away since. */
const fetchTeam: Fetch = () => async (dispatch, getState) => {
  const hadTeam = LocalStore.getObject(LAST_TEAM_DETAILS, undefined) !== undefined;
  if (!hadTeam && !selectCurrentUserTeamId(getState())) return;
  const { TeamOperations } = await import("#teams/teams-thunks.ts");
  await dispatch(TeamOperations.catchUp());
};

const fetchArcadeRooms: Fetch = () => async (dispatch) => {
  const { ArcadeRoomThunks } = await import("#competitions/arcade-room/arcade-room-thunks.ts");
  await dispatch(ArcadeRoomThunks.fetchArcadeRooms());
};

/** The lobby marks the games of the tour that the player is on. Whoever comes back to its map may have missed its end. */
const fetchSlotTour: Fetch = () => async (dispatch, getState) => {
  if (SlotTourSelectors.isFeatureLocked(getState())) return;
  await dispatch(SlotTourThunks.fetchCurrent());
  dispatch(SlotTourUiThunks.correctOverlay());
};

const fetchTeamMission: Fetch = () => async (dispatch) => {
  const { TeamMissionOperations } = await import("#teams/missions/team-mission-thunks.ts");
  await dispatch(TeamMissionOperations.fetchLastMission());
};

/** The lobby shows the team's picture and its tier; games tell what a point of the season costs. */
const fetchTeamLeague: Fetch = () => async (dispatch, getState) => {
  if (!selectCurrentUserTeamId(getState())) return;
  const { TeamLeagueThunks } = await import("#teams/league/team-league-thunks.ts");
  await Promise.all([
    dispatch(TeamLeagueThunks.fetchCurrent()),
    dispatch(TeamLeagueThunks.fetchCurrentSeason()),
  ]);
};

/** The first screen can't do without. */
const needed: readonly Fetch[] = [
  ConsentThunks.fetchConsents,
  fetchLevel,
  GameListThunks.fetchLaunchedGameList,
  GameListThunks.refreshGameBlacklistings,
  loadAvailabilities,
];
/** It waits for them, and opens without those that fail. */
const wished: readonly Fetch[] = [fetchBonuses];
/** They come a moment later, or the next time. A theme has yet to load its picture anyway. */
const further: readonly Fetch[] = [
  fetchUiTheme,
  fetchProfiles,
  UserVouchers.fetchUserVouchers,
  fetchBonusPromotions,
  fetchSlotBattle,
  fetchSpinOff,
  () => runAnnouncements("fetchAndFilterClicked"),
  fetchUserAvatars,
  fetchFriendRequestsCount,
  fetchTeam,
  fetchSlotTour,
  fetchTeamMission,
  fetchTeamLeague,
  fetchUserHighrollerData,
  fetchVipStatusAndPartnerApps,
  fetchArcadeRooms,
];

export const fetchLoginData = (): AppThunk<Promise<void>> => async (dispatch) => {
  const start = (fetches: readonly Fetch[]) => fetches.map((fetch) => dispatch(fetch()));
  await Promise.all([...start(needed), Promise.allSettled(start(wished))]);
  // A browser asks for six things at a time: these would hold up the games.
  insistOnAnswers(Promise.allSettled(start(further)));
};
