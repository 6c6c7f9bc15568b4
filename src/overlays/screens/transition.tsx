import { type ReactNode, useContext, useEffectEvent, useLayoutEffect, useRef, useState } from "react";
import classes from "./transition.module.css";
import { PlaceInGroup } from "./transition-group.tsx";

type TransitionLook = "fade-in" | "slide-down" | "slide-up" | "notification-slide-right";

export interface TransitionData {
  type: "overlay" | "popup" | "notification";
  enterType: TransitionLook;
  leaveType: TransitionLook;
  /** Only those elements take touches that switch them on for themselves. */
  ignorePointerEvents?: boolean;
  onTransitionEnterStart?: () => void;
  onTransitionEnterEnd?: () => void;
  onTransitionLeaveStart?: () => void;
  onTransitionLeaveEnd?: () => void;
}

/** Longer than any look moves: the second tap of a hasty finger must not hit what has only just come. */
const DURATION = 700;

/** Lets its content come and go, and swallows touches and keys meanwhile. It stands in a `TransitionGroup`. */
export function Transition({ data, children }: { data: TransitionData; children: ReactNode }) {
  const { isIn, onLeft } = useContext(PlaceInGroup);
  const [step, setStep] = useState<{ isIn: boolean; name: "start" | "active" | "done" }>();
  const element = useRef<HTMLDivElement>(null);
  const name = step?.isIn === isIn ? step.name : "start";

  const start = useEffectEvent(() => {
    if (isIn) data.onTransitionEnterStart?.();
    else data.onTransitionLeaveStart?.();
  });
  const end = useEffectEvent(() => {
    if (isIn) {
      setStep({ isIn, name: "done" });
      data.onTransitionEnterEnd?.();
    } else {
      onLeft();
      data.onTransitionLeaveEnd?.();
    }
  });

  useLayoutEffect(() => {
    start();
    // The browser moves an element only from where it has seen it.
    element.current?.getBoundingClientRect();
    setStep({ isIn, name: "active" });
    const timer = setTimeout(end, DURATION);
    return () => clearTimeout(timer);
  }, [isIn]);

  const look = isIn ? (`${data.enterType}-enter` as const) : (`${data.leaveType}-leave` as const);
  const isMoving = name !== "done";
  const looks = [
    data.ignorePointerEvents && classes.untouchable,
    isMoving && classes[look],
    name !== "start" && classes[`${look}-active`],
  ];
  return (
    <div ref={element} className={[classes[data.type], ...looks].filter(Boolean).join(" ")}>
      <div className={classes.content}>
        {isMoving && <div className={classes["full-blocker"]} />}
        {/* The blocker lies in the way of fingers only. */}
        <div style={{ display: "contents" }} inert={isMoving && !data.ignorePointerEvents}>
          {children}
        </div>
      </div>
    </div>
  );
}
