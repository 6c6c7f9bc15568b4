import { Map } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import { isBehind } from "#core/utils/phases.ts";
import type { SlotBattleDetailsRecord, SlotBattleRecord } from "../competition-records.ts";
import {
  slotBattleDetailsFetchStart,
  slotBattleDetailsReceive,
  slotBattleNotifyEnded,
  slotBattleNotifyFinalised,
  slotBattleNotifyStarted,
  slotBattleReceive,
  slotBattleReset,
  slotBattleTimerShow,
} from "./slot-battle-actions.ts";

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

/** What was known of the battle before says nothing of another one. */
const makeCurrent = (state: typeof initialState, battle: SlotBattleRecord) =>
  (state.get("current")?.id === battle.id ? state : initialState)
    .set("current", battle)
    .set("upcoming", undefined);

const PHASES: readonly SlotBattleRecord["state"][] = ["published", "active", "processing", "finalised"];

/** The server may have told of the battle's start or end while the answer was on its way. */
const isOutdated = ({ id, state }: SlotBattleRecord, known?: SlotBattleRecord) =>
  known?.id === id && isBehind(PHASES, state, known.state);

export const slotBattleReducer = immutableReducer(initialState, (on) => {
  on(slotBattleReceive, (state, { slotBattle }) => {
    const known = state.get("current");
    if (isOutdated(slotBattle, known)) return state;
    if (slotBattle.state === "published") return state.set("upcoming", slotBattle);
    const next = makeCurrent(state, slotBattle);
    if (slotBattle.state !== "finalised") return next;
    const decided = next.set("isFinishedButNotUpdated", false);
    // The points from before the end may still name another winner.
    return known?.state === "finalised"
      ? decided
      : decided.set("details", undefined).set("detailsInitializationStatus", undefined);
  });
  on(slotBattleReset, () => initialState);
  on(slotBattleDetailsFetchStart, (state) => state.set("detailsInitializationStatus", "INITIALIZING"));
  on(slotBattleDetailsReceive, (state, { slotBattleDetails }) =>
    state.set("details", slotBattleDetails).set("detailsInitializationStatus", "READY"),
  );
  on(slotBattleNotifyStarted, (state) => {
    const battle = state.get("upcoming");
    return battle ? makeCurrent(state, { ...battle, state: "active" }) : state;
  });
  on(slotBattleNotifyEnded, (state) =>
    state.update("current", (battle) => battle && { ...battle, state: "processing" }),
  );
  on(slotBattleNotifyFinalised, (state) => state.set("isFinishedButNotUpdated", true));
  on(slotBattleTimerShow, (state) => state.set("shouldShowTimer", true));
});
