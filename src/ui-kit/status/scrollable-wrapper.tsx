import { memo, type ReactNode, useLayoutEffect, useRef } from "react";
import type { LookOf } from "#styles/looks.ts";
import classes from "./scrollable-wrapper.module.css";

type ScrollableWrapperProps = {
  styleCSS?: LookOf<typeof classes>;
  /** In pixels, as all positions here. Read once, when the strip appears. */
  initialScrollLeft?: number;
  saveScrollPositionOnUnmount?: (scrollLeft: number) => void;
  children?: ReactNode;
};

/** A strip that scrolls sideways and can come back to where it was left. Nothing runs while it scrolls. */
export const ScrollableWrapper = memo(function ScrollableWrapper({
  styleCSS,
  initialScrollLeft = 0,
  saveScrollPositionOnUnmount,
  children,
}: ScrollableWrapperProps) {
  const strip = useRef<HTMLDivElement>(null);
  const start = useRef(initialScrollLeft);
  const save = useRef(saveScrollPositionOnUnmount);
  useLayoutEffect(() => {
    save.current = saveScrollPositionOnUnmount;
  }, [saveScrollPositionOnUnmount]);

  useLayoutEffect(() => {
    const element = strip.current;
    if (!element) return;
    if (start.current) element.scrollLeft = start.current;
    // The element still knows its position now, and won't once it is off the page.
    return () => save.current?.(element.scrollLeft);
  }, []);

  return (
    <div ref={strip} className={styleCSS && classes[styleCSS]}>
      {children}
    </div>
  );
});
