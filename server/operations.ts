/** All that the server does for requests, joined from the features. */
import { accountOperations } from "./accounts.ts";
import { announcementOperations } from "./announcements.ts";
import { arcadeRoomOperations } from "./arcade-room-operations.ts";
import { avatarOperations } from "./avatars.ts";
import { bonusRecipeOperations } from "./bonus-recipes.ts";
import { bonusOperations } from "./bonuses.ts";
import { consentOperations } from "./consents.ts";
import { friendOperations } from "./friends.ts";
import { gameFeatureOperations } from "./game-features.ts";
import { gameSessionOperations } from "./game-sessions.ts";
import { slotOperations } from "./games/slot-rounds.ts";
import { gameOperations } from "./games.ts";
import { goodsOperations } from "./goods.ts";
import { highrollerOperations } from "./highroller.ts";
import { invitationOperations } from "./invitations.ts";
import { levelOperations } from "./levels.ts";
import { mysteryOperations } from "./mysteries.ts";
import { notificationOperations } from "./notifications.ts";
import { type Call, type Operations, refuse } from "./operation.ts";
import { partnerAppOperations } from "./partner-apps.ts";
import { paymentOperations } from "./payments.ts";
import { profileOperations } from "./profiles.ts";
import { promotionOperations } from "./promotions.ts";
import { purchaseLimitOperations } from "./purchase-limits.ts";
import { purchaseOperations } from "./purchases.ts";
import { screenshotOperations } from "./screenshots.ts";
import { settingsOperations } from "./settings.ts";
import { shopPromotionOperations } from "./shop-promotions.ts";
import { slotBattleOperations } from "./slot-battles.ts";
import { slotTourOperations } from "./slot-tours.ts";
import { spinOffOperations } from "./spin-offs.ts";
import { surveyOperations } from "./surveys.ts";
import { teamLeagueOperations } from "./team-league-operations.ts";
import { teamMissionOperations } from "./team-mission-operations.ts";
import { teamOperations } from "./team-operations.ts";
import { trackingOperations } from "./tracking.ts";
import { videoAdOperations } from "./video-ads.ts";
import { vipOperations } from "./vip.ts";
import { voucherOfferOperations } from "./voucher-offers.ts";
import { voucherOperations } from "./vouchers.ts";

const operations: Operations = {
  ...settingsOperations,
  ...accountOperations,
  ...consentOperations,
  ...profileOperations,
  ...notificationOperations,
  ...trackingOperations,
  ...avatarOperations,
  ...friendOperations,
  ...invitationOperations,
  ...teamOperations,
  ...teamMissionOperations,
  ...teamLeagueOperations,
  ...levelOperations,
  ...bonusOperations,
  ...bonusRecipeOperations,
  ...videoAdOperations,
  ...promotionOperations,
  ...voucherOperations,
  ...voucherOfferOperations,
  ...mysteryOperations,
  ...arcadeRoomOperations,
  ...slotTourOperations,
  ...announcementOperations,
  ...partnerAppOperations,
  ...goodsOperations,
  ...shopPromotionOperations,
  ...gameOperations,
  ...gameFeatureOperations,
  ...gameSessionOperations,
  ...slotOperations,
  ...slotBattleOperations,
  ...spinOffOperations,
  ...screenshotOperations,
  ...surveyOperations,
  ...vipOperations,
  ...highrollerOperations,
  ...purchaseOperations,
  ...paymentOperations,
  ...purchaseLimitOperations,
};

const routes = Object.entries(operations).map(([name, operate]) => ({
  pattern: new RegExp(`^${name.replace(/:(\w+)/g, "(?<$1>[^/]+)")}$`),
  operate,
}));

interface Request extends Omit<Call, "player" | "params"> {
  /** A method and a path, such as "GET v2/games/7". */
  name: string;
  token?: string;
}

export function operate({ name, token, ...given }: Request) {
  for (const { pattern, operate } of routes) {
    const match = pattern.exec(name);
    if (!match) continue;
    const params = Object.entries(match.groups ?? {}).map(([key, value]) => [key, decodeURIComponent(value)]);
    return operate({
      ...given,
      params: Object.fromEntries(params),
      get player() {
        return (
          given.world.players.findSession("authenticationToken", token)?.player ?? refuse(401, "unauthorized")
        );
      },
    });
  }
  console.warn(`The game server has no operation for ${name}`);
  refuse(404);
}
