import { createSelector } from "@reduxjs/toolkit";
import { fromJS, Map, type MapOf, OrderedMap } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import {
  inboundTaskAdd,
  inboundTaskProcessError,
  inboundTaskProcessStart,
  inboundTaskProcessSuccess,
  inboundTasksRemoveMultiple,
  inboundTasksRestore,
} from "./inbound-actions.ts";
import type { InboundTask } from "./inbound-records.ts";

/** A task as a key: equal tasks are one entry of the queue. */
export type InboundTaskKey = MapOf<{
  target: string;
  value: string | undefined;
  params: Map<string, unknown> | null;
}>;

const initialState = Map<{
  /** In the order in which they came. One that is being dealt with keeps its place until that has worked. */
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

/** They outlive the app: a gift or an invitation isn't lost, and a message may wait for the account that it is for. */
export const selectPersistedInboundTasks = createSelector([selectTasks], (tasks) =>
  tasks.keySeq().map(taskOf).filter(isPersisted).toArray(),
);

/** The others are of this tab only. One that is being followed has had its chance. */
export const selectInboundTasksOfTab = createSelector([selectQueuedInboundTasks], (tasks) =>
  tasks.filter((task) => !isPersisted(task)),
);

const PERSISTED_INBOUND_TARGETS: readonly string[] = ["link_bonus", "invite_link", "team_link", "affiliate"];

const isPersisted = ({ target, params }: InboundTask) =>
  PERSISTED_INBOUND_TARGETS.includes(target) || Array.isArray(params?.supportIds);

/** Both change what the server tells of the player. */
export const selectHasQueuedLinkBonusOrAffiliateTask = createSelector([selectTasks], (tasks) =>
  tasks.some(
    (status, task) => status === "QUEUED" && ["link_bonus", "affiliate"].includes(task.get("target")),
  ),
);

/** What is unset isn't there any more once it has been stored: it makes no difference. */
const keyOf = ({ target, value, params }: InboundTask): InboundTaskKey =>
  Map({
    target,
    value,
    params: params && Map<string, unknown>(fromJS(params)).filter((param) => param !== undefined),
  });

const taskOf = (key: InboundTaskKey): InboundTask => ({
  target: key.get("target"),
  value: key.get("value"),
  params: key.get("params")?.toJS() ?? null,
});

const add = (inbound: typeof initialState, task: InboundTask) =>
  inbound.update("tasks", (tasks) => (tasks.has(keyOf(task)) ? tasks : tasks.set(keyOf(task), "QUEUED")));

export const inboundReducer = immutableReducer(initialState, (on) => {
  on(inboundTasksRestore, (inbound, { tasks }) => tasks.reduce(add, inbound.set("didRestore", true)));
  on(inboundTaskAdd, (inbound, { task }) => add(inbound, task));
  on(inboundTaskProcessStart, (inbound, { task }) => inbound.setIn(["tasks", keyOf(task)], "PROCESSING"));
  on(inboundTaskProcessSuccess, (inbound, { task }) => inbound.deleteIn(["tasks", keyOf(task)]));
  on(inboundTaskProcessError, (inbound, { task }) => inbound.setIn(["tasks", keyOf(task)], "QUEUED"));
  on(inboundTasksRemoveMultiple, (inbound, { tasks }) =>
    inbound.update("tasks", (all) => all.deleteAll(tasks.map(keyOf))),
  );
});
