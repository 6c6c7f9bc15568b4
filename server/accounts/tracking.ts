/** Whether the players let the app track them across apps. */
import type { trackingApi } from "#device/tracking/tracking-api.ts";
import { type AnswerOf, type Operations, refuse } from "../operation.ts";

/**
 * Records the tracking status that the app reports for the player's own device, as text, and
 * answers with the whole device; any other device id is refused with 404.
 */
export const trackingOperations: Operations = {
  "PUT v2/devices/:deviceId/tracking_status"({
    player,
    params,
    body,
  }): AnswerOf<typeof trackingApi.setTrackingStatus> {
    if (player.device.id !== Number(params.deviceId)) refuse(404);
    player.device.trackingStatus = `${body.trackingStatus}`;
    return { device: player.device };
  },
};
