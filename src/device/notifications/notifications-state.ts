import { Map, Set } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";

/** What the player wants to be told of while the app is closed, by channel. */
const initialState = Map<{
  /** Reminders that the device plans itself. */
  local: { subscriptions: Set<string> };
  push: { subscriptions: Set<string> };
}>({
  local: { subscriptions: Set() },
  push: { subscriptions: Set() },
});

export const notificationsReducer = immutableReducer(initialState);
