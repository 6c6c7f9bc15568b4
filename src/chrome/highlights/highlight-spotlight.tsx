import { type ReactNode, type RefObject, useEffect, useState } from "react";
import { createPortal } from "react-dom";
import { shallowEqual } from "react-redux";
import { useAppDispatch } from "#core/store/hooks.ts";
import { Cover } from "#overlays/screens/covers.tsx";
import { useTouch } from "#ui-kit/controls/use-touch.ts";
import { useEachFrame } from "../use-each-frame.ts";
import { getHighlightLayer } from "./highlight-layer.tsx";
import classes from "./highlight-spotlight.module.css";
import type { HighlightRecord } from "./highlights-records.ts";
import { HighlightThunks } from "./highlights-thunks.ts";

export type LiftedLook = "highlight-portal-content" | "game-highlight-with-scaling";

type HighlightSpotlightProps = {
  /** Holds the element's own drawing on the page. */
  origin: RefObject<HTMLElement | null>;
  highlight: HighlightRecord;
  /** Without it the screen isn't darkened either: another element of the same highlight sees to both. */
  bubble?: ReactNode;
  styleCSS?: LiftedLook;
  /** The element once more, as alive as on the page. */
  children: ReactNode;
};

/** Leaves the screen as it is while there is nothing to see of the element. */
export function HighlightSpotlight({
  origin,
  highlight: { type, settings },
  bubble,
  styleCSS = "highlight-portal-content",
  children,
}: HighlightSpotlightProps) {
  const dispatch = useAppDispatch();
  const place = usePlaceInSight(origin, bubble !== undefined);
  const besides = useTouch({
    onAction: () => settings?.isCloseableByOuterClick && dispatch(HighlightThunks.leaveTour(type)),
  });

  const layer = place && getHighlightLayer();
  if (!layer) return null;
  return createPortal(
    <>
      <Cover over="overlay" />
      {bubble && <div role="button" className={classes.blocker} {...besides} />}
      <div className={classes[styleCSS]} style={place}>
        {/* The element acts a moment after its tap: what it opens then finds the next highlight already. */}
        <div style={{ display: "contents" }} onClick={() => dispatch(HighlightThunks.followCurrent(type))}>
          {children}
        </div>
        <div className={classes.bubble}>{bubble}</div>
      </div>
    </>,
    layer,
  );
}

/** Scrolls the element into sight first, if that is wanted. */
function usePlaceInSight(origin: RefObject<HTMLElement | null>, shouldScroll: boolean) {
  const [place, setPlace] = useState<ReturnType<typeof measure>>();
  useEffect(() => {
    if (shouldScroll)
      origin.current?.firstElementChild?.scrollIntoView({ block: "nearest", inline: "center" });
  }, [origin, shouldScroll]);
  useEachFrame(true, () => {
    const next = measure(origin.current?.firstElementChild);
    setPlace((last) => (shallowEqual(last, next) ? last : next));
  });
  return place;
}

/** The place that the element takes on the screen, with its margins, if its middle can be seen. */
function measure(element?: Element | null) {
  if (!(element instanceof HTMLElement)) return;
  const { left, top, width, height } = element.getBoundingClientRect();
  const isWithin = (middle: number, end: number) => middle > 0 && middle < end;
  if (!isWithin(left + width / 2, innerWidth) || !isWithin(top + height / 2, innerHeight)) return;
  const style = getComputedStyle(element);
  const [marginTop = 0, marginRight = 0, marginBottom = 0, marginLeft = 0] = [
    style.marginTop,
    style.marginRight,
    style.marginBottom,
    style.marginLeft,
  ].map(Number.parseFloat);
  return {
    left: left - marginLeft,
    top: top - marginTop,
    width: marginLeft + element.offsetWidth + marginRight,
    height: marginTop + element.offsetHeight + marginBottom,
  };
}
