const PLAIN_DAY = /^\d{4}-\d\d-\d\d$/;

/**
 * Reads a date that the server has sent. A day without a time, "2027-01-02", is that day wherever the player is: left to
 * `Date`, it is midnight in Greenwich, and so the day before in America.
 */
export const readServerDate = (date: string | number) =>
  new Date(typeof date === "string" && PLAIN_DAY.test(date) ? `${date}T00:00` : date);

/** In milliseconds since 1970. */
export const readServerTime = (date: string | number) => readServerDate(date).getTime();
