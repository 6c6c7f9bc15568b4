/** The house's other apps. To set out for one links it: nobody has to install it here. */
import type { partnerAppsApi } from "#bonuses/partner-apps/partner-apps-api.ts";
import { pageOf } from "../documents.ts";
import { type AnswerOf, type Operations, refuse } from "../operation.ts";

/** What each linked app adds to the daily bonus. */
export const MIRN_FACTOR = 0.05;

/**
 * Ids come from the position in this list: "Pizza Poker" gets 1, "Castle Cascade" 2. Players keep
 * these ids in `linkedAppIds`, so a new app belongs at the end; moving one would turn a player's
 * link into a link to another app. The default for `mobileOnly` stands before the spread, so an
 * app's own `true` wins.
 */
const apps = [
  { name: "Pizza Poker", icon: "pizza", hue: 210 },
  { name: "Castle Cascade", icon: "castle", hue: 30, mobileOnly: true },
  { name: "Koi Pond Bingo", icon: "tropical-fish", hue: 175 },
  { name: "Turbo Solitaire", icon: "racing-car", hue: 265, mobileOnly: true },
  { name: "Joker's Attic", icon: "joker", hue: 140 },
  { name: "Dice Farm", icon: "tractor", hue: 340, mobileOnly: true },
  { name: "Unicorn Rummy", icon: "unicorn", hue: 300 },
  { name: "Chess Café", icon: "chess-pawn", hue: 15, mobileOnly: true },
].map((app, index) => ({ mobileOnly: false, ...app, id: index + 1 }));

/** The icon or the page of an app; nothing for any other path. */
export async function partnerAppFileAt(pathname: string) {
  // "/partner-apps/2.webp" gives the id "2" and the type "webp". Any other path gives no id, and
  // `Number(undefined)` is NaN, which equals no app's id.
  const [, id, type] = /^\/partner-apps\/(\d+)\.(webp|html)$/.exec(pathname) ?? [];
  const app = apps.find((app) => app.id === Number(id));
  if (!app) return;
  if (type === "html") return pageOf(app.name, ["From now on this app and Quillora belong together."]);
  // Imported only here, so the drawing code isn't loaded until somebody asks for an icon.
  return (await import("../people/avatar-pictures.tsx")).drawEmblem(app.icon, app.hue);
}

export const partnerAppOperations: Operations = {
  "GET v2/partner_apps": ({ player, origin }): AnswerOf<typeof partnerAppsApi.fetchPartnerApps> => ({
    partnerApps: apps.map(({ id, name, icon, mobileOnly }) => ({
      id,
      mobileOnly,
      userLinked: player.linkedAppIds.includes(id),
      configuration: {
        name,
        imageUrl: `${origin}/partner-apps/${id}.webp`,
        mirnExternalId: `quivara-${icon}`,
      },
    })),
    mirnFactor: MIRN_FACTOR,
  }),

  "POST v2/mirn": ({ player }) => {
    player.user.mirnInitialized = true;
  },

  "POST v2/partner_apps/:appId/link"({
    player,
    params,
    origin,
  }): AnswerOf<typeof partnerAppsApi.fetchPartnerAppLink> {
    // The id is taken from the list rather than from the path, because `includes` compares
    // strictly and needs a number, not "2".
    const { id } = apps.find((app) => app.id === Number(params.appId)) ?? refuse(404);
    // A repeated request adds no second entry and still gets the link.
    if (!player.linkedAppIds.includes(id)) player.linkedAppIds.push(id);
    return { linkUrl: `${origin}/partner-apps/${id}.html` };
  },
};
