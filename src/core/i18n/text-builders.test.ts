/*
 * Checks which text the builders choose for a duration, factor, price or status, and what they
 * fill it with. The mocked table turns each text into the end of its key plus its placeholders, so
 * an expected string names the choice and the values, free of real wording. Greek is the only
 * language offered, which brings decimal commas, dots between thousands and the Greek letter
 * spacings.
 */
import { beforeEach, expect, it, test, vi } from "vitest";
import { I18n } from "./i18n.ts";
import {
  getContactSupportEmailSubject,
  getCurrentVipPointsText,
  getFeaturedSkyscraperText,
  getGameFeatureDescription,
  getLetterSpacingStyleForVipStatus,
  getMissionTimeText,
  getPurchaseExceedsLimitEmailProfileText,
  getPurchaseProcessingBrowserText,
  getPurchaseProcessingBrowserTitle,
  getRelegationText,
  getTeamJoinErrorText,
  getTeamMissionGoalText,
  getTitleForVipStatus,
} from "./text-builders.ts";

// Each text is the end of its key, followed by what fills it.
vi.mock("./text-files.ts", async () => {
  // The keys come from the real English table, so a builder that asks for a key missing there gets
  // an empty text and fails its row.
  const { default: english } = await import("#assets/texts/en.json");
  const texts = Object.entries(english).map(([key, text]) => [
    key,
    [key.split(".").slice(-2).join("."), ...(text.match(/\{\{\w+\}\}/g) ?? [])].join(" "),
  ]);
  return { textFiles: { el: async () => Object.fromEntries(texts) } };
});

beforeEach(() => I18n.initialize("el-GR"));

const DAY = 86_400;

// The rows sit on the edges between units. From 25 hours (90,000 seconds) up to two days the text
// says 2 days, and one second less says a single day. Hours round down: 46,799 is a second short
// of 13 hours and says 12.
test.each([
  [100 * DAY, ""],
  [100 * DAY - 1, "days.toGo 99"],
  [2 * DAY, "days.toGo 2"],
  [2 * DAY - 1, "days.toGo 2"],
  [90_000, "days.toGo 2"],
  [89_999, "day.toGo"],
  [46_799, "remaining.hours 12"],
  [7_199, "remaining.hour"],
  [3_599, "remaining.minutes 59"],
  [119, "remaining.minute"],
])("a feature that lasts %i more seconds says '%s'", (seconds, text) => {
  expect(getFeaturedSkyscraperText(seconds)).toBe(text);
});

// Here days round down too: a second short of two days is still one day, where the table above
// says 2. Anything under two minutes counts as now.
test.each([
  [119, "timeAgo.now"],
  [120, "timeAgo.minutes 2"],
  [7_199, "timeAgo.hour"],
  [7_200, "timeAgo.hours 2"],
  [2 * DAY - 1, "timeAgo.day"],
  [2 * DAY, "timeAgo.days 2"],
])("a goal won %i seconds ago was won '%s'", (seconds, text) => {
  expect(getMissionTimeText(seconds)).toBe(text);
});

test.each([
  ["kick_cooldown_active", 2 * DAY - 1, "kicked.day"],
  ["rejoin_cooldown_active", 2 * DAY, "joinError.cooldownDays 2"],
  ["team_full", 0, "warning.full"],
  ["something_new", 0, "unexpectedError.description"],
])("the error %s with %i seconds left says '%s'", (type, seconds, text) => {
  expect(getTeamJoinErrorText(type, seconds)).toBe(text);
});

// A factor of 1 brings no gain. Doubling has its own text only when it stands alone or both
// factors are 2; beside 1.25 it is written as 100 percent. In floating point 100 × 1.15 falls just
// short of 115, so 15 needs rounding.
test.each([
  [1, 1, undefined],
  [1.5, 1, "featured.xp 50"],
  [2, 1, "xp.double"],
  [1, 1.15, "featured.maxbet 15"],
  [2, 1.25, "featured.xpAndMaxbet 100 25"],
  [2, 2, "xpAndMaxbet.double"],
])("factors of %d for XP and %d for the highest bet say '%s'", (xp, maxBet, text) => {
  expect(getGameFeatureDescription(xp, maxBet)).toBe(text);
});

// Second place has its own text only in the elite tier; the same rank in gold just stays.
test.each([
  ["stay", 2, "elite", "team.second"],
  ["stay", 4, "elite", "headline.stays"],
  ["stay", 2, "gold", "headline.stays"],
  ["promotion", 1, "elite", "headline.promote"],
] as const)("a season that ends with %s on rank %i towards %s says '%s'", (result, rank, tier, text) => {
  expect(getRelegationText(result, rank, tier, "Spinners").text).toMatch(text);
});

// The limit is 5 euros and the price of 9.99 exceeds it. A comparison price in another currency
// counts as none, one that equals the limit still fits, and one cent more leaves no purchase.
test.each([
  [undefined, "remainingAmount.description € 5,00"],
  [{ amount: 4, currency: "USD" }, "remainingAmount.description € 5,00"],
  [{ amount: 5, currency: "EUR" }, "remainingPurchaseAmount.description € 5,00"],
  [{ amount: 5.01, currency: "EUR" }, "noMorePurchases.description"],
])("beside an offer of %o the limit says '%s'", (comparisonPrice, text) => {
  const price = { amount: 9.99, currency: "EUR" };
  expect(getPurchaseExceedsLimitEmailProfileText(5, "EUR", price, comparisonPrice)).toBe(
    `general.description € 9,99 ${text}`,
  );
});

it("counts a single VIP point as one", () => {
  expect([0, 1, 2000].map(getCurrentVipPointsText)).toEqual([
    "info.currentpoints 0",
    "info.currentpoint",
    "info.currentpoints 2.000",
  ]);
});

it("halves the space between the letters of a VIP status on phones", () => {
  // Greek has -1 for platinum. With `true` the full value applies, with `false` half of it.
  expect(getLetterSpacingStyleForVipStatus("platinum", true).letterSpacing).toBe("-1px");
  expect(getLetterSpacingStyleForVipStatus("platinum", false).textIndent).toBe("-0.5px");
});

it("has an answer for what only a newer server names", () => {
  // `never` fits any parameter type, so the string gets past the compiler as a value from the
  // server would at run time.
  const unknown = "something_new" as never;
  expect(getLetterSpacingStyleForVipStatus(unknown, true)).toEqual({
    letterSpacing: "0px",
    textIndent: "0px",
  });
  // The title falls back to an empty string, the other three to undefined.
  expect([
    getTitleForVipStatus(unknown),
    getPurchaseProcessingBrowserTitle(unknown),
    getPurchaseProcessingBrowserText(unknown),
    getTeamMissionGoalText(unknown),
  ]).toEqual(["", undefined, undefined, undefined]);
});

it("tells the support why a player is blocked", () => {
  expect(getContactSupportEmailSubject("BLOCKED", { blockReason: "spam" })).toBe(
    "subject.userBlocked - spam",
  );
});
