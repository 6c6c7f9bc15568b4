/*
 * Puts the amount into a frame of the same look, so a new `CreditsLook` needs a class here too.
 */
import classes from "#styles/icons/credits.module.css";
import { CreditsAmount, type CreditsLook } from "./credits-amount.tsx";

export const Credits = ({ styleCSS }: { styleCSS: CreditsLook }) => (
  <div className={classes[styleCSS]}>
    <CreditsAmount styleCSS={styleCSS} />
  </div>
);
