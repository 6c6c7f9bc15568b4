/** What invites the player: announcements with their stories, bonus recipes, promotions, surveys, themes. */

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
  secondsUntilOffline: number;
  /** Milliseconds on the server's clock. */
  loadedAt: number;
  story?: StoryRecord;
}

export interface StoryRecord {
  id: number;
  overlays: StoryOverlayRecord[];
}

export interface StoryOverlayRecord {
  id: number;
  buttonText?: string | null;
  maskUrl?: string | null;
  imageUrl?: string | null;
}

export interface BonusRecipeRecord {
  id: number;
  state: "active" | "archived";
  story?: StoryRecord;
  announcement?: BonusRecipeAnnouncementRecord;
}

/** The announcement as the server sent it, tied to its recipe. */
export interface BonusRecipeAnnouncementRecord {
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

export interface UiThemeRecord {
  lobbyBackgroundImageUrl?: string | null;
}
