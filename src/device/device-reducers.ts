/*
 * Gathers the reducers of six device features in one object, a key for each, so that they can be
 * handed on together. It holds no state; changes happen inside the imported reducers.
 */
import { localGameReducer } from "./local-games/local-game-state.ts";
import { notificationsReducer } from "./notifications/notifications-state.ts";
import { analyticsReducer } from "./tracking/analytics-state.ts";
import { appleTrackingReducer } from "./tracking/apple-tracking-state.ts";
import { googleConsentsReducer } from "./tracking/google-consents-state.ts";
import { videoAdsReducer } from "./video-ads/video-ads-state.ts";

export const deviceReducers = {
  analytics: analyticsReducer,
  appleTracking: appleTrackingReducer,
  googleConsents: googleConsentsReducer,
  localGame: localGameReducer,
  notifications: notificationsReducer,
  videoAds: videoAdsReducer,
};
