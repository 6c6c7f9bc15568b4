import { type MouseEvent, type ReactNode, type RefObject, useLayoutEffect, useRef, useState } from "react";
import { createPortal } from "react-dom";
import { useAppDispatch } from "#core/store/hooks.ts";
import { getHighlightLayer } from "./highlight-layer.tsx";
import classes from "./highlight-spotlight.module.css";
import type { HighlightSettings } from "./highlights-records.ts";
import { HighlightThunks } from "./highlights-thunks.ts";

export type LiftedLook = "highlight-portal-content" | "game-highlight-with-scaling";

type HighlightSpotlightProps = {
  /** Holds the element's own drawing on the page. */
  origin: RefObject<HTMLElement | null>;
  settings?: HighlightSettings;
  /** Without it the screen isn't darkened either: another element of the same highlight sees to both. */
  bubble?: ReactNode;
  styleCSS?: LiftedLook;
  /** The element once more, as alive as on the page. */
  children: ReactNode;
};

export function HighlightSpotlight({
  origin,
  settings,
  bubble,
  styleCSS = "highlight-portal-content",
  children,
}: HighlightSpotlightProps) {
  const dispatch = useAppDispatch();
  const lifted = useRef<HTMLDivElement>(null);
  const [place, setPlace] = useState<ReturnType<typeof measure>>();
  useLayoutEffect(() => setPlace(measure(origin.current?.firstElementChild)), [origin]);

  const layer = place && getHighlightLayer();
  if (!layer) return null;

  /** Hears of a tap before the element does: what the element opens then finds the next highlight already. */
  function end({ target }: MouseEvent) {
    const isOnElement = target instanceof Node && lifted.current?.contains(target);
    if (isOnElement) dispatch(HighlightThunks.followCurrent());
    else if (settings?.isCloseableByOuterClick) dispatch(HighlightThunks.leaveTour());
  }

  return createPortal(
    <div onClickCapture={end}>
      {bubble && <div className={classes.blocker} />}
      <div className={classes[styleCSS]} style={place}>
        <div ref={lifted} style={{ display: "contents" }}>
          {children}
        </div>
        {bubble}
      </div>
    </div>,
    layer,
  );
}

/** The place that the element takes on the screen, with its margins. */
function measure(element?: Element | null) {
  if (!(element instanceof HTMLElement)) return;
  const { left, top } = element.getBoundingClientRect();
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
