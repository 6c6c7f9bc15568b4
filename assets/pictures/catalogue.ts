// Every picture of the app by its name. A sheet or a component that names one that isn't here fails the build.

import { iconButtons } from "./families/icon-buttons.tsx";
import { signs } from "./families/signs.tsx";
import { textButtons } from "./families/text-buttons.tsx";
import { toggles } from "./families/toggles.tsx";
import type { Picture } from "./picture.ts";

const families = { ...textButtons, ...iconButtons, ...toggles, ...signs } satisfies Record<string, Picture>;

export type PictureName = keyof typeof families;

export const catalogue: Record<PictureName, Picture> = families;

export const isPictureName = (name: string): name is PictureName => Object.hasOwn(catalogue, name);

export const pictureNames = (): PictureName[] => Object.keys(catalogue).filter(isPictureName);
