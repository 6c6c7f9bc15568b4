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
  /** A key that acts as a tap. */
  alternateKey?: "SPACEBAR";
  sound?: AppSoundName;
  /** Told true when the control is pressed, and false after its action, or when nothing came of the press. */
  touchAnimationCallback?: (isPressed: boolean) => void;
  /** For things in a list or carousel, which the pointer also drags. */
  preventMouseMoveClicks?: boolean;
};

/** The second of two taps that belong together follows sooner than one that was meant for something else. */
const DOUBLE_TAP_MS = 250;
/** Nobody sees a new screen, and touches it, sooner. */
const REACTION_MS = 300;
const CLICK_DELAY = 50;
const HOLD_THRESHOLD = 500;
/** In pixels. A resting finger trembles less. */
const MOVE_THRESHOLD = 10;

let pressedAt = Number.NEGATIVE_INFINITY;

/** For a touch that acts without a control. */
export const notePress = () => {
  pressedAt = performance.now();
};

/** For so long its second tap may still come. */
export const restOfDoubleTap = () => Math.max(0, pressedAt + DOUBLE_TAP_MS - performance.now());

/** The `ref` of what comes in the place of a pressed button: the second tap of a hasty finger must not hit it. */
export const spareDoubleTap = (element: Element | null) => takeNoTouches(element, restOfDoubleTap());

/** The `ref` of a screen that follows another one. When it comes late, who taps again was still looking at that. */
export const spareHastyTap = (element: Element | null) =>
  takeNoTouches(element, restOfDoubleTap() || REACTION_MS);

const takeNoTouches = (element: Element | null, duration: number) =>
  void element?.animate?.({ pointerEvents: ["none", "none"] }, duration);

/** Gives the properties that make an element a touch target. */
export function useTouch(touch: Touch) {
  const target = useRef<HTMLElement>(null);
  const latest = useRef(touch);
  const press = useRef<Press>(undefined);
  const isAboutToAct = useRef(false);

  /** On a busy phone a second tap may come before the first one has changed the screen. They are one. */
  const tap = useCallback(() => {
    if (isAboutToAct.current) return;
    const { sound, disableClickDelay, onAction, touchAnimationCallback } = latest.current;
    if (sound) SoundPlayer.playAppSound(sound);
    const act = () => {
      isAboutToAct.current = false;
      // What the tap was for may have been done meanwhile, by the one before.
      if (!target.current || takesTouches(target.current)) onAction?.();
      touchAnimationCallback?.(false);
    };
    if (disableClickDelay) return act();
    isAboutToAct.current = true;
    setTimeout(act, CLICK_DELAY);
  }, []);

  // A control may change while it is pressed: it does what it stands for when the finger leaves it.
  useLayoutEffect(() => {
    latest.current = touch;
  });
  useEffect(() => () => press.current?.breakOff(), []);

  const { alternateKey } = touch;
  useEffect(() => {
    if (!alternateKey) return;
    const onKeyDown = (event: KeyboardEvent) => {
      const isTyping = event.target instanceof Element && event.target.matches("input, textarea");
      if (event.key !== " " || isTyping || !target.current || !takesTouches(target.current)) return;
      // Otherwise the browser would also click the button that has the focus.
      event.preventDefault();
      notePress();
      // Coins that the key collects fly from the button that was clicked.
      if (!event.repeat) click(target.current);
    };
    document.addEventListener("keydown", onKeyDown);
    return () => document.removeEventListener("keydown", onKeyDown);
  }, [alternateKey]);

  return {
    ref: useCallback((element: HTMLElement | null) => {
      target.current = element;
    }, []),
    onPointerDown(event: PointerEvent<HTMLElement>) {
      if (event.button !== 0 || !isOwnTouch(event)) return;
      // Two fingers on one control are one press, for as long as the first one stays there.
      if (press.current?.isOnControl()) return;
      press.current?.breakOff();
      notePress();
      press.current = followPress(event, latest);
    },
    onClick(event: MouseEvent<HTMLElement>) {
      if (!isOwnTouch(event)) return;
      // The browser's own click follows the one that the press has made. Only that one, or a key's, has no `detail`.
      if (event.detail > 0) event.preventDefault();
      else if (takesTouches(event.currentTarget)) tap();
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

/**
 * Loading and inactive looks let touches pass, and so does what is covered. They shall take no key either, nor the end
 * of an earlier press.
 */
const takesTouches = (element: Element) =>
  getComputedStyle(element).pointerEvents !== "none" && !element.closest("[inert]");

/** Firefox passes a label's click on to its control only when the click is the browser's own. */
const click = (element: HTMLElement) =>
  ((element instanceof HTMLLabelElement && element.control) || element).click();

type Point = { clientX: number; clientY: number };
type Press = { isOnControl: () => boolean; breakOff: () => void };

/** Follows a finger from where it came down until it leaves. What the other fingers do doesn't matter. */
function followPress(down: PointerEvent<HTMLElement>, touch: { readonly current: Touch }): Press {
  const { currentTarget: element, pointerId } = down;
  const press = new AbortController();
  let at: Point = down;
  let isHeld = false;

  const holdTimer = setTimeout(() => {
    if (!touch.current.onHoldAction || !takesTouches(element)) return;
    isHeld = true;
    touch.current.onHoldAction();
  }, HOLD_THRESHOLD);

  const hasMoved = () => Math.hypot(at.clientX - down.clientX, at.clientY - down.clientY) > MOVE_THRESHOLD;
  // For a finger that stayed it doesn't matter what lies there: a control may shrink away from under it.
  const isOnControl = () =>
    !press.signal.aborted &&
    (!hasMoved() || element.contains(document.elementFromPoint(at.clientX, at.clientY)));

  function end(isTap: boolean) {
    if (press.signal.aborted) return;
    press.abort();
    clearTimeout(holdTimer);
    // Browsers click only for a finger that is alone on the screen.
    if (isTap && !isHeld && takesTouches(element)) return click(element);
    if (isHeld) touch.current.onStopHoldAction?.();
    touch.current.touchAnimationCallback?.(false);
  }

  const follow = (
    type: "pointermove" | "pointerup" | "pointercancel" | "lostpointercapture",
    react: () => void,
  ) =>
    window.addEventListener(
      type,
      (event) => {
        if (event.pointerId !== pointerId) return;
        at = event;
        react();
      },
      { capture: true, signal: press.signal },
    );
  follow("pointermove", () => {
    if (touch.current.preventMouseMoveClicks && hasMoved()) end(false);
  });
  follow("pointerup", () => end(isOnControl()));
  follow("pointercancel", () => end(false));
  // The element has left the page, and the finger's end may be told elsewhere.
  follow("lostpointercapture", () => {
    if (!element.hasPointerCapture(pointerId)) end(false);
  });

  // Otherwise a game's frame would swallow the end of a press that slipped onto it.
  element.setPointerCapture(pointerId);
  touch.current.touchAnimationCallback?.(true);
  return { isOnControl, breakOff: () => end(false) };
}
