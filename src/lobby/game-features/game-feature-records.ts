/** For a while, one game brings more experience or takes higher bets. */
import { type ApiImage, chooseImage } from "#core/api/api-images.ts";
import type { DisplayFactor } from "#core/system/system-records.ts";
import type { CountdownName } from "#core/time/countdown-registry.ts";
import { type Complete, pluck } from "#core/utils/app-utils.ts";

export interface GameFeatureRecord {
  id: number;
  gameId: number;
  state: string;
  /** Above 1 it is a boost. */
  xpFactor: number;
  maxbetFactor: number;
  priority: number;
  imageUrl?: string | null;
  /** The game moves up in the lobby. */
  bringToFront: boolean;
  useBigTile: boolean;
  /** The feature has a slide in the lobby's carousel. */
  withSkyscraper: boolean;
}

export type ApiGameFeature = Omit<GameFeatureRecord, "imageUrl"> & ApiImage<"image">;

export const mapApiGameFeature = (
  feature: ApiGameFeature,
  factor?: DisplayFactor,
): Complete<GameFeatureRecord> => ({
  ...pluck(feature, [
    "id",
    "gameId",
    "state",
    "xpFactor",
    "maxbetFactor",
    "priority",
    "bringToFront",
    "useBigTile",
    "withSkyscraper",
  ]),
  imageUrl: chooseImage(feature, "image", factor),
});

export type GameFeatureBadgeType = "XP" | "MAX_BET";

type Boosts = Pick<GameFeatureRecord, "xpFactor" | "maxbetFactor">;

export const getBadgeTypes = (boosts?: Partial<Boosts>): GameFeatureBadgeType[] => [
  ...((boosts?.xpFactor ?? 0) > 1 ? (["XP"] as const) : []),
  ...((boosts?.maxbetFactor ?? 0) > 1 ? (["MAX_BET"] as const) : []),
];

/** One countdown for each game, not for each feature. */
export const getCountdownKey = (feature?: { gameId?: number }): CountdownName =>
  `GAME_FEATURE_${feature?.gameId || -1}`;
