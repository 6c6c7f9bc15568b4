import { Map } from "immutable";
import type { SlotBattleDetailsRecord, SlotBattleRecord } from "#core/data/competition-records.ts";
import { immutableReducer } from "#core/state/immutable-reducer.ts";

/** Two games against each other. */
const initialState = Map<{
  /** The battle that runs, or the last one with its result. */
  current: SlotBattleRecord | undefined;
  /** The next battle, announced but not begun. */
  upcoming: SlotBattleRecord | undefined;
  details: SlotBattleDetailsRecord | undefined;
  detailsInitializationStatus: "INITIALIZING" | "READY" | undefined;
  /** The server has the result; this device still has to fetch it. */
  isFinishedButNotUpdated: boolean;
  /** The battle ends within the hour. */
  shouldShowTimer: boolean;
}>({
  current: undefined,
  upcoming: undefined,
  details: undefined,
  detailsInitializationStatus: undefined,
  isFinishedButNotUpdated: false,
  shouldShowTimer: false,
});

export const slotBattleReducer = immutableReducer(initialState);
