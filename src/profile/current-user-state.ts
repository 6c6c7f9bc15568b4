import { Map } from "immutable";
import type { DeviceRecord, UserDeviceRecord, UserRecord } from "#core/data/player-records.ts";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";

/** The player. Who it is, is unknown until the first login. */
export type CurrentUser = Omit<UserRecord, "id" | "supportId"> &
  Partial<Pick<UserRecord, "id" | "supportId">>;

const initialState = Map<{
  authenticationToken: string | undefined;
  user: CurrentUser;
  /** This installation, as the server knows it. */
  device: Partial<DeviceRecord>;
  userDevice: UserDeviceRecord;
}>({
  authenticationToken: undefined,
  user: { levelId: 0, credits: 0, tickets: 0 },
  device: {},
  userDevice: {},
});

export const selectCurrentUser = (state: RootState) => state.get("currentUser").get("user");
export const selectCurrentUserAuthenticationToken = (state: RootState) =>
  state.get("currentUser").get("authenticationToken");
export const selectCurrentUserId = (state: RootState) => selectCurrentUser(state).id;
export const selectCurrentUserLevel = (state: RootState) => selectCurrentUser(state).levelId;
export const selectCurrentUserTeamId = (state: RootState) => selectCurrentUser(state).teamId;
export const selectCurrentUserDevice = (state: RootState) => state.get("currentUser").get("device");

export const currentUserReducer = immutableReducer(initialState);
