import { type PointerEvent, useEffect, useRef } from "react";
import classes from "./tooltip-container.module.css";
import type { TooltipRegistration } from "./tooltip-records.ts";

type Place = TooltipRegistration["place"];

/**
 * All goes dark but what the tooltip points to. A tap there ends the tooltip as any other does, and then does what it
 * always does.
 */
export function TooltipDarkness({ place, zIndex }: { place: Place; zIndex: string }) {
  const tap = useRef<PointerEvent>(undefined);
  // Before, the element is covered and takes no touches.
  useEffect(() => () => queueMicrotask(() => tap.current && passOn(tap.current)), []);
  return (
    <div
      className={classes["blocker-background"]}
      style={{ zIndex, maskImage: leaveLight(place) }}
      onPointerUp={(event) => {
        if (isIn(place, event)) tap.current = event;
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
