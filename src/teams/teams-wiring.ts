import type { Wire } from "#core/start/wiring.ts";
import { NamedTimers } from "#core/time/named-timers.ts";

/** The lobby can do without the code. Who has planned an update has it already. */
export const wireTeams: Wire = (dispatch) => {
  NamedTimers.on("TEAM_VISIBILITY_UPDATE_ON_SERVER", async ({ teamId, isPublicBefore }) => {
    const { setVisibilityOnServer } = await import("./edit-team-thunks.ts");
    dispatch(setVisibilityOnServer(teamId, isPublicBefore));
  });
};
