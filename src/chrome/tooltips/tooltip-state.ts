import { Map, Set } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { TooltipRegistration, TooltipType } from "./tooltip-records.ts";

/** Which tooltips the player has seen, and where on the screen there are places to explain. */
const initialState = Map<{
  /** Asked for by name; it waits until its place is on the screen. */
  forcedData: { type: TooltipType; index: number } | undefined;
  seen: Set<TooltipType>;
  /** By type and index. */
  registeredPositions: Map<TooltipType, Map<number, TooltipRegistration>>;
}>({
  forcedData: undefined,
  seen: Set(),
  registeredPositions: Map(),
});

export const tooltipReducer = immutableReducer(initialState);
