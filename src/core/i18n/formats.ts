/** Numbers, credits, prices, dates and durations, written as in the player's country. */
import {
  calculateDaysFromSeconds,
  calculateHoursFromSeconds,
  convertToCountdownMinutesRange,
  convertToCountdownSecondsRange,
} from "#core/time/time-units.ts";
import { I18n, t } from "./i18n.ts";

const MILLION = 1_000_000;
export const BILLION = 1_000_000_000;

// Numbers

export const getDecimalSeperator = () => I18n.getConventions().decimal;

export const formatNumber = (value?: number | null, decimals = 0) => {
  const [whole = "", fraction] = (value || 0).toFixed(decimals).split(".");
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, I18n.getConventions().thousands);
  return fraction ? grouped + getDecimalSeperator() + fraction : grouped;
};

/** As `formatNumber`, but 12.50 becomes 12.5 and 12.00 becomes 12. */
export const abbreviateNumber = (value: number, decimals: number) => {
  const neededDecimals = String(Number(value.toFixed(decimals))).split(".")[1]?.length;
  return formatNumber(value, neededDecimals);
};

/** Keeps the first digits and turns the others into zeros: 123,456 becomes 123,000. */
export const formatSignificantDigits = (value: number, digits = 3) => {
  const exponent = value ? Math.trunc(Math.log10(value)) : 0;
  const unit = 10 ** (exponent - digits + 1);
  return formatNumber(Math.trunc(value / unit) * unit);
};

export const formatPercentage = (value: number) => formatNumber(value, value === 100 ? 0 : 1);

/** The gain that a factor stands for: 1.25 is 25 percent more. */
export const formatFactorToPercent = (factor: number) => Math.round(100 * factor - 100);

export const formatBytesToMegabytes = (bytes: number) => Math.round((bytes / 1024 / 1024) * 100) / 100;

export const formatDailyBonusMaxNumber = (value: number, maximum: number) =>
  value > maximum ? `${maximum}+` : String(value);

// Credits and money

type Credits = number | null | undefined;

export const formatCredits = (credits?: Credits) => formatNumber(credits);

// As for `formatCredits`, a missing amount is none.
const isAtLeast = (credits: Credits, limit: number): credits is number => (credits ?? 0) >= limit;

/** For team totals: full up to a billion, then whole millions. */
export const formatCreditsInMio = (credits?: Credits) =>
  isAtLeast(credits, BILLION)
    ? t("common.creditsInMio", { credits: formatCredits(Math.floor(credits / MILLION)) })
    : formatCredits(credits);

export const formatCreditsInBio = (credits?: Credits) =>
  isAtLeast(credits, BILLION)
    ? t("common.creditsInBio", { credits: formatCredits(Math.floor(credits / BILLION)) })
    : formatCredits(credits);

/** For the narrow fields of the slot console: full up to a hundred millions, then millions with two decimals. */
export const formatCreditsForSlotUi = (credits?: Credits) =>
  isAtLeast(credits, 100 * MILLION)
    ? t("common.creditsInMio", { credits: abbreviateNumber(credits / MILLION, 2) })
    : formatCredits(credits);

const CURRENCY_SYMBOLS: Partial<Record<string, string>> = { EUR: "€", GBP: "£", USD: "$", CAD: "$" };

export const formatCurrency = (currency: string) => CURRENCY_SYMBOLS[currency] ?? currency;

export const formatValueWithCurrency = (amount: number, currency: string) =>
  `${formatCurrency(currency)} ${formatNumber(amount, 2)}`;

// Dates and times, by the device's clock

/** Replaces each run of d, m and y by the day, month and year in as many digits. */
const fillDatePattern = (pattern: string, date: Date) => {
  const parts = { d: date.getDate(), m: date.getMonth() + 1, y: date.getFullYear() };
  return pattern.replace(/(d|m|y)\1*/g, (run, letter: keyof typeof parts) =>
    String(parts[letter]).padStart(run.length, "0"),
  );
};

export const formatDate = (date: Date) => fillDatePattern(I18n.getConventions().date, date);

export const formatDateDayAndMonth = (date: Date) =>
  fillDatePattern(I18n.getConventions().date.replace(/^y+\W|\Wy+$/, ""), date);

/** "20240305", the form in which days are stored and compared. */
export const formatYearMonthDay = (date: Date) => fillDatePattern("yyyymmdd", date);

export const formatLeadingZero = (value: number) => String(value).padStart(2, "0");

/** "14:05", and with its zone "14:05 GMT+0100". */
export const formatTime = (date: Date, withZone = false) => {
  const time = `${formatLeadingZero(date.getHours())}:${formatLeadingZero(date.getMinutes())}`;
  const zone = withZone && /[A-Z]+[+-]\d+/.exec(String(date))?.[0];
  return zone ? `${time} ${zone}` : time;
};

const QUARTERS: Partial<Record<number, string>> = { 15: "¼", 30: "½", 45: "¾" };

/** "1 ½" for 90 minutes, "1:05" for 65. */
export const formatMinutesToHours = (minutes: number) => {
  const hours = Math.floor(minutes / 60);
  const rest = Math.floor(minutes % 60);
  const quarters = QUARTERS[rest];
  if (quarters) return hours ? `${hours}\u00a0${quarters}` : quarters;
  return rest ? `${hours}:${formatLeadingZero(rest)}` : String(hours);
};

export const formatCountdownParts = (seconds: number) => ({
  seconds: formatLeadingZero(convertToCountdownSecondsRange(seconds)),
  minutes: formatLeadingZero(convertToCountdownMinutesRange(seconds)),
  hours: formatLeadingZero(calculateHoursFromSeconds(seconds)),
  days: String(calculateDaysFromSeconds(seconds)),
});

// Addresses

const BREAK = "\u200b";

/** For one on its own, which breaks before its @ or after a dot when it is long. In a sentence it would break there anyway. */
export const formatEmail = (address: string) =>
  address.replaceAll("@", `${BREAK}@`).replaceAll(".", `.${BREAK}`);
