/** Games: their places in the lobby's list, their texts and pictures, their builds, the player's progress. */

/** The jackpot series whose games share one look. */
export const LINKED_SERIES_NAMES = ["prismVault", "emberVault", "runeVault", "harborVault"] as const;

export type LinkedSeriesName = (typeof LINKED_SERIES_NAMES)[number];

export interface GameListEntryRecord {
  gameId: number;
  launchDate: string;
  /** The level from which the game is open. */
  minLevelId: number;
  priority: number;
  gameUpdatedAt?: string;
  tags?: string[];
  linkedSeriesName?: string | null;
}

export interface GameRecord {
  id: number;
  status: string;
  isMission: boolean;
  title: string;
  slogan: string;
  backgroundColor?: string | null;
  loadingLeftTitle?: string | null;
  loadingLeftText?: string | null;
  loadingRightTitle?: string | null;
  loadingRightText?: string | null;
  youtubeId?: string | null;
  minLevelId: number;
  hasHighrollerLevels?: boolean;
  iconSquareUrl?: string | null;
  iconPortraitUrl?: string | null;
  loadingImageUrl?: string | null;
  loadingLeftImageUrl?: string | null;
  loadingRightImageUrl?: string | null;
  teaserLeftImageUrl?: string | null;
  teaserRightImageUrl?: string | null;
  tags: string[];
  linkedSeriesName?: LinkedSeriesName;
  priority: number;
  /** From here on: the offer of a game that can be bought. */
  identifier?: string | null;
  amount?: number | null;
  vipPoints?: number | null;
  currency?: string | null;
  trackingAttributes?: Record<string, unknown> | null;
}

export type Supplier = "brassmoor" | "tessaline_play" | "ostrevo";

/** "classic" games leave the console to the app, "branded" ones draw their own. */
export type GameUiType = "classic" | "branded";

/** One build of a game. */
export interface GameVersionRecord {
  id: number;
  buildUrl: string;
  gameLaunchParameters?: Record<string, unknown> | null;
  revisionNumber?: number | string | null;
  slotClientVersion?: string | null;
  supplier: Supplier;
  uiType: GameUiType;
  bigWinAnimation?: boolean;
  noMaxBetWarning?: boolean;
  /** The build's place in the server's list, from 0. */
  index: number;
  state: string;
}

/** How far the player has come in a game. */
export interface UserGameRecord {
  gameId: number;
  /** "permanently": open for good, whatever the player's level. */
  unlocked?: string | null;
  /** 0 for none. */
  highrollerLevel?: number;
  /** Points towards the next high-roller level. */
  result?: number;
}
