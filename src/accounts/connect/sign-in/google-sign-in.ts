/*
 * Signs the player in with Google, through the phone's plugin or through a web page in a window,
 * and keeps the resulting token in memory. A caller awaits prompt first and then reads the token;
 * before that, and after a logout, there is none.
 */
import { devicePlugins } from "#device/bridge.ts";
import { selectByPlatform } from "#device/platform/platform-switch.ts";
import { signInAt } from "./sign-in-window.ts";

interface GoogleService {
  /** Gives the token by which the game server knows the player. */
  signIn(): Promise<string>;
  signOut(): Promise<void>;
}

/**
 * Throws inside the promise executors below, so a device without the plugin gives a rejection.
 */
const plugin = () => {
  const { googleSignIn } = devicePlugins();
  if (!googleSignIn) throw new Error("This device has no sign-in with Google");
  return googleSignIn;
};

const native: GoogleService = {
  signIn: () =>
    new Promise((resolve, reject) => {
      plugin().signIn(resolve, (reason) => reject(new Error(`Sign-in with google has failed: ${reason}`)));
    }),
  signOut: () =>
    new Promise((resolve, reject) => {
      plugin().signOut(resolve, (reason) => reject(new Error(`Google keeps the sign-in: ${reason}`)));
    }),
};

const web: GoogleService = {
  signIn: async () => (await signInAt("google", import.meta.env.VITE_GOOGLE_CLIENT_ID)).token,
  signOut: async () => {},
};

const service = selectByPlatform(native, web, web);
let token: string | undefined;

export const GoogleSignIn = {
  /** Asks the player to sign in, and rejects when that comes to nothing. */
  async prompt() {
    token = await service.signIn();
  },
  getJwtToken: () => token,
  async logout() {
    // When the plugin rejects, the next line isn't reached and the token stays.
    await service.signOut();
    token = undefined;
  },
};
