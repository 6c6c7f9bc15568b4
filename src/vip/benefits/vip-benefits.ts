/** What a VIP level gives the player. */
import { formatMinutesToHours } from "#core/i18n/formats.ts";
import { type Phrase, phrase } from "#core/i18n/i18n.ts";
import type { VipLevelRecord } from "../vip-records.ts";

/**
 * The order counts: it is that of the table's rows, whose index comes from here, and the starting
 * order of getVipLevelBenefits. "as const" keeps the literal names, from which the key type is
 * made.
 */
export const VIP_BENEFIT_KEYS = [
  "cashBackPercent",
  "freeGames",
  "timedBonusIntervalMinutes",
  "timedBonusMaxFriends",
  "dailyBonusFactor",
] as const;

export type VipBenefitKey = (typeof VIP_BENEFIT_KEYS)[number];

/** In the order in which screens tell them. */
export function getVipLevelBenefits(level: VipLevelRecord): VipBenefitKey[] {
  // Number makes one test fit amounts and switches: true counts as 1, while false, 0 and missing
  // values drop out.
  const benefits = VIP_BENEFIT_KEYS.filter((key) => Number(level[key] ?? 0) > 0);
  // At gold the open games are the news.
  const isNews = (key: VipBenefitKey) => level.key === "gold" && key === "freeGames";
  // Two filters move the news to the front and leave the rest in order. Gold with cashback, free
  // games and a daily bonus gives free games, cashback, daily bonus; silver with the same keeps
  // cashback first.
  return [...benefits.filter(isNews), ...benefits.filter((key) => !isNews(key))];
}

/**
 * Gives a phrase, not finished text, so that Markup can render it. It expects a benefit that the
 * level has.
 */
export function getVipBenefitText(level: VipLevelRecord, benefit: VipBenefitKey): Phrase {
  switch (benefit) {
    case "cashBackPercent":
      return phrase("vip.popup.benefits.cashback.short", { percentage: level.cashBackPercent });
    case "freeGames":
      return phrase("vip.benefit.slotsforfree.title", { break: "" });
    case "timedBonusIntervalMinutes":
      // Exactly 60 minutes has wording of its own for a single hour. Other intervals go through
      // the hour format.
      if (level.timedBonusIntervalMinutes === 60) return phrase("vip.shop.status.timedbonus.singular");
      return phrase("vip.shop.status.timedbonus.description", {
        numberOfHours: formatMinutesToHours(level.timedBonusIntervalMinutes),
      });
    case "timedBonusMaxFriends":
      return phrase("vip.shop.status.timedbonus.maxFriends.description", {
        friendsCount: level.timedBonusMaxFriends,
      });
    // A fraction again: 0.15 is told as 15.
    case "dailyBonusFactor":
      return phrase("vip.popup.benefits.dailyBonus", {
        number: Math.round((level.dailyBonusFactor ?? 0) * 100),
      });
  }
}
