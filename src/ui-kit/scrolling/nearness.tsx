/** Lets a long strip or wall of cards draw only those that can be seen, or soon will be. */
import {
  createContext,
  type ReactNode,
  type RefObject,
  startTransition,
  use,
  useCallback,
  useEffect,
  useState,
} from "react";

/** Cards beyond the edges of what can be seen, in sizes of the strip: more than a flick of the finger brings. */
const MARGIN = "150%";
/** These fill the widest screen, so they needn't wait to be found near. */
const FIRST_CARDS_COUNT = 12;
/** With so many places a wall fills the highest screen. The others come when the first pictures are there. */
const FIRST_PLACES_COUNT = 30;
const OTHER_PLACES_DELAY_MS = 300;

type Watch = (place: Element, onChange: (isNear: boolean) => void) => () => void;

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

interface CardWallProps extends NearnessProps {
  children: readonly ReactNode[];
  /** For whoever comes back to a place further down. */
  isWholeAtOnce?: boolean;
}

/** A wall of any number of cards. The first can be seen before the others get their places. */
export function CardWall({ strip, children, isWholeAtOnce = false }: CardWallProps) {
  const [isWhole, setIsWhole] = useState(isWholeAtOnce);
  useEffect(() => {
    const timer = setTimeout(() => startTransition(() => setIsWhole(true)), OTHER_PLACES_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);
  return <Nearness strip={strip}>{isWhole ? children : children.slice(0, FIRST_PLACES_COUNT)}</Nearness>;
}

/** One observer serves all cards. */
function createWatch(strip: NearnessProps["strip"]): Watch {
  const reactions = new Map<Element, (isNear: boolean) => void>();
  let observer: IntersectionObserver | undefined;
  const observe = (place: Element) => {
    if (!reactions.has(place)) return;
    observer ??= new IntersectionObserver(
      (entries) => {
        for (const { isIntersecting, target } of entries) reactions.get(target)?.(isIntersecting);
      },
      { root: strip.current, rootMargin: MARGIN },
    );
    observer.observe(place);
  };
  return (place, onChange) => {
    reactions.set(place, onChange);
    // The strip itself is known a moment later than what is in it.
    queueMicrotask(() => observe(place));
    return () => {
      reactions.delete(place);
      observer?.unobserve(place);
    };
  };
}

/** `place` belongs to the element that takes the card's room, whether the card is drawn or not. */
export function useIsNear(index: number) {
  const [isNear, setIsNear] = useState(index < FIRST_CARDS_COUNT);
  const watch = use(NearnessContext);
  const place = useCallback(
    (element: Element | null) => (element ? watch(element, setIsNear) : undefined),
    [watch],
  );
  return { isNear, place };
}
