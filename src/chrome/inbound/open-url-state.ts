import { Map } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import { currentUserReceive } from "#profile/current-user-actions.ts";
import { openUrlTrackingParametersSave, type TrackingParameters } from "./open-url-actions.ts";

/** What a link with the app's own scheme has said of its campaign, until the next login. */
const initialState = Map<{ trackingParameters: TrackingParameters }>({ trackingParameters: {} });

export const openUrlReducer = immutableReducer(initialState, (on) => {
  on(openUrlTrackingParametersSave, (state, { trackingParameters }) =>
    state.set("trackingParameters", trackingParameters),
  );
  on(currentUserReceive, () => initialState);
});
