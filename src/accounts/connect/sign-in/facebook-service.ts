/** Where the Facebook sign-in comes from: the phone's plugin, or a page of the web. All speak as the plugin does. */
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import { devicePlugins } from "#device/bridge.ts";
import { selectByPlatform } from "#device/platform/platform-switch.ts";
import type { FacebookPlugin } from "#device/sign-in-plugins.ts";
import { signInAt } from "./sign-in-window.ts";

/** How Facebook says that the player has called it off. */
export const FACEBOOK_CANCEL_CODE = "4201";

const SIGNED_OUT = { status: "unknown" };

const withoutSignIn: FacebookPlugin = {
  getLoginStatus: (onSuccess) => onSuccess(SIGNED_OUT),
  login: (_, _onSuccess, onFailure) => onFailure("There is no sign-in with Facebook here"),
  logout: (onSuccess) => onSuccess(),
  setAutoLogAppEventsEnabled() {},
  setAdvertiserIDCollectionEnabled() {},
};

const web: FacebookPlugin = {
  ...withoutSignIn,
  login(_, onSuccess, onFailure) {
    signInAt("facebook", import.meta.env.VITE_FACEBOOK_APP_ID).then(
      ({ userId, token }) =>
        onSuccess({ status: "connected", authResponse: { userID: userId, accessToken: token } }),
      (error) =>
        onFailure(error instanceof UserCancelledError ? { errorCode: FACEBOOK_CANCEL_CODE } : `${error}`),
    );
  },
  setAutoLogAppEventsEnabled: (isEnabled) =>
    console.log(`[Facebook] ${isEnabled ? "enable" : "disable"}AutoTrackings`),
};

export const facebookService = selectByPlatform(
  () => devicePlugins().facebook ?? withoutSignIn,
  () => withoutSignIn,
  () => web,
);
