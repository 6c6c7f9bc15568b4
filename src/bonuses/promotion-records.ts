/** What invites the player: announcements with their stories, bonus recipes, promotions, surveys, partner apps. */
import { type ApiImage, chooseImage } from "#core/api/api-images.ts";
import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import type { DisplayFactor } from "#core/system/system-records.ts";
import { type Complete, pluck } from "#core/utils/app-utils.ts";

/**
 * For recipes, mapApiBonusRecipe makes "popup" of each server type other than
 * "Announcement::Skyscraper".
 */
export type AnnouncementType = "popup" | "skyscraper";

export interface AnnouncementRecord {
  id: number;
  /** The lower one is offered first. */
  priority: number;
  firstLine?: string | null;
  secondLine?: string | null;
  buttonLabel?: string | null;
  message?: string | null;
  showCloseButton?: boolean;
  hideFooter?: boolean;
  imageUrl?: string | null;
  /** Where the button leads, and what it brings along. */
  target?: string | null;
  value?: string | null;
  /**
   * Worked out once, while mapping; it doesn't count down by itself. It is negative when the end
   * has passed, and Number.MAX_VALUE when there is none. With 60 here, 50 are left ten seconds
   * after loading.
   */
  secondsUntilOffline: number;
  /** Milliseconds on the server's clock. */
  loadedAt: number;
  /**
   * Missing if the server sent no story or one without overlays, so a story that is there has at
   * least one step.
   */
  story?: StoryRecord;
}

export interface StoryRecord {
  id: number;
  /**
   * In the order in which the server sent them, which is also the order of paging.
   */
  overlays: StoryOverlayRecord[];
}

export interface StoryOverlayRecord {
  /**
   * Has to be unique within a story: StoryPopup counts loaded pictures by this id and builds the
   * cache path from it.
   */
  id: number;
  /**
   * When it is empty or missing, StoryPopup writes its general OK text on the button.
   */
  buttonText?: string | null;
  maskUrl?: string | null;
  /**
   * StoryPopup doesn't wait for an overlay without a picture, but it still is a step of its own.
   */
  imageUrl?: string | null;
}

export interface BonusRecipeRecord {
  id: number;
  title?: string | null;
  description?: string | null;
  /**
   * Not part of the server's answer: mapApiBonusRecipe starts each recipe as "active".
   */
  state: "active" | "archived";
  story?: StoryRecord;
  announcement?: BonusRecipeAnnouncementRecord;
}

/** The announcement as the server sent it, tied to its recipe. */
export interface BonusRecipeAnnouncementRecord {
  /**
   * Copied from the id of the recipe around it, since the announcement comes nested and without
   * this field.
   */
  bonusRecipeId: number;
  type: AnnouncementType;
  imageUrl?: string | null;
  priority: number;
}

export const BonusPromotionType = {
  /** The bonus pays more credits. */
  CREDITS: "credits",
  /** The timed bonus comes sooner. */
  INTERVAL_REDUCTION: "interval_reduction",
} as const;
/**
 * The union of the values above, "credits" | "interval_reduction". It is derived from the object,
 * so a new entry there widens it too.
 */
export type BonusPromotionType = (typeof BonusPromotionType)[keyof typeof BonusPromotionType];

export interface BonusPromotionRecord {
  id: number;
  imageUrl?: string | null;
  key: string;
  state: string;
  priority: number;
  percentage: number;
  /** The bonus that it improves: "timed", "team_mission", "level_up" … */
  bonusType: string;
  type: BonusPromotionType;
}

export interface InAppSurveyRecord {
  id: number;
  surveyUrl: string;
  skyscraperImageUrl?: string | null;
}

export interface PartnerAppRecord {
  name: string;
  imageUrl?: string | null;
  externalId: string;
  id: number;
  linkUrl?: string | null;
  mobileOnly?: boolean;
  userLinked?: boolean;
}

export interface KeyedImageRecord {
  key: string;
  imageUrl?: string | null;
}

/**
 * The story as sent: in place of one imageUrl, each overlay has the sizes from which chooseImage
 * picks.
 */
export interface ApiStory {
  id: number;
  overlays: (Omit<StoryOverlayRecord, "imageUrl"> & ApiImage<"image">)[];
}

/** One without pictures is no story. */
export const mapApiStory = (
  story: ApiStory | null | undefined,
  factor?: DisplayFactor,
): StoryRecord | undefined =>
  story?.overlays.length
    ? {
        id: story.id,
        overlays: story.overlays.map((overlay) => ({
          ...pluck(overlay, ["id", "buttonText", "maskUrl"]),
          imageUrl: chooseImage(overlay, "image", factor),
        })),
      }
    : undefined;

export interface ApiAnnouncement
  extends Omit<AnnouncementRecord, "secondsUntilOffline" | "loadedAt" | "story"> {
  /**
   * Null, missing and empty all mean that the announcement has no end.
   */
  endingAt?: string | null;
  story?: ApiStory | null;
}

/** All announcements of one answer get the same `loadedAt`. */
export const mapApiAnnouncement = (
  announcement: ApiAnnouncement,
  loadedAt: number,
  factor?: DisplayFactor,
): Complete<AnnouncementRecord> => ({
  ...pluck(announcement, [
    "id",
    "priority",
    "firstLine",
    "secondLine",
    "buttonLabel",
    "message",
    "showCloseButton",
    "hideFooter",
    "imageUrl",
    "target",
    "value",
  ]),
  secondsUntilOffline: announcement.endingAt
    ? calculateSecondsUntil(announcement.endingAt)
    : Number.MAX_VALUE,
  loadedAt,
  story: mapApiStory(announcement.story, factor),
});

/**
 * Names just the fields that are used here. Others pass through the mapping as well, because it
 * spreads the whole recipe: credits of 500 are still there afterwards.
 */
export interface ApiBonusRecipe extends Pick<BonusRecipeRecord, "id" | "title" | "description"> {
  story?: ApiStory | null;
  /**
   * The type is a plain string here, as the server has its own names, such as
   * "Announcement::Banner".
   */
  announcement?: (Omit<BonusRecipeAnnouncementRecord, "bonusRecipeId" | "type"> & { type: string }) | null;
}

/** Keeps all that the server says of the recipe. */
export const mapApiBonusRecipe = (recipe: ApiBonusRecipe, factor?: DisplayFactor): BonusRecipeRecord => ({
  ...recipe,
  state: "active",
  story: mapApiStory(recipe.story, factor),
  announcement: recipe.announcement
    ? {
        ...recipe.announcement,
        bonusRecipeId: recipe.id,
        type: recipe.announcement.type === "Announcement::Skyscraper" ? "skyscraper" : "popup",
      }
    : undefined,
});

export type ApiBonusPromotion = Omit<BonusPromotionRecord, "imageUrl"> & ApiImage<"image">;

/**
 * Takes over the listed fields only, so a new field of the record has to be added to this list as
 * well.
 */
export const mapApiBonusPromotion = (
  promotion: ApiBonusPromotion,
  factor?: DisplayFactor,
): Complete<BonusPromotionRecord> => ({
  ...pluck(promotion, ["id", "key", "state", "priority", "percentage", "bonusType", "type"]),
  imageUrl: chooseImage(promotion, "image", factor),
});

export type ApiInAppSurvey = Omit<InAppSurveyRecord, "skyscraperImageUrl"> & ApiImage<"skyscraperImage">;

/**
 * The prefix "skyscraperImage" has to match the one in ApiInAppSurvey, for it tells chooseImage
 * which fields to read.
 */
export const mapApiInAppSurvey = (
  survey: ApiInAppSurvey,
  factor?: DisplayFactor,
): Complete<InAppSurveyRecord> => ({
  ...pluck(survey, ["id", "surveyUrl"]),
  skyscraperImageUrl: chooseImage(survey, "skyscraperImage", factor),
});

/**
 * The server nests name, picture and external id in a configuration; the record has them side by
 * side with the rest.
 */
export interface ApiPartnerApp extends Omit<PartnerAppRecord, "name" | "imageUrl" | "externalId"> {
  configuration: Pick<PartnerAppRecord, "name" | "imageUrl"> & { mirnExternalId: string };
}

/**
 * Flattens the app and renames one field: an id of 7 with a mirnExternalId of "x" in its
 * configuration becomes a record with id 7 and externalId "x".
 */
export const mapApiPartnerApp = ({ configuration, ...app }: ApiPartnerApp): Complete<PartnerAppRecord> => ({
  ...pluck(configuration, ["name", "imageUrl"]),
  externalId: configuration.mirnExternalId,
  ...pluck(app, ["id", "linkUrl", "mobileOnly", "userLinked"]),
});

export type ApiKeyedImage = Pick<KeyedImageRecord, "key"> & ApiImage<"image">;

/**
 * The key stays as it was sent; only the picture is chosen to fit the display factor.
 */
export const mapApiKeyedImage = (
  image: ApiKeyedImage,
  factor?: DisplayFactor,
): Complete<KeyedImageRecord> => ({
  key: image.key,
  imageUrl: chooseImage(image, "image", factor),
});
