import { Map } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import { currentUserSwitchSuccessRestore } from "./current-user-actions.ts";

/** The player has come from another account and is to be greeted, once in this run. */
const initialState = Map<{ hasUserSwitched: boolean }>({ hasUserSwitched: false });

export const uiUserProfileReducer = immutableReducer(initialState, (on) => {
  on(currentUserSwitchSuccessRestore, (state) => state.set("hasUserSwitched", true));
});
