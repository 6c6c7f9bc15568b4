/** What a screen covers takes no keys, as it takes no fingers. */
import { type ReactNode, useLayoutEffect, useRef } from "react";

/** All that lies over one another, from the bottom to the top. The game is part of its page. Nothing covers a dialog. */
const LAYERS = ["game", "page", "overlay", "highlight", "popup"] as const;
type LayerName = (typeof LAYERS)[number];

interface DrawnLayer {
  name: LayerName;
  element: HTMLElement;
  /** What had the focus when the layer was covered. It may be the frame of a game. */
  focused?: HTMLElement;
}

const layers = new Set<DrawnLayer>();
const covers = new Set<{ over: LayerName }>();

/** Draws what can be covered by the layers above it. */
export function Layer({ name, children }: { name: LayerName; children: ReactNode }) {
  const element = useRef<HTMLDivElement>(null);
  useLayoutEffect(
    () => (element.current ? enter(layers, { name, element: element.current }) : undefined),
    [name],
  );
  return (
    <div ref={element} style={{ display: "contents" }}>
      {children}
    </div>
  );
}

/** For as long as it is on the screen, it covers the named layer and all below. */
export function Cover({ over }: { over: LayerName }) {
  useLayoutEffect(() => enter(covers, { over }), [over]);
  return null;
}

function enter<Item>(items: Set<Item>, item: Item) {
  items.add(item);
  update();
  return () => {
    items.delete(item);
    // Another one may take its place at once.
    queueMicrotask(update);
  };
}

function update() {
  const highest = Math.max(...[...covers].map(({ over }) => LAYERS.indexOf(over)));
  const isCovered = ({ name }: DrawnLayer) => LAYERS.indexOf(name) <= highest;
  const changed = [...layers].filter((layer) => isCovered(layer) !== layer.element.hasAttribute("inert"));
  for (const layer of changed) {
    if (isCovered(layer)) takeFocus(layer);
    layer.element.toggleAttribute("inert", isCovered(layer));
  }
  // Only now: one may lie within another.
  for (const layer of changed) if (!isCovered(layer)) giveFocusBack(layer);
}

function takeFocus(layer: DrawnLayer) {
  const { activeElement } = document;
  if (!(activeElement instanceof HTMLElement) || !layer.element.contains(activeElement)) return;
  // Enter would press a button once more that the player has only touched.
  if (activeElement.matches("iframe, :focus-visible")) layer.focused = activeElement;
  activeElement.blur();
}

function giveFocusBack(layer: DrawnLayer) {
  const before = layer.focused;
  const focused = before?.isConnected
    ? before
    : layer.element.querySelector<HTMLElement>("[data-wants-keys]");
  layer.focused = undefined;
  const isFocusFree = document.activeElement === document.body || document.activeElement?.closest("[inert]");
  // A field for text would open the keyboard of a phone.
  if (isFocusFree && !focused?.matches(":read-write")) focused?.focus({ preventScroll: true });
}
