/** The app's own numbers and names: what the server's settings don't tune, and what stands in when they are silent. */

/** The locale that the app speaks when it can't speak the device's. */
export const LOCALE = "en-US";

/** Stands between two texts that are shown as one line. */
export const SPACE = " ";

/** Ids of elements that others look up on the page. */
export const ELEMENT_IDS = {
  "POPUPS.PLAYER_PROFILE.LEGENDARY_BADGE": "player-profile-legendary-badge",
} as const;

// Stand-ins for settings that the server may leave out.
export const INITIAL_RENDERED_GAMES_COUNT_FALLBACK = 20;
export const MAX_NUMBER_OF_SUB_REQUESTS_CLIENT = 10;
export const MAX_NUMBER_OF_SUB_REQUESTS_SERVER = 50;
export const GAME_LOADING_REPORT_ERROR_DELAY_SECONDS = 60;
export const TIMED_BONUS_RECONFIGURE_DELAY_SECONDS_FALLBACK = 5;
export const INITIALIZE_VIDEO_ADS_ON_BOOTUP = false;
/** Game outros without a promotion box, then without another box, before one may show. */
export const GAME_OUTRO_PROMOTION_DELAY = 3;
export const GAME_OUTRO_MISC_DELAY = 2;
export const GAME_OUTRO_MISC_INTERVAL = 4;
/** Minutes in which a game that the player was thrown out of is offered again. */
export const TIME_TO_SHOW_OPEN_GAME_SESSION = 30;

// Quick switches back and forth reach the server as one request.
export const SUBSCRIPTION_SERVER_UPDATE_DELAY_MS = 3000;
export const TEAM_VISIBILITY_UPDATE_DELAY_MS = 3000;

/** The provider's overlay is on screen before its own window covers it. */
export const CONNECT_START_DELAY_MS = 500;

// Lobby
/** Slides of the carousel, announcements and all others together. */
export const MAX_ALLOWED_SKYSCRAPER_ANNOUNCEMENTS = 8;
export const MAX_SEARCH_LENGTH = 30;
export const GAME_SEARCH_DISPLAY_PAGE_SIZE = 10;
/** The list of games that only testers get. */
export const TEST_GAME_LIST_ID = 2;

// Games
/** Where a game's level stands at this value, no level opens it: it has to be bought. */
export const UNLOCKABLE_GAME_LEVEL_THRESHOLD = 123_456_789;
/** A session whose last spin is younger goes on without asking the server. */
export const RESUMABLE_GAME_SESSION_DURATION = 5 * 60_000;
export const GAME_LAST_ACTION_SAVE_INTERVAL_MS = 30_000;
export const NUMBER_OF_LAST_PLAYED_GAMES_TO_SAVE = 10;
export const HIGHROLLER_LEVELS = [1, 2, 3] as const;
export const MAX_HIGHROLLER_LEVEL = 3;
export const MIN_LEVEL_FOR_HIGHEST_WIN_NOTIFICATION = 10;
/** Days of play in a row before the player is asked to rate the app. */
export const RATE_ME_REMINDER_DAYS_STREAK = 5;
/** The last level at which the way to notifications is explained. */
export const TUTORIAL_LEVEL_LIMIT = 10;

// Players, friends and shop
/** From this level on guests are reminded with each new one that they can register. */
export const HINT_LEVEL = 30;
/** From this level on guests have to register before they play. */
export const FORCE_LEVEL = 50;
export const NUMBER_OF_RENDERED_BIGGEST_WINS = 3;
export const FRIENDS_PER_LINE_COUNT = 6;
export const MAX_COINPACK_IMAGE_STEP = 7;
export const VIP_DAYS_UNTIL_DOWNGRADE_WARNING = 7;

// Slot tours
export const MIN_TOUR_COST = 5;
/** The map has no layout for more. */
export const MAX_NUMBER_OF_TOUR_GOALS = 5;
