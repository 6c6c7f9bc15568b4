/** Games: their places in the lobby's list, their texts and pictures, their builds, the player's progress. */
import { type ApiImage, chooseImage } from "#core/api/api-images.ts";
import { UNLOCKABLE_GAME_LEVEL_THRESHOLD } from "#core/constants.ts";
import type { DisplayFactor } from "#core/system/system-records.ts";
import { type Complete, pluck } from "#core/utils/app-utils.ts";

/** The jackpot series whose games share one look. */
export const LINKED_SERIES_NAMES = ["prismVault", "emberVault", "runeVault", "harborVault"] as const;

export type LinkedSeriesName = (typeof LINKED_SERIES_NAMES)[number];

export interface GameListEntryRecord {
  gameId: number;
  launchDate: string;
  /** The level from which the game is open. */
  minLevelId: number;
  priority: number;
  gameUpdatedAt?: string | null;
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

/** "classic" games draw their own console, "branded" ones leave it to the app, "neon" ones lie between. */
export type GameUiType = "classic" | "branded" | "neon";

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

export interface ApiGameListEntry extends Omit<GameListEntryRecord, "tags"> {
  gameTags?: string[];
}

export const mapApiGameListEntry = (entry: ApiGameListEntry): Complete<GameListEntryRecord> => ({
  ...pluck(entry, ["gameId", "launchDate", "minLevelId", "priority", "gameUpdatedAt", "linkedSeriesName"]),
  tags: entry.gameTags,
});

type GamePicture =
  | "iconSquare"
  | "iconPortrait"
  | "loadingImage"
  | "loadingLeftImage"
  | "loadingRightImage"
  | "teaserLeftImage"
  | "teaserRightImage";

type GameFieldOfApp = "status" | "isMission" | "minLevelId" | "priority";
type GameFieldWithFallback = "title" | "slogan" | "tags" | "linkedSeriesName";

export interface ApiGame
  extends Omit<GameRecord, `${GamePicture}Url` | GameFieldOfApp | GameFieldWithFallback>,
    ApiImage<GamePicture> {
  title?: string | null;
  /** Stands in for a missing title. */
  name?: string | null;
  slogan?: string | null;
  tags?: string[] | null;
  linkedSeriesName?: string | null;
}

/** The list entry is missing for a game that isn't in the lobby's list, such as a mission's. */
export const mapApiGame = (
  game: ApiGame,
  factor: DisplayFactor | undefined,
  isMission: boolean,
  listEntry?: GameListEntryRecord,
): Complete<GameRecord> => ({
  ...pluck(game, [
    "id",
    "backgroundColor",
    "loadingLeftTitle",
    "loadingLeftText",
    "loadingRightTitle",
    "loadingRightText",
    "youtubeId",
    "hasHighrollerLevels",
    "identifier",
    "amount",
    "vipPoints",
    "currency",
    "trackingAttributes",
  ]),
  status: "active",
  isMission,
  title: game.title || game.name || "",
  slogan: game.slogan || "",
  minLevelId: listEntry?.minLevelId ?? 1,
  priority: listEntry?.priority ?? 1,
  tags: game.tags ?? [],
  linkedSeriesName: LINKED_SERIES_NAMES.find((name) => name === game.linkedSeriesName),
  // The square icon is only ever shown small.
  iconSquareUrl: game.iconSquare2xUrl,
  iconPortraitUrl: chooseImage(game, "iconPortrait", factor),
  loadingImageUrl: chooseImage(game, "loadingImage", factor),
  loadingLeftImageUrl: chooseImage(game, "loadingLeftImage", factor),
  loadingRightImageUrl: chooseImage(game, "loadingRightImage", factor),
  teaserLeftImageUrl: chooseImage(game, "teaserLeftImage", factor),
  teaserRightImageUrl: chooseImage(game, "teaserRightImage", factor),
});

export type ApiGameVersion = Omit<GameVersionRecord, "index" | "state">;

export const mapApiGameVersion = (version: ApiGameVersion, index: number): Complete<GameVersionRecord> => ({
  ...pluck(version, [
    "id",
    "gameLaunchParameters",
    "revisionNumber",
    "slotClientVersion",
    "supplier",
    "uiType",
    "bigWinAnimation",
    "noMaxBetWarning",
  ]),
  buildUrl: version.buildUrl.trim(),
  index,
  state: "active",
});

/** The others have to be bought. */
export const isUnlockableByLevel = ({ minLevelId }: Pick<GameRecord, "minLevelId">) =>
  minLevelId < UNLOCKABLE_GAME_LEVEL_THRESHOLD;

export interface ApiUserGame extends Omit<UserGameRecord, "result"> {
  result?: number | null;
}

/** No result is something else than an empty one, which counts as 0. */
export const mapApiUserGame = ({ result, ...userGame }: ApiUserGame): UserGameRecord =>
  result === undefined ? userGame : { ...userGame, result: result ?? 0 };
