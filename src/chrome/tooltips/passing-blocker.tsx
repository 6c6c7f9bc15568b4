import { type PointerEvent, useEffect, useRef } from "react";
import classes from "./tooltip-container.module.css";
import type { TooltipRegistration } from "./tooltip-records.ts";

type Place = TooltipRegistration["place"];

type PassingBlockerProps = {
  place: Place;
  /** All goes dark but the place. */
  isDark: boolean;
  zIndex: string;
};

/**
 * Keeps touches from what lies below a tooltip that has come by itself. A tap on the place that it points to ends it as
 * any other does, and then does what it always does there.
 */
export function PassingBlocker({ place, isDark, zIndex }: PassingBlockerProps) {
  const tap = useRef<PointerEvent>(undefined);
  // Before, the element is covered and takes no touches.
  useEffect(() => () => queueMicrotask(() => tap.current && passOn(tap.current)), []);
  return (
    <div
      className={classes[isDark ? "blocker-background" : "blocker"]}
      style={{ zIndex, maskImage: isDark ? leaveLight(place) : undefined }}
      onPointerUp={(event) => {
        tap.current = isIn(place, event) ? event : undefined;
      }}
    />
  );
}

function leaveLight({ top, left, width, height }: Place) {
  const middle = `${left + width / 2}px ${top + height / 2}px`;
  return `radial-gradient(${0.8 * width}px ${0.8 * height}px at ${middle}, transparent 85%, black)`;
}

const isIn = ({ top, left, width, height }: Place, { clientX, clientY }: PointerEvent) =>
  clientX >= left && clientX <= left + width && clientY >= top && clientY <= top + height;

const passOn = ({ clientX, clientY }: PointerEvent) =>
  document.elementFromPoint(clientX, clientY)?.dispatchEvent(new MouseEvent("click", { bubbles: true }));
