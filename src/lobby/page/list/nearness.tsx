/** Lets a long strip of cards draw only those that can be seen, or soon will be. */
import { createContext, type ReactNode, type RefObject, use, useEffect, useRef, useState } from "react";

/** Cards on both sides of what can be seen, in widths of the strip: more than a flick of the finger brings. */
const MARGIN = "0px 150%";
/** These fill the widest screen, so they needn't wait to be found near. */
const FIRST_CARDS_COUNT = 12;

type Watch = (place: Element, onNear: () => void) => () => void;

const NearnessContext = createContext<Watch>(() => () => {});

interface NearnessProps {
  /** The element that scrolls. */
  strip: RefObject<HTMLElement | null>;
  children: ReactNode;
}

export function Nearness({ strip, children }: NearnessProps) {
  const [watch] = useState(() => createWatch(strip));
  return <NearnessContext value={watch}>{children}</NearnessContext>;
}

/** One observer serves all cards. */
function createWatch(strip: NearnessProps["strip"]): Watch {
  const reactions = new WeakMap<Element, () => void>();
  let observer: IntersectionObserver | undefined;
  return (place, onNear) => {
    observer ??= new IntersectionObserver(
      (entries) => {
        for (const { isIntersecting, target } of entries) if (isIntersecting) reactions.get(target)?.();
      },
      { root: strip.current, rootMargin: MARGIN },
    );
    reactions.set(place, onNear);
    observer.observe(place);
    return () => observer?.unobserve(place);
  };
}

/** What has come near once stays drawn. */
export function useIsNear(index: number) {
  const [isNear, setIsNear] = useState(index < FIRST_CARDS_COUNT);
  const place = useRef<HTMLDivElement>(null);
  const watch = use(NearnessContext);
  useEffect(() => {
    if (!isNear && place.current) return watch(place.current, () => setIsNear(true));
  }, [isNear, watch]);
  return { isNear, place };
}
