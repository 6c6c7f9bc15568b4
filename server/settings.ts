/** What the server tunes. A test or a developer may change any of it while the server runs. */
import type { FeatureFlagsState } from "#core/settings/feature-flags-state.ts";
import type { ApiSettings } from "#core/settings/settings-records.ts";
import type { Operations } from "./operation.ts";

/**
 * Holds the tunable values in one plain object, which the world keeps and the operations read at
 * each call, so a change counts from the next request on. The app gets the same object over its
 * settings route, feature flags included. What the app reads and what the server enforces
 * therefore come from one place.
 */
export type ServerSettings = ApiSettings & { featureFlags: FeatureFlagsState };

/**
 * Builds a new object at each call, so changing one server's settings leaves another's alone. Mind
 * the types: some switches are booleans, others the strings "true" and "false", and a bare truth
 * test takes "false" for true. Lists such as shopBoundaries are strings too: growthFor splits that
 * one at its commas and counts the levels reached. A player at level 60 has passed 12, 25 and 50,
 * so the shop gives three times a newcomer's credits.
 */
export const createSettings = (): ServerSettings => ({
  application: {
    androidLowestVersionAllowed: "1.0.0",
    androidNewestVersionAvailable: "1.0.0",
    androidShouldShowAgeGate: "false",
    iosLowestVersionAllowed: "1.0.0",
    iosNewestVersionAvailable: "1.0.0",
    iosShouldShowAgeGate: "false",
    huaweiLowestVersionAllowed: "1.0.0",
    huaweiNewestVersionAvailable: "1.0.0",
    huaweiShouldShowAgeGate: "false",
    useHtmlFromZipOnAndroid: "true",
    useHtmlFromZipOnIos: "true",
    googleLoginEnabled: true,
    appleLoginEnabled: true,
    facebookLoginEnabled: true,
    friendLimit: 200,
    gameOutroPromotionDelay: 3,
    gameOutroPromotionInterval: 3,
    gameOutroMiscDelay: 2,
    gameOutroMiscInterval: 4,
    facebookPageId: "quillora",
    facebookUrl: "https://social.example/quillora",
    websiteUrl: "https://quillora.example",
    legalUrl: "https://quillora.example/legal",
    privacyPolicyUrl: "https://quillora.example/privacy",
    helpUrl: "https://quillora.example/help",
    bigWinMultiplier: "15,25,40,65,100",
    shopBoundaries: "12,25,50,100,200,400,700,1000",
    rateMeReminderLoginDays: 5,
    gameOutroVideoAdsMinGamingDays: 3,
    gameOutroVideoAdsPastDays: 7,
    dailyBonusDelayEnabled: "false",
    errorSendActionsCount: 30,
    sentryReplayErrorSampleRate: 0,
    loginDelayErrorReportingTimeoutMs: 20_000,
    isSorvakConnectionRequiredToPlay: false,
    gameSessionReminderDuration: 30,
    tutorialLevelLimit: 5,
    userDeletionPeriodDays: 14,
    teamMissionsContributionBroadcastMedianMaxBetMultiplier: 10,
    maxSkyscraperFeatures: 4,
    showUnsupportedGamesUntilIndex: 25,
    lobbyInitialRenderedGamesCount: 20,
    tessalineLogItemCount: 20,
    gameLoadingReportErrorDelaySeconds: 60,
    timedBonusReconfigureDelaySeconds: 5,
    initializeVideoAdsOnBootup: false,
  },
  userNameValidation: { minLength: 3, maxLength: 20, regex: "^[^<>{}@#/]+$" },
  teamNameValidation: { minLength: 3, maxLength: 24, regex: "^[^<>{}@#/]+$" },
  teamMissions: { minLevel: 10, coadminKickCooldownPeriod: 6 * 3600 },
  slotTour: { maximumSpendableTicketSteps: { 1: 10, 2: 20, 3: 50 }, minimumUserLevel: 8, ticketCap: 500 },
  screenshotPinwall: { maxScreenshotsPerUser: 50 },
  highroller: {
    level1SpinLimit: 100,
    level2SpinLimit: 250,
    level3SpinLimit: 500,
    // The twin with higher bets that a game once had.
    legacyHighrollerGameIdMapping: { 904: 4 },
    minimumUserLevel: 5,
    welcomeBundleIds: [1],
    applauseLevel1SpinLimit: 80,
    applauseLevel2SpinLimit: 200,
    applauseLevel3SpinLimit: 400,
  },
  featureFlags: { highrollerBundles: true, highrollerLevels: true },
});

/**
 * Answers with the live object, not with a snapshot from the start.
 */
export const settingsOperations: Operations = {
  "GET v2/settings": ({ world }) => world.settings,
};
