/*
 * Turns events of the device and the game wrapper into store actions, except for a tap on a slot,
 * which goes straight to Device.
 */
import { ErrorHandler } from "#core/errors/error-handler.ts";
import type { Wire } from "#core/store/root-state.ts";
import { DeepLinkService } from "#device/deep-link-service.ts";
import { Device } from "#device/device.ts";
import { gameWrapperEvents } from "#game/bridge/game-wrapper-events.ts";
import { handleDeepLink } from "./inbound/deep-link-thunks.ts";

export const wireChrome: Wire = (dispatch) => {
  DeepLinkService.on("DEEP_LINK", (link) => dispatch(handleDeepLink(link)));
  Device.on("BACK_BUTTON_PRESS", async () => {
    try {
      // Loaded on the press itself; a failed import ends in the catch and is logged.
      const { handleBackButton } = await import("./back-button/back-button-thunks.ts");
      dispatch(handleBackButton());
    } catch (error) {
      dispatch(ErrorHandler.log(error));
    }
  });
  gameWrapperEvents.on("SLOT_CLICKED", Device.noteTouch);
};
