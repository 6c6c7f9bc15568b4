// The address of a picture for components that show one themselves. Looks show theirs in the sheet.

import type { PictureName } from "./catalogue.ts";

type Files = Partial<Record<PictureName, [standard: string, high: string]>>;

/**
 * Written `pictureUrl("character-group")` or, where the name depends on something, as a template. The build
 * reads the names and puts in the files that they can mean.
 */
export function pictureUrl(name: PictureName): string;
export function pictureUrl(files: Files, name: PictureName): string;
export function pictureUrl(first: PictureName | Files, name?: PictureName): string {
  if (typeof first === "string" || !name) {
    throw new Error("The pictures' build step has not seen this call");
  }
  const [standard = "", high = ""] = first[name] ?? [];
  const isDenseTablet = matchMedia(
    "(width >= 960px) and (height >= 550px) and (resolution >= 1.4dppx)",
  ).matches;
  return isDenseTablet ? high : standard;
}
