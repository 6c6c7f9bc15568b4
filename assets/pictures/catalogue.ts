// Every picture of the app by its name. A sheet or a component that names one that isn't here fails the build.

import { textButtons } from "./families/text-buttons.tsx";
import type { Picture } from "./picture.ts";

const families = { ...textButtons } satisfies Record<string, Picture>;

export type PictureName = keyof typeof families;

export const catalogue: Record<PictureName, Picture> = families;

export const isPictureName = (name: string): name is PictureName => Object.hasOwn(catalogue, name);

export const pictureNames = (): PictureName[] => Object.keys(catalogue).filter(isPictureName);
