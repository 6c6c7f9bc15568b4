/** The login page holds the start of the app up, which goes on when the device has an account again. */
import { PromiseQueue } from "#core/utils/promise-queue.ts";

let continueStart = async () => {};

/** Called once when the app starts. */
export const handOverStart = (start: typeof continueStart) => {
  continueStart = start;
};

/** Settles when the first screen is there, or the start has ended in another page. */
export const loginPagePassed = () => continueStart();

const logins = new PromiseQueue(1);

/**
 * Each login opens an account on the device. One that the player has called off may still do so: the next one waits for
 * its end, and has the last word.
 */
export const logInFromLoginPage = <Answer>(login: () => Promise<Answer>) => logins.enqueue("login", login);
