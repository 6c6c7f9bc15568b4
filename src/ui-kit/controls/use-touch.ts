/** What a touch does, for every control: a tap, a hold, a drag that is neither, and the key that stands for a tap. */
import { type MouseEvent, type PointerEvent, useCallback, useEffect, useLayoutEffect, useRef } from "react";
import type { AppSoundName } from "#assets/sounds/recipes.ts";
import { SoundPlayer } from "#device/sound/sound-player.ts";

export type Touch = {
  onAction?: () => void;
  /** Called when a press has lasted so long that it is a hold, and won't be a tap. */
  onHoldAction?: () => void;
  onStopHoldAction?: () => void;
  /** Acts at once, where every moment counts. Otherwise the eye gets time to see the button sink. */
  disableClickDelay?: boolean;
  /** A key that acts as a tap: once, or, with `shouldKeepAlternateKeyListener`, as long as the control shows. */
  alternateKey?: "SPACEBAR";
  shouldKeepAlternateKeyListener?: boolean;
  sound?: AppSoundName;
  /** Told true when the control is pressed, and false after its action, or when nothing came of the press. */
  touchAnimationCallback?: (isPressed: boolean) => void;
  /** For things in a list or carousel, which the pointer also drags. */
  preventMouseMoveClicks?: boolean;
};

const CLICK_DELAY = 50;
const HOLD_THRESHOLD = 500;
/** In pixels. A resting finger trembles less. */
const MOVE_THRESHOLD = 10;

/** Gives the properties that make an element a touch target. */
export function useTouch(touch: Touch) {
  const target = useRef<HTMLElement>(null);
  const latest = useRef(touch);
  const breakOff = useRef<() => void>(undefined);

  // A control may change while it is pressed: it does what it stands for when the finger leaves it.
  useLayoutEffect(() => {
    latest.current = touch;
  });
  useEffect(() => () => breakOff.current?.(), []);

  const { alternateKey, shouldKeepAlternateKeyListener: isLasting } = touch;
  useEffect(() => {
    if (!alternateKey) return;
    const listening = new AbortController();
    listenToSpaceBar(listening.signal, () => {
      if (!target.current || !takesTouches(target.current)) return;
      tap(latest.current);
      if (!isLasting) listening.abort();
    });
    return () => listening.abort();
  }, [alternateKey, isLasting]);

  return {
    ref: useCallback((element: HTMLElement | null) => {
      target.current = element;
    }, []),
    onPointerDown(event: PointerEvent<HTMLElement>) {
      if (!event.isPrimary || event.button !== 0 || !isOwnTouch(event)) return;
      breakOff.current?.();
      breakOff.current = followPress(event, latest);
    },
    onClick(event: MouseEvent<HTMLElement>) {
      // A pointer's clicks are known by their press already. Those without one come from the keyboard or a screen reader.
      if (event.detail === 0 && isOwnTouch(event) && takesTouches(event.currentTarget)) tap(latest.current);
    },
    onContextMenu(event: MouseEvent<HTMLElement>) {
      // The system's own answer to a long press would end the hold.
      if (touch.onHoldAction) event.preventDefault();
    },
  };
}

/** A control inside another one keeps its touches to itself. */
const isOwnTouch = ({ target, currentTarget }: MouseEvent) =>
  target instanceof Element &&
  target.closest("button, [role=button], a, label, input, textarea") === currentTarget;

/** Loading and inactive looks let touches pass. They shall take no key either, nor the end of an earlier press. */
const takesTouches = (element: Element) => getComputedStyle(element).pointerEvents !== "none";

type Point = { clientX: number; clientY: number };

/** Follows the finger from where it came down until it leaves, and gives the way to break off. */
function followPress(down: PointerEvent<HTMLElement>, touch: { readonly current: Touch }) {
  const { currentTarget: element, pointerId } = down;
  const press = new AbortController();
  let isHeld = false;

  const holdTimer = setTimeout(() => {
    if (!touch.current.onHoldAction) return;
    isHeld = true;
    touch.current.onHoldAction();
  }, HOLD_THRESHOLD);

  function end(isTap: boolean) {
    if (press.signal.aborted) return;
    press.abort();
    clearTimeout(holdTimer);
    if (isTap && !isHeld && takesTouches(element)) return tap(touch.current);
    if (isHeld) touch.current.onStopHoldAction?.();
    touch.current.touchAnimationCallback?.(false);
  }

  const follow = (type: "pointermove" | "pointerup" | "pointercancel", react: (at: Point) => void) =>
    window.addEventListener(type, (event) => event.pointerId === pointerId && react(event), {
      capture: true,
      signal: press.signal,
    });
  const hasMoved = ({ clientX, clientY }: Point) =>
    Math.hypot(clientX - down.clientX, clientY - down.clientY) > MOVE_THRESHOLD;

  follow("pointermove", (at) => {
    if (touch.current.preventMouseMoveClicks && hasMoved(at)) end(false);
  });
  follow("pointerup", (at) => {
    // For a finger that stayed it doesn't matter what lies there: a control may shrink away from under it.
    end(!hasMoved(at) || element.contains(document.elementFromPoint(at.clientX, at.clientY)));
  });
  follow("pointercancel", () => end(false));

  // Otherwise a game's frame would swallow the end of a press that slipped onto it.
  element.setPointerCapture(pointerId);
  touch.current.touchAnimationCallback?.(true);
  return () => end(false);
}

function tap({ sound, disableClickDelay, onAction, touchAnimationCallback }: Touch) {
  if (sound) SoundPlayer.playAppSound(sound);
  const act = () => {
    onAction?.();
    touchAnimationCallback?.(false);
  };
  if (disableClickDelay) act();
  else setTimeout(act, CLICK_DELAY);
}

function listenToSpaceBar(signal: AbortSignal, act: () => void) {
  const onKeyDown = (event: KeyboardEvent) => {
    const isTyping = event.target instanceof Element && event.target.matches("input, textarea");
    if (event.key !== " " || isTyping) return;
    // Otherwise the browser would also click the button that has the focus.
    event.preventDefault();
    if (!event.repeat) act();
  };
  document.addEventListener("keydown", onKeyDown, { signal });
}
