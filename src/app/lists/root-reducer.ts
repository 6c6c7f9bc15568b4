/** The root state's keys, joined from the features that own them. */
import type { Action, Reducer } from "@reduxjs/toolkit";
import { Map, type MapOf } from "immutable";
import { accountsReducers } from "#accounts/accounts-reducers.ts";
import { bonusesReducers } from "#bonuses/bonuses-reducers.ts";
import { chromeReducers } from "#chrome/chrome-reducers.ts";
import { competitionsReducers } from "#competitions/competitions-reducers.ts";
import { coreReducers } from "#core/core-reducers.ts";
import "#core/state/map-drafts.ts";
import { deviceReducers } from "#device/device-reducers.ts";
import { friendsReducers } from "#friends/friends-reducers.ts";
import { gameReducers } from "#game/game-reducers.ts";
import { lobbyReducers } from "#lobby/lobby-reducers.ts";
import { overlaysReducers } from "#overlays/overlays-reducers.ts";
import { profileReducers } from "#profile/profile-reducers.ts";
import { shopReducers } from "#shop/shop-reducers.ts";
import { teamsReducers } from "#teams/teams-reducers.ts";
import { vipReducers } from "#vip/vip-reducers.ts";

/**
 * Keys have to be unique across the features: if two of them used the same one, the later spread
 * would silently replace the reducer of the earlier.
 */
const reducers = {
  ...coreReducers,
  ...deviceReducers,
  ...overlaysReducers,
  ...chromeReducers,
  ...lobbyReducers,
  ...gameReducers,
  ...accountsReducers,
  ...profileReducers,
  ...shopReducers,
  ...bonusesReducers,
  ...vipReducers,
  ...friendsReducers,
  ...teamsReducers,
  ...competitionsReducers,
};

const entries = Object.entries(reducers) as [keyof Slices, Reducer][];

/**
 * Derived from what the reducers return, so a feature's new key turns up in RootState without
 * being declared here.
 */
type Slices = { [Key in keyof typeof reducers]: ReturnType<(typeof reducers)[Key]> };

export type RootState = MapOf<Slices>;

/**
 * The cast hides that no key is there yet. The first action hands each reducer undefined, from
 * which it has to make its initial state.
 */
const emptyRootState = Map() as unknown as RootState;

/** Gives each key's reducer its own value, and changes the map only where a value has changed. */
export const rootReducer: Reducer<RootState> = (state = emptyRootState, action: Action) =>
  state.withMutations((next) => {
    for (const [key, reducer] of entries) {
      const value = next.get(key);
      const newValue = reducer(value, action);
      // When no key is set, withMutations gives back the very same map, so whoever compares root
      // states by identity sees that nothing has happened.
      if (newValue !== value) next.set(key, newValue);
    }
  });
