/** The game server's clock, learnt from its answers: a phone's own clock may be wrong. */
import { readServerTime } from "#core/time/server-dates.ts";

let aheadOfDevice: number | undefined;

/**
 * The server has named its time at some moment since it was asked, so by now it is that late or later. The clock takes
 * the earliest, for nobody shall act too soon. A slow answer leaves room for what a quick one has told, and changes nothing.
 */
export const setServerTime = (time: number, askedAt: number) => {
  const least = time - Date.now();
  const most = time - askedAt;
  if (aheadOfDevice === undefined || aheadOfDevice < least || aheadOfDevice > most) aheadOfDevice = least;
};

/** In milliseconds since 1970, as all times here. */
export const toServerTime = (deviceTime: number) => deviceTime + (aheadOfDevice ?? 0);

export const getServerDate = () => toServerTime(Date.now());

/**
 * Whole seconds until a date text of the server or a time in milliseconds; zero or less when it has passed.
 * Rounded up, so that whoever waits that long never asks the server too early. The time of a competition is
 * wanted `neverNegative`: its callers take 0 alone for "over".
 */
export const calculateSecondsUntil = (date: string | number, neverNegative = false) => {
  const seconds = Math.ceil((readServerTime(date) - getServerDate()) / 1000);
  return neverNegative ? Math.max(0, seconds) : seconds;
};
