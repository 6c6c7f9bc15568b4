/** Sign in with Apple, which Apple's own devices alone offer. */
import { devicePlugins } from "#device/bridge.ts";
import { selectByPlatform } from "#device/platform/platform-switch.ts";
import type { AppleCredential } from "#device/sign-in-plugins.ts";

interface AppleService {
  signIn(): Promise<AppleCredential>;
  getCredentialState(appleUserId: string): Promise<number>;
}

/**
 * Looks the plugin up at each call, not when the module loads. The throw happens inside a
 * promise's executor in both callers, so it reaches them as a rejection.
 */
const plugin = () => {
  const { appleSignIn } = devicePlugins();
  if (!appleSignIn) throw new Error("This device has no sign-in with Apple");
  return appleSignIn;
};

const native: AppleService = {
  signIn: () =>
    new Promise((resolve, reject) => {
      plugin().signIn(resolve, () => reject(new Error("Sign-in with apple has failed")));
    }),
  // A rejection here means that there was no answer, not that the rights are withdrawn;
  // verifyCredentials counts it as still authorized.
  getCredentialState: (appleUserId) =>
    new Promise((resolve, reject) => {
      plugin().getCredentialState(appleUserId, resolve, () => reject(new Error("Apple doesn't answer")));
    }),
};

/**
 * The one state that counts as a yes. Platforms without the plugin answer with it too, so that the
 * check never ends a session there.
 */
const AUTHORIZED = 1;
const elsewhere: AppleService = {
  signIn: () => Promise.reject(new Error("Only Apple's devices have a sign-in with Apple")),
  getCredentialState: async () => AUTHORIZED,
};

const service = selectByPlatform(native, elsewhere, elsewhere);
let credential: AppleCredential | undefined;

export const AppleSignIn = {
  async loginWithAppleSdk() {
    // Assigned only after the sign-in succeeds, so a failed attempt leaves the earlier credential
    // in place.
    credential = await service.signIn();
    return credential;
  },
  /** All of the last sign-in. */
  getAppleJwtToken: () => credential?.identityToken,
  getAppleEmail: () => credential?.email ?? undefined,

  /** False once the player has withdrawn the app's rights in the device's settings. */
  isAppleUserAuthorized: async (appleUserId: string) =>
    (await service.getCredentialState(appleUserId)) === AUTHORIZED,
};
