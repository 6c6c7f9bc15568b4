/*
 * Keeps the offered bundles, the player's levels in them, the unlocking flag and two choices about
 * the level to play. Selectors read from this slice, and the reducers are its only writers.
 * Offered bundles are replaced with each answer, whereas the player's levels are merged and can
 * only rise.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import type { HighrollerBundleRecord, UserHighrollerBundleRecord } from "./highroller-bundle-records.ts";

export interface HighrollerBundlesState {
  /** The server has said which bundles there are. There may be none for this player. */
  isLoaded: boolean;
  /**
   * By bundle id, in the order in which the server listed them, since a Map keeps the order of
   * insertion.
   */
  entities: Map<number, HighrollerBundleRecord>;
  /** By bundle id. */
  userBundles: Map<number, UserHighrollerBundleRecord>;
  /**
   * Must be ended after a failure too: nothing else here resets it, and the screens that read it
   * would go on showing that they load.
   */
  isUnlockingInProgress: boolean;
  /** The level that the player has chosen for the next game. */
  highrollerLevelToStartGame?: number;
  shouldPlayHighestLevel: boolean;
}

const initialState: HighrollerBundlesState = {
  isLoaded: false,
  entities: new Map(),
  userBundles: new Map(),
  isUnlockingInProgress: false,
  shouldPlayHighestLevel: false,
};

const selectState = (state: RootState) => state.get("highrollerBundles");
export const selectAreHighrollerBundlesLoaded = (state: RootState) => selectState(state).isLoaded;
export const selectHighrollerBundles = (state: RootState) => selectState(state).entities;
/**
 * Makes a new selector on each call, but returns the stored record itself, so useAppSelector sees
 * no change until the record is replaced.
 */
export const selectHighrollerBundleById = (id: number) => (state: RootState) =>
  selectHighrollerBundles(state).get(id);
export const selectUserHighrollerBundles = (state: RootState) => selectState(state).userBundles;
export const selectUserHighrollerBundleById = (id: number) => (state: RootState) =>
  selectUserHighrollerBundles(state).get(id);
export const selectIsUnlockingInProgress = (state: RootState) => selectState(state).isUnlockingInProgress;
export const selectHighrollerLevelToStartGame = (state: RootState) =>
  selectState(state).highrollerLevelToStartGame;
export const selectShouldPlayHighestLevel = (state: RootState) => selectState(state).shouldPlayHighestLevel;

export const HighrollerBundlesSlice = createSlice({
  name: "highrollerBundles",
  initialState,
  reducers: {
    receive(
      state,
      {
        payload,
      }: PayloadAction<{ bundles: HighrollerBundleRecord[]; userBundles: UserHighrollerBundleRecord[] }>,
    ) {
      state.isLoaded = true;
      state.entities = new Map(payload.bundles.map((bundle) => [bundle.id, bundle]));
      // The old entries stay in the Map, so it may hold a bundle that is no longer among the
      // entities; readers have to allow for that.
      for (const userBundle of payload.userBundles) keepHigher(state, userBundle);
    },
    unlockStart(state) {
      state.isUnlockingInProgress = true;
    },
    unlockEnd(state) {
      state.isUnlockingInProgress = false;
    },
    userBundleReceive(state, { payload }: PayloadAction<UserHighrollerBundleRecord>) {
      keepHigher(state, payload);
    },
    // A payload without a level clears the choice.
    setHighrollerLevelToStartGame(state, { payload }: PayloadAction<{ highrollerLevel?: number }>) {
      state.highrollerLevelToStartGame = payload.highrollerLevel;
    },
    setShouldPlayHighestLevel(state, { payload }: PayloadAction<{ shouldPlayHighestLevel: boolean }>) {
      state.shouldPlayHighestLevel = payload.shouldPlayHighestLevel;
    },
  },
});

/** A level once unlocked stays so: an older answer may come after the one that told of it. */
function keepHigher({ userBundles }: HighrollerBundlesState, userBundle: UserHighrollerBundleRecord) {
  const { highrollerBundleId: id, highrollerLevel = 0 } = userBundle;
  const known = userBundles.get(id)?.highrollerLevel ?? 0;
  // If 3 is known and an answer says 2, or gives no level, 3 is stored. The level comes after the
  // spread so that it overrides the one in the record, and a stored entry thus has a number even
  // when the answer had none.
  userBundles.set(id, { ...userBundle, highrollerLevel: Math.max(known, highrollerLevel) });
}
