/** Puts components on a page, for tests that touch them. Such a test runs in the environment `jsdom`. */
import { act, type ReactNode } from "react";
import { createRoot } from "react-dom/client";
import { afterAll } from "vitest";

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
// The test's page has no layout: there is nothing to capture, nowhere to scroll, and a finger that moves has left.
Element.prototype.setPointerCapture ??= () => {};
Element.prototype.scrollIntoView ??= () => {};
Element.prototype.scrollTo ??= () => {};
document.elementFromPoint ??= () => null;

const { setTimeout: wait } = globalThis;
/** Longer than a control takes from the tap to its action, which needs the page. */
const TAP_MS = 100;
afterAll(() => new Promise((resolve) => wait(resolve, TAP_MS)));

export function show(content: ReactNode) {
  const page = document.body.appendChild(document.createElement("div"));
  const root = createRoot(page);
  const render = (next: ReactNode) => act(() => root.render(next));
  render(content);
  return { page, render, leave: () => act(() => root.unmount()) };
}

/** What the finger or the mouse does with the element found by the selector. */
export function point(
  type: "pointerdown" | "pointermove" | "pointerup" | "pointercancel",
  selector: string,
  clientX = 0,
  pointerId = 1,
) {
  const event = new PointerEvent(type, { bubbles: true, clientX, pointerId });
  act(() => document.querySelector(selector)?.dispatchEvent(event));
}

export function tap(selector: string) {
  point("pointerdown", selector);
  point("pointerup", selector);
}
