/** The form of a feature's lines in `*-realtime.ts`: what it does when the server pushes an event. */
import type { AppDispatch } from "#core/store/root-state.ts";
import type { Shape } from "#core/utils/shapes.ts";

type Reaction = (dispatch: AppDispatch, payload: unknown) => void;

/**
 * Reactions by the event's name; the payload's keys are in camel case. An event that says what it is about in a
 * field bears that behind its name: "game_event_aggregator_updated Mission", "server_error maintenance".
 */
export type RealtimeReactions = Readonly<Record<string, Reaction>>;

/** The app's own event: the server doesn't repeat what it has said while the line was lost. */
export const LINE_RESTORED = "line_restored";

/** For an event that says more than its name. One of another shape tells nothing. */
export const withPayload =
  <Payload>(isPayload: Shape<Payload>, react: (dispatch: AppDispatch, payload: Payload) => void): Reaction =>
  (dispatch, payload) => {
    if (isPayload(payload)) react(dispatch, payload);
  };
