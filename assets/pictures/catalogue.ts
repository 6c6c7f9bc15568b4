// Every picture of the app by its name. A sheet or a component that names one that isn't here fails the build.

import { arcade } from "./families/arcade.tsx";
import { bonuses } from "./families/bonuses.tsx";
import { brand } from "./families/brand.tsx";
import { celebrations } from "./families/celebrations.tsx";
import { characters } from "./families/characters.tsx";
import { coins } from "./families/coins.tsx";
import { contests } from "./families/contests.tsx";
import { deals } from "./families/deals.tsx";
import { filmStrips } from "./families/film-strips.tsx";
import { flags } from "./families/flags.tsx";
import { gameCards } from "./families/game-cards.tsx";
import { highRollers } from "./families/high-rollers.tsx";
import { iconButtons } from "./families/icon-buttons.tsx";
import { indicators } from "./families/indicators.tsx";
import { items } from "./families/items.tsx";
import { jackpotSeries } from "./families/jackpot-series.tsx";
import { league } from "./families/league.tsx";
import { levelUps } from "./families/level-ups.tsx";
import { lobby } from "./families/lobby.tsx";
import { lobbyBadges } from "./families/lobby-badges.tsx";
import { lobbyPage } from "./families/lobby-page.tsx";
import { missionFilm } from "./families/mission-film.tsx";
import { nightScenes } from "./families/night-scenes.tsx";
import { patterns } from "./families/patterns.tsx";
import { piggyBank } from "./families/piggy-bank.tsx";
import { piggyBankFilm } from "./families/piggy-bank-film.tsx";
import { popupGrounds } from "./families/popup-grounds.tsx";
import { popupPictures } from "./families/popup-pictures.tsx";
import { rays } from "./families/rays.tsx";
import { scenes } from "./families/scenes.tsx";
import { settings } from "./families/settings.tsx";
import { signs } from "./families/signs.tsx";
import { slotConsole } from "./families/slot-console.tsx";
import { slotTours } from "./families/slot-tours.tsx";
import { stars } from "./families/stars.tsx";
import { teams } from "./families/teams.tsx";
import { textButtons } from "./families/text-buttons.tsx";
import { textIcons } from "./families/text-icons.tsx";
import { toggles } from "./families/toggles.tsx";
import { vipBadges } from "./families/vip-badges.tsx";
import type { Picture } from "./picture.ts";

/**
 * `satisfies` checks that every entry is a Picture and still keeps the exact keys, from which
 * PictureName is taken. Annotated as Record<string, Picture>, the names would widen to plain
 * strings. When two families use the same key, the later spread replaces the earlier picture
 * without an error, so names must differ across families.
 */
const families = {
  ...textButtons,
  ...iconButtons,
  ...toggles,
  ...signs,
  ...vipBadges,
  ...stars,
  ...coins,
  ...league,
  ...teams,
  ...flags,
  ...items,
  ...arcade,
  ...bonuses,
  ...indicators,
  ...lobbyBadges,
  ...textIcons,
  ...settings,
  ...popupGrounds,
  ...rays,
  ...patterns,
  ...characters,
  ...lobby,
  ...gameCards,
  ...highRollers,
  ...lobbyPage,
  ...popupPictures,
  ...contests,
  ...deals,
  ...piggyBank,
  ...piggyBankFilm,
  ...missionFilm,
  ...slotConsole,
  ...brand,
  ...jackpotSeries,
  ...filmStrips,
  ...celebrations,
  ...levelUps,
  ...slotTours,
  ...scenes,
  ...nightScenes,
} satisfies Record<string, Picture>;

/**
 * Follows the families by itself: a picture added to one of them becomes a valid name here, and a
 * removed one turns its typed uses into type errors.
 */
export type PictureName = keyof typeof families;

/**
 * The same object, not a copy, seen with one common value type, so that code can look up any name
 * without caring about the exact type of its entry.
 */
export const catalogue: Record<PictureName, Picture> = families;

/**
 * Asks for own keys, so that inherited names such as "toString" are refused, which `in` would
 * accept. After a true answer the compiler takes the string for a PictureName.
 */
export const isPictureName = (name: string): name is PictureName => Object.hasOwn(catalogue, name);

/**
 * Object.keys gives plain strings. The filter drops none of them, as each is an own key, but it
 * gives the list its type without a cast. Each call makes a new array.
 */
export const pictureNames = (): PictureName[] => Object.keys(catalogue).filter(isPictureName);
