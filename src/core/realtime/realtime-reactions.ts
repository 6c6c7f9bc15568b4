/** The form of a feature's lines in `*-realtime.ts`: what it does when the server pushes an event. */
import type { PushedThing } from "#app/lists/server-things.ts";
import type { AppDispatch } from "#core/store/root-state.ts";
import type { Shape } from "#core/utils/shapes.ts";

interface PushedEvent {
  /** What it is news of. That is asked for when the line was lost. */
  thing: PushedThing;
  /** May give a promise. When that rejects, the player needn't hear of it: the thing stays as it was known. */
  react(dispatch: AppDispatch, payload: unknown): unknown;
}

/**
 * Reactions by the event's name; the payload's keys are in camel case. An event that says what it is about in a
 * field bears that behind its name: "game_event_aggregator_updated Mission".
 */
export type RealtimeReactions = Readonly<Record<string, PushedEvent>>;

/** An event that says no more than its name. */
export const news = (thing: PushedThing, react: (dispatch: AppDispatch) => unknown): PushedEvent => ({
  thing,
  react,
});

/**
 * For an event that says more than its name. One of another shape tells nothing. What is written into the state here may be
 * overwritten by an older answer that is still on its way, unless the thing's `AnswerOrder` hears of it, or is asked for anew.
 */
export const newsWith = <Payload>(
  thing: PushedThing,
  isPayload: Shape<Payload>,
  react: (dispatch: AppDispatch, payload: Payload) => unknown,
): PushedEvent => ({
  thing,
  react: (dispatch, payload) => (isPayload(payload) ? react(dispatch, payload) : undefined),
});
