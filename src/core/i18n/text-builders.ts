/**
 * Texts whose wording depends on a value: a status, an error, a result, a number of seconds. A newer server may
 * name others than the types do: they have no text, or that of the unexpected.
 */
import type { TourGoalRecord } from "#competitions/competition-records.ts";
import {
  calculateDaysFromSeconds,
  convertSecondsToHours,
  convertSecondsToMinutes,
} from "#core/time/time-units.ts";
import { lookUp } from "#core/utils/shapes.ts";
import type { LobbyFilter } from "#lobby/state/lobby-records.ts";
import type { VipStatusKey } from "#profile/player-records.ts";
import type { MissionGoalKey, RelegationType } from "#teams/team-contest-records.ts";
import { formatCredits, formatFactorToPercent, formatValueWithCurrency } from "./formats.ts";
import { I18n, type Phrase, phrase, t } from "./i18n.ts";

// VIP

export const getTitleForVipStatus = (status: VipStatusKey) => t(`vip.status.${status}.title`);

/** Spreads a status name over the width of its badge. The indent balances the space after the last letter. */
export const getLetterSpacingStyleForVipStatus = (status: VipStatusKey, full: boolean) => {
  // Takes the spacing by the status itself, not by the key of its title, which ends in `.title`.
  const spacing = I18n.getLetterSpacing(`vip.status.${status}`);
  // A spacing of 8 gives "8px" on a full badge and "4px" on any other.
  const length = `${full ? spacing : spacing / 2}px`;
  return { letterSpacing: length, textIndent: length };
};

/**
 * Ties each benefit's field name to a help text. The keys don't follow from the names, so they
 * can't be composed as those of a VIP status are. `as const` keeps each one a literal key that the
 * compiler can check.
 */
const benefitHelp = {
  timedBonusIntervalMinutes: "vip.benefit.timedbonus.help",
  cashBackPercent: "vip.benefit.cashback.help",
  freeGames: "vip.benefit.slotsforfree.help",
  timedBonusMaxFriends: "vip.benefit.timedBonus.maxFriends.description",
  dailyBonusFactor: "vip.benefit.dailybonus.help",
} as const;

export const getHelpForBenefit = (benefit: keyof typeof benefitHelp) => t(benefitHelp[benefit]);

/**
 * Only exactly 1 takes the singular, whose text holds the number in words. 0 takes the plural like
 * 2 or 1500, with the number formatted.
 */
export const getCurrentVipPointsText = (points: number) =>
  points === 1
    ? t("vip.popup.info.currentpoint")
    : t("vip.popup.info.currentpoints", { points: formatCredits(points) });

// Support e-mails

const supportSubjects = {
  HELP: "email.subject.error",
  FEEDBACK: "email.subject.suggestion",
  PURCHASE_ERROR: "email.subject.purchaseError",
  BLOCKED: "email.subject.userBlocked",
  VIP_SHARE_FAIL: "popups.partnerApps.failed.title",
  PURCHASE_LIMIT: "overlays.preferences.limit.title",
} as const;

export type SupportEmailType = keyof typeof supportSubjects;

/**
 * The subject is the translated one for the type. Only for BLOCKED is a reason added, as in
 * "Subject - reason"; a missing or empty reason leaves the subject alone, and one given with
 * another type is ignored.
 */
export const getContactSupportEmailSubject = (
  type: SupportEmailType,
  data: { blockReason?: string } = {},
) => {
  const subject = t(supportSubjects[type]);
  return type === "BLOCKED" && data.blockReason ? `${subject} - ${data.blockReason}` : subject;
};

/**
 * BLOCKED is left out on purpose: its e-mail starts with an empty text. A type added to the
 * subjects needs an entry here too, or a branch of its own in the function below.
 */
const supportTexts = {
  HELP: "email.text.error",
  FEEDBACK: "email.text.suggestion",
  PURCHASE_ERROR: "email.text.purchaseError",
  VIP_SHARE_FAIL: "popups.partnerApps.failed.email.placeholder",
  PURCHASE_LIMIT: "email.text.purchaseError.limit",
} as const;

export const getContactSupportEmailText = (type: SupportEmailType) =>
  type === "BLOCKED" ? "" : t(supportTexts[type]);

// Purchases

export interface Price {
  amount: number;
  currency: string;
}

/** For a player with an e-mail profile. With less left than the comparison price, nothing more can be bought. */
export const getPurchaseExceedsLimitEmailProfileText = (
  leftAmount: number,
  leftCurrency: string,
  price: Price,
  comparisonPrice?: Price,
) => {
  // The price and what is left may be in different currencies, so each is formatted with its own.
  const formattedPrice = formatValueWithCurrency(price.amount, price.currency);
  const formattedLeftToSpend = formatValueWithCurrency(leftAmount, leftCurrency);
  const description = t("popups.purchaseExceedsLimit.general.description", { formattedPrice });
  // A missing comparison price has the currency undefined, which equals no text, so this covers it
  // as well. Amounts in two currencies can't be compared; then the text only names what is left.
  // Past this line the comparison price is known to exist.
  if (comparisonPrice?.currency !== leftCurrency) {
    return `${description} ${t("popups.purchaseExceedsLimit.remainingAmount.description", { formattedLeftToSpend })}`;
  }
  // With 5 left and a comparison price of 10 nothing more can be bought. With exactly 10 left a
  // purchase still fits, so the remaining amount is named.
  return leftAmount < comparisonPrice.amount
    ? `${description} ${t("popups.purchaseExceedsLimit.noMorePurchases.description")}`
    : `${description} ${t("popups.purchaseExceedsLimit.remainingPurchaseAmount.description", { formattedLeftToSpend })}`;
};

/**
 * Each result has a pair: first the key of the title, then that of the text. The order matters, as
 * the two getters below read by position. A received payment is told like a pending one.
 */
const browserPurchaseTexts = {
  authorised: ["vip.purchase.successful.title", "popups.purchaseProcessing.authorised"],
  pending: ["vip.purchase.successful.title", "popups.purchaseProcessing.pending"],
  received: ["vip.purchase.successful.title", "popups.purchaseProcessing.pending"],
  cancelled: ["error.title", "popups.purchaseProcessing.cancelled"],
  refused: ["error.title", "popups.purchaseProcessing.refused"],
} as const;

export type BrowserPurchaseResult = keyof typeof browserPurchaseTexts;

/**
 * The result may be one the types don't name. Both callers therefore read the pair with `?.` and
 * hand on undefined when there is none.
 */
const getBrowserPurchaseTexts = (result: BrowserPurchaseResult) =>
  lookUp<(typeof browserPurchaseTexts)[BrowserPurchaseResult]>(browserPurchaseTexts, result);

/** The key of the title; popups translate their keys themselves. */
export const getPurchaseProcessingBrowserTitle = (result: BrowserPurchaseResult) =>
  getBrowserPurchaseTexts(result)?.[0];
/**
 * The second of the pair, also a key and not yet a translated text.
 */
export const getPurchaseProcessingBrowserText = (result: BrowserPurchaseResult) =>
  getBrowserPurchaseTexts(result)?.[1];

// Teams

const teamJoinErrors: Record<string, (days: number) => string> = {
  // The singular covers 0 as well as 1, so a cooldown that is nearly over never reads as "0 days".
  // From 2 on the number is filled in.
  kick_cooldown_active: (days) =>
    days <= 1
      ? t("overlays.teamMissionsNoMember.join.warning.kicked.day")
      : t("overlays.teamMissionsNoMember.join.warning.kicked.days", { days }),
  // Counts as the kick cooldown does, with texts of its own.
  rejoin_cooldown_active: (days) =>
    days <= 1 ? t("popup.joinError.cooldownDay") : t("popup.joinError.cooldownDays", { days }),
  // This and the entries below take no notice of the days, though the caller hands them over for
  // any error.
  team_full: () => t("overlays.teamMissionsNoMember.join.warning.full"),
  invalid_invite_token: () => t("popup.teamInvite.error.expired"),
  invite_token_required: () => t("overlays.teamMissionsNoMember.join.warning.inviteNeeded"),
  profile_required: () => t("popup.teamInvite.registrationRequired.text"),
};

/** By the server's error type. The seconds are what is left of a cooldown. */
export const getTeamJoinErrorText = (errorType: string, secondsRemaining = 0) =>
  lookUp(teamJoinErrors, errorType)?.(calculateDaysFromSeconds(secondsRemaining)) ??
  t("popups.unexpectedError.description");

/** How long ago a goal was won. */
export const getMissionTimeText = (secondsAgo: number) => {
  // The same span in three units. The checks below go from the smallest unit to the largest and
  // the first match wins, so each relies on those before it having failed.
  const minutes = convertSecondsToMinutes(secondsAgo);
  const hours = convertSecondsToHours(secondsAgo);
  const days = calculateDaysFromSeconds(secondsAgo);
  // 0 and 1 minute count as now; 2 is the first number of minutes shown.
  if (minutes < 2) return t("overlays.teamMissionsOverview.mission.win.timeAgo.now");
  if (hours < 1) return t("overlays.teamMissionsOverview.mission.win.timeAgo.minutes", { number: minutes });
  // Reached with at least one hour, so this is the singular. From 2 hours on the number is shown,
  // until a day is full.
  if (hours < 2) return t("overlays.teamMissionsOverview.mission.win.timeAgo.hour");
  if (days < 1) return t("overlays.teamMissionsOverview.mission.win.timeAgo.hours", { number: hours });
  if (days < 2) return t("overlays.teamMissionsOverview.mission.win.timeAgo.day");
  return t("overlays.teamMissionsOverview.mission.win.timeAgo.days", { number: days });
};

export const getTeamMissionGoalText = (goal: MissionGoalKey) => {
  // The final goal has a title without a number, so it is answered before the lookup.
  if (goal === "finalGoal") return t("overlays.teamMissionsOverview.mission.accomplished.title");
  const number = lookUp({ firstGoal: 1, secondGoal: 2 }, goal);
  // Neither 1 nor 2 is falsy, so `&&` stops only a goal that has no number, and the result is then
  // undefined.
  return number && t("overlays.teamMissionsOverview.mission.goal.win.title", { number });
};

const seasonResults = {
  stay: "overlays.teamLeagues.bonus.headline.stays",
  relegation: "overlays.teamLeagues.bonus.headline.relegate",
  promotion: "overlays.teamLeagues.bonus.headline.promote",
} as const;

/**
 * In order of rank, starting with rank 1 at index 0.
 */
const eliteWinners = [
  "overlays.teamLeagues.bonus.team.first",
  "overlays.teamLeagues.bonus.team.second",
  "overlays.teamLeagues.bonus.team.third",
] as const;

/** What a season brought a team. The span `rank` waits for a component. */
export const getRelegationText = (
  relegationType: RelegationType,
  rank: number,
  tierKey: string,
  name: string,
): Phrase => {
  // Only a team that stays in the elite tier can be a winner. Rank 3 reads index 2 and gets the
  // third text; rank 4 reads index 3, finds nothing and falls back to the ordinary text for
  // staying, which names the rank.
  const eliteWinner = relegationType === "stay" && tierKey === "elite" && eliteWinners[rank - 1];
  return eliteWinner
    ? phrase(eliteWinner, { name })
    : phrase(seasonResults[relegationType], { name, number: rank });
};

// Games and the lobby

/** What a game gives more of for a while; nothing when it gives no more than usual. */
export const getGameFeatureDescription = (xpFactor: number, maxBetFactor: number) => {
  const moreXp = formatFactorToPercent(xpFactor);
  const moreMaxBet = formatFactorToPercent(maxBetFactor);
  // When both are raised, the text for double needs both to be exactly 2. Factors of 2 and 1.5 get
  // the text with two percentages.
  if (xpFactor > 1 && maxBetFactor > 1) {
    return xpFactor === 2 && maxBetFactor === 2
      ? t("overlays.slotbattle.slot.benefit.featured.xpAndMaxbet.double")
      : t("overlays.slotbattle.slot.benefit.featured.xpAndMaxbet", {
          percentXp: moreXp,
          percentMaxBet: moreMaxBet,
        });
  }
  // From here on at most one factor is above 1. The check for exactly 2 has to come before the one
  // for more than 1, which would catch it too. If neither is above 1, the function ends without a
  // text.
  if (xpFactor === 2) return t("overlays.slotbattle.slot.benefit.featured.xp.double");
  if (xpFactor > 1) return t("overlays.slotbattle.slot.benefit.featured.xp", { percent: moreXp });
  if (maxBetFactor === 2) return t("overlays.slotbattle.slot.benefit.featured.maxbet.double");
  if (maxBetFactor > 1) return t("overlays.slotbattle.slot.benefit.featured.maxbet", { percent: moreMaxBet });
};

/** How long a featured game or event lasts. Nothing is said of an end that is more than 99 days away. */
export const getFeaturedSkyscraperText = (secondsRemaining: number) => {
  const days = calculateDaysFromSeconds(secondsRemaining);
  const hours = convertSecondsToHours(secondsRemaining);
  const minutes = convertSecondsToMinutes(secondsRemaining);
  // 99 days are still shown; from 100 on the text is empty.
  if (days > 99) return "";
  if (days > 1) return t("overlays.slotbattle.days.toGo", { days });
  // Here the day count is at most 1, but more than 24 hours remain. That is rounded up: 30 hours
  // read as 2 days.
  if (hours > 24) return t("overlays.slotbattle.days.toGo", { days: 2 });
  // 13 to 24 hours are rounded up to one day. From 12 hours down the hours themselves are shown.
  if (hours > 12) return t("overlays.slotbattle.day.toGo");
  if (hours > 1) return t("common.timer.remaining.hours", { hours });
  if (hours === 1) return t("common.timer.remaining.hour");
  if (minutes > 1) return t("common.timer.remaining.minutes", { minutes });
  // Also what is shown for 0 minutes, or when the end has passed.
  return t("common.timer.remaining.minute");
};

/**
 * 500 required and 120 collected leave 380. Nothing holds the result at 0: more collected than
 * required makes it negative.
 */
export const getRemainingAmount = (goal: TourGoalRecord) => goal.amountRequired - goal.amountCollected;

export const getSlotTourGameIntroText = (goal: TourGoalRecord) => {
  const amount = formatCredits(getRemainingAmount(goal));
  // All three texts are made and the goal's type picks one. The text for spins calls its value
  // `number`, the other two `credits`. A type that isn't listed gives undefined.
  return {
    spin_more: t("overlays.gameIntro.slotTours.spin", { number: amount }),
    bet_more: t("overlays.gameIntro.slotTours.stake", { credits: amount }),
    win_more: t("overlays.gameIntro.slotTours.win", { credits: amount }),
  }[goal.type];
};

/**
 * The filter's name is part of the key, so a new filter needs a text under `lobby.filter`.
 */
export const getLobbyFilterButtonText = (filter: LobbyFilter) => t(`lobby.filter.${filter}`);

/**
 * Only the favourites have a title of their own for an empty list; the other filters share one.
 */
export const getLobbyFilterEmptyTitle = (filter: LobbyFilter) =>
  t(filter === "favourites" ? "lobby.filter.favourites.empty.title" : "lobby.filter.general.empty.title");

const screenshotNotifications = {
  SCREENSHOT_TAKEN: "game.notification.screenshotPinwall.screenshotSaved",
  SCREENSHOT_NOT_ENOUGH_STORAGE: "game.notification.screenshotPinwall.noStorage",
  SCREENSHOT_ERROR: "game.notification.screenshotPinwall.screenshotError",
} as const;

/**
 * Takes only the listed types: there is no fallback for another one.
 */
export const getScreenshotsNotificationText = (type: keyof typeof screenshotNotifications) =>
  t(screenshotNotifications[type]);
