// @vitest-environment jsdom
import { expect, it } from "vitest";
import { I18n } from "#core/i18n/i18n.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { type Deal, DealContent } from "./deal-content.tsx";

// Has to come before the rendering: the expected texts hold English words and the comma in 5,000.
await I18n.initialize("en-US");

// textContent joins neighbours without a space, hence "extra7,500". The third deal has no credits
// key, so its 7,500 coins and its 50% are ignored; the fourth has 0 credits and ends at the
// tickets too.
it.each<[string, Deal, string]>([
  ["coins", { vipPoints: 1, credits: 5000 }, "5,000 + 1 VIP point"],
  [
    "more coins, and a ticket",
    { vipPoints: 0, credits: 5000, dealCredits: 7500, dealDiscount: 50, dealTickets: 1 },
    "5,000+50% extra7,500 + 0 VIP Points + 1 Ticket",
  ],
  [
    "tickets, whatever else it says",
    { vipPoints: 20, dealCredits: 7500, dealDiscount: 50, dealTickets: 25 },
    "25 + 20 VIP Points",
  ],
  ["tickets and no coins", { vipPoints: 20, credits: 0, dealTickets: 25 }, "25 + 20 VIP Points"],
])("tells of a deal for %s", (_, deal, text) => {
  const { page } = show(<DealContent deal={deal} badgeStarCSS="red" />);
  expect(page.textContent).toBe(text);
});
