/** What the game server tunes: limits, switches and links that the whole app reads. */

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
