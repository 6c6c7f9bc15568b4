import { createSelector, createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import type { UserAvatarRecord } from "./profile-records.ts";

/** The avatars that the player owns or may choose from, and those for teams. */
export interface AvatarsState {
  /** By the user avatar's id, in the server's order. */
  entities: Map<number, UserAvatarRecord>;
  /** The player has had them in view. */
  seenAvatarDropIds: number[];
  /** The addresses of the pictures that a team can choose from, by their keys and in the server's order. */
  teamAvatars: ReadonlyMap<string, string>;
  /** The last time they were asked for, they didn't come. */
  areTeamAvatarsMissing: boolean;
}

const initialState: AvatarsState = {
  entities: new Map(),
  seenAvatarDropIds: [],
  teamAvatars: new Map(),
  areTeamAvatarsMissing: false,
};

/** Avatars have dropped, and the player hasn't taken one yet. */
const isOpenDrop = ({ avatar, avatarDrop }: UserAvatarRecord) => !avatar && !!avatarDrop?.avatars?.length;

const selectEntities = (state: RootState) => state.get("avatars").entities;
export const selectSeenAvatarDropIds = (state: RootState) => state.get("avatars").seenAvatarDropIds;
export const selectTeamAvatars = (state: RootState) => state.get("avatars").teamAvatars;
export const selectUserAvatarById =
  (userAvatarId: number) =>
  (state: RootState): UserAvatarRecord | undefined =>
    selectEntities(state).get(userAvatarId);

const selectOpenDrops = createSelector([selectEntities], (entities) =>
  [...entities.values()].filter(isOpenDrop),
);

export const AvatarSelectors = {
  selectOpenDrops,
  /** The newest first. */
  selectCollection: createSelector([selectEntities], (entities) =>
    [...entities.values()]
      .filter(({ avatar }) => avatar)
      .sort((one, other) => (other.selectedAt ?? 0) - (one.selectedAt ?? 0)),
  ),
  selectNewAvatarsCount: createSelector(
    [selectOpenDrops, selectSeenAvatarDropIds],
    (drops, seenIds) => drops.filter(({ id }) => !seenIds.includes(id)).length,
  ),
};

export const AvatarsSlice = createSlice({
  name: "avatars",
  initialState,
  reducers: {
    /** A late answer may not know yet which avatar the player has taken. */
    userAvatarsReceive(state, { payload }: PayloadAction<{ userAvatars: readonly UserAvatarRecord[] }>) {
      state.entities = new Map(
        payload.userAvatars.map((userAvatar) => {
          const known = state.entities.get(userAvatar.id);
          return [userAvatar.id, known?.avatar && !userAvatar.avatar ? known : userAvatar];
        }),
      );
    },
    /** The player has taken one of those that had dropped. */
    userAvatarAdd({ entities }, { payload }: PayloadAction<{ userAvatar: UserAvatarRecord }>) {
      entities.set(payload.userAvatar.id, payload.userAvatar);
    },
    teamAvatarsReceive(state, { payload }: PayloadAction<{ teamAvatars: Map<string, string> }>) {
      state.teamAvatars = payload.teamAvatars;
    },
    teamAvatarsMiss(state, { payload: areTeamAvatarsMissing }: PayloadAction<boolean>) {
      state.areTeamAvatarsMissing = areTeamAvatarsMissing;
    },
    avatarDropsSee(state) {
      state.seenAvatarDropIds = [...state.entities.values()].filter(isOpenDrop).map(({ id }) => id);
    },
    seenAvatarDropsRestore(state, { payload }: PayloadAction<{ seenAvatarDropIds: number[] }>) {
      state.seenAvatarDropIds = payload.seenAvatarDropIds;
    },
  },
});
