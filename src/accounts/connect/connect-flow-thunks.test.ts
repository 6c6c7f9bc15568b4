/** Connecting and leaving an account, with the local game server. */
import { afterAll, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import type { ServerInfo } from "#core/api/server-errors.ts";
import { AppleProfileInvalidError } from "#core/errors/session-errors.ts";
import { deviceKey, LocalStore } from "#core/storage/local-store.ts";
import { isText } from "#core/utils/shapes.ts";
import { appRestart } from "#device/app-restart-thunks.ts";
import { LocalNotifications } from "#device/notifications/local-notifications.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { OpenDialogs } from "#ui-kit/dialogs/dialogs.ts";
import {
  type Guest,
  googleConnect,
  openLoginPage,
  openScreens,
  serveAccounts,
  signInWithGoogle,
  startAsGuest,
} from "./connect-fixture.ts";
import { beginAttempt, confirmSwitch } from "./connect-flow-thunks.ts";
import { DEACTIVATE_APPLE_PROFILE, HAS_SWITCHED_ACCOUNT } from "./connect-storage.ts";
import { receiveVerificationTokenAndConnect } from "./email-connect-thunks.ts";
import { startAccountDeletion, switchToGuestAccount } from "./leave-account-thunks.ts";
import { selectConnect } from "./profiles-state.ts";
import { hideConnectOverlay } from "./provider-connect-thunks.ts";
import { AppleSignIn } from "./sign-in/apple-sign-in.ts";
import { verifyCredentials } from "./sign-in-services-thunks.ts";

// The page goes, and with it whoever waits.
vi.mock("#device/app-restart-thunks.ts", () => ({
  appRestart: vi.fn(() => () => new Promise(() => {})),
}));

let server: Awaited<ReturnType<typeof serveAccounts>>;
let guest: Guest;
/**
 * Destructuring an empty object only gives the three variables their types. They are undefined
 * until beforeEach fills them, so nothing may read them while the tests are being collected.
 */
let { store, player, device } = {} as Guest;

beforeAll(async () => {
  server = await serveAccounts();
});
afterAll(() => server.stop());

beforeEach(async () => {
  // Clears the calls but keeps the implementation that never settles. A call left from an earlier
  // test would satisfy the waits for a restart at once.
  vi.mocked(appRestart).mockClear();
  // Left set, this flag would make handleConnectError show the Apple popup where a test expects
  // the question about switching.
  LocalStore.removeKey(DEACTIVATE_APPLE_PROFILE);
  guest = await startAsGuest(server);
  ({ store, player, device } = guest);
});

/**
 * These helpers read the store when they are called, so they follow the new one of each test, and
 * the one that the login page test puts in its place.
 */
const open = () => openScreens(store);
const google = () => googleConnect(store);
const signIn = (name: string, autoConfirmSwitch?: boolean) =>
  signInWithGoogle(store, name, autoConfirmSwitch);

/**
 * Adds a second player who already holds the Google login of that name. Signing in with it as the
 * guest is then refused as "different_users", which is where a switch begins.
 */
function addOwnerOf(name: string) {
  const owner = server.world.players.add("en");
  owner.profiles.push({ id: 1, type: "google", googleUserId: name });
  return owner;
}

it("connects the login, and offers the bonus for it", async () => {
  await signIn("ada");
  expect(google().status).toBe("CONNECTED");
  expect(player.profiles).toMatchObject([{ googleUserId: "ada" }]);
  // The connect overlay is gone from the list because handleConnectSuccess hides it before it
  // shows the bonus.
  expect(open()).toEqual(["google-connect-bonus"]);
});

it("covers nothing when the player has closed the overlay meanwhile", async () => {
  // Not awaited yet, so that the overlay closes while the login is still under way. The attempt is
  // then no longer wanted and shows no bonus, but connectWithAccount still dispatches the success,
  // as no open overlay could mistake it for its own.
  const isConnected = signIn("emmy");
  store.dispatch(UiActions.hideOverlay("google-connect"));
  await isConnected;
  expect(google().status).toBe("CONNECTED");
  expect(open()).toEqual([]);
});

it("says nothing of an earlier attempt that has worked while the player is at another one", async () => {
  const isConnected = signIn("emmy");
  store.dispatch(UiActions.hideOverlay("google-connect"));
  store.dispatch(UiActions.showOverlay("google-connect"));
  // Only the counting matters here, not the predicate that it gives back. The overlay is open
  // again, but the first attempt is no longer the newest, so its success may neither show a bonus
  // nor touch the status, which stays at LOADING.
  beginAttempt("googleConnect");
  await isConnected;
  expect(google().status).toBe("LOADING");
  expect(open()).toEqual(["google-connect"]);
});

it("asks before it leads to the account that the login belongs to", async () => {
  const owner = addOwnerOf("grace");
  await signIn("grace");
  expect(google()).toMatchObject({
    status: "SWITCH_CONFIRM",
    switchUserProps: { user: { id: owner.user.id } },
  });
  // The refused login has moved nothing: the device stays with the guest until the switch is
  // confirmed.
  expect(server.world.players.onDevice(device)).toBe(player);

  // Not awaited, because a flow that waits for the mocked restart never ends. The test waits for
  // the call of appRestart instead.
  store.dispatch(confirmSwitch("googleConnect"));
  await vi.waitFor(() => expect(appRestart).toHaveBeenCalled());
  expect(server.world.players.onDevice(device)).toBe(owner);
});

it("goes there at once when the player has come to log in, unless the overlay was closed meanwhile", async () => {
  const owner = addOwnerOf("hedy");
  const isClosed = signIn("hedy", true);
  store.dispatch(UiActions.hideOverlay("google-connect"));
  await isClosed;
  // The refusal came after the overlay had closed, so handleConnectError never ran: the status is
  // neither SWITCH_CONFIRM nor ERROR, and no switch has begun.
  expect(google().status).toBe("LOADING");

  // This can be awaited although the restart never settles, since handleConnectError dispatches
  // confirmSwitch without waiting for it.
  await signIn("hedy", true);
  await vi.waitFor(() => expect(appRestart).toHaveBeenCalled());
  expect(server.world.players.onDevice(device)).toBe(owner);
});

it("stays with the account, and says so, when the way to the other one is barred", async () => {
  addOwnerOf("alan");
  await signIn("alan");
  // Set only after the sign-in, so that the cut meets the switch. Without "afterwards" the server
  // has not carried it out, and the device must still belong to the guest.
  server.control.disturb("logins/device", { cut: true, times: 1 });
  await store.dispatch(confirmSwitch("googleConnect"));
  expect(google().status).toBe("ERROR");
  expect(server.world.players.onDevice(device)).toBe(player);
});

it("lets the player call the switch off until the other account opens", async () => {
  const owner = addOwnerOf("dorothy");
  await signIn("dorothy");
  // Called off before the login has answered: confirmSwitch finds the attempt unwanted and returns
  // before finishProfileSwitch, so the device stays where it is.
  const isCalledOff = store.dispatch(confirmSwitch("googleConnect"));
  store.dispatch(hideConnectOverlay("googleConnect"));
  await isCalledOff;
  expect(server.world.players.onDevice(device)).toBe(player);

  await signIn("dorothy");
  store.dispatch(confirmSwitch("googleConnect"));
  // SWITCHING is set right before finishProfileSwitch. From then on isBeyondRecall holds, and
  // hiding the overlay has no effect.
  await vi.waitFor(() => expect(google().status).toBe("SWITCHING"));
  store.dispatch(hideConnectOverlay("googleConnect"));
  expect(open()).toEqual(["google-connect"]);
  await vi.waitFor(() => expect(server.world.players.onDevice(device)).toBe(owner));
});

it("lets in by the login page, where the terms were accepted, another player than the one before", async () => {
  const owner = addOwnerOf("mary");
  // Emptied first, so that the consent found at the end can only come from this login.
  owner.consents = [];
  // The device remembers the guest's account, so the values kept there belong to another player
  // than the one who now logs in.
  LocalStore.setString(deviceKey("ACCOUNT", isText), player.user.supportId);
  store = openLoginPage(server, guest);
  await signIn("mary");
  expect(owner.consents).toMatchObject([{ type: "terms_and_conditions", isAccepted: true }]);
  // False means a switch to an account that was not to be deleted. The fallback is undefined, so a
  // missing value would fail here instead of passing for false.
  expect(LocalStore.getBoolean(HAS_SWITCHED_ACCOUNT, undefined)).toBe(false);
});

// Each row gives the answer of the server and the status it leads to for Google and for e-mail.
// "invalid_device" and "invalid_email_token" have words of their own only for e-mail, so Google
// falls through to ERROR; an answer without a type is ERROR for both.
it.each<[number, ServerInfo, google: string, email: string]>([
  [
    403,
    { type: "too_many_connects", timeFrameOfLimitInHours: 24, userConnectsLimit: 3 },
    "TOO_MANY_CONNECTS",
    "TOO_MANY_CONNECTS",
  ],
  [403, { type: "invalid_device" }, "ERROR", "INVALID_DEVICE"],
  [404, { type: "invalid_email_token" }, "ERROR", "ACTIVATION_LINK_INVALID"],
  [500, {}, "ERROR", "ERROR"],
])("tells the refusal %i %o by its own status", async (status, info, ofGoogle, ofEmail) => {
  // No number of times is given, because the Google login and the e-mail login after it must both
  // meet the refusal.
  server.control.disturb("POST v2/logins", { refusal: { status, info } });
  await signIn("ada");
  expect(google().status).toBe(ofGoogle);
  await store.dispatch(receiveVerificationTokenAndConnect("1234"));
  expect(selectConnect("emailConnect")(store.getState()).status).toBe(ofEmail);
});

it("lets another login take the place of an Apple profile that is no longer valid, once", async () => {
  player.profiles.push({ id: 1, type: "apple", appleUserId: "a-1" });
  const isAuthorized = vi.spyOn(AppleSignIn, "isAppleUserAuthorized").mockResolvedValue(false);
  await expect(store.dispatch(verifyCredentials())).rejects.toThrow(AppleProfileInvalidError);

  // Another player owns this login, and the player wants to switch without being asked. The
  // invalid Apple profile still comes first: handleConnectError checks its flag before
  // autoConfirmSwitch and shows the popup.
  addOwnerOf("joan");
  await signIn("joan", true);
  expect(open()).toEqual(["profile-connect"]);

  // A login that nobody owns is sent with deactivateAppleProfile, so it replaces the Apple
  // profile. receiveProfile then removes the flag, which keeps the next login from replacing
  // anything.
  await signIn("barbara");
  expect(player.profiles.map(({ type }) => type)).toEqual(["google"]);
  await store.dispatch(verifyCredentials());
  // The second check passes without asking Apple again, as the account has only the Google profile
  // left.
  expect(isAuthorized).toHaveBeenCalledOnce();
  expect(LocalStore.getBoolean(DEACTIVATE_APPLE_PROFILE, false)).toBe(false);
});

/** Agrees to everything, and types the code that is asked for. */
async function agree() {
  await vi.waitFor(() => expect(OpenDialogs.current()).toBeDefined());
  const { id, message = "", confirm } = OpenDialogs.current() ?? {};
  // A message that contains "4821" is confirmed with "4821", one without four digits in a row with
  // an empty text.
  confirm?.(/\d{4}/.exec(message)?.[0] ?? "");
  // Waits until this dialog has gone, or another has taken its place. Otherwise the next call
  // could answer the same question twice.
  await vi.waitFor(() => expect(OpenDialogs.current()?.id).not.toBe(id));
}

it("logs the player out to a guest's account, or says that it didn't work", async () => {
  server.control.disturb("logins/guest", { cut: true, times: 1 });
  // Awaited only after agree, since the thunk itself waits for the answer to its dialog.
  const failing = store.dispatch(switchToGuestAccount());
  await agree();
  await failing;
  expect(open()).toEqual(["unexpected-error"]);

  // Spied on only after the failed attempt, so that the call must come from the one that works.
  const forgetReminders = vi.spyOn(LocalNotifications, "cancelAllLocalNotifications");
  store.dispatch(switchToGuestAccount());
  await agree();
  await vi.waitFor(() => expect(appRestart).toHaveBeenCalled());
  expect(forgetReminders).toHaveBeenCalled();
  expect(server.world.players.onDevice(device)).not.toBe(player);
});

// The last column is the number of dialogs to agree to: one for logging out, three for the
// deletion.
it.each([
  ["logging out", "logins/guest", () => switchToGuestAccount(), 1],
  ["the deletion", "DELETE v2/user", () => startAccountDeletion(), 3],
])(
  "follows the server, which has done it, when the answer to %s got lost",
  async (_, request, leave, questions) => {
    // With "afterwards" the server does the work and only then drops the answer, so the app has to
    // find out for itself that the player has left.
    server.control.disturb(request, { cut: true, afterwards: true, times: 1 });
    store.dispatch(leave());
    for (let question = 0; question < questions; question++) await agree();
    await vi.waitFor(() => expect(appRestart).toHaveBeenCalled());
    expect(server.world.players.onDevice(device)).not.toBe(player);
    expect(open()).toEqual(["user-switch-loader"]);
  },
);

it("says that there is no answer when the server is silent, and begins anew without the way back", async () => {
  const { supportId } = player.user;
  // Stored first, so that its absence at the end shows that the flow has removed it.
  LocalStore.setLoginDataForSupportId(supportId, { userDeviceSecret: player.userDevice.secret });
  const silence = new ApiError("no answer", 0, {}, true);
  vi.spyOn(ApiClient, "loginAsGuest").mockRejectedValueOnce(silence);
  // Refuses each call, unlike the guest login above, which fails once. The app can't learn from
  // the server which account is open now.
  const ask = vi.spyOn(ApiClient, "loginWithDeviceIdentifier").mockRejectedValue(silence);
  store.dispatch(switchToGuestAccount());
  await agree();
  await vi.waitFor(() => expect(OpenDialogs.current()?.title).toBe("Connection lost"));
  expect(appRestart).not.toHaveBeenCalled();
  // The second agreement is to the dialog about the lost connection, and only that lets the app
  // restart.
  await agree();
  await vi.waitFor(() => expect(appRestart).toHaveBeenCalledOnce());
  expect(LocalStore.getLoginDataForSupportId(supportId)).toBeUndefined();
  // The refusal has no limit, so it must be taken back before other tests log in by the device.
  ask.mockRestore();
});

it("goes to the other account, which is open already, when the answer to the switch got lost", async () => {
  const owner = addOwnerOf("katherine");
  await signIn("katherine");
  server.control.disturb("logins/device", { cut: true, afterwards: true, times: 1 });
  store.dispatch(confirmSwitch("googleConnect"));
  await vi.waitFor(() => expect(appRestart).toHaveBeenCalled());
  expect(server.world.players.onDevice(device)).toBe(owner);
});

it("deletes the account only when it was confirmed to the end", async () => {
  const callingOff = store.dispatch(startAccountDeletion());
  await agree();
  // agree returns as soon as its own dialog has gone, which may be before the next one opens.
  await vi.waitFor(() => expect(OpenDialogs.current()).toBeDefined());
  OpenDialogs.current()?.cancel();
  await callingOff;
  expect(player.isToBeDeleted).toBe(false);

  store.dispatch(startAccountDeletion());
  for (let question = 0; question < 3; question++) await agree();
  await vi.waitFor(() => expect(appRestart).toHaveBeenCalled());
  expect(player.isToBeDeleted).toBe(true);
  // The deletion leaves the device without an account, whereas a called-off one leaves everything
  // as it was.
  expect(server.world.players.onDevice(device)).toBeUndefined();
});
