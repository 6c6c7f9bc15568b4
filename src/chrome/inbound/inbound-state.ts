import { Map, type MapOf, OrderedMap } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";

/** What a link, a push message or a message in the inbox asks the app to do. */
export interface InboundTask {
  target: string;
  value?: string;
  params: Record<string, unknown> | null;
}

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

export const inboundReducer = immutableReducer(initialState);
