import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import { bonusBalancesReceive, bonusClaimSuccess, bonusReceive } from "#bonuses/bonus-actions.ts";
import { submitScoreSuccess } from "#competitions/arcade-room/arcade-room-actions.ts";
import { slotTourStarted } from "#competitions/slot-tours/slot-tours-actions.ts";
import type { DeviceRecord, UserBalances, UserDeviceRecord, UserRecord } from "#core/data/player-records.ts";
import { userBlockedErrorReceive } from "#core/errors/user-block-actions.ts";
import type { RootState } from "#core/store/root-state.ts";
import { pluck } from "#core/utils/app-utils.ts";
import { shopPurchaseSuccess } from "#shop/purchase/purchase-actions.ts";
import { teamMissionActions } from "#teams/missions/team-mission-actions.ts";
import {
  teamChangeSuccess,
  teamCreateSuccess,
  teamLeaveSuccess,
  teamUserKicked,
  teamUserNotAMemberError,
  userTeamUnknownError,
} from "#teams/teams-actions.ts";
import { bundlePurchased } from "#vip/highroller/highroller-bundles-actions.ts";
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

/** The player. Who it is, is unknown until the first login. */
export type CurrentUser = Omit<UserRecord, "id" | "supportId"> &
  Partial<Pick<UserRecord, "id" | "supportId">>;

export interface CurrentUserState {
  authenticationToken?: string;
  user: CurrentUser;
  /** This installation, as the server knows it. */
  device: Partial<DeviceRecord>;
  userDevice: UserDeviceRecord;
  /** When the server has told each balance. An answer that was given before has nothing to say of it. */
  toldAt: Record<Balance, number>;
}

/** They have a time each, for what the server pushes tells of the credits alone. */
const BALANCES = ["credits", "tickets"] as const;
type Balance = (typeof BALANCES)[number];

const initialState: CurrentUserState = {
  user: { levelId: 0, credits: 0, tickets: 0 },
  device: {},
  userDevice: {},
  toldAt: { credits: 0, tickets: 0 },
};

export const selectCurrentUser = (state: RootState) => state.get("currentUser").user;
export const selectCurrentUserId = (state: RootState) => selectCurrentUser(state).id;
export const selectCurrentUserLevel = (state: RootState) => selectCurrentUser(state).levelId;
export const selectCurrentUserTeamId = (state: RootState) => selectCurrentUser(state).teamId;
export const selectCurrentUserDevice = (state: RootState) => state.get("currentUser").device;

/** The server tells the player's new balance with whatever has cost or brought something. */
export const changesBalance = isAnyOf(
  bonusBalancesReceive,
  bonusClaimSuccess,
  shopPurchaseSuccess,
  slotTourStarted,
  submitScoreSuccess,
  bundlePurchased,
);

/** The team's mission is no longer the player's, either. */
function leaveTeam(user: CurrentUser) {
  user.teamId = undefined;
  user.lastMissionId = undefined;
}

function takeBalances({ user, toldAt }: CurrentUserState, told: UserBalances, time: number) {
  for (const balance of BALANCES) {
    const amount = told[balance];
    if (amount === undefined || time < toldAt[balance]) continue;
    user[balance] = amount;
    toldAt[balance] = time;
  }
}

export const currentUserReducer = createReducer(initialState, (builder) => {
  builder
    // The push channels of the user's device live with the notifications.
    .addCase(currentUserReceive, (state, { payload: { toldAt, ...payload } }) => {
      Object.assign(state, payload, {
        user: { ...payload.user, ...pluck(state.user, BALANCES) },
        device: payload.device ?? state.device,
        userDevice: { ...payload.userDevice, notificationChannels: [] },
      });
      takeBalances(state, payload.user, toldAt ?? Math.max(...Object.values(state.toldAt)));
    })
    .addCase(currentUserDeviceReceive, (state, { payload }) => {
      state.device = payload.device;
    })
    .addCase(userBlockedErrorReceive, ({ user }, { payload }) => {
      user.supportId = payload.errorData.supportId;
    })

    .addCase(currentUserCreditUpdate, (state, { payload }) => {
      state.user.credits = payload.credits;
      state.toldAt.credits = Math.max(state.toldAt.credits, payload.toldAt);
    })
    .addCase(currentUserCurrencyUpdate, ({ user }, { payload }) => {
      user.currency = payload.currency;
    })
    .addCase(mirnInitialized, ({ user }, { payload }) => {
      user.mirnInitialized = payload.mirnInitialized;
    })
    .addCase(currentUserProfileUpdateSuccess, ({ user }, { payload }) => {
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
      if (bonus.type !== "slot_tour") return;
      user.currentTicketsLimit = bonus.currentTicketsLimit ?? user.currentTicketsLimit;
    })

    .addCase(teamUserNotAMemberError, ({ user }, { payload }) => {
      if (payload.userId === user.id) leaveTeam(user);
    })
    .addCase(userTeamUnknownError, ({ user }, { payload }) => {
      if (payload.teamId === user.teamId) leaveTeam(user);
    })
    .addCase(teamMissionActions.receive, ({ user }, { payload }) => {
      if (payload.isCurrent) user.lastMissionId = payload.teamMission.id;
    })

    .addMatcher(changesBalance, (state, { payload }) => takeBalances(state, payload.user, payload.toldAt))
    .addMatcher(isAnyOf(teamChangeSuccess, teamCreateSuccess), ({ user }, { payload }) => {
      user.teamId = payload.team.id;
      user.lastMissionId = undefined;
    })
    .addMatcher(isAnyOf(teamLeaveSuccess, teamUserKicked), ({ user }) => leaveTeam(user))
    .addMatcher(isAnyOf(teamMissionActions.fetchNext, teamMissionActions.currentNotAvailable), ({ user }) => {
      user.lastMissionId = undefined;
    });
});
