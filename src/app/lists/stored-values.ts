/** All that the features keep on the device: read back when the app starts, written when an action has changed it. */
import { isAction } from "@reduxjs/toolkit";
import { connectStorage } from "#accounts/connect/connect-storage.ts";
import { bonusPromotionsStorage } from "#bonuses/events/bonus-promotions-storage.ts";
import { partnerAppsStorage } from "#bonuses/partner-apps/partner-apps-storage.ts";
import { timedBonusStorage } from "#bonuses/timed/timed-bonus-storage.ts";
import { inboundStorage } from "#chrome/inbound/inbound-storage.ts";
import { tooltipsStorage } from "#chrome/tooltips/tooltips-storage.ts";
import { arcadeRoomStorage } from "#competitions/arcade-room/arcade-room-storage.ts";
import { slotToursStorage } from "#competitions/slot-tours/slot-tours-storage.ts";
import type { FeatureStorage, StorageStage } from "#core/storage/feature-storage.ts";
import type { AppMiddleware, AppThunk } from "#core/store/root-state.ts";
import { localGamesStorage } from "#device/local-games/local-games-storage.ts";
import { notificationsStorage } from "#device/notifications/notifications-storage.ts";
import { googleConsentsStorage } from "#device/tracking/google-consents-storage.ts";
import { videoAdsStorage } from "#device/video-ads/video-ads-storage.ts";
import { friendsStorage } from "#friends/friends-storage.ts";
import { screenshotsStorage } from "#friends/screenshots/screenshots-storage.ts";
import { gameOutroStorage } from "#game/outro/game-outro-storage.ts";
import { rateMeReminderStorage } from "#game/outro/rate-me-reminder-storage.ts";
import { uiGameStorage } from "#game/screens/ui-game-storage.ts";
import { gameStatisticsStorage } from "#game/session/game-statistics-storage.ts";
import { preferencesStorage } from "#game/session/preferences-storage.ts";
import { lobbyStorage } from "#lobby/lobby-storage.ts";
import { profileStorage } from "#profile/profile-storage.ts";
import { shopStorage } from "#shop/shop-storage.ts";
import { teamsStorage } from "#teams/teams-storage.ts";
import { highrollerStorage } from "#vip/highroller/highroller-storage.ts";
import { vipStorage } from "#vip/vip-storage.ts";

/**
 * The order here is the order in which features are restored within a stage, and in which they are
 * asked to persist after an action. A feature may leave out stages, or persist.
 */
const features: readonly FeatureStorage[] = [
  arcadeRoomStorage,
  bonusPromotionsStorage,
  connectStorage,
  friendsStorage,
  gameOutroStorage,
  gameStatisticsStorage,
  inboundStorage,
  highrollerStorage,
  lobbyStorage,
  googleConsentsStorage,
  localGamesStorage,
  notificationsStorage,
  partnerAppsStorage,
  preferencesStorage,
  profileStorage,
  rateMeReminderStorage,
  screenshotsStorage,
  shopStorage,
  slotToursStorage,
  teamsStorage,
  timedBonusStorage,
  tooltipsStorage,
  uiGameStorage,
  videoAdsStorage,
  vipStorage,
];

export const restoreStoredState =
  (stage: StorageStage): AppThunk =>
  (dispatch) => {
    // The stage's name is also the name of the property: for "afterLogin" this takes each
    // feature's afterLogin, and passes over features without one. Nothing is awaited, and an
    // exception from one restore would keep the later features from theirs.
    for (const { [stage]: restore } of features) if (restore) dispatch(restore);
  };

export const persistenceMiddleware: AppMiddleware =
  ({ getState }) =>
  (next) =>
  (action) => {
    // This has to come first: only after next have the reducers seen the action, so that getState
    // below gives the state with its changes.
    const result = next(action);
    // Thunks are functions and no actions, so they are passed over; what they dispatch comes
    // through here by itself. Each persist is called for each action, and has to tell from the
    // action and the state whether there is anything to write.
    if (isAction(action)) for (const feature of features) feature.persist?.(getState(), action);
    // Handed back unchanged, so that callers can still await what a dispatched thunk returns.
    return result;
  };
