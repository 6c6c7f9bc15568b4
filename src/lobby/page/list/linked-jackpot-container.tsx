import type { ReactNode } from "react";
import { LinkedJackpotBanner } from "#ui-kit/frames/linked-jackpot-banner.tsx";
import { useIsNear } from "#ui-kit/scrolling/nearness.tsx";
import type { LinkedSeriesName } from "../../state/game-records.ts";
import classes from "./linked-jackpot-container.module.css";

interface LinkedJackpotContainerProps {
  linkedSeriesName: LinkedSeriesName;
  linkedJackpotGamesCount: number;
  /** Of its first game in the filter's list, from 0. */
  index: number;
  children: ReactNode;
}

/** The games of a common jackpot, side by side on the banner of their series. */
export function LinkedJackpotContainer({
  linkedSeriesName,
  linkedJackpotGamesCount: count,
  index,
  children,
}: LinkedJackpotContainerProps) {
  const { isNear, place } = useIsNear(index);
  const hasShape = count === 4 || count === 5 || count === 6;
  const isCrackling = isNear && linkedSeriesName === "prismVault";
  return (
    <div ref={place} className={classes[hasShape ? (`container-${count}-slots` as const) : "container"]}>
      {children}
      {isCrackling && count > 1 && <LightningColumn styleCSS="lightning-left" />}
      {isCrackling && count > 2 && <LightningColumn styleCSS="lightning-right" />}
      {isNear && <LinkedJackpotBanner styleCSS={linkedSeriesName} />}
    </div>
  );
}

/** Two discharges between two columns of cards. */
const LightningColumn = ({ styleCSS }: { styleCSS: "lightning-left" | "lightning-right" }) => (
  <div className={classes[styleCSS]}>
    <div />
    <div />
  </div>
);
