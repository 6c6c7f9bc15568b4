/** When a newly chosen screen may come: at once in place of another, otherwise after the last one has left. */
import { useEffect, useState } from "react";
import { useAppDispatch } from "#core/store/hooks.ts";
import { spareDoubleTap, spareHastyTap } from "#ui-kit/controls/use-touch.ts";
import { onShowChange } from "../ui-actions.ts";

interface TransitionState<Entry> {
  /** What shows now. */
  current: Entry | undefined;
  /** It has taken the place of another one. */
  isSuccessor: boolean;
  isInEnterTransition: boolean;
  isInLeaveTransition: boolean;
}

/** Gives the next state, or nothing when all stays as it is. */
function deriveTransitionState<Entry>(
  { current: chosen }: { current: Entry | undefined },
  state: TransitionState<Entry>,
): TransitionState<Entry> | undefined {
  const { current: shown, isInLeaveTransition } = state;
  if (chosen === shown || (!shown && isInLeaveTransition)) return undefined;
  return { ...state, current: chosen, isSuccessor: shown !== undefined };
}

/**
 * Follows the choice, and tells the state what the player sees. Gives the callbacks by which the screen's transition tells
 * how far it is.
 */
export function useTransitionState<Entry>(layer: "overlay" | "popup", chosen: Entry | undefined) {
  const [state, setState] = useState<TransitionState<Entry>>({
    current: chosen,
    isSuccessor: false,
    isInEnterTransition: false,
    isInLeaveTransition: false,
  });
  const next = deriveTransitionState({ current: chosen }, state);
  if (next) setState(next);

  const dispatch = useAppDispatch();
  const { isSuccessor, ...shown } = next ?? state;
  const { current } = shown;
  useEffect(() => void dispatch(onShowChange({ [layer]: current })), [dispatch, layer, current]);

  const set = (change: Partial<TransitionState<Entry>>) => () => setState((now) => ({ ...now, ...change }));
  return {
    ...shown,
    /** The `ref` of what shows now. */
    spareTap: isSuccessor ? spareHastyTap : spareDoubleTap,
    callbacks: {
      onTransitionEnterStart: set({ isInEnterTransition: true }),
      onTransitionEnterEnd: set({ isInEnterTransition: false }),
      onTransitionLeaveStart: set({ isInLeaveTransition: true }),
      onTransitionLeaveEnd: set({ isInLeaveTransition: false }),
    },
  };
}
