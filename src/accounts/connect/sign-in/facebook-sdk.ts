/** The player's sign-in with Facebook. */
import { camelizeKeys } from "#core/utils/app-utils.ts";
import { isRecord, isRecordWith, isText, type Shape } from "#core/utils/shapes.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import { Device } from "#device/device.ts";
import { UrlOpener } from "#device/url-opener.ts";
import { FACEBOOK_CANCEL_CODE, facebookService } from "./facebook-service.ts";

export class FacebookError extends Error {
  override readonly name = "FacebookError";

  constructor(
    message: string,
    readonly errorCode?: unknown,
    readonly errorType?: unknown,
  ) {
    super(message);
  }
}

interface Session {
  userID: string;
  accessToken: string;
}

const isSession: Shape<Session> = isRecordWith<Session>({ userID: isText, accessToken: isText });

/** Nothing while nobody is signed in. */
let session: Session | undefined;

function keepSession(answer: unknown) {
  const isConnected = isRecord(answer) && answer.status === "connected" && isSession(answer.authResponse);
  session = isConnected ? (answer.authResponse as Session) : undefined;
}

function toError(reason: unknown) {
  if (!isRecord(reason)) return new FacebookError(`${reason ?? "Facebook gives no reason"}`);
  const { errorMessage, message, errorCode, errorType } = camelizeKeys(reason) as Record<string, unknown>;
  if (errorCode === FACEBOOK_CANCEL_CODE) return new UserCancelledError();
  return new FacebookError(`${errorMessage ?? message ?? JSON.stringify(reason)}`, errorCode, errorType);
}

/** Finds out whether the player is still signed in from an earlier run. */
const initializeFacebookSdk = async () => {
  if (session) return;
  await new Promise<void>((resolve, reject) => {
    const onStatus = (answer: unknown) => {
      keepSession(answer);
      resolve();
    };
    facebookService().getLoginStatus(onStatus, (reason) => reject(toError(reason)));
  });
};

/** Who returns from Facebook's own app without an answer has turned back there. */
const ANSWER_TIME_AFTER_RETURN_MS = 7000;

const loginWithFacebookSdk = () =>
  new Promise<void>((resolve, reject) => {
    Device.once("APP_RESUME", () => {
      setTimeout(() => reject(new UserCancelledError()), ANSWER_TIME_AFTER_RETURN_MS);
    });
    const onAnswer = (answer: unknown) => {
      keepSession(answer);
      if (session) resolve();
      else reject(toError(answer));
    };
    facebookService().login([], onAnswer, (reason) => reject(toError(reason)));
  });

const logoutFromFacebook = async () => {
  if (!session) return;
  try {
    await new Promise<void>((resolve, reject) => {
      facebookService().logout(resolve, (reason) => reject(toError(reason)));
    });
  } finally {
    session = undefined;
  }
};

/** Somebody else has signed in on this phone than the one whose account is open. */
const logoutFacebookIfDifferentUser = async (facebookId: string | undefined) => {
  if (facebookId && facebookId !== session?.userID) await logoutFromFacebook();
};

const FACEBOOK_APP_ID = "com.facebook.katana";

/** Leads to the page in Facebook's own app where the player has it. The id is a name, never an address. */
const getFacebookPageLink = async (pageId: string, url?: string) => {
  const inApp = import.meta.env.VITE_FACEBOOK_APP_PAGE_ADDRESS;
  const onWeb = import.meta.env.VITE_FACEBOOK_PAGE_ADDRESS || "https://www.facebook.com/";
  const id = encodeURIComponent(pageId);
  const isAppThere = await UrlOpener.isNativeAppAvailable(FACEBOOK_APP_ID).then(
    () => true,
    () => false,
  );
  return inApp && isAppThere ? `${inApp}${id}` : url || `${onWeb}${id}`;
};

export const FacebookSdk = {
  initializeFacebookSdk,
  loginWithFacebookSdk,
  logoutFromFacebook,
  logoutFacebookIfDifferentUser,
  getFacebookUserId: () => session?.userID,
  getFacebookAccessToken: () => session?.accessToken,
  getFacebookPageLink,
  /** Facebook hears by itself how the app is used, and who uses it. */
  setFacebookAutoTrackings(isEnabled: boolean) {
    facebookService().setAutoLogAppEventsEnabled(isEnabled);
    facebookService().setAdvertiserIDCollectionEnabled(isEnabled);
  },
};
