/*
 * Builds a shape from the small ones and puts values to it, alone and inside a table, then looks
 * up keys of several kinds.
 */
import { expect, it } from "vitest";
import {
  isListOf,
  isNullable,
  isNumber,
  isOneOf,
  isOptional,
  isRecordWith,
  isTableOf,
  isText,
  lookUp,
  type Shape,
} from "./shapes.ts";

interface Prize {
  kind: "coins" | "tickets";
  amounts: number[];
  name?: string | null;
}

const isPrize: Shape<Prize> = isRecordWith<Prize>({
  kind: isOneOf("coins", "tickets"),
  amounts: isListOf(isNumber),
  name: isOptional(isNullable(isText)),
});

// Fields beside the known ones do no harm. A missing `name` passes, missing `amounts` don't, and
// NaN is no number here.
it.each<[unknown, boolean]>([
  [{ kind: "coins", amounts: [1, 2], more: "beside" }, true],
  [{ kind: "coins", amounts: [], name: null }, true],
  [{ kind: "gems", amounts: [] }, false],
  [{ kind: "coins", amounts: [1, null] }, false],
  [{ kind: "coins", amounts: { 0: 1 } }, false],
  [{ kind: "coins", amounts: [Number.NaN] }, false],
  [{ kind: "coins" }, false],
  [[], false],
  [null, false],
])("sees through %j", (value, isOne) => {
  expect(isPrize(value)).toBe(isOne);
  expect(isTableOf(isPrize)({ first: value })).toBe(isOne);
});

it("finds in a table only what was put there", () => {
  const table = { open: 1, 7: 2 };
  // The number 7 finds the key "7". "constructor" is inherited by each plain object, so only own
  // keys may count.
  expect(["open", 7, "closed", "constructor", null, {}].map((key) => lookUp(table, key))).toEqual([
    1,
    2,
    undefined,
    undefined,
    undefined,
    undefined,
  ]);
});
