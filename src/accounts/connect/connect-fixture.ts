/** A guest in a running app, on a device of their own, with the local game server. For tests. */
import { vi } from "vitest";
import { consentsAcceptSuccess } from "#accounts/consents/consents-actions.ts";
import { persistenceMiddleware, restoreStoredState } from "#app/lists/stored-values.ts";
import { createAppStore } from "#app/store/store.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { I18n } from "#core/i18n/i18n.ts";
import { fetchSettings } from "#core/settings/settings-thunks.ts";
import { BootupSlice } from "#core/start/bootup-state.ts";
import { deviceKey, LocalStore } from "#core/storage/local-store.ts";
import { systemPropertiesReceive, userDeviceSecretReceive } from "#core/system/system-actions.ts";
import type { SystemPropertiesRecord } from "#core/system/system-records.ts";
import { isBoolean } from "#core/utils/shapes.ts";
import { overlayTypesAsList, popupTypesAsList } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { currentUserReceive } from "#profile/current-user-actions.ts";
import { mapApiCurrentUser } from "#profile/player-records.ts";
import { startGameServer } from "#server/listen.ts";
import type { Player } from "#server/people/players.ts";
import { connectProfile } from "./connect-flow-thunks.ts";
import { profileGoogleSdkLoginStart } from "./profiles-actions.ts";
import { selectConnect } from "./profiles-state.ts";
import { GoogleSignIn } from "./sign-in/google-sign-in.ts";

export type Guest = Awaited<ReturnType<typeof startAsGuest>>;

/**
 * Has to run before the other helpers, since it gives the app the server's address and its texts.
 * The stubs stay for the whole test file, and the caller stops the server.
 */
export async function serveAccounts() {
  const server = await startGameServer();
  // Keeps level-ups from bringing vouchers and bonuses, so that a test meets only those it has
  // caused itself.
  server.world.bonuses.comeByThemselves = false;
  // The app can open its realtime channel, but nothing ever comes through it. What a test expects
  // has to arrive by requests.
  vi.stubGlobal("WebSocket", class {});
  vi.stubEnv("VITE_SERVER_ADDRESS", server.address);
  vi.spyOn(console, "info").mockReturnValue();
  vi.spyOn(console, "log").mockReturnValue();
  // Nobody can draw here.
  LocalStore.setBoolean(deviceKey("SUPPORTS_WEBGL", isBoolean), true);
  await I18n.initialize("en");
  return server;
}

type Server = Awaited<ReturnType<typeof serveAccounts>>;

export function startAsGuest(server: Server) {
  // A disturbance left over from the test before would otherwise hit this guest's login.
  server.control.calm();
  return startApp(server, crypto.randomUUID());
}

/** The next run on that device, too. */
export async function startApp({ world }: Server, device: string) {
  ApiClient.setDeviceIdentifier(device);
  const about = { model: "Q1", osVersion: "14", appVersion: "1.0.0", supportsWebgl: true };
  const login = { deviceIdentifier: device, platform: "browser", properties: about, locale: "en" } as const;
  const answer = await ApiClient.loginWithDeviceIdentifier(login);
  // Has to come before the settings are fetched, because later requests are made in this player's
  // name.
  ApiClient.setAuthenticationToken(answer.authenticationToken);
  const properties = {
    identifier: device,
    platform: "browser",
    ...about,
  } as unknown as SystemPropertiesRecord;

  const store = createAppStore([persistenceMiddleware]);
  store.dispatch(systemPropertiesReceive({ properties }));
  store.dispatch(userDeviceSecretReceive({ userDeviceSecret: answer.userDevice.secret }));
  store.dispatch(currentUserReceive(mapApiCurrentUser(answer)));
  await store.dispatch(fetchSettings());
  // Stored values come back only after the user and the settings are there, in the order that the
  // name of this stage asks for.
  store.dispatch(restoreStoredState("afterSettings"));
  store.dispatch(BootupSlice.actions.complete());
  return { store, device, properties, player: world.players.onDevice(device) as Player };
}

/** The device has no account that it may open by itself, and its player has accepted the terms. */
export function openLoginPage({ world }: Server, { device, properties }: Guest) {
  // The account is taken away on both sides: the server no longer knows the device's player, and
  // the app drops its token. The new store has no current user either.
  world.players.giveDevice(device, undefined);
  ApiClient.setAuthenticationToken(undefined);
  const store = createAppStore([persistenceMiddleware]);
  store.dispatch(systemPropertiesReceive({ properties }));
  // The login page belongs to a start that has failed for this reason, so the start is left in
  // that state and not completed.
  store.dispatch(BootupSlice.actions.error({ errorType: "USER_LOGIN_REQUIRED" }));
  store.dispatch(consentsAcceptSuccess({ type: "terms_and_conditions", hasAcceptedBeforeLogin: true }));
  return store;
}

type Store = Guest["store"];

/**
 * Overlays come first, then popups, which matters to tests that compare the whole list.
 */
export const openScreens = ({ getState }: Store) => [
  ...overlayTypesAsList(getState()),
  ...popupTypesAsList(getState()),
];

export const googleConnect = ({ getState }: Store) => selectConnect("googleConnect")(getState());

/** Somebody's Google account, which belongs to another player or to nobody. */
export async function signInWithGoogle({ dispatch }: Store, name: string, autoConfirmSwitch = false) {
  // The name alone decides whose account it is: "ada" gives the token "google ada" each time, and
  // so the same Google account again.
  vi.spyOn(GoogleSignIn, "getJwtToken").mockReturnValue(`google ${name}`);
  dispatch(UiActions.showOverlay("google-connect"));
  dispatch(profileGoogleSdkLoginStart({ autoConfirmSwitch }));
  // A failed login doesn't reject here. It shows in the status that `googleConnect` reads, so
  // tests have to look there.
  await dispatch(connectProfile("googleConnect"));
}
