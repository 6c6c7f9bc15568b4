/** Everything the app asks of the game server: the general operations, and those of the features. */
import { loginApi } from "#accounts/connect/login-api.ts";
import { consentsApi } from "#accounts/consents/consents-api.ts";
import { purchaseLimitsApi } from "#accounts/settings/purchase-limits-api.ts";
import { announcementsApi } from "#bonuses/announcements/announcements-api.ts";
import { bonusesApi } from "#bonuses/bonuses-api.ts";
import { bonusPromotionsApi } from "#bonuses/events/bonus-promotions-api.ts";
import { mysteriesApi } from "#bonuses/mysteries/mysteries-api.ts";
import { partnerAppsApi } from "#bonuses/partner-apps/partner-apps-api.ts";
import { inAppSurveysApi } from "#bonuses/surveys/in-app-surveys-api.ts";
import { arcadeRoomApi } from "#competitions/arcade-room/arcade-room-api.ts";
import { slotBattleApi } from "#competitions/slot-battle/slot-battle-api.ts";
import { slotToursApi } from "#competitions/slot-tours/slot-tours-api.ts";
import { spinOffApi } from "#competitions/spin-off/spin-off-api.ts";
import { localeApi } from "#core/i18n/locale-api.ts";
import { settingsApi } from "#core/settings/settings-api.ts";
import { notificationsApi } from "#device/notifications/notifications-api.ts";
import { trackingApi } from "#device/tracking/tracking-api.ts";
import { videoAdsApi } from "#device/video-ads/video-ads-api.ts";
import { friendsApi } from "#friends/friends-api.ts";
import { screenshotsApi } from "#friends/screenshots/screenshots-api.ts";
import { betStepsApi } from "#game/bridge/bet-steps-api.ts";
import { gameSessionApi } from "#game/session/game-session-api.ts";
import { lobbyApi } from "#lobby/state/lobby-api.ts";
import { avatarsApi } from "#profile/avatars/avatars-api.ts";
import { profileApi } from "#profile/profile-api.ts";
import { paymentsApi } from "#shop/browser-payment/payments-api.ts";
import { purchasesApi } from "#shop/purchase/purchases-api.ts";
import { shopApi } from "#shop/shop-api.ts";
import { teamLeagueApi } from "#teams/league/team-league-api.ts";
import { teamMissionApi } from "#teams/missions/team-mission-api.ts";
import { teamsApi } from "#teams/teams-api.ts";
import { highrollerApi } from "#vip/highroller/highroller-api.ts";
import { vipApi } from "#vip/vip-api.ts";
import {
  apiEvents,
  returnCachedResponseIfAvailable,
  sendRequest,
  setAuthenticationToken,
  setDeviceIdentifier,
} from "./request.ts";
import { calculateSecondsUntil, getServerDate } from "./server-clock.ts";

/**
 * One flat object, put together when the module loads. Names have to be unique across all the
 * features: of two operations with the same name the later spread wins, and TypeScript doesn't
 * report it. The general operations stand first, so a feature could replace them as well. Tests
 * can swap a method here with vi.spyOn, but that reaches only callers that go through this object.
 * For example, fetchSpinOffs uses the sendRequest it has imported itself, so a replaced
 * ApiClient.sendRequest would not affect it.
 */
export const ApiClient = {
  on: apiEvents.on,
  sendRequest,
  returnCachedResponseIfAvailable,
  setDeviceIdentifier,
  setAuthenticationToken,
  getServerDate,
  calculateSecondsUntil,
  ...settingsApi,
  ...localeApi,
  ...loginApi,
  ...consentsApi,
  ...purchaseLimitsApi,
  ...notificationsApi,
  ...trackingApi,
  ...videoAdsApi,
  ...profileApi,
  ...avatarsApi,
  ...friendsApi,
  ...lobbyApi,
  ...betStepsApi,
  ...gameSessionApi,
  ...screenshotsApi,
  ...shopApi,
  ...purchasesApi,
  ...paymentsApi,
  ...slotToursApi,
  ...slotBattleApi,
  ...spinOffApi,
  ...bonusesApi,
  ...bonusPromotionsApi,
  ...announcementsApi,
  ...partnerAppsApi,
  ...inAppSurveysApi,
  ...mysteriesApi,
  ...teamLeagueApi,
  ...teamMissionApi,
  ...teamsApi,
  ...arcadeRoomApi,
  ...vipApi,
  ...highrollerApi,
};
