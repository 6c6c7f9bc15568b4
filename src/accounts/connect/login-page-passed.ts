/** The login page holds the start of the app up, which goes on when the device has an account again. */

let continueStart = async () => {};

/** Called once when the app starts. */
export const handOverStart = (start: typeof continueStart) => {
  continueStart = start;
};

/** Settles when the first screen is there, or the start has ended in another page. */
export const loginPagePassed = () => continueStart();
