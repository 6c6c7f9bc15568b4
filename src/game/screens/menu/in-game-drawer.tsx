import { type ReactNode, useEffect, useEffectEvent } from "react";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { gameWrapperEvents } from "#game/bridge/game-wrapper-events.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { spareDoubleTap } from "#ui-kit/controls/use-touch.ts";
import { isDrawerInTheWay, selectUiGame, UiGameSlice } from "../ui-game-state.ts";
import { useOutsideTouch } from "../use-outside-touch.ts";
import classes from "./in-game-drawer.module.css";

interface InGameDrawerProps {
  /** Tooltips about what lies in the drawer. They point to its tab, which is always in sight. */
  hints?: ReactNode;
  children?: ReactNode;
}

/** Holds the indicators of what else is going on, at the left edge. It is there when one of them is. */
export function InGameDrawer({ hints, children }: InGameDrawerProps) {
  const dispatch = useAppDispatch();
  const isFoldedOut = useAppSelector(selectUiGame("isDrawerFoldedOut"));
  const fold = () => dispatch(UiGameSlice.actions.uiGameDrawerStateUpdate({ isFoldedOut: !isFoldedOut }));
  const isInTheWay = useAppSelector(isDrawerInTheWay);
  useOutsideTouch(isInTheWay, "#in-game-drawer", fold);
  useGoingOn(isInTheWay, fold);
  return (
    <div id="in-game-drawer" className={classes.holder}>
      <div className={classes[isFoldedOut ? "folded-out" : "folded-in"]}>
        {/* They come under the finger that has pulled the drawer out. */}
        <div ref={isFoldedOut ? spareDoubleTap : undefined} className={classes.indicators}>
          {children}
        </div>
        <div className={classes.tab}>
          <TouchClick nodeName="div" sound="button" onAction={fold} />
        </div>
        <div className={classes.hints}>{hints}</div>
      </div>
    </div>
  );
}

/** The player has touched the game itself, or it spins again. */
function useGoingOn(isOpen: boolean, close: () => void) {
  const onGoingOn = useEffectEvent(close);
  useEffect(() => {
    if (!isOpen) return;
    const listener = () => onGoingOn();
    gameWrapperEvents.on("SLOT_CLICKED", listener);
    gameWrapperEvents.on("SPIN", listener);
    return () => {
      gameWrapperEvents.off("SLOT_CLICKED", listener);
      gameWrapperEvents.off("SPIN", listener);
    };
  }, [isOpen]);
}
