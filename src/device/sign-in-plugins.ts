/** The shell's plugins by which players sign in with an account that they have elsewhere. */

export interface AppleCredential {
  identityToken: string;
  email?: string | null;
  /** Apple tells it with the first sign-in only. */
  fullName?: { givenName?: string | null } | null;
}

export interface AppleSignInPlugin {
  signIn(onSuccess: (credential: AppleCredential) => void, onFailure: (error: unknown) => void): void;
  /** Gives 1 as long as the app has the player's leave. */
  getCredentialState(
    appleUserId: string,
    onSuccess: (state: number) => void,
    onFailure: (error: unknown) => void,
  ): void;
}

/** Its answers tell who is signed in: `{ status: "connected", authResponse: { userID, accessToken } }`. */
export interface FacebookPlugin {
  getLoginStatus(onSuccess: (answer: unknown) => void, onFailure: (error: unknown) => void): void;
  login(
    permissions: readonly string[],
    onSuccess: (answer: unknown) => void,
    onFailure: (error: unknown) => void,
  ): void;
  logout(onSuccess: () => void, onFailure: (error: unknown) => void): void;
  setAutoLogAppEventsEnabled(isEnabled: boolean): void;
  setAdvertiserIDCollectionEnabled(isEnabled: boolean): void;
}

export interface GoogleSignInPlugin {
  /** Gives a token of the player's. */
  signIn(onSuccess: (token: string) => void, onFailure: (reason: string) => void): void;
  signOut(onSuccess: () => void, onFailure: (reason: string) => void): void;
}
