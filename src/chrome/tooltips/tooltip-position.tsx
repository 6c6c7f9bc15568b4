/*
 * Measures where an element or an empty span stands and registers that place in the store, from
 * which the selectors pick the tooltip to show. Measuring happens after every render, and a ref to
 * the last registration keeps unchanged places from being dispatched again. When the component
 * goes, or its type or index changes, the old place is removed. A tap on a wrapped element asks
 * for its tooltip, unless tooltips of that type come by themselves.
 */
import { fromJS, is } from "immutable";
import { type ReactNode, useLayoutEffect, useRef } from "react";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectHasTabletLayout } from "#core/system/system-state.ts";
import { useTouch } from "#ui-kit/controls/use-touch.ts";
import { useEachFrame } from "../use-each-frame.ts";
import { tooltipPositionRegister, tooltipPositionRemove, tooltipShow } from "./tooltip-actions.ts";
import { AUTOMATIC_TOOLTIP_TYPES, TOOLTIP_ALIGNMENTS } from "./tooltip-lists.ts";
import { findAlignment, findPosition } from "./tooltip-placement.ts";
import type { TooltipAnchor, TooltipRegistration } from "./tooltip-records.ts";
import { TooltipSelectors } from "./tooltip-selectors.ts";

type TooltipPositionProps = TooltipAnchor & {
  /** What the tooltip explains: one element. Without it, the tooltip points to the place itself. */
  children?: ReactNode;
};

/** Makes an element, or a place between elements, one that a tooltip can explain. */
export function TooltipPosition({ children, ...anchor }: TooltipPositionProps) {
  const { type, index = 0 } = anchor;
  const dispatch = useAppDispatch();
  const wrapper = useRef<HTMLElement>(null);
  const registered = useRef<TooltipRegistration>(undefined);
  const layoutPixel = useAppSelector(selectHasTabletLayout) ? 1 : 0.5;
  // Yields a boolean, so that a change of tooltip elsewhere doesn't render this place again.
  const isExplained = useAppSelector((state) => {
    const current = TooltipSelectors.current(state);
    return current?.type === type && current.index === index;
  });

  const register = () => {
    // Around children the span has `display: contents` and so no box of its own: the child has to
    // be measured instead.
    const element = wrapper.current?.firstElementChild ?? wrapper.current;
    if (!element) return;
    const bounds = element.getBoundingClientRect();
    const alignment = anchor.alignment ?? findAlignment(bounds, layoutPixel, TOOLTIP_ALIGNMENTS[type]);
    const position = findPosition(bounds, layoutPixel, alignment);
    const { top, left, width, height } = bounds;
    const place = { top, left, width, height };
    const registration: TooltipRegistration = { ...anchor, index, alignment, position, place };
    // Compares by value, since the object is new at every call. Without this, each measurement
    // would put a new registration into the store.
    if (is(fromJS(registration), fromJS(registered.current))) return;
    registered.current = registration;
    dispatch(tooltipPositionRegister({ data: registration }));
  };
  // Has no dependency list on purpose: any render may have moved the place or changed its data.
  useLayoutEffect(register);
  useEachFrame(isExplained, register);
  // On a new type or index React runs this cleanup, with the old values, before it runs `register`
  // again.
  useLayoutEffect(
    () => () => {
      // Strict Mode runs cleanup and effects again with the same anchor. An old value here would
      // then pass for unchanged, and the place would stay unregistered.
      registered.current = undefined;
      dispatch(tooltipPositionRemove({ type, index }));
    },
    [dispatch, type, index],
  );

  // What has a tooltip that comes by itself does something else when it is tapped.
  const isTappable = children !== undefined && !AUTOMATIC_TOOLTIP_TYPES.includes(type);
  const { ref, ...touch } = useTouch({ onAction: () => dispatch(tooltipShow(type, index)) });
  return (
    <span
      ref={(element) => {
        // Both the measuring and the touch handling need the element, and a span takes just one
        // ref.
        wrapper.current = element;
        ref(element);
      }}
      style={{ display: children ? "contents" : undefined }}
      {...(isTappable && { role: "button", ...touch })}
    >
      {children}
    </span>
  );
}
