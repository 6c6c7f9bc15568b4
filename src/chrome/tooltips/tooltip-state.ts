import { Map, Set } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import {
  tooltipHide,
  tooltipHideAll,
  tooltipMarkUnseen,
  tooltipPositionRegister,
  tooltipPositionRemove,
  tooltipRestore,
  tooltipShow,
  tooltipTutorialLevelLimitSurpassed,
} from "./tooltip-actions.ts";
import type { TooltipRegistration, TooltipType } from "./tooltip-records.ts";

/** Which tooltips the player has seen, and where on the screen there are places to explain. */
const initialState = Map<{
  /** Asked for by name; it waits until its place is on the screen. */
  forcedData: { type: TooltipType; index: number } | undefined;
  /** Types, also such as only another version of the app has. */
  seen: Set<string>;
  /** By type and index. */
  registeredPositions: Map<TooltipType, Map<number, TooltipRegistration>>;
}>({
  forcedData: undefined,
  seen: Set(),
  registeredPositions: Map(),
});

export const selectTooltip = (state: RootState) => state.get("tooltip");

export const tooltipReducer = immutableReducer(initialState, (on) => {
  on(tooltipRestore, (state, { seen }) => state.set("seen", Set(seen)));

  on(tooltipShow, (state, forcedData) => state.set("forcedData", forcedData));
  on(tooltipHide, (state, { type }) =>
    state.set("forcedData", undefined).update("seen", (seen) => seen.add(type)),
  );
  on(tooltipHideAll, (state) => state.set("forcedData", undefined));

  on(tooltipPositionRegister, (state, { data }) =>
    state.update("registeredPositions", (positions) => positions.setIn([data.type, data.index], data)),
  );
  on(tooltipPositionRemove, (state, { type, index }) => {
    const forced = state.get("forcedData");
    const isForced = forced?.type === type && forced.index === index;
    return state
      .set("forcedData", isForced ? undefined : forced)
      .update("registeredPositions", (positions) =>
        positions.deleteIn([type, index]).filterNot((ofType) => ofType.isEmpty()),
      );
  });

  on(tooltipTutorialLevelLimitSurpassed, (state, { type }) => state.update("seen", (seen) => seen.add(type)));
  on(tooltipMarkUnseen, (state, { type }) => state.update("seen", (seen) => seen.delete(type)));
});
