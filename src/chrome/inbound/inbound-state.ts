import { createSelector } from "@reduxjs/toolkit";
import { fromJS, Map, type MapOf, OrderedMap } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import {
  inboundTaskAdd,
  inboundTaskProcessError,
  inboundTaskProcessStart,
  inboundTaskProcessSuccess,
} from "./inbound-actions.ts";
import type { InboundTask } from "./inbound-records.ts";

/** A task as a key: equal tasks are one entry of the queue. */
export type InboundTaskKey = MapOf<{
  target: string;
  value: string | undefined;
  params: Map<string, unknown> | null;
}>;

const initialState = Map<{
  /** In the order in which they came. */
  tasks: OrderedMap<InboundTaskKey, "QUEUED" | "PROCESSING">;
  /** The tasks of the last run are back in the queue. */
  didRestore: boolean;
}>({
  tasks: OrderedMap(),
  didRestore: false,
});

const selectTasks = (state: RootState) => state.get("inbound").get("tasks");

/** In the order in which they came. */
export const selectQueuedInboundTasks = createSelector([selectTasks], (tasks) =>
  tasks
    .filter((status) => status === "QUEUED")
    .keySeq()
    .map(taskOf)
    .toArray(),
);

/** Both change what the server tells of the player. */
export const selectHasQueuedLinkBonusOrAffiliateTask = createSelector([selectTasks], (tasks) =>
  tasks.some(
    (status, task) => status === "QUEUED" && ["link_bonus", "affiliate"].includes(task.get("target")),
  ),
);

const keyOf = ({ target, value, params }: InboundTask): InboundTaskKey =>
  Map({ target, value, params: params && Map(fromJS(params)) });

const taskOf = (key: InboundTaskKey): InboundTask => ({
  target: key.get("target"),
  value: key.get("value"),
  params: key.get("params")?.toJS() ?? null,
});

export const inboundReducer = immutableReducer(initialState, (on) => {
  on(inboundTaskAdd, (inbound, { task }) =>
    inbound.update("tasks", (tasks) => (tasks.has(keyOf(task)) ? tasks : tasks.set(keyOf(task), "QUEUED"))),
  );
  on(inboundTaskProcessStart, (inbound, { task }) => inbound.setIn(["tasks", keyOf(task)], "PROCESSING"));
  on(inboundTaskProcessSuccess, (inbound, { task }) => inbound.deleteIn(["tasks", keyOf(task)]));
  on(inboundTaskProcessError, (inbound, { task }) => inbound.setIn(["tasks", keyOf(task)], "QUEUED"));
});
