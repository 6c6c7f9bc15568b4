/** What the app does when the server pushes an event. */
import { ErrorHandler } from "#core/errors/error-handler.ts";
import { MaintenanceError, MultipleSessionsError, UnauthorizedError } from "#core/errors/session-errors.ts";
import { realtimeChannel } from "#core/realtime/realtime-connection.ts";
import type { RealtimeReactions } from "#core/realtime/realtime-reactions.ts";
import type { RealtimeMessage } from "#core/realtime/realtime-socket.ts";
import { type SocketConnectionStatus, SorvakSlice } from "#core/realtime/sorvak-state.ts";
import type { AppDispatch } from "#core/store/root-state.ts";
import { camelizeKeys } from "#core/utils/app-utils.ts";
import { isRecord, lookUp } from "#core/utils/shapes.ts";
import { guardGameWithoutConnection } from "#game/session/lost-connection-thunks.ts";
import { catchUp } from "./catch-up-thunks.ts";

/** The session is over. */
const sessionEnds: Readonly<Record<string, (dispatch: AppDispatch) => void>> = {
  "server_error maintenance": (dispatch) => dispatch(ErrorHandler.handle(new MaintenanceError())),
  "server_error unauthorized": (dispatch) => dispatch(ErrorHandler.handle(new UnauthorizedError())),
  "server_error multiple_sessions": (dispatch) => dispatch(ErrorHandler.handle(new MultipleSessionsError())),
};

let dispatch: AppDispatch;

/** Called once at start, before the channel opens. */
export const setRealtimeDispatch = (storeDispatch: AppDispatch) => {
  dispatch = storeDispatch;
  realtimeChannel.on("STATUS", setRealtimeConnectionStatus);
  realtimeChannel.on("MESSAGE", handleRealtimeMessage);
};

let isLineLost = false;

export const setRealtimeConnectionStatus = (status: SocketConnectionStatus) => {
  dispatch(SorvakSlice.actions.setConnectionStatus({ status }));
  // A lost line is mostly back at once. It counts when the first attempt has failed.
  if (status !== "DISCONNECTED") dispatch(guardGameWithoutConnection(status === "OPEN"));
  if (isLineLost && status === "OPEN") dispatch(catchUp());
  isLineLost = status !== "OPEN";
};

let featureReactions: Promise<typeof import("#app/lists/pushed-events.ts")> | undefined;

/**
 * The features' are many, and the first page does without them. All events wait for the same promise: one that imports
 * for itself may be served before an earlier one, and an old balance would stay.
 */
function loadFeatureReactions() {
  featureReactions ??= import("#app/lists/pushed-events.ts").catch((error) => {
    featureReactions = undefined;
    throw error;
  });
  return featureReactions;
}

/** An event that nobody knows is ignored. */
export const handleRealtimeMessage = (message: RealtimeMessage) => {
  const payload = camelizeKeys(message.payload);
  const name = nameWithSubject(message.event, payload);
  const react = (reactions: RealtimeReactions) => lookUp(reactions, name)?.react(dispatch, payload);
  lookUp(sessionEnds, name)?.(dispatch);
  loadFeatureReactions()
    .then(({ featureReactions }) => Promise.all(featureReactions.map(react)))
    .catch((error) => dispatch(ErrorHandler.log(error)));
};

const nameWithSubject = (event: string, payload: unknown) => {
  if (!isRecord(payload)) return event;
  if (event === "game_event_aggregator_updated") return `${event} ${payload.targetType}`;
  return event === "server_error" ? `${event} ${payload.message}` : event;
};
