// Every picture of the app by its name. A sheet or a component that names one that isn't here fails the build.

import { coins } from "./families/coins.tsx";
import { iconButtons } from "./families/icon-buttons.tsx";
import { indicators } from "./families/indicators.tsx";
import { items } from "./families/items.tsx";
import { league } from "./families/league.tsx";
import { lobbyBadges } from "./families/lobby-badges.tsx";
import { signs } from "./families/signs.tsx";
import { stars } from "./families/stars.tsx";
import { textButtons } from "./families/text-buttons.tsx";
import { textIcons } from "./families/text-icons.tsx";
import { toggles } from "./families/toggles.tsx";
import { vipBadges } from "./families/vip-badges.tsx";
import type { Picture } from "./picture.ts";

const families = {
  ...textButtons,
  ...iconButtons,
  ...toggles,
  ...signs,
  ...vipBadges,
  ...stars,
  ...coins,
  ...league,
  ...items,
  ...indicators,
  ...lobbyBadges,
  ...textIcons,
} satisfies Record<string, Picture>;

export type PictureName = keyof typeof families;

export const catalogue: Record<PictureName, Picture> = families;

export const isPictureName = (name: string): name is PictureName => Object.hasOwn(catalogue, name);

export const pictureNames = (): PictureName[] => Object.keys(catalogue).filter(isPictureName);
