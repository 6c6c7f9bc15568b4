import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { piggyBankFillSeen } from "#shop/shop-actions.ts";
import { isPiggyBankFull } from "#shop/shop-state.ts";
import { selectIsPiggyBankFilling } from "#shop/ui-shop-state.ts";
import { useTouch } from "../controls/use-touch.ts";
import classes from "./piggy-bank-icon.module.css";

/** The player's piggy bank: whether it is full, and that it has got more since the player last saw it. A tap opens it. */
export function PiggyBankIcon() {
  const dispatch = useAppDispatch();
  const isFull = useAppSelector(isPiggyBankFull);
  const isFilling = useAppSelector(selectIsPiggyBankFilling);
  const touch = useTouch({
    sound: "button",
    onAction: () => dispatch(UiActions.showOverlay("piggy-bank")),
  });
  return (
    <div className={classes.piggy}>
      <div role="button" className={classes[isFull ? "piggy-bank-full" : "piggy-bank-default"]} {...touch} />
      <div className={classes["animation-container"]}>
        <div
          className={classes[isFilling ? "animation-show" : "animation-hide"]}
          onAnimationEnd={() => dispatch(piggyBankFillSeen())}
        />
      </div>
    </div>
  );
}
