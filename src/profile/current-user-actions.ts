import { createAction } from "@reduxjs/toolkit";
import { toldAt } from "#core/api/told-at.ts";
import type { CurrentUserRecord, DeviceRecord } from "#core/data/player-records.ts";

export const currentUserReceive = createAction<CurrentUserRecord>("CURRENT_USER_RECEIVE");
export const currentUserDeviceReceive = createAction<{ device: DeviceRecord }>("CURRENT_USER_DEVICE_RECEIVE");
/** The server has pushed it, or the running game has said so. */
export const currentUserCreditUpdate = createAction(
  "CURRENT_USER_CREDITS_UPDATE",
  ({ credits }: { credits: number }) => ({ payload: { credits, toldAt: toldAt() } }),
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
