import type { ReactNode } from "react";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { selectUiGame, UiGameSlice } from "../ui-game-state.ts";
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
  return (
    <div className={classes.holder}>
      <div className={classes[isFoldedOut ? "folded-out" : "folded-in"]}>
        <div className={classes.indicators}>{children}</div>
        <div className={classes.tab}>
          <TouchClick nodeName="div" sound="button" onAction={fold} />
        </div>
        <div className={classes.hints}>{hints}</div>
      </div>
    </div>
  );
}
