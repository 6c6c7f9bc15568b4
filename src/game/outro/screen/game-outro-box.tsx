/*
 * Picks the box that the outro shows. A table maps the box types to components, and GameOutroBox
 * renders the one for the given type with the gameId as its only prop. Whatever else a box needs,
 * it has to read from the store itself.
 */
import type { ComponentType } from "react";
import type { GameOutroBoxType } from "../game-outro-records.ts";
import { ArcadeRoomBox } from "./arcade-room-box.tsx";
import { GameUnlockedBox } from "./game-unlocked-box.tsx";
import { LoginBox } from "./login-box.tsx";
import { NotificationBox, NotificationDailyBox } from "./notification-boxes.tsx";
import { NotificationTutorialBox } from "./notification-tutorial-box.tsx";
import { PromotionBox } from "./promotion-box.tsx";
import { RateMeReminderBox } from "./rate-me-reminder-box.tsx";
import { TeamSuggestionBox } from "./team-suggestion-box.tsx";
import { VideoAdsBox } from "./video-ads-box.tsx";

export interface OutroBoxProps {
  /** The game that the player comes from. */
  gameId: number;
}

/**
 * The Record keeps the table complete: a new GameOutroBoxType doesn't compile until it has a box
 * here.
 */
const boxes: Readonly<Record<GameOutroBoxType, ComponentType<OutroBoxProps>>> = {
  ARCADE_ROOM: ArcadeRoomBox,
  LOGIN: LoginBox,
  NOTIFICATION: NotificationBox,
  NOTIFICATION_DAILY: NotificationDailyBox,
  NOTIFICATION_TUTORIAL: NotificationTutorialBox,
  RATE_ME_REMINDER: RateMeReminderBox,
  SHOP_PROMOTION: PromotionBox,
  TEAM_SUGGESTION: TeamSuggestionBox,
  UNLOCKED_GAME: GameUnlockedBox,
  VIDEO_ADS: VideoAdsBox,
};

/** One good reason to stay. */
export function GameOutroBox({ gameId, boxType }: OutroBoxProps & { boxType?: GameOutroBoxType }) {
  // Without a boxType this is undefined and nothing is rendered.
  const Box = boxType && boxes[boxType];
  return Box && <Box gameId={gameId} />;
}
