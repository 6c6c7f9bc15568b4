/** All that the server does for requests, joined from the features. */
import { accountOperations } from "./accounts/accounts.ts";
import { consentOperations } from "./accounts/consents.ts";
import { notificationOperations } from "./accounts/notifications.ts";
import { trackingOperations } from "./accounts/tracking.ts";
import { bonusRecipeOperations } from "./bonuses/bonus-recipes.ts";
import { bonusOperations } from "./bonuses/bonuses.ts";
import { surveyOperations } from "./bonuses/surveys.ts";
import { videoAdOperations } from "./bonuses/video-ads.ts";
import { arcadeRoomOperations } from "./competitions/arcade-room-operations.ts";
import { slotBattleOperations } from "./competitions/slot-battles.ts";
import { slotTourOperations } from "./competitions/slot-tours.ts";
import { spinOffOperations } from "./competitions/spin-offs.ts";
import { slotOperations } from "./games/slot-rounds.ts";
import { announcementOperations } from "./lobby/announcements.ts";
import { gameFeatureOperations } from "./lobby/game-features.ts";
import { gameSessionOperations } from "./lobby/game-sessions.ts";
import { gameOperations } from "./lobby/games.ts";
import { highrollerOperations } from "./lobby/highroller.ts";
import { mysteryOperations } from "./lobby/mysteries.ts";
import { partnerAppOperations } from "./lobby/partner-apps.ts";
import { promotionOperations } from "./lobby/promotions.ts";
import { type Call, type Operations, refuse } from "./operation.ts";
import { avatarOperations } from "./people/avatars.ts";
import { friendOperations } from "./people/friends.ts";
import { invitationOperations } from "./people/invitations.ts";
import { levelOperations } from "./people/levels.ts";
import { profileOperations } from "./people/profiles.ts";
import { screenshotOperations } from "./people/screenshots.ts";
import { settingsOperations } from "./settings.ts";
import { goodsOperations } from "./shop/goods.ts";
import { paymentOperations } from "./shop/payments.ts";
import { purchaseLimitOperations } from "./shop/purchase-limits.ts";
import { purchaseOperations } from "./shop/purchases.ts";
import { shopPromotionOperations } from "./shop/shop-promotions.ts";
import { vipOperations } from "./shop/vip.ts";
import { voucherOfferOperations } from "./shop/voucher-offers.ts";
import { voucherOperations } from "./shop/vouchers.ts";
import { teamLeagueOperations } from "./teams/team-league-operations.ts";
import { teamMissionOperations } from "./teams/team-mission-operations.ts";
import { teamOperations } from "./teams/team-operations.ts";

/**
 * Each feature brings a table from method and path to a function, and here they become one.
 * `routes` turns its keys into patterns once, when the module loads, and `operate` tries them in
 * this order for each request. It hands the first match a `Call` with the values from the path and
 * a player who is looked up only when needed. If two features use the very same key, the later
 * spread silently replaces the earlier function.
 */
export const operations: Operations = {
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

/**
 * "GET v2/games/:gameId" becomes `^GET v2/games/(?<gameId>[^/]+)$`, which fits "GET v2/games/7"
 * but not "GET v2/games/7/sessions". The rest of a key goes into the pattern unescaped, so
 * characters with a meaning there would not stand for themselves. A name may occur only once in a
 * path, as a repeated group makes the expression invalid and loading fails.
 */
const routes = Object.entries(operations).map(([name, operate]) => ({
  pattern: new RegExp(`^${name.replace(/:(\w+)/g, "(?<$1>[^/]+)")}$`),
  operate,
}));

/**
 * What the caller supplies; `operate` adds the player and the params itself.
 */
interface Request extends Omit<Call, "player" | "params"> {
  /** A method and a path, such as "GET v2/games/7". */
  name: string;
}

/**
 * Returns whatever the operation returns, which may be a promise. Refusals are thrown, so the
 * caller has to catch them.
 */
export function operate({ name, ...given }: Request) {
  for (const { pattern, operate } of routes) {
    const match = pattern.exec(name);
    if (!match) continue;
    // Decoded only after matching, so an encoded slash stays within its part: "a%2Fb" fits one
    // placeholder and arrives as "a/b". All values are strings, which is why operations turn ids
    // into numbers.
    const params = Object.entries(match.groups ?? {}).map(([key, value]) => [key, decodeURIComponent(value)]);
    return operate({
      ...given,
      params: Object.fromEntries(params),
      // A getter, so that operations which never read the player also work without a login. Those
      // that take `player` apart in their parameter list read it at once and are refused with 401
      // before their first line runs. Each further read searches for the session again.
      get player() {
        return (
          given.world.players.findSession("authenticationToken", given.token)?.player ??
          refuse(401, "unauthorized")
        );
      },
    });
  }
  // Reached only when no pattern fits, unlike a 404 that an operation gives for an unknown id.
  console.warn(`The game server has no operation for ${name}`);
  refuse(404);
}
