/** A service's own page, in a window over the app, on which the player signs in. It tells the app how that went. */
import { serverAddress } from "#core/api/server-address.ts";
import { isRecordWith, isText } from "#core/utils/shapes.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";

export interface SignedIn {
  userId: string;
  /** Proves to the game server who the player is there. */
  token: string;
}

const isSignedIn = isRecordWith<SignedIn>({ userId: isText, token: isText });
const isCancel = (answer: unknown) =>
  isRecordWith<{ error: string }>({ error: isText })(answer) && answer.error === "cancelled";

/** The window tells nobody that the player has closed it. */
const CLOSED_CHECK_MS = 500;

export function signInAt(service: "google" | "facebook", clientId = ""): Promise<SignedIn> {
  const address = import.meta.env.VITE_SIGN_IN_ADDRESS || `${serverAddress()}/sign-in`;
  const page = new URL(`${address}/${service}.html?${new URLSearchParams({ client_id: clientId })}`);
  const opened = window.open(page, "sign-in", "popup,width=480,height=600");
  if (!opened) return Promise.reject(new Error("The browser has held back the sign-in's window"));

  return new Promise<SignedIn>((resolve, reject) => {
    const listen = ({ source, origin, data }: MessageEvent) => {
      if (source !== opened || origin !== page.origin) return;
      stop();
      if (isSignedIn(data)) resolve(data);
      else
        reject(isCancel(data) ? new UserCancelledError() : new Error(`Sign-in with ${service} has failed`));
    };
    const checks = setInterval(() => {
      if (!opened.closed) return;
      stop();
      reject(new UserCancelledError());
    }, CLOSED_CHECK_MS);
    const stop = () => {
      clearInterval(checks);
      window.removeEventListener("message", listen);
    };
    window.addEventListener("message", listen);
  });
}
