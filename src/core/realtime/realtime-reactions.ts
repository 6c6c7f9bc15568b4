/** The form of a feature's lines in `*-realtime.ts`: what it does when the server pushes an event. */
import type { AppDispatch } from "#core/store/root-state.ts";

/**
 * Reactions by the event's name; the payload's keys are in camel case. An event that says what it is about in a
 * field bears that behind its name: "game_event_aggregator_updated Mission", "server_error maintenance".
 */
export type RealtimeReactions = Readonly<Record<string, (dispatch: AppDispatch, payload: never) => void>>;
