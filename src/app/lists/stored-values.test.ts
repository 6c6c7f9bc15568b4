// @vitest-environment jsdom
import { beforeEach, expect, it } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { PreferencesSlice } from "#game/session/preferences-state.ts";
import { persistenceMiddleware, restoreStoredState } from "./stored-values.ts";

beforeEach(() => localStorage.clear());

/**
 * One run of the app: a fresh store, and the three stages restored in their order, with no login
 * in between. Two calls share nothing but localStorage, which is how an earlier run reaches a
 * later one.
 */
function startApp() {
  const store = createAppStore([persistenceMiddleware]);
  for (const stage of ["beforeFirstScreen", "afterSettings", "afterLogin"] as const) {
    store.dispatch(restoreStoredState(stage));
  }
  return store;
}

it("keeps what the player has set in an earlier run, when something else is set in this one", () => {
  // From a version that didn't know all of today's preferences.
  localStorage.setItem("PREFERENCES", JSON.stringify({ soundEffects: false, gamble: true }));
  startApp().dispatch(PreferencesSlice.actions.toggle({ key: "gamble" }));
  // The stored gamble was true and is toggled to false, soundEffects keeps its stored false, and
  // the two that weren't stored come from the defaults.
  const kept = { soundEffects: false, vibration: true, gamble: false, bigWinAnimation: true };
  expect(JSON.parse(localStorage.PREFERENCES)).toEqual(kept);
});

it.each([
  ["GAME_IDS_PER_DAY", '{"20270101":5}'],
  ["HIGHROLLER_HAS_SEEN_GENERAL_ONBOARDING", '"yes"'],
  ["INBOUND_TASKS", '[{"target":7,"params":null}]'],
  ["IS_LOBBY_MODE_HIGHROLLER", "1"],
  ["LAST_PLAYED_GAMES", '[{"gameId":7,"gameMode":"none","highrollerLevel":0}]'],
  ["LOCAL_GAME_FILE_SIZES", '{"7":null}'],
  ["PREFERENCES", '{"gamble":"off"}'],
  ["SHOULD_PLAY_HIGHEST_HIGHROLLER_LEVEL", "1"],
  ["SCREENSHOTS", '{"1":{"id":1}}'],
  ["SLOT_TOURS_HAS_SEEN_TUTORIAL", "{}"],
  ["SPINS_BEFORE_NEWCOMER_LOTTERY_CLAIMED", "[7]"],
  ["TIMED_BONUS_LAST_BOX_INDEX_SEEN", '"2"'],
  ["TIMED_SHOP_BONUS_LAST_ID_SEEN", "{}"],
  ["TOOLTIPS_SEEN", "{"],
  ["UI_GAME_DRAWER_OPEN", "0"],
  ["UI_LOBBY", "[null]"],
  ["UI_TEAM_LEAGUES_LAST_DIVISOR_SEEN", "null"],
  ["VIDEO_ADS_LAST_SEEN_DATE", '"today"'],
])("starts as for the first time with the damaged %s %s, which then is gone", (key, value) => {
  // The measure is a run with empty storage, so it has to come before the damaged value is set.
  const untouched = startApp().getState().toJS();
  localStorage.setItem(key, value);
  expect(startApp().getState().toJS()).toEqual(untouched);
  // Passes both when the key has been removed and when a sound value has been written over it.
  expect(localStorage.getItem(key)).not.toBe(value);
});
