/** Holds the languages to the English table, so that no player meets an empty label, a bare `{{name}}` or a tag. */
import { describe, expect, test } from "vitest";

type Texts = Record<string, string>;

/**
 * Loaded eagerly, since `describe.each` needs the tables while the tests are being collected.
 * English is among them and goes through the same tests.
 */
const tables = import.meta.glob<Texts>("./*.json", { eager: true, import: "default" });
const english = tables["./en.json"] ?? {};

/**
 * The closing tag must match the opening one, so `<b>x</div>` isn't taken for markup.
 */
const MARKUP = /<br>|&nbsp;|<(span|strong|b|div)>(.*?)<\/\1>/g;
const SPAN = /\{\{(\w+)\}\}(.*?)\{\{\/\1\}\}/g;
const PLACEHOLDER = /\{\{\w+\}\}/g;

/**
 * Order and repetition don't count: "{{b}} {{a}} {{a}}" gives the same list as "{{a}} {{b}}". A
 * text without markers gives an empty one.
 */
const markersOf = (text: string) => [...new Set(text.match(/\{\{\/?\w+\}\}/g))].sort();
/**
 * Spans go before placeholders, which would otherwise take the opening `{{name}}` and leave
 * `{{/name}}` behind. Each pattern passes once, so a tag nested in another stays and is reported.
 */
const withoutMarkers = (text: string) =>
  text.replace(MARKUP, "$2").replace(SPAN, "$2").replace(PLACEHOLDER, "");

describe.each(Object.entries(tables))("%s", (_, table) => {
  // Gives keys rather than a yes or no, so that a failing test names the texts at fault.
  const keysWhere = (isWrong: (text: string, original: string, key: string) => boolean) =>
    Object.entries(table).flatMap(([key, text]) => (isWrong(text, english[key] ?? "", key) ? key : []));

  test("holds the English keys, sorted", () => {
    expect(Object.keys(table)).toEqual(Object.keys(english).sort());
  });

  test("leaves a text empty only beside a component that stands for itself", () => {
    expect(keysWhere((text, _, key) => !text.trim() && !/left$|right$/i.test(key))).toEqual([]);
  });

  test("uses each placeholder and span of the English text", () => {
    expect(keysWhere((text, original) => `${markersOf(text)}` !== `${markersOf(original)}`)).toEqual([]);
  });

  test("has no other braces, tags or entities", () => {
    expect(keysWhere((text) => /[<>{}]|&\w+;/.test(withoutMarkers(text)))).toEqual([]);
  });

  test("has markup only where the English text has some, as all others are drawn as they are", () => {
    const hasMarkup = (text: string) => text.search(MARKUP) >= 0;
    expect(keysWhere((text, original) => hasMarkup(text) && !hasMarkup(original))).toEqual([]);
  });
});
