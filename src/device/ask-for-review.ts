/*
 * Has the shell ask the player for a rating; the browser variant does nothing, and the development
 * one only writes to the console.
 */
import { devicePlugins } from "./bridge.ts";
import { selectByPlatform } from "./platform/platform-switch.ts";

type AskForReview = () => void;

const native: AskForReview = () => devicePlugins().reviews.ask();
/** There is no store behind a page. */
const browser: AskForReview = () => {};
const development: AskForReview = () => console.log("[Reviews] ask for a review");

export const askForReview = selectByPlatform(native, browser, development);
