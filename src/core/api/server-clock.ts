/** The game server's clock, learnt from its answers: a phone's own clock may be wrong. */

let aheadOfDevice = 0;

export const setServerTime = (time: number) => {
  aheadOfDevice = time - Date.now();
};

/** Now, in milliseconds since 1970. */
export const getServerDate = () => Date.now() + aheadOfDevice;

/** Seconds until a date text of the server or a time in milliseconds; zero or less when it has passed. */
export const calculateSecondsUntil = (date: string | number) =>
  (new Date(date).getTime() - getServerDate()) / 1000;
