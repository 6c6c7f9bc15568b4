/** What the game server tunes: limits, switches and links that the whole app reads. */
import {
  GAME_LOADING_REPORT_ERROR_DELAY_SECONDS,
  INITIAL_RENDERED_GAMES_COUNT_FALLBACK,
  INITIALIZE_VIDEO_ADS_ON_BOOTUP,
  MAX_NUMBER_OF_SUB_REQUESTS_CLIENT,
  MAX_NUMBER_OF_SUB_REQUESTS_SERVER,
  TIMED_BONUS_RECONFIGURE_DELAY_SECONDS_FALLBACK,
} from "#core/constants.ts";
import type { Platform } from "#core/system/system-records.ts";
import { type Complete, pluck, splitIntoNumberArray } from "#core/utils/app-utils.ts";

export interface SettingsRecord {
  application: ApplicationSettings;
  userNameValidation: NameValidation;
  teamNameValidation: NameValidation;
  teamMissions: { minLevel: number; coadminKickCooldownPeriod?: number };
  slotTour: {
    /** A list, or a record with numbers as keys; the last value is the most that a tour may cost. */
    maximumSpendableTicketSteps: number[] | Record<string, number>;
    minimumUserLevel: number;
    ticketCap?: number;
  };
  screenshotPinwall: { maxScreenshotsPerUser: number };
  highroller: HighrollerSettings;
}

/** The optional ones are those that a server may not send; their readers know what to do without. */
export interface ApplicationSettings {
  lowestVersionAllowed?: string;
  newestVersionAvailable?: string;
  shouldShowAgeGate: boolean;
  googleLoginEnabled?: boolean;
  appleLoginEnabled?: boolean;
  facebookLoginEnabled?: boolean;
  friendLimit: number;
  isEmailProfileRequiredForPurchase?: boolean;
  gameOutroPromotionDelay?: number;
  gameOutroPromotionInterval?: number;
  gameOutroMiscDelay?: number;
  gameOutroMiscInterval?: number;
  facebookPageId?: string;
  facebookUrl?: string;
  websiteUrl?: string;
  legalUrl?: string;
  privacyPolicyUrl?: string;
  helpUrl?: string;
  /** The steps of the big-win celebration in multiples of the bet; the first one makes a win big. */
  bigWinMultipliers: number[];
  /** The levels at which the shop gains something new. */
  shopBoundaries: number[];
  rateMeReminderLoginDays?: number;
  gameOutroVideoAdsMinGamingDays?: number;
  gameOutroVideoAdsPastDays?: number;
  dailyBonusDelayEnabled: boolean;
  errorSendActionsCount?: number;
  errorBlacklistRegExp?: string;
  sentryReplayErrorSampleRate?: number;
  loginDelayErrorReportingTimeoutMs?: number | null;
  isSorvakConnectionRequiredToPlay?: boolean;
  /** Minutes. */
  gameSessionReminderDuration?: number;
  tutorialLevelLimit?: number;
  useHtmlFromZip: boolean;
  userDeletionPeriodDays?: number;
  teamMissionsContributionBroadcastMedianMaxBetMultiplier?: number;
  /** Milliseconds on the server's clock. */
  teamLeagueLaunchEndAt?: number;
  teamLeagueLaunchPrizeUrl?: string;
  maxSkyscraperFeatures?: number;
  showUnsupportedGamesUntilIndex?: number;
  lobbyInitialRenderedGamesCount: number;
  maxNumberOfRequestsPerBatchClient: number;
  maxNumberOfRequestsPerBatchServer: number;
  tessalineLogItemCount?: number;
  gameLoadingReportErrorDelaySeconds: number;
  timedBonusReconfigureDelaySeconds: number;
  initializeVideoAdsOnBootup: boolean;
}

/** Limits for a name that a player types; `regex` counts when it matches any part of the name. */
export interface NameValidation {
  maxLength?: number;
  minLength?: number;
  regex?: string;
}

export interface HighrollerSettings {
  level1SpinLimit: number;
  level2SpinLimit: number;
  level3SpinLimit: number;
  /** From the id of a retired high-roller game to the game that took its place. */
  legacyHighrollerGameIdMapping?: Record<string, number>;
  minimumUserLevel?: number;
  welcomeBundleIds?: number[];
  applauseLevel1SpinLimit?: number;
  applauseLevel2SpinLimit?: number;
  applauseLevel3SpinLimit?: number;
}

/** Which of the high-roller features are on; the server tells it together with its settings. */
export interface FeatureFlagsRecord {
  highrollerBundles: boolean;
  highrollerLevels: boolean;
}

type StorePlatform = Extract<Platform, "android" | "ios" | "huawei">;

/** What the server sends one of for each platform; the record has that of the running one. */
type PlatformField =
  "lowestVersionAllowed" | "newestVersionAvailable" | "shouldShowAgeGate" | "useHtmlFromZip";

type FieldWithFallback =
  | "lobbyInitialRenderedGamesCount"
  | "maxNumberOfRequestsPerBatchClient"
  | "maxNumberOfRequestsPerBatchServer"
  | "gameLoadingReportErrorDelaySeconds"
  | "timedBonusReconfigureDelaySeconds"
  | "initializeVideoAdsOnBootup";

type FieldOfText = "bigWinMultipliers" | "shopBoundaries" | "dailyBonusDelayEnabled";

/** Lists come as texts with commas, and these switches are on for the text "true" alone. */
type ApiApplicationSettings = Omit<ApplicationSettings, PlatformField | FieldWithFallback | FieldOfText> & {
  [Field in FieldWithFallback]?: ApplicationSettings[Field] | null;
} & {
  [Field in `${StorePlatform}${"LowestVersionAllowed" | "NewestVersionAvailable" | "ShouldShowAgeGate"}`]?: string;
} & {
  useHtmlFromZipOnAndroid?: string;
  useHtmlFromZipOnIos?: string;
  bigWinMultiplier?: string | null;
  shopBoundaries?: string | null;
  dailyBonusDelayEnabled?: string;
};

export interface ApiSettings extends Omit<SettingsRecord, "application"> {
  application: ApiApplicationSettings;
}

type CompleteSettings = { [Part in keyof SettingsRecord]: Complete<SettingsRecord[Part]> };

export const mapApiSettings = (settings: ApiSettings, platform?: Platform): CompleteSettings => ({
  application: mapApplicationSettings(settings.application, platform),
  userNameValidation: pluck(settings.userNameValidation, ["maxLength", "minLength", "regex"]),
  teamNameValidation: pluck(settings.teamNameValidation, ["maxLength", "minLength", "regex"]),
  teamMissions: pluck(settings.teamMissions, ["minLevel", "coadminKickCooldownPeriod"]),
  slotTour: pluck(settings.slotTour, ["maximumSpendableTicketSteps", "minimumUserLevel", "ticketCap"]),
  screenshotPinwall: pluck(settings.screenshotPinwall, ["maxScreenshotsPerUser"]),
  highroller: pluck(settings.highroller, [
    "level1SpinLimit",
    "level2SpinLimit",
    "level3SpinLimit",
    "legacyHighrollerGameIdMapping",
    "minimumUserLevel",
    "welcomeBundleIds",
    "applauseLevel1SpinLimit",
    "applauseLevel2SpinLimit",
    "applauseLevel3SpinLimit",
  ]),
});

const mapApplicationSettings = (
  application: ApiApplicationSettings,
  platform?: Platform,
): Complete<ApplicationSettings> => ({
  ...choosePlatformSettings(application, platform),
  ...pluck(application, [
    "googleLoginEnabled",
    "appleLoginEnabled",
    "facebookLoginEnabled",
    "friendLimit",
    "isEmailProfileRequiredForPurchase",
    "gameOutroPromotionDelay",
    "gameOutroPromotionInterval",
    "gameOutroMiscDelay",
    "gameOutroMiscInterval",
    "facebookPageId",
    "facebookUrl",
    "websiteUrl",
    "legalUrl",
    "privacyPolicyUrl",
    "helpUrl",
    "rateMeReminderLoginDays",
    "gameOutroVideoAdsMinGamingDays",
    "gameOutroVideoAdsPastDays",
    "errorSendActionsCount",
    "errorBlacklistRegExp",
    "sentryReplayErrorSampleRate",
    "loginDelayErrorReportingTimeoutMs",
    "isSorvakConnectionRequiredToPlay",
    "gameSessionReminderDuration",
    "tutorialLevelLimit",
    "userDeletionPeriodDays",
    "teamMissionsContributionBroadcastMedianMaxBetMultiplier",
    "teamLeagueLaunchEndAt",
    "teamLeagueLaunchPrizeUrl",
    "maxSkyscraperFeatures",
    "showUnsupportedGamesUntilIndex",
    "tessalineLogItemCount",
  ]),
  bigWinMultipliers: splitIntoNumberArray(application.bigWinMultiplier),
  shopBoundaries: splitIntoNumberArray(application.shopBoundaries),
  dailyBonusDelayEnabled: isOn(application.dailyBonusDelayEnabled),

  // A count of 0 makes no sense; a delay of 0 and a switch that is off do.
  lobbyInitialRenderedGamesCount:
    application.lobbyInitialRenderedGamesCount || INITIAL_RENDERED_GAMES_COUNT_FALLBACK,
  maxNumberOfRequestsPerBatchClient:
    application.maxNumberOfRequestsPerBatchClient || MAX_NUMBER_OF_SUB_REQUESTS_CLIENT,
  maxNumberOfRequestsPerBatchServer:
    application.maxNumberOfRequestsPerBatchServer || MAX_NUMBER_OF_SUB_REQUESTS_SERVER,
  gameLoadingReportErrorDelaySeconds:
    application.gameLoadingReportErrorDelaySeconds ?? GAME_LOADING_REPORT_ERROR_DELAY_SECONDS,
  timedBonusReconfigureDelaySeconds:
    application.timedBonusReconfigureDelaySeconds ?? TIMED_BONUS_RECONFIGURE_DELAY_SECONDS_FALLBACK,
  initializeVideoAdsOnBootup: application.initializeVideoAdsOnBootup ?? INITIALIZE_VIDEO_ADS_ON_BOOTUP,
});

function choosePlatformSettings(
  application: ApiApplicationSettings,
  platform?: Platform,
): Complete<Pick<ApplicationSettings, PlatformField>> {
  switch (platform) {
    case "android":
    case "ios":
    case "huawei":
      return {
        lowestVersionAllowed: application[`${platform}LowestVersionAllowed`],
        newestVersionAvailable: application[`${platform}NewestVersionAvailable`],
        shouldShowAgeGate: isOn(application[`${platform}ShouldShowAgeGate`]),
        // The switch for Android serves Huawei's phones too.
        useHtmlFromZip: isOn(
          platform === "ios" ? application.useHtmlFromZipOnIos : application.useHtmlFromZipOnAndroid,
        ),
      };
    default:
      return {
        lowestVersionAllowed: undefined,
        newestVersionAvailable: undefined,
        shouldShowAgeGate: platform === "development",
        useHtmlFromZip: false,
      };
  }
}

const isOn = (text: unknown) => text === "true";
