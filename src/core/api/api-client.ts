/** Everything the app asks of the game server: the general operations here, the others with their features. */
import { apiEvents, sendRequest, setAuthenticationToken, setDeviceIdentifier } from "./request.ts";
import { calculateSecondsUntil, getServerDate } from "./server-clock.ts";

export const ApiClient = {
  on: apiEvents.on,
  sendRequest,
  setDeviceIdentifier,
  setAuthenticationToken,
  getServerDate,
  calculateSecondsUntil,
};
