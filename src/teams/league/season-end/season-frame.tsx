import type { ReactNode } from "react";
import { BackgroundSplitter } from "#ui-kit/frames/background-splitter.tsx";
import { BackgroundWithDividingLine } from "#ui-kit/frames/background-with-dividing-line.tsx";
import { Scroller } from "#ui-kit/scrolling/scroller.tsx";
import classes from "./season-frame.module.css";

type SeasonFrameProps = { header: ReactNode; children: ReactNode };

/** A season that is over: on top how it ended for the team, and below it the table. */
export const SeasonFrame = ({ header, children }: SeasonFrameProps) => (
  <Scroller>
    <BackgroundSplitter>
      <div className={classes.background}>
        <div className={classes.header}>{header}</div>
      </div>
      <BackgroundWithDividingLine styleCSS="league-bg">
        <div className={classes.content}>{children}</div>
      </BackgroundWithDividingLine>
    </BackgroundSplitter>
  </Scroller>
);
