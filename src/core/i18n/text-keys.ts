/** What the compiler knows of the texts: their keys, what fills them, and which hold markup. */
import type english from "#assets/texts/en.json";

type English = typeof english;

export type TextKey = keyof English;

type KeyWithout<Sign extends string> = {
  [Key in TextKey]: English[Key] extends `${string}${Sign}${string}` ? never : Key;
}[TextKey];

/** Texts of words and placeholders only. The others need `Markup`. */
export type UnmarkedTextKey = KeyWithout<"<" | "&nbsp;" | "{{/">;

/** Texts that nothing has to be filled into. */
export type CompleteTextKey = KeyWithout<"{{">;

/** Texts of words alone: whoever has the key needs nothing else to show one. */
export type PlainTextKey = KeyWithout<"<" | "&nbsp;" | "{{">;

export type TextValues = Record<string, string | number>;

/** The names in double braces: "a" of a placeholder; "b" and "/b" of a span. */
type MarkerOf<Text> = Text extends `${string}{{${infer Name}}}${infer Rest}` ? Name | MarkerOf<Rest> : never;
type SpanOf<Marker> = Marker extends `/${infer Name}` ? Name : never;

export type SpanName<Key extends TextKey> = SpanOf<MarkerOf<English[Key]>>;
export type PlaceholderName<Key extends TextKey> = Exclude<
  MarkerOf<English[Key]>,
  SpanName<Key> | `/${string}`
>;

/** True for a key that is known only when the app runs; what it needs can't be checked before. */
export type IsAnyKey<Key extends TextKey> = [UnmarkedTextKey] extends [Key] ? true : false;

/** The last argument of `t`: a value for each placeholder, and nothing for a text that has none. */
export type ValuesOf<Key extends TextKey> =
  IsAnyKey<Key> extends true
    ? [values?: TextValues]
    : [PlaceholderName<Key>] extends [never]
      ? []
      : [values: Record<PlaceholderName<Key>, string | number>];
