import { useEffect, useState } from "react";
import { offRealtimeEvent, onRealtimeEvent } from "#core/realtime/realtime-events.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { isPiggyBankFull } from "#shop/shop-state.ts";
import { useTouch } from "../controls/use-touch.ts";
import classes from "./piggy-bank-icon.module.css";

/** The player's piggy bank: whether it is full, and that it has just got more. A tap opens it. */
export function PiggyBankIcon() {
  const dispatch = useAppDispatch();
  const isFull = useAppSelector(isPiggyBankFull);
  const [isFilling, setIsFilling] = useState(false);

  useEffect(() => {
    const fill = () => setIsFilling(true);
    onRealtimeEvent("PIGGY_BANK_PROGRESS", fill);
    return () => offRealtimeEvent("PIGGY_BANK_PROGRESS", fill);
  }, []);

  const touch = useTouch({
    sound: "button",
    onAction: () => dispatch(UiActions.showOverlay(isFull ? "piggy-bank-full" : "piggy-bank")),
  });
  return (
    <div className={classes.piggy}>
      <div role="button" className={classes[isFull ? "piggy-bank-full" : "piggy-bank-default"]} {...touch} />
      <div className={classes["animation-container"]}>
        <div
          className={classes[isFilling ? "animation-show" : "animation-hide"]}
          onAnimationEnd={() => setIsFilling(false)}
        />
      </div>
    </div>
  );
}
