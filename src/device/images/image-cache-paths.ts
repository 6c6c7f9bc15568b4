/** Where the server's pictures are kept. `replaceToken` fills in whose picture it is. */
export const ImageCachePaths = {
  ARCADE_ROOM_SKYSCRAPER_IMAGE: "arcade-rooms/{{arcadeRoomId}}",
  BONUS_PROMOTIONS_IMAGE: "bonus-promotions/{{bonusPromotionId}}",
  GAME_FEATURE_IMAGE: "game-features/{{gameId}}",
  GAME_ICON: "game-icons/{{gameId}}",
  GAME_LOADING_IMAGE: "game-loading/{{gameId}}",
  GAME_PORTRAIT_ICON: "game-portraits/{{gameId}}",
  PROMOTION_LOGO_BACKGROUND_IMAGE: "promotion-logo",
  SKYSCRAPER_IMAGE: "skyscrapers/{{slide}}",
  SLOT_TOUR_ICON: "slot-tours/{{tourId}}",
  SLOT_TOUR_INTERFACE_BOTTOM_IMAGE: "slot-tour-interface-bottom",
  SLOT_TOUR_LOGO_IMAGE: "slot-tour-logo",
  SLOT_TOUR_MAP_BACKGROUND_IMAGE: "slot-tour-map-background",
  SLOT_TOUR_MAP_IMAGE: "slot-tour-map",
  SPIN_OFF_BACKGROUND_IMAGE: "spin-off-background",
  STORY_OVERLAY_IMAGE: "stories/{{overlayId}}",
  TEAM_AVATAR_IMAGE: "team-avatars/{{avatarUrl}}",
} as const;
