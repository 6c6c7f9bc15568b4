/** The game server's clock, learnt from its answers: a phone's own clock may be wrong. */

let aheadOfDevice = 0;

export const setServerTime = (time: number) => {
  aheadOfDevice = time - Date.now();
};

/** Now, in milliseconds since 1970. */
export const getServerDate = () => Date.now() + aheadOfDevice;

/**
 * Whole seconds until a date text of the server or a time in milliseconds; zero or less when it has passed.
 * Rounded up, so that whoever waits that long never asks the server too early. The time of a competition is
 * wanted `neverNegative`: its callers take 0 alone for "over".
 */
export const calculateSecondsUntil = (date: string | number, neverNegative = false) => {
  const time = typeof date === "number" ? date : Date.parse(date);
  const seconds = Math.ceil((time - getServerDate()) / 1000);
  return neverNegative ? Math.max(0, seconds) : seconds;
};
