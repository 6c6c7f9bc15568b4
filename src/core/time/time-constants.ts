export const SECONDS_PER_MINUTE = 60;
export const SECONDS_PER_HOUR = 3600;
export const SECONDS_PER_DAY = 86400;
export const DAY_MS = SECONDS_PER_DAY * 1000;

/** The end of what has no end. */
export const MAX_DATE_STRING = "9999-12-31T23:59:59.000Z";
