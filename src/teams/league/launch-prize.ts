/*
 * Gives the fixed launch prize as formatted text for a translation.
 */
import { formatCredits } from "#core/i18n/formats.ts";

const LAUNCH_PRIZE = 10_000;

/** In euros. */
export const getLaunchPrize = () => formatCredits(LAUNCH_PRIZE);
