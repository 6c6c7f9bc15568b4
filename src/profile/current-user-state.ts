/*
 * Holds the player, the login token and the device, and updates them from actions of many domains,
 * such as logins, bonuses, teams and missions. A login replaces the user as a whole, while the
 * other cases change single fields. Besides the direct credit update, balances arrive by whatever
 * action `changesBalance` accepts, so a new action of that kind needs no case here. Team and
 * mission are tied: leaving, losing or changing the team clears `lastMissionId` as well.
 */
import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import { bonusReceive } from "#bonuses/bonus-actions.ts";
import { userBlockedErrorReceive } from "#core/errors/user-block-actions.ts";
import { changesBalance } from "#core/state/balance-action.ts";
import type { RootState } from "#core/store/root-state.ts";
import { teamMissionActions } from "#teams/missions/team-mission-actions.ts";
import {
  teamChangeSuccess,
  teamCreateSuccess,
  teamLeaveSuccess,
  teamUserKicked,
  teamUserNotAMemberError,
  userTeamUnknownError,
} from "#teams/teams-actions.ts";
import {
  avatarChange,
  currentUserCreditUpdate,
  currentUserCurrencyUpdate,
  currentUserDeviceReceive,
  currentUserProfileUpdateSuccess,
  currentUserReceive,
  mirnInitialized,
} from "./current-user-actions.ts";
import { levelReceive } from "./level-actions.ts";
import type { DeviceRecord, UserDeviceRecord, UserRecord } from "./player-records.ts";

/** The player. Who it is, is unknown until the first login. */
export type CurrentUser = Omit<UserRecord, "id" | "supportId"> &
  Partial<Pick<UserRecord, "id" | "supportId">>;

export interface CurrentUserState {
  /**
   * Absent until a login brings one. A later login that leaves the key out keeps the old one,
   * since its payload is spread over the state.
   */
  authenticationToken?: string;
  user: CurrentUser;
  /** This installation, as the server knows it. */
  device: Partial<DeviceRecord>;
  userDevice: UserDeviceRecord;
}

/**
 * Level and balances start as 0, so they can be read as numbers before a login. The ids are left
 * out, and so a missing `id` tells that the player is still unknown.
 */
const initialState: CurrentUserState = {
  user: { levelId: 0, credits: 0, tickets: 0 },
  device: {},
  userDevice: {},
};

export const selectCurrentUser = (state: RootState) => state.get("currentUser").user;
export const selectCurrentUserId = (state: RootState) => selectCurrentUser(state).id;
export const selectCurrentUserLevel = (state: RootState) => selectCurrentUser(state).levelId;
export const selectCurrentUserTeamId = (state: RootState) => selectCurrentUser(state).teamId;
export const selectCurrentUserDevice = (state: RootState) => state.get("currentUser").device;

/** The team's mission is no longer the player's, either. */
function leaveTeam(user: CurrentUser) {
  // Writes straight to the draft that the reducer hands over, so it may be called only from within
  // a case.
  user.teamId = undefined;
  user.lastMissionId = undefined;
}

/**
 * The case for an action's type runs first, and then each matcher that fits, in the order written
 * here.
 */
export const currentUserReducer = createReducer(initialState, (builder) => {
  builder
    // The push channels of the user's device live with the notifications.
    .addCase(currentUserReceive, (state, { payload }) => ({
      ...state,
      ...payload,
      device: payload.device ?? state.device,
      userDevice: { ...payload.userDevice, notificationChannels: [] },
    }))
    .addCase(currentUserDeviceReceive, (state, { payload }) => {
      state.device = payload.device;
    })
    .addCase(userBlockedErrorReceive, ({ user }, { payload }) => {
      // This may come before a login, so `id` can still be unknown when the support id is already
      // set.
      user.supportId = payload.errorData.supportId;
    })

    .addCase(currentUserCreditUpdate, ({ user }, { payload }) => {
      user.credits = payload.credits;
    })
    .addCase(currentUserCurrencyUpdate, ({ user }, { payload }) => {
      user.currency = payload.currency;
    })
    .addCase(mirnInitialized, ({ user }, { payload }) => {
      user.mirnInitialized = payload.mirnInitialized;
    })
    .addCase(currentUserProfileUpdateSuccess, ({ user }, { payload }) => {
      // `||` makes an empty name keep the old one, while `??` below lets false through: for "Ada"
      // and true, a payload of "" and false gives "Ada" and false.
      user.name = payload.name || user.name;
      user.publicVipLevel = payload.publicVipLevel ?? user.publicVipLevel;
    })
    .addCase(avatarChange, ({ user }, { payload }) => {
      user.avatarUrl = payload.avatarUrl;
    })
    .addCase(levelReceive, ({ user }, { payload }) => {
      user.levelId = payload.level.id;
    })
    .addCase(bonusReceive, ({ user }, { payload: { bonus } }) => {
      // Other kinds of bonus leave the ticket limit alone, and a slot tour bonus without a limit
      // keeps the known one.
      if (bonus.type !== "slot_tour") return;
      user.currentTicketsLimit = bonus.currentTicketsLimit ?? user.currentTicketsLimit;
    })

    .addCase(teamUserNotAMemberError, ({ user }, { payload }) => {
      if (payload.userId === user.id) leaveTeam(user);
    })
    .addCase(userTeamUnknownError, ({ user }, { payload }) => {
      // Compared with the present team, so word that team 41 is gone changes nothing for a player
      // of team 40.
      if (payload.teamId === user.teamId) leaveTeam(user);
    })
    .addCase(teamMissionActions.receive, ({ user }, { payload }) => {
      if (payload.isCurrent) user.lastMissionId = payload.teamMission.id;
    })

    .addMatcher(changesBalance, ({ user }, { payload }) => {
      // `??` and not `||`, since 0 is a real balance: credits of 0 replace 500, while missing
      // tickets leave 9 as they were.
      user.credits = payload.user.credits ?? user.credits;
      user.tickets = payload.user.tickets ?? user.tickets;
    })
    .addMatcher(isAnyOf(teamChangeSuccess, teamCreateSuccess), ({ user }, { payload }) => {
      user.teamId = payload.team.id;
      // The mission known so far belonged to the former team. The id is set again when a mission
      // arrives with `isCurrent`.
      user.lastMissionId = undefined;
    })
    .addMatcher(isAnyOf(teamLeaveSuccess, teamUserKicked), ({ user }) => leaveTeam(user))
    .addMatcher(isAnyOf(teamMissionActions.fetchNext, teamMissionActions.currentNotAvailable), ({ user }) => {
      user.lastMissionId = undefined;
    });
});
