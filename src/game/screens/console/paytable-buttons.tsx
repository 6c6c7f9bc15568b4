import { t } from "#core/i18n/i18n.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { useTouch } from "#ui-kit/controls/use-touch.ts";
import classes from "./paytable-buttons.module.css";

/** Leaf through the game's paytable, and close it. */
export const PaytableButtons = () => (
  <div className={classes.row}>
    <button type="button" className={classes.back} {...useTouch({ onAction: GameWrapper.paytableBack })} />
    <button type="button" className={classes.close} {...useTouch({ onAction: GameWrapper.togglePaytable })}>
      <span>{t("game.slotui.close")}</span>
    </button>
    <button type="button" className={classes.next} {...useTouch({ onAction: GameWrapper.paytableNext })} />
  </div>
);
