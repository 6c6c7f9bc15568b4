/**
 * Looks inside what comes from outside our code, before its type is believed: the device's storage, a game's
 * message, a link. A shape is the question whether a value is of a type; small ones make up the greater.
 */
export type Shape<Value> = (value: unknown) => value is Value;

export const isText: Shape<string> = (value): value is string => typeof value === "string";
export const isNumber: Shape<number> = (value): value is number => Number.isFinite(value);
export const isBoolean: Shape<boolean> = (value): value is boolean => typeof value === "boolean";

export const isRecord: Shape<Record<string, unknown>> = (value): value is Record<string, unknown> =>
  typeof value === "object" && value !== null && !Array.isArray(value);

export const isOneOf =
  <const Value>(...values: readonly Value[]): Shape<Value> =>
  (value): value is Value =>
    values.includes(value as Value);

export const isEither =
  <One, Other>(isOne: Shape<One>, isOther: Shape<Other>): Shape<One | Other> =>
  (value): value is One | Other =>
    isOne(value) || isOther(value);

/** Of what the sender is trusted with once the value is a list, or a record, at all: `isList<number>`. */
export const isList = <Item>(value: unknown): value is Item[] => Array.isArray(value);
export const isRecordOf = <Fields extends object>(value: unknown): value is Fields => isRecord(value);

export const isListOf =
  <Item>(isItem: Shape<Item>): Shape<Item[]> =>
  (value): value is Item[] =>
    Array.isArray(value) && value.every(isItem);

/** A table with any keys. */
export const isTableOf =
  <Value>(isValue: Shape<Value>): Shape<Record<string, Value>> =>
  (value): value is Record<string, Value> =>
    isRecord(value) && Object.values(value).every(isValue);

/** The value, or nothing: for a field that may be left out. */
export const isOptional =
  <Value>(isValue: Shape<Value>): Shape<Value | undefined> =>
  (value): value is Value | undefined =>
    value === undefined || isValue(value);

export const isNullable =
  <Value>(isValue: Shape<Value>): Shape<Value | null> =>
  (value): value is Value | null =>
    value === null || isValue(value);

/** A record with these fields; others may stand beside them. */
export const isRecordWith =
  <Fields extends object>(
    shapes: { readonly [Name in keyof Fields]-?: Shape<Fields[Name]> },
  ): Shape<Fields> =>
  (value): value is Fields =>
    isRecord(value) &&
    (Object.keys(shapes) as (keyof Fields & string)[]).every((name) => shapes[name](value[name]));

/** Services outside send some texts as numbers: "7" as 7. */
export const textOf = (value: unknown) => (isText(value) || isNumber(value) ? `${value}` : undefined);

/** What stands in the table under a key that may be anything, "constructor" too. */
export const lookUp = <Value>(table: Readonly<Record<string, Value>>, key: unknown): Value | undefined =>
  (isText(key) || isNumber(key)) && Object.hasOwn(table, key) ? table[key] : undefined;
