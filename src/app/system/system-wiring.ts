/*
 * Connects the events of the device, the network and the translations with the store: each handler
 * passes its event on as an action or a thunk. What a pause or a resume means is decided in
 * `SystemThunks`, not here.
 */
import { abandonRequests } from "#core/api/request.ts";
import { I18n } from "#core/i18n/i18n.ts";
import type { Wire } from "#core/store/root-state.ts";
import {
  changeLocale,
  systemAnswersLost,
  systemAppDestroy,
  systemIsOffline,
  systemUpdateScreenOrientation,
} from "#core/system/system-actions.ts";
import { Device } from "#device/device.ts";
import { handOverRenewal } from "#device/load-code.ts";
import { GameWrapperNetworkEvents } from "#device/network-events.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { renewApp } from "./renew-app-thunks.ts";
import { SystemThunks } from "./system-thunks.ts";

export const wireSystem: Wire = (dispatch) => {
  Device.on("APP_RESIGN", GameWrapper.stopAutoplay);
  Device.on("APP_PAUSE", () => dispatch(SystemThunks.appPause()));
  Device.on("APP_RESUME", () => dispatch(SystemThunks.appResume()));
  Device.on("APP_UNLOAD", () => dispatch(systemAppDestroy()));
  Device.on("RESIZE", () => dispatch(SystemThunks.updateScreenSize()));
  Device.on("SCREEN_ORIENTATION_CHANGE", (screenOrientation) =>
    dispatch(systemUpdateScreenOrientation({ screenOrientation })),
  );
  GameWrapperNetworkEvents.on("ONLINE", () => dispatch(SystemThunks.wentOnline()));
  GameWrapperNetworkEvents.on("OFFLINE", () => {
    dispatch(systemIsOffline());
    // Requests under way are given up with the network. Only if there were some are answers noted
    // as lost, which makes `wentOnline` force a refresh.
    if (abandonRequests()) dispatch(systemAnswersLost());
  });
  // Hands over a callback bound to this store, so the loading code can renew the app without
  // having `dispatch` itself.
  handOverRenewal((show) => dispatch(renewApp(show)));
  I18n.on("LOCALE_UPDATED", (locale) => dispatch(changeLocale({ locale })));
};
