/** For some hours the shop celebrates: it has a theme, and each coin pack holds more. */
import type { shopApi } from "#shop/shop-api.ts";
import { AvailabilityTarget } from "#shop/shop-records.ts";
import type { PicturedGame } from "../lobby/game-catalogue.ts";
import { type AnswerOf, type Operations, refuse } from "../operation.ts";
import { createTurns } from "../turns.ts";

/**
 * How long a theme lasts when it comes in its turn; `startTheme` takes its own length in seconds.
 */
const HOURS = 6;

export interface ShopTheme extends PicturedGame {
  /**
   * Has to be unique, since `startTheme` takes the first theme that matches. The `id` serves for
   * the addresses of the pictures instead.
   */
  key: string;
  /** What the packs hold more of. */
  type: "credits" | "tickets" | "vip_points";
  /** Dark enough for white text. */
  colour: string;
}

export const shopThemes: readonly ShopTheme[] = [
  {
    id: 1,
    key: "golden_autumn",
    type: "credits",
    colour: "#5a2410",
    title: "Golden Harvest",
    place: "meadow",
    hue: 35,
    cast: "money-bag coin sunflower",
  },
  {
    id: 2,
    key: "ticket_fair",
    type: "tickets",
    colour: "#3b1160",
    title: "Ticket Fair",
    place: "fair",
    hue: 285,
    cast: "admission-tickets balloon ferris-wheel",
  },
  {
    id: 3,
    key: "royal_days",
    type: "vip_points",
    colour: "#0f2b63",
    title: "Royal Days",
    place: "hall",
    hue: 215,
    cast: "crown gem-stone ring",
  },
];

export function createShopPromotions(comeByThemselves: () => boolean) {
  // The ids start well below the 5,000,000 of the deals for all, which leaves room for two million
  // turns before the two ranges could meet.
  const turns = createTurns({
    offers: shopThemes,
    hours: HOURS,
    targetType: AvailabilityTarget.SHOP_PROMOTION,
    firstAvailabilityId: 3_000_000,
    comeByThemselves,
  });
  return {
    ...turns,
    // An unknown key is refused while the arguments are worked out, before `turns.start` is
    // called, so the present theme stays untouched. Without `seconds` the theme gets one hour.
    startTheme: (key: string, seconds = 3600) =>
      turns.start(shopThemes.find((theme) => theme.key === key) ?? refuse(404), seconds),
  };
}

export const shopPromotionOperations: Operations = {
  "GET v2/shop_promotions/current"({ world, player, origin }): AnswerOf<typeof shopApi.fetchShopPromotion> {
    const [turn] = world.shopPromotions.currentFor(player);
    // Both are null together: the app gets no theme without its end, and no end without a theme.
    if (!turn) return { shopPromotion: null, availability: null };
    // This `id` is that of the theme and names the folder of its pictures. The answer carries
    // `turn.id`, so the same theme has another id when it returns.
    const { id, key, type, colour } = turn.offer;
    const picture = (name: string) => {
      const address = `${origin}/pictures/themes/${id}/${name}`;
      return { x2: `${address}@2x.webp`, x4: `${address}@4x.webp` };
    };
    return {
      shopPromotion: {
        id: turn.id,
        key,
        type,
        shopBackgroundColor: colour,
        shopBackgroundImageUrlVersions: picture("shop"),
        boxBackgroundImageUrlVersions: picture("shop"),
        logoBackgroundImageUrlVersions: picture("emblem"),
        shopBackgroundLogoImageUrlVersions: picture("logo"),
      },
      availability: { endingAt: new Date(turn.endingAt).toISOString() },
    };
  },
};
