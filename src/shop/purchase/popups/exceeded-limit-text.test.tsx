// @vitest-environment jsdom
import { expect, it } from "vitest";
import { I18n } from "#core/i18n/i18n.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { getPurchaseExceedsLimitNoEmailProfileText } from "./exceeded-limit-text.tsx";

// The texts are looked up while rendering, so the language has to be ready first.
await I18n.initialize("en-US");

// The 5 must appear as "$ 5.00" and the factor 3 somewhere after it; the s flag lets the gap span
// line breaks.
it("tells what is left of the limit, and what registering brings", () => {
  const price = { amount: 9.99, currency: "USD" };
  const { page } = show(getPurchaseExceedsLimitNoEmailProfileText(5, "USD", price, 3));
  expect(page.textContent).toMatch(/\$ 5\.00.*3/s);
});
