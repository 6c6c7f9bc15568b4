import type { Wire } from "#core/start/wiring.ts";
import { NamedTimers } from "#core/time/named-timers.ts";
import { EmailSubscriptions } from "./email-subscriptions-thunks.ts";

export const wireNotifications: Wire = (dispatch) => {
  NamedTimers.on("NOTIFICATIONS_EMAIL_UPDATE_ON_SERVER", (channelsBefore) =>
    dispatch(EmailSubscriptions.updateOnServer(channelsBefore)),
  );
};
