import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { Markup } from "#core/i18n/markup.tsx";
import questionmark from "#styles/icons/questionmark.module.css";
import classes from "./fill-level.module.css";

/** A window through which one sees how high the coins lie. */
export const FillLevel = ({ fillLevel }: { fillLevel: number }) => (
  <div className={classes["fill-level"]}>
    <div className={classes.window}>
      <div className={classes.savings} style={{ translate: `0 ${getShift(fillLevel)}%` }} />
    </div>
    <p className={classes.percentage}>
      <Markup text="overlays.piggyBank.fillLevel" values={{ fillLevel }} />
    </p>
    <TooltipPosition type="PIGGY_BANK_FILL_LEVEL">
      <span className={classes.help}>
        <span className={questionmark.questionmark} />
      </span>
    </TooltipPosition>
  </div>
);

/** A little more than there is, as long as that would hardly be seen. */
const getShift = (fillLevel: number) =>
  100 - fillLevel - (fillLevel > 0 ? Math.max((70 - fillLevel) / 3, 0) : 0);
