/** Small pure functions on texts and records that the whole app uses. */

/** "first_goal" becomes "firstGoal". */
export const camelize = (text: string) => text.replace(/_+(.)/g, (_, letter: string) => letter.toUpperCase());

/** The same value with camel-case keys at every depth, in lists too. */
export const camelizeKeys = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.map(camelizeKeys);
  if (!value || typeof value !== "object") return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, inner]) => [camelize(key), camelizeKeys(inner)]),
  );
};

/** The record with all keys there, also those whose value is unset. */
export type Complete<Values> = { [Key in keyof Required<Values>]: Values[Key] };

/** A record with those fields only. */
export const pluck = <Values extends object, Name extends keyof Values>(
  values: Values,
  names: readonly Name[],
) => Object.fromEntries(names.map((name) => [name, values[name]])) as Complete<Pick<Values, Name>>;

/** The same items in lists of at most that size. */
export const inPortions = <Item>(items: readonly Item[], size: number) =>
  Array.from({ length: Math.ceil(items.length / size) }, (_, portion) =>
    items.slice(portion * size, (portion + 1) * size),
  );

/** Puts the value, as it is, into every place of `{{name}}`. */
export const replaceToken = (text: string, name: string, value: string | number) =>
  text.replaceAll(`{{${name}}}`, () => `${value}`);

/** The parameters in a URL, or in the query part of one. */
export const getParams = (url: string): Partial<Record<string, string>> =>
  Object.fromEntries(new URLSearchParams(url.slice(url.indexOf("?") + 1).replace(/#.*/s, "")));

/** "5, 10,25" becomes [5, 10, 25]; what is no number is left out, and a missing text has none. */
export const splitIntoNumberArray = (text?: string | null) =>
  (text ?? "").split(",").map(Number.parseFloat).filter(Number.isFinite);

/** Keeps the area code and the last digits; of a short number, too, at least a third is masked. */
export const obfuscatePhoneNumber = (phoneNumber: string) => {
  const third = Math.floor(phoneNumber.length / 3);
  const start = phoneNumber.slice(0, Math.min(third, 3));
  const end = phoneNumber.slice(phoneNumber.length - Math.min(third, 2));
  return start + "*".repeat(phoneNumber.length - start.length - end.length) + end;
};

/** Many looks have a second form for players of a legendary level. */
export const addLegendaryPostfix = (isLegendary: boolean) => (isLegendary ? "-legendary" : "");
