/*
 * Carries favourites, lobby mode and the onboarding flag between local storage and the state.
 * After the settings have arrived, the stored values are read, old favourites are replaced and one
 * uiLobbyRestore puts everything into the state. From then on, the persist table writes a value
 * back when its action occurs.
 */
import { MAX_HIGHROLLER_LEVEL } from "#core/constants.ts";
import {
  isHighrollerFeatureEnabled,
  isHighrollerLevelsFeatureEnabled,
} from "#core/settings/feature-flags-state.ts";
import { selectLegacyHighrollerGameIdMapping } from "#core/settings/settings-state.ts";
import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import type { RootState } from "#core/store/root-state.ts";
import { isBoolean, isEither, isListOf, isNumber, isRecordWith } from "#core/utils/shapes.ts";
import { LobbyLayout } from "./state/lobby-layout.ts";
import type { FavouriteEntry } from "./state/lobby-records.ts";
import {
  uiLobbyFavouriteAdd,
  uiLobbyFavouriteRemove,
  uiLobbyHighrollerOnboardingSeen,
  uiLobbyModeHighroller,
  uiLobbyRestore,
} from "./state/ui-lobby-actions.ts";
import { selectUiLobbyGameFavourites } from "./state/ui-lobby-state.ts";

const { getGameIdFromFavourite } = LobbyLayout;

/** The favourite games. */
export const UI_LOBBY = storedKey(
  "UI_LOBBY",
  isListOf(isEither(isNumber, isRecordWith({ gameId: isNumber, highrollerLevel: isNumber }))),
);
/**
 * Each key is declared with the check for its value, and reading and writing share the constant,
 * so the two can't drift apart.
 */
const IS_LOBBY_MODE_HIGHROLLER = storedKey("IS_LOBBY_MODE_HIGHROLLER", isBoolean);
const HIGHROLLER_HAS_SEEN_GENERAL_ONBOARDING = storedKey("HIGHROLLER_HAS_SEEN_GENERAL_ONBOARDING", isBoolean);

export const lobbyStorage: FeatureStorage = {
  /** The settings say what has become of old favourites. */
  afterSettings(dispatch, getState) {
    // With nothing stored this is an empty list, which passes through the replacement untouched.
    const stored = LocalStore.getList(UI_LOBBY, []);
    const gameFavourites = replaceLegacyGames(stored, getState());
    // Compares by reference: replaceLegacyGames returns the very same array when it has nothing to
    // do. The list is written here because uiLobbyRestore isn't among the actions that persist
    // listens to.
    if (gameFavourites !== stored) LocalStore.setList(UI_LOBBY, gameFavourites);
    dispatch(
      uiLobbyRestore({
        gameFavourites,
        isLobbyModeHighroller: LocalStore.getBoolean(IS_LOBBY_MODE_HIGHROLLER, false),
        hasSeenHighrollerOnboarding: LocalStore.getBoolean(HIGHROLLER_HAS_SEEN_GENERAL_ONBOARDING, false),
      }),
    );
  },

  persist: actionTable((on) => {
    // Writes the complete list from the state, not the single entry that the action names.
    on([uiLobbyFavouriteAdd, uiLobbyFavouriteRemove], (state) =>
      LocalStore.setList(UI_LOBBY, selectUiLobbyGameFavourites(state)),
    );
    on(uiLobbyModeHighroller, (_, { isLobbyModeHighroller }) =>
      LocalStore.setBoolean(IS_LOBBY_MODE_HIGHROLLER, isLobbyModeHighroller),
    );
    on(uiLobbyHighrollerOnboardingSeen, () =>
      LocalStore.setBoolean(HIGHROLLER_HAS_SEEN_GENERAL_ONBOARDING, true),
    );
  }),
};

/** Some games had a twin with higher bets. That is a level of the game now, or the game itself. */
function replaceLegacyGames(favourites: FavouriteEntry[], state: RootState) {
  const successors = selectLegacyHighrollerGameIdMapping(state);
  // A favourite is a bare id or a record with a level, so its id has to be taken out before the
  // lookup.
  const isLegacy = (favourite: FavouriteEntry) => getGameIdFromFavourite(favourite) in successors;
  // Handing back the argument itself, not a copy, tells the caller that there is nothing to store.
  if (!isHighrollerFeatureEnabled(state) || !favourites.some(isLegacy)) return favourites;

  const replaced = favourites.map((favourite) => {
    const gameId = successors[getGameIdFromFavourite(favourite)];
    // Favourites without a successor keep their form and their place.
    if (gameId === undefined) return favourite;
    return isHighrollerLevelsFeatureEnabled(state)
      ? gameId
      : { gameId, highrollerLevel: MAX_HIGHROLLER_LEVEL };
  });
  // Entries with the same JSON count as one, which a Set of records wouldn't achieve. A Map keeps
  // the place of the first, so [5, 8, 5] becomes [5, 8]. Records with their fields in another
  // order would count as different.
  return [...new Map(replaced.map((favourite) => [JSON.stringify(favourite), favourite])).values()];
}
