import type { Wire } from "#core/start/wiring.ts";
import { NamedTimers } from "#core/time/named-timers.ts";

/** The lobby can do without the code. Who has planned an update has it already. */
export const wireNotifications: Wire = (dispatch) => {
  NamedTimers.on("NOTIFICATIONS_EMAIL_UPDATE_ON_SERVER", async (channelsBefore) => {
    const { EmailSubscriptions } = await import("./email-subscriptions-thunks.ts");
    dispatch(EmailSubscriptions.updateOnServer(channelsBefore));
  });
};
