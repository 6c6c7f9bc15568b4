/*
 * Renders every text at once and moves the visible class from one to the next on a timer.
 */
import { useEffect, useState } from "react";
import classes from "./fading-info-box.module.css";

const SHOWING_MS = 3500;

/** Several short texts in one place, one after the other. */
export function FadingInfoBox({ blocks }: { blocks: readonly string[] }) {
  // The count only grows and is wrapped when rendering: with 3 texts, turn 4 shows the one at
  // place 1.
  const [turn, setTurn] = useState(0);
  const { length } = blocks;
  useEffect(() => {
    if (length < 2) return;
    const timer = setInterval(() => setTurn((turn) => turn + 1), SHOWING_MS);
    return () => clearInterval(timer);
  }, [length]);
  if (!length) return null;
  return (
    <div className={classes.box}>
      {blocks.map((block, place) => (
        <div key={block} className={classes[place === turn % length ? "fading-block" : "fading-block-hide"]}>
          {block}
        </div>
      ))}
    </div>
  );
}
