import { memo, type ReactNode, type RefObject, useLayoutEffect, useRef } from "react";
import type { LookOf } from "#styles/looks.ts";
import { scrollByMouse } from "./scroll-by-mouse.ts";
import classes from "./scrollable-wrapper.module.css";

type ScrollableWrapperProps = {
  styleCSS?: LookOf<typeof classes>;
  /** In pixels, as all positions here. Read once, when the strip appears. */
  initialScrollLeft?: number;
  saveScrollPositionOnUnmount?: (scrollLeft: number) => void;
  /** The element that scrolls, for those who watch it. */
  ref?: RefObject<HTMLDivElement | null>;
  children?: ReactNode;
};

/** A strip that scrolls sideways and can come back to where it was left. Nothing runs while a finger scrolls it. */
export const ScrollableWrapper = memo(function ScrollableWrapper({
  styleCSS,
  initialScrollLeft = 0,
  saveScrollPositionOnUnmount,
  ref,
  children,
}: ScrollableWrapperProps) {
  const ownRef = useRef<HTMLDivElement>(null);
  const strip = ref ?? ownRef;
  const start = useRef(initialScrollLeft);
  const save = useRef(saveScrollPositionOnUnmount);
  useLayoutEffect(() => {
    save.current = saveScrollPositionOnUnmount;
  }, [saveScrollPositionOnUnmount]);

  useLayoutEffect(() => {
    const element = strip.current;
    if (!element) return;
    if (start.current) element.scrollLeft = start.current;
    const stopMouse = scrollByMouse(element);
    return () => {
      stopMouse();
      // The element still knows its position now, and won't once it is off the page.
      save.current?.(element.scrollLeft);
    };
  }, [strip]);

  return (
    <div ref={strip} className={styleCSS && classes[styleCSS]}>
      {children}
    </div>
  );
});
