import { type ComponentType, useCallback, useEffect, useState } from "react";
import { FRIENDS_PER_LINE_COUNT, GAME_SEARCH_DISPLAY_PAGE_SIZE } from "#core/constants.ts";

type RenderDelayedType =
  "DELETE_SLOTS_LIST" | "FRIENDS_LIST" | "GAME_SEARCH_LIST" | "TEAM_MEMBERS_LIST" | "TEAM_RANKING_LIST";

/** How many elements each list shows before the player asks for more. */
const FIRST_LIMITS: Record<RenderDelayedType, number> = {
  DELETE_SLOTS_LIST: 10,
  FRIENDS_LIST: 4 * FRIENDS_PER_LINE_COUNT,
  GAME_SEARCH_LIST: GAME_SEARCH_DISPLAY_PAGE_SIZE,
  TEAM_MEMBERS_LIST: 10,
  TEAM_RANKING_LIST: 10,
};
const ELEMENTS_PER_FRAME = 2;

type ListSize = {
  elementsCount: number;
  /** The most elements that the list may ever show. */
  maxRenderLimit: number;
  /** So many more are allowed from now on. */
  increaseRenderLimitBy?: number;
};

export type RenderDelayed = {
  /** To be called with the size of the list when it appears, changes or shall show more. */
  renderDelayed: (size: ListSize) => void;
  /** How many elements may show now. */
  currentRenderLimit: number;
  /** The index of the last element to draw already. It grows until it reaches the limit or the list's end. */
  renderUntilIndex: number;
};

/** Lets a long list appear bit by bit, so that the screen it stands on opens without a jolt. */
export function withRenderDelayed<Props extends object>(List: ComponentType<Props & RenderDelayed>) {
  return function WithRenderDelayed(props: Props & { renderDelayedType: RenderDelayedType }) {
    const [size, setSize] = useState({ elementsCount: 0, maxRenderLimit: Number.POSITIVE_INFINITY });
    const [limit, setLimit] = useState(FIRST_LIMITS[props.renderDelayedType]);
    const [renderedCount, setRenderedCount] = useState(0);

    const renderDelayed = useCallback(({ increaseRenderLimitBy = 0, ...size }: ListSize) => {
      setSize(size);
      setLimit((limit) => Math.max(limit, Math.min(limit + increaseRenderLimitBy, size.maxRenderLimit)));
    }, []);

    const currentRenderLimit = Math.min(limit, size.maxRenderLimit);
    const goal = Math.min(size.elementsCount, currentRenderLimit);
    useEffect(() => {
      if (renderedCount === goal) return;
      const next = Math.min(renderedCount + ELEMENTS_PER_FRAME, goal);
      const frame = requestAnimationFrame(() => setRenderedCount(next));
      return () => cancelAnimationFrame(frame);
    }, [renderedCount, goal]);

    return (
      <List
        {...props}
        renderDelayed={renderDelayed}
        currentRenderLimit={currentRenderLimit}
        renderUntilIndex={renderedCount - 1}
      />
    );
  };
}
