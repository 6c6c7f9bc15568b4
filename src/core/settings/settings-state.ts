import { createReducer } from "@reduxjs/toolkit";
import { INITIAL_RENDERED_GAMES_COUNT_FALLBACK } from "#core/constants.ts";
import type { RootState } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { compareVersions } from "#core/utils/version-utils.ts";
import { settingsReceive } from "./settings-actions.ts";
import { mapApiSettings, type SettingsRecord } from "./settings-records.ts";

/** What the game server tunes; nothing until the start of the app has fetched it. */
export type SettingsState = SettingsRecord | null;

/** Stands in until then: nothing has opened that a player must reach a level for. */
const silentServer: SettingsRecord = mapApiSettings(
  {
    application: { friendLimit: 0 },
    userNameValidation: {},
    teamNameValidation: {},
    teamMissions: { minLevel: Infinity },
    slotTour: { maximumSpendableTicketSteps: [], minimumUserLevel: Infinity },
    screenshotPinwall: { maxScreenshotsPerUser: 0 },
    highroller: { level1SpinLimit: Infinity, level2SpinLimit: Infinity, level3SpinLimit: Infinity },
  },
  "browser",
);

export const selectSettings = (state: RootState) => state.get("settings") ?? silentServer;

/** The app is too old for the server. */
export const isUpdateRequired = (state: RootState) =>
  isOlderThan(state, selectSettings(state).application.lowestVersionAllowed);

/** The store has a newer app. */
export const isUpdateRecommended = (state: RootState) =>
  isOlderThan(state, selectSettings(state).application.newestVersionAvailable);

const isOlderThan = (state: RootState, version?: string | null) =>
  !!version && compareVersions(selectSystem(state).appVersion ?? "", version) < 0;

export const selectFacebookUrl = (state: RootState) => selectSettings(state).application.facebookUrl;

export const requiresEmailProfileBeforePurchase = (state: RootState) =>
  selectSettings(state).application.isEmailProfileRequiredForPurchase === true;

/** So many games the lobby shows before the player asks for all. */
export const selectLobbyInitialRenderedGamesCount = (state: RootState) =>
  selectSettings(state).application.lobbyInitialRenderedGamesCount || INITIAL_RENDERED_GAMES_COUNT_FALLBACK;

/** The spins that take a game to high-roller level 1, 2 and 3, each from the level below. */
export const selectHighrollerSpinLimits = (state: RootState): Record<`level${1 | 2 | 3}SpinLimit`, number> =>
  selectSettings(state).highroller;

export const selectHighrollerWelcomeBundleIds = (state: RootState) =>
  selectSettings(state).highroller.welcomeBundleIds;

const noMapping: Record<string, number> = {};
export const selectLegacyHighrollerGameIdMapping = (state: RootState) =>
  selectSettings(state).highroller.legacyHighrollerGameIdMapping ?? noMapping;

/** The game that took the place of a retired high-roller game. */
export const selectGameIdByLegacyHighrollerGameId = (legacyGameId: number) => (state: RootState) =>
  selectLegacyHighrollerGameIdMapping(state)[legacyGameId];

export const settingsReducer = createReducer<SettingsState>(null, (builder) => {
  builder.addCase(settingsReceive, (_, { payload }) => payload.settings);
});
