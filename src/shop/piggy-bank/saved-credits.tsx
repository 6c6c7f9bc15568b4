/*
 * Puts the saved credits and their coin into the translated phrase.
 */
import { phrase } from "#core/i18n/i18n.ts";
import { replaceTokensWithComponents } from "#core/i18n/markup.tsx";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import classes from "./saved-credits.module.css";

/** With more digits, the amount is set smaller. */
const MOST_LARGE_DIGITS = 9;

/**
 * Counts the digits without separators: 999,999,999 has 9 and stays large, 1,000,000,000 has 10
 * and gets the "long" class.
 */
export const SavedCredits = ({ credits }: { credits: number }) => (
  <div className={classes[`${credits}`.length > MOST_LARGE_DIGITS ? "long" : "credits"]}>
    {replaceTokensWithComponents(phrase("overlays.piggyBank.savedCredits"), {
      credits: { component: CreditsWithCoin, props: { credits } },
    })}
  </div>
);
