/** What becomes of a login, and of the thanks for it, when the server's answers get lost or come late. */
import { afterAll, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { PageThunks } from "#accounts/terms/page-thunks.ts";
import { LoginData } from "#app/start/login-data-thunks.ts";
import { createAppStore } from "#app/store/store.ts";
import { BonusClaims } from "#bonuses/bonus-claims-thunks.ts";
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import { NotificationPermission } from "#device/notifications/notification-permission.ts";
import { PushSubscriptionSelectors } from "#device/notifications/notifications-state.ts";
import { PushSubscriptions } from "#device/notifications/push-subscriptions-thunks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { OpenDialogs } from "#ui-kit/dialogs/dialogs.ts";
import { hasPublicVipLevel, togglePublicVipLevel } from "../settings/public-vip-level-thunks.ts";
import {
  type Guest,
  googleConnect,
  openLoginPage,
  openScreens,
  serveAccounts,
  signInWithGoogle,
  startApp,
  startAsGuest,
} from "./connect-fixture.ts";
import { receiveVerificationTokenAndConnect, startVerification } from "./email-connect-thunks.ts";
import { LoginFlow } from "./login-flow.ts";
import { handOverStart } from "./login-page-passed.ts";
import { playAsGuest } from "./play-as-guest-thunks.ts";
import { hasGoogleProfile, selectEmailConnect } from "./profiles-state.ts";
import { catchUpWithLogins, fetchProfiles } from "./profiles-thunks.ts";
import { hideConnectOverlay } from "./provider-connect-thunks.ts";

// The page goes, and with it whoever waits.
vi.mock("#device/app-restart-thunks.ts", () => ({
  appRestart: vi.fn(() => () => new Promise(() => {})),
}));

// Pauses taken through `wait` end at once, so the tests spend no real time on them.
vi.mock("#core/time/wait.ts", () => ({ wait: () => Promise.resolve() }));

let server: Awaited<ReturnType<typeof serveAccounts>>;
let guest: Guest;
let store: Guest["store"];

// One server lasts for the whole file, and its world keeps the players, logins and mails of
// earlier tests. So each test begins with a guest on a new device, and rows that need an account
// of their own use a new name.
beforeAll(async () => {
  server = await serveAccounts();
});
afterAll(() => server.stop());
beforeEach(async () => {
  guest = await startAsGuest(server);
  store = guest.store;
});

const waitingBonus = () => BonusSelectors.googleConnect(store.getState());

// With `afterwards` the server does its work and only then is the answer cut: the login holds,
// though the app sees an error.
it.each([
  ["the login", "logins/google", { afterwards: true }],
  ["the question for the bonus", "bonuses/award", {}],
] as const)(
  "thanks for a login the next time, once, when the answer to %s got lost",
  async (_, request, when) => {
    server.control.disturb(request, { cut: true, ...when });
    // A random name makes a Google account that belongs to nobody yet, in both rows.
    await signInWithGoogle(store, crypto.randomUUID());
    expect(googleConnect(store).status).toBe("ERROR");
    store.dispatch(UiActions.hideOverlay("google-connect"));
    server.control.calm();

    // The method may be spied on already from the row before. Clearing drops those calls, so that
    // the count at the end is this row's own.
    const ask = vi.spyOn(ApiClient, "awardConnectBonus").mockClear();
    await store.dispatch(LoginData.fetchLoginData());
    const bonus = await vi.waitUntil(waitingBonus);
    expect(openScreens(store)).toEqual([]);
    await store.dispatch(BonusClaims.claimById(bonus.id));

    // A store without the persistence middleware remembers nothing of the thanks. If the bonus
    // still doesn't come back, it is because there is no login left to thank for, and the server
    // isn't asked a second time.
    store = createAppStore([]);
    await store.dispatch(catchUpWithLogins());
    expect(waitingBonus()).toBeUndefined();
    expect(ask).toHaveBeenCalledOnce();
  },
);

it.each(["before", "after"])(
  "calls a login off that is closed on the login page, for a guest who begins %s its answer",
  async (moment) => {
    const start = vi.fn();
    handOverStart(start);
    store = openLoginPage(server, guest);
    // The delay keeps the login open long enough to be closed before its answer comes.
    server.control.disturb("logins/google", { delayMs: 200, times: 1 });
    let isOver = false;
    // Not awaited, because the overlay has to be closed while it runs. The flag later tells
    // whether the guest's start has waited for it.
    const login = signInWithGoogle(store, "hedy").finally(() => {
      isOver = true;
    });
    store.dispatch(hideConnectOverlay("googleConnect"));
    if (moment === "after") await login;
    await store.dispatch(playAsGuest());
    // Nobody waits for it.
    expect(isOver).toBe(moment === "after");
    await login;
    // Asked in two ways, from the server's world by device and through the API by the app's own
    // token: the login that was called off may have left its profile in neither.
    expect(server.world.players.onDevice(guest.device)?.profiles).toEqual([]);
    expect((await ApiClient.fetchProfiles()).profiles).toEqual([]);
    // The guest's start and the late login could both set the start going, but only one of them
    // may.
    expect(start).toHaveBeenCalledOnce();
  },
);

it("offers no other way in, nor a way out, once the server has let a player in", async () => {
  store = openLoginPage(server, guest);
  // The login itself is answered at once, and only the question for the bonus hangs. That opens
  // the span in which the player is already let in while the login still runs.
  server.control.disturb("bonuses/award", { delayMs: 300, times: 1 });
  const login = signInWithGoogle(store, "mary");
  await vi.waitUntil(() => hasGoogleProfile(store.getState()));
  store.dispatch(hideConnectOverlay("googleConnect"));
  // Hiding has had no effect: the screen stays until the login is through.
  expect(openScreens(store)).toEqual(["google-connect"]);
  await expect(store.dispatch(PageThunks.showOverlay())).rejects.toThrow(UserCancelledError);
  await login;
  // The start goes on.
  await store.dispatch(LoginFlow.tryLogin());
  // The attempt to leave hasn't taken the device from the player who was let in.
  expect(server.world.players.onDevice(guest.device)?.profiles).toMatchObject([{ googleUserId: "mary" }]);
});

it.each([
  { lost: 1, status: "TIME_LIMIT_REACHED" },
  { lost: 2, status: "ERROR" },
])(
  "confirms an address after $lost lost answers to sending its mail, also in the next run, which doesn't count on it",
  async ({ lost, status }) => {
    // The server sends the mail although its answer is cut, so a token is there to be followed
    // whatever status the app shows.
    server.control.disturb("email/verification", { cut: true, afterwards: true, times: lost });
    const sending = store.dispatch(startVerification(false, true));
    // Sending waits for the address from the dialog, so awaiting it before this would never end.
    // Each row has its own address because the server remembers those of the row before.
    (await vi.waitUntil(OpenDialogs.current)).confirm(`ada${lost}@example.com`);
    await sending;
    expect(selectEmailConnect(store.getState()).status).toBe(status);

    // A new run on the same device gets a new store. It no longer holds that a mail was sent, yet
    // the token must still connect.
    ({ store } = await startApp(server, guest.device));
    expect(selectEmailConnect(store.getState()).status).not.toBe("VERIFICATION_SENT");
    const { token = "" } = server.world.mails.sent.at(-1) ?? {};
    await store.dispatch(receiveVerificationTokenAndConnect(token));
    expect(selectEmailConnect(store.getState()).status).toBe("CONNECTED");
  },
);

it("lets a link be followed after another one has failed, and again, on the device that has asked for it", async () => {
  const sending = store.dispatch(startVerification(false, false));
  (await vi.waitUntil(OpenDialogs.current)).confirm("lise@example.com");
  await sending;
  const { token = "" } = server.world.mails.sent.at(-1) ?? {};
  // The order matters. A wrong token comes first, to show that it doesn't spoil the right one,
  // which then has to work twice on its own device. The last row brings the same token to a device
  // that never asked for it.
  for (const [device, followed, status] of [
    [guest.device, "an old one", "ACTIVATION_LINK_INVALID"],
    [guest.device, token, "CONNECTED"],
    [guest.device, token, "CONNECTED"],
    [crypto.randomUUID(), token, "INVALID_DEVICE"],
  ] as const) {
    ({ store } = await startApp(server, device));
    await store.dispatch(receiveVerificationTokenAndConnect(followed));
    expect(selectEmailConnect(store.getState()).status).toBe(status);
  }
});

it("keeps what the player has just switched when a login comes before the server has heard it", async () => {
  const { dispatch, getState } = store;
  // There is no browser here to give the permission, without which the subscription couldn't be
  // switched on.
  vi.spyOn(NotificationPermission, "hasPermission").mockResolvedValue(true);
  dispatch(togglePublicVipLevel());
  await dispatch(PushSubscriptions.toggleSubscription("community"));
  // This login's answer still carries the server's old values. Entering with it must not put them
  // over the two switches above.
  await dispatch(LoginFlow.enter(await dispatch(LoginFlow.tryLogin())));
  expect(hasPublicVipLevel(getState())).toBe(false);
  expect(PushSubscriptionSelectors.subscribedCommunity(getState())).toBe(true);
});

it("keeps a login that was connected while an older answer was on its way", async () => {
  // The server makes this answer before the login and holds it back for 300 ms, so it arrives late
  // and knows nothing of the Google profile.
  server.control.disturb("GET v2/profiles", { delayMs: 300, afterwards: true, times: 1 });
  const older = store.dispatch(fetchProfiles());
  // Nor does the newer question help when its answer gets lost.
  server.control.disturb("GET v2/profiles", { cut: true, times: 1 });
  await signInWithGoogle(store, "ada");
  await older;
  expect(hasGoogleProfile(store.getState())).toBe(true);
});
