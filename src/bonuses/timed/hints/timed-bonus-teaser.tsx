/*
 * Shows the hint whose turn it is, and records it as seen when the teaser goes away.
 */
import { useEffect, useEffectEvent } from "react";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { markTimedBoxTypeAsSeen } from "../timed-bonus-actions.ts";
import { getTimedBonusBoxTypeIndex, TIMED_BONUS_BOX_TYPE_ORDER } from "./timed-bonus-box-selectors.ts";
import { TimedBonusHint } from "./timed-bonus-hint.tsx";

/** One way to more bonus. The next time it is another. */
export function TimedBonusTeaser() {
  const dispatch = useAppDispatch();
  const boxTypeIndex = useAppSelector(getTimedBonusBoxTypeIndex);
  const markAsSeen = useEffectEvent(() => dispatch(markTimedBoxTypeAsSeen(boxTypeIndex)));
  // Marking it on unmount keeps the hint still while it is on screen: a new last seen index makes
  // the selector move on at once.
  useEffect(() => () => void markAsSeen(), []);
  return <TimedBonusHint boxType={TIMED_BONUS_BOX_TYPE_ORDER[boxTypeIndex] ?? "facebook"} />;
}
