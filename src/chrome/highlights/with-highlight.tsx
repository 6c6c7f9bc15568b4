/*
 * Draws its children on the page as usual, and once more in a HighlightSpotlight while the visible
 * highlight has the given type. The page's own drawing has to stay, because the spotlight measures
 * it through origin to place the copy. Both are separate instances, so local state in the children
 * isn't shared between them.
 */
import { type ComponentType, type ReactNode, useRef } from "react";
import { useAppSelector } from "#core/store/hooks.ts";
import { HighlightSpotlight, type LiftedLook } from "./highlight-spotlight.tsx";
import type { HighlightData, HighlightType } from "./highlights-records.ts";
import { selectVisibleHighlight } from "./highlights-selectors.ts";

type WithHighlightProps = {
  type: HighlightType;
  /** The bubble that explains the element. */
  highlightContentComponent?: ComponentType<HighlightData>;
  portalContentStyleCSS?: LiftedLook;
  /** One element. */
  children: ReactNode;
};

/** Makes an element one that can be highlighted. */
export function WithHighlight({
  type,
  highlightContentComponent: Bubble,
  portalContentStyleCSS,
  children,
}: WithHighlightProps) {
  // This wrapper has no box of its own, so the spotlight measures its first child.
  const origin = useRef<HTMLDivElement>(null);
  const highlight = useAppSelector(selectVisibleHighlight);
  return (
    <>
      <div ref={origin} style={{ display: "contents" }}>
        {children}
      </div>
      {highlight?.type === type && (
        <HighlightSpotlight
          origin={origin}
          highlight={highlight}
          bubble={Bubble && <Bubble {...highlight.data} />}
          styleCSS={portalContentStyleCSS}
        >
          {children}
        </HighlightSpotlight>
      )}
    </>
  );
}
