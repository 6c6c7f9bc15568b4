/** The form of a feature's lines in `*-realtime.ts`: what it does when the server pushes an event. */
import type { AppDispatch } from "#core/store/root-state.ts";
import type { Shape } from "#core/utils/shapes.ts";

/**
 * What the server pushes news of. It doesn't repeat what it has said while the line was lost: `app/lists/server-things.ts`
 * has a line for each that makes up for it.
 */
export type PushedThing =
  | "arcadeRooms"
  | "balance"
  | "bonuses"
  | "friends"
  | "level"
  | "offers"
  | "piggyBank"
  | "runningGame"
  | "slotBattle"
  | "slotTour"
  | "team"
  | "teamLeague"
  | "teamMission"
  | "vip"
  | "vouchers";

interface PushedEvent {
  thing: PushedThing;
  react(dispatch: AppDispatch, payload: unknown): void;
}

/**
 * Reactions by the event's name; the payload's keys are in camel case. An event that says what it is about in a
 * field bears that behind its name: "game_event_aggregator_updated Mission".
 */
export type RealtimeReactions = Readonly<Record<string, PushedEvent>>;

/** An event that says no more than its name. */
export const news = (thing: PushedThing, react: (dispatch: AppDispatch) => void): PushedEvent => ({
  thing,
  react,
});

/** For an event that says more than its name. One of another shape tells nothing. */
export const newsWith = <Payload>(
  thing: PushedThing,
  isPayload: Shape<Payload>,
  react: (dispatch: AppDispatch, payload: Payload) => void,
): PushedEvent => ({
  thing,
  react(dispatch, payload) {
    if (isPayload(payload)) react(dispatch, payload);
  },
});
