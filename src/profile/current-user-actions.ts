import { createAction } from "@reduxjs/toolkit";
import { createBalanceAction } from "#core/state/balance-action.ts";
import type { CurrentUserRecord, DeviceRecord, UserBalances } from "./player-records.ts";

export const currentUserReceive = createAction<CurrentUserRecord>("CURRENT_USER_RECEIVE");
export const currentUserDeviceReceive = createAction<{ device: DeviceRecord }>("CURRENT_USER_DEVICE_RECEIVE");
/** The server has pushed it, or else the running game has said so. */
export const currentUserCreditUpdate = createAction<{ credits: number; isPushed?: true }>(
  "CURRENT_USER_CREDITS_UPDATE",
);
/** The server was asked for them. They count for nothing when something else was told meanwhile. */
export const currentUserBalancesReceive = createBalanceAction<{ user: UserBalances; isNewest: boolean }>(
  "CURRENT_USER_BALANCES_RECEIVE",
);
export const currentUserCurrencyUpdate = createAction<{ currency: string }>("CURRENT_USER_CURRENCY_UPDATE");
export const mirnInitialized = createAction<{ mirnInitialized: boolean }>("MIRN_INITIALIZED");
/** The server has taken a new name, or the player's wish to show the VIP level. */
export const currentUserProfileUpdateSuccess = createAction<{ name?: string; publicVipLevel?: boolean }>(
  "CURRENT_USER_PROFILE_UPDATE_SUCCESS",
);
export const avatarChange = createAction<{ avatarUrl: string }>("playerProfiles/avatarChange");

/** The player has come to this account from another one, and may have kept it from being deleted. */
export const currentUserSwitchSuccessRestore = createAction<{ isReactivated: boolean }>(
  "CURRENT_USER_SWITCH_SUCCESS_RESTORE",
);
