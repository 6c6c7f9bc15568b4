/*
 * Tests small helpers for texts, addresses, versions and delays. Most are plain functions, checked
 * by tables of input and expected answer. The debouncer needs a clock, so its test replaces the
 * timers and gives them back before its last check.
 */
import { expect, it, vi } from "vitest";
import {
  camelizeKeys,
  getParams,
  obfuscatePhoneNumber,
  replaceToken,
  splitIntoNumberArray,
} from "./app-utils.ts";
import { Debouncer } from "./debouncer.ts";
import { encodeText } from "./text-codec.ts";
import { isNumeric, isValidEmail, isValidPhoneNumber } from "./validators.ts";
import { announcementVersion, compareVersions } from "./version-utils.ts";

// In a plain `replace`, "$&" would stand for the matched token. The token inside the value must
// stay too, not be filled again.
it("puts a value as it is into each place of its token", () => {
  expect(replaceToken("{{name}}, {{age}}: {{name}}", "name", "$& {{name}}")).toBe(
    "$& {{name}}, {{age}}: $& {{name}}",
  );
});

it("writes keys in camel case at every depth and leaves texts alone", () => {
  expect(camelizeKeys({ user_voucher: [{ icon_2x_url: "a_b" }], gameId: null })).toEqual({
    userVoucher: [{ icon2xUrl: "a_b" }],
    gameId: null,
  });
});

// The part after "#" belongs to no value, and "+" is a space. The last row's broken escape must
// still give some text in place of an error.
it.each([
  ["quillora://open?target=web&value=https%3A%2F%2Fa.example%2F%3Fb%3D1", "https://a.example/?b=1"],
  ["?target=web&value=a+b#top", "a b"],
  ["target=web", undefined],
  ["?target=web&value=%E0%A4%A", expect.any(String)],
])("reads the parameters of %s", (url, value) => {
  expect(getParams(url)).toMatchObject({ target: "web" });
  expect(getParams(url).value).toEqual(value);
});

it.each([
  ["10, 25,0", [10, 25, 0]],
  ["5", [5]],
  ["", []],
  [null, []],
  ["5,,x", [5]],
])("reads the numbers of %j", (text, numbers) => {
  expect(splitIntoNumberArray(text)).toEqual(numbers);
});

// Eleven digits keep the first three and the last two, five keep one at each end. The length stays
// the same.
it.each([
  ["30691234567", "306******67"],
  ["12345", "1***5"],
])("masks %s", (phoneNumber, masked) => {
  expect(obfuscatePhoneNumber(phoneNumber)).toBe(masked);
});

// Parts are compared as numbers, since as text "9.9" would come after "10.0". A missing part
// counts as 0, and with two parts the 0 and 7 at the end aren't looked at.
it.each([
  ["10.0", "9.9", undefined, 1],
  ["4.4", "4.4.0", undefined, 0],
  ["4.3.9", "4.4.0", undefined, -1],
  ["4.4.0", "4.4.7", 2, 0],
  ["", "1.0", undefined, -1],
])("compares version %s with %s (parts: %s)", (version, other, partsCount, result) => {
  expect(compareVersions(version, other, partsCount)).toBe(result);
});

it("asks for announcements of the released version", () => {
  expect(announcementVersion("4.12.1.3051")).toBe("4.12.1");
  expect(announcementVersion("4.12")).toBe("4.12.0");
});

it("turns each text into another part of a file's name", () => {
  const url = `https://cdn.example/teams/../${"x".repeat(150)}_1@2x.png?v='3'&c=%41`;
  expect(encodeText(url)).toMatch(/^[\w-]{1,240}$/);
  const texts = ["{}", "a_b", "a%b", "a/b", "Ελλάδα 🦊", "..", "_2E_2E"].map(encodeText);
  // A text with a forbidden sign is filtered out and two equal ones count once, so either would
  // bring the size below 7. ".." becomes "_2E_2E", while the text "_2E_2E" becomes "_5F2E_5F2E".
  expect(new Set(texts.filter((text) => /^[\w-]+$/.test(text))).size).toBe(7);
});

const longestName = "a".repeat(254 - "@b.example".length);

it.each([
  ["fox.fire+1@mail.b-c.example", true],
  ['"fox fire"@b.example', true],
  ["fox@[999.1.1.1]", true],
  [`${longestName}@b.example`, true],
  [`${longestName}a@b.example`, false],
  ["fox..fire@b.example", false],
  ["fox@example", false],
  ["fox@b.e", false],
  ["fox@b.ex4mple", false],
  ["füchsin@b.example", false],
  ["fox@b.example\n", false],
])("judges the address %j", (address, isValid) => {
  expect(isValidEmail(address)).toBe(isValid);
});

it("takes digits alone for a number, and 5 to 15 of them for a phone number", () => {
  expect(["7", "", "-7", "7.5", "٣"].map(isNumeric)).toEqual([true, false, false, false, false]);
  expect(
    ["1234", "12345", "123456789012345", "1234567890123456", "+4930123"].map(isValidPhoneNumber),
  ).toEqual([false, true, true, false, false]);
});

// Each action comes 200 ms after the one before, within the 300 ms of waiting. The third has
// waited 200 ms when the loop ends, so 100 more let it run.
it("runs only the last of several actions", () => {
  vi.useFakeTimers();
  const ran: number[] = [];
  const debouncer = new Debouncer(300);
  for (const action of [1, 2, 3]) {
    debouncer.debounce(() => ran.push(action));
    vi.advanceTimersByTime(200);
  }
  expect(ran).toEqual([]);
  vi.advanceTimersByTime(100);
  vi.useRealTimers();
  expect(ran).toEqual([3]);
});
