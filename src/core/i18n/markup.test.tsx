/*
 * Renders phrases to static HTML to show that markup and spans count only where the table has
 * them, while filled-in values come out as typed. The same hostile name goes through both ways of
 * drawing: `Markup`, and the list that `replaceTokensWithComponents` builds.
 */
import type { ReactNode } from "react";
import { renderToStaticMarkup } from "react-dom/server";
import { expect, it, vi } from "vitest";
import { I18n, type Phrase } from "./i18n.ts";
import { Markup, replaceTokensWithComponents } from "./markup.tsx";

const texts = {
  "common.ok": "Hello<br/><b>{{name}}</b>,&nbsp;<div>you & <span>{{count}} friends</span></div></br>",
  "common.appName": "“{{name}}” is {{rank}}no. {{number}}{{/rank}} with {{credits}}{{/credits}}",
};
// `vi.mock` is hoisted, so its factory runs before `texts` has a value. That works because the
// loader reads `texts` only when `initialize` calls it.
vi.mock("./text-files.ts", () => ({ textFiles: { en: async () => texts } }));
await I18n.initialize("en-US");

const Rank = ({ children, color }: { children?: ReactNode; color: string }) => (
  <i color={color}>{children || "none"}</i>
);
/**
 * An element, a span, an entity and a replacement pattern in one name. Each would change if values
 * were filled in before the template is cut up.
 */
const nasty = "<b>{{rank}}x{{/rank}}</b>&nbsp;$1";
const nastyAsTyped = "&lt;b&gt;{{rank}}x{{/rank}}&lt;/b&gt;&amp;nbsp;$1";

it("draws the markup of the table, and shows what was filled in as typed", () => {
  const greeting: Phrase = { text: "common.ok", values: { name: nasty, count: 2 } };
  expect(renderToStaticMarkup(<Markup {...greeting} />)).toBe(
    `Hello<br/><b>${nastyAsTyped}</b>,\u00a0<div>you &amp; <span>2 friends</span></div><br/>`,
  );
});

const ranking: Phrase = { text: "common.appName", values: { name: nasty, number: 3 } };

it("puts components in the places of the spans", () => {
  const spans = { rank: (words: ReactNode) => <i>{words}</i>, credits: () => <u>5</u> };
  expect(renderToStaticMarkup(<Markup {...ranking} spans={spans} />)).toBe(
    `“${nastyAsTyped}” is <i>no. 3</i> with <u>5</u>`,
  );
});

it("lists strong words and components in turn, and ends with words", () => {
  const elements = replaceTokensWithComponents(ranking, {
    rank: { component: Rank, props: { color: "gold" } },
    credits: { component: Rank, props: { color: "red" } },
  });
  // The span of `credits` has no words, so `Rank` gets an empty string as child and shows "none".
  // The text ends with that span, which leaves an empty `strong` behind it.
  expect(renderToStaticMarkup(elements)).toBe(
    `<strong>“${nastyAsTyped}” is </strong><i color="gold">no. 3</i><strong> with </strong><i color="red">none</i><strong></strong>`,
  );
});
