import type { ReactNode } from "react";
import { I18n } from "#core/i18n/i18n.ts";
import classes from "./piggy-with-background.module.css";

type PiggyWithBackgroundProps = {
  isFull?: boolean;
  /** Lets it swallow some coins, to show what has come in. */
  isSaving?: boolean;
  children?: ReactNode;
};

/** The piggy bank in its light. What belongs to it is placed by its edges. */
export const PiggyWithBackground = ({ isFull, isSaving, children }: PiggyWithBackgroundProps) => (
  <div className={classes.bg}>
    <div className={classes.stage}>
      <div className={classes.rays} />
      <div className={classes[isSaving ? "saving-piggy" : "piggy"]} />
      {isSaving && (
        <div className={classes.coins}>
          <i />
          <i />
          <i />
        </div>
      )}
      {isFull && <div className={classes.heap} />}
      <div className={classes[`piggy-title-${I18n.getLocalizedImage("piggyTitle")}`]} />
      {children}
    </div>
  </div>
);
