/** Looks inside what a game posts, whichever language it speaks. */
import { isRecord, isText, lookUp, type Shape } from "#core/utils/shapes.ts";

/** Nothing for what isn't JSON text. A field that is null is as good as left out. */
export function parseMessage(data: unknown): unknown {
  try {
    return isText(data) ? JSON.parse(data, (_, value) => value ?? undefined) : undefined;
  } catch {
    return undefined;
  }
}

/** Messages of several kinds: the tag is the field in which each one names its own. */
export type Tagged<Tag extends string, Kinds> = {
  [Kind in keyof Kinds]: { [Key in Tag]: Kind } & Kinds[Kind];
}[keyof Kinds];

export const isTagged =
  <Tag extends string, Kinds>(
    tag: Tag,
    shapes: { readonly [Kind in keyof Kinds]: Shape<Kinds[Kind]> },
  ): Shape<Tagged<Tag, Kinds>> =>
  (value): value is Tagged<Tag, Kinds> =>
    isRecord(value) && (lookUp<Shape<Kinds[keyof Kinds]>>(shapes, value[tag])?.(value) ?? false);
