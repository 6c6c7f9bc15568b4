/*
 * Lays the apps out in a scrollable row with an empty mark at either end. An IntersectionObserver
 * watches the marks and notes in inSight which end is visible, and the arrows are dimmed by that.
 * The arrows only scroll the row; inSight follows from the scrolling, also when the player moves
 * the row by hand.
 */
import { useEffect, useRef, useState } from "react";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { ScrollableWrapper } from "#ui-kit/scrolling/scrollable-wrapper.tsx";
import type { PartnerAppRecord } from "../promotion-records.ts";
import { AppItem } from "./app-item.tsx";
import classes from "./app-list.module.css";

/**
 * Five apps still go without arrows, the sixth brings them.
 */
const MOST_APPS_WITHOUT_ARROWS = 5;

/** The apps in a row, which arrows turn page by page when there are many. */
export function AppList({ partnerApps }: { partnerApps: readonly PartnerAppRecord[] }) {
  const row = useRef<HTMLDivElement>(null);
  const start = useRef<HTMLSpanElement>(null);
  const end = useRef<HTMLSpanElement>(null);
  const hasArrows = partnerApps.length > MOST_APPS_WITHOUT_ARROWS;
  const hadArrows = useRef(hasArrows);
  // Both arrows start undimmed, until the observer first reports.
  const [inSight, setInSight] = useState({ start: false, end: false });

  useEffect(() => {
    if (!hadArrows.current || !start.current || !end.current) return;
    const observer = new IntersectionObserver((entries) => {
      // A report holds only the marks whose visibility has changed, so each is merged into the
      // earlier state. When the end comes into sight, end turns true and start keeps its value.
      for (const { target, isIntersecting } of entries) {
        setInSight((marks) => ({ ...marks, [target === start.current ? "start" : "end"]: isIntersecting }));
      }
    });
    observer.observe(start.current);
    observer.observe(end.current);
    // Ends the watch when the list goes, so no report sets state after that.
    return () => observer.disconnect();
  }, []);

  const turn = (direction: 1 | -1) => {
    // A page is the visible width of the row: at 400 pixels the right arrow scrolls by 400 and the
    // left one by -400. The browser stops at the ends, so a dimmed arrow can still be tapped and
    // moves nothing.
    const width = row.current?.clientWidth ?? 0;
    row.current?.scrollBy({ left: direction * width, behavior: "smooth" });
  };

  return (
    <div className={classes.list}>
      <div className={classes.row}>
        <ScrollableWrapper styleCSS="partner-apps" ref={row}>
          <span ref={start} className={classes.start} />
          {partnerApps.map((partnerApp, index) => (
            <AppItem key={partnerApp.id} partnerApp={partnerApp} index={index} />
          ))}
          <span ref={end} className={classes.end} />
        </ScrollableWrapper>
      </div>
      {hasArrows && (
        <>
          <div className={classes[inSight.start ? "left-dimmed" : "left"]}>
            <TouchClick nodeName="div" onAction={() => turn(-1)} />
          </div>
          <div className={classes[inSight.end ? "right-dimmed" : "right"]}>
            <TouchClick nodeName="div" onAction={() => turn(1)} />
          </div>
        </>
      )}
    </div>
  );
}
