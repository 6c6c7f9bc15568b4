import type { ReactNode } from "react";
import { LINKED_SERIES_NAMES, type LinkedSeriesName } from "#lobby/state/game-records.ts";
import { FrameAnimation, type LinkedGameCardSize } from "./frame-animation.tsx";
import classes from "./golden-frame.module.css";

type FrameLook = "gold" | "popups" | "less-radius" | "more-radius" | LinkedSeriesName;

interface GoldenFrameProps {
  /** A game of linked jackpots has the frame of its series. */
  styleCSS?: FrameLook;
  /** The shape of a linked jackpot's card. Other frames have none. */
  linkedGameCardSize?: LinkedGameCardSize;
  children?: ReactNode;
}

const isSeriesName = (look: FrameLook): look is LinkedSeriesName =>
  LINKED_SERIES_NAMES.some((name) => name === look);

/** The framed box of the app. */
export function GoldenFrame({
  styleCSS = "gold",
  linkedGameCardSize = "portrait",
  children,
}: GoldenFrameProps) {
  if (!isSeriesName(styleCSS)) {
    return (
      <div className={classes[styleCSS]}>
        <div>{children}</div>
      </div>
    );
  }
  return (
    <div className={classes[`${styleCSS}-${linkedGameCardSize}`]}>
      <FrameAnimation styleCSS={styleCSS} linkedGameCardSize={linkedGameCardSize} />
      <div>{children}</div>
    </div>
  );
}
