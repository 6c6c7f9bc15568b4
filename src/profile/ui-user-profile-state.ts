import { Map } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import { currentUserSwitchSuccessRestore } from "./current-user-actions.ts";

/** The player has come from another account and is to be greeted, once in this run. */
const initialState = Map<{ hasUserSwitched: boolean; isReactivated: boolean }>({
  hasUserSwitched: false,
  isReactivated: false,
});

export const uiUserProfileReducer = immutableReducer(initialState, (on) => {
  on(currentUserSwitchSuccessRestore, (state, { isReactivated }) =>
    state.set("hasUserSwitched", true).set("isReactivated", isReactivated),
  );
});
