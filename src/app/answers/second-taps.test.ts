/** On a busy phone a second tap may come before the button shows what the first one has done. They are one wish. */
import { expect, it, vi } from "vitest";
import { confirmSwitch } from "#accounts/connect/connect-flow-thunks.ts";
import { retryVerification } from "#accounts/connect/email-connect-thunks.ts";
import { LoginFlow } from "#accounts/connect/login-flow.ts";
import { PushLogin } from "#chrome/inbound/push-login/push-login-thunks.ts";
import { deviceKey, LocalStore } from "#core/storage/local-store.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { isBoolean } from "#core/utils/shapes.ts";
import { refreshInviteLink } from "#friends/invite-link-thunks.ts";
import { operations } from "#server/operations.ts";
import { changesAmongPlayers } from "./changes-among-players-fixture.ts";
import { ownChanges } from "./own-changes-fixture.ts";
import { enter, server } from "./player-fixture.ts";

// Any pause lasts 1 ms here, however long the app asks for, so repeated attempts come quickly
// enough for `settle` to see them.
vi.mock("#core/time/wait.ts", () => ({
  wait: () => new Promise((resolve) => setTimeout(resolve, 1)),
}));

// Nobody can draw here.
LocalStore.setBoolean(deviceKey("SUPPORTS_WEBGL", isBoolean), true);

const changes = { ...changesAmongPlayers, ...ownChanges };

/** With method and path, such as "POST v2/teams/7/join". */
const played = new Set<string>();

/** Gives the changes that the server is asked for. */
async function tapTwice(tap: () => Promise<unknown>) {
  // The spy still passes requests on to the server. Both taps start before either is awaited, so
  // the second comes while the first is under way. `allSettled` lets a refused wish through, and
  // the spy stays until all is quiet, so that late requests count too.
  const ask = vi.spyOn(globalThis, "fetch");
  await Promise.allSettled([tap(), tap()]);
  await server.settle();
  const asked = ask.mock.calls.filter(([, how]) => how && how.method !== "GET");
  ask.mockRestore();
  return asked.map(([address, how]) => {
    // Cuts off the server's address, leaving names like those of `operations`. `played` keeps the
    // name alone, while the result adds the body: two requests to one path with different bodies
    // are two changes.
    const name = `${how?.method} ${address}`.replace(`${server.address}/`, "");
    played.add(name);
    return `${name} ${how?.body}`;
  });
}

it.each(Object.entries(changes))("asks once for two taps when the player %s", async (_, change) => {
  const { player, dispatch, shown, look, lookAnew, errors } = await enter(change);
  const before = await look();
  // One thunk is made and dispatched twice.
  const wish = change.act(player);
  const asked = await tapTwice(() => dispatch(wish));
  // A wish may need several different requests, but none twice: a list of A, B passes, and A, B, A
  // does not.
  expect(asked).toEqual([...new Set(asked)]);
  const after = shown();
  expect(after).not.toEqual(before);
  expect(errors()).toEqual([]);
  expect(after).toEqual(await lookAnew());
});

// Here each tap makes a thunk of its own, so being one wish can't depend on both taps sharing the
// same function.
it.each<[string, () => AppThunk<Promise<unknown>>]>([
  ["plays as a guest", LoginFlow.openGuestAccount],
  ["goes to the account of an address", () => confirmSwitch("emailConnect")],
  ["goes to the account of a message", () => PushLogin.changeAccount("secret")],
  ["wants another mail", retryVerification],
  ["wants a link for friends", refreshInviteLink],
])("asks once for two taps when the player %s", async (_, wish) => {
  const { dispatch } = await enter({ of: { shows() {} } });
  // The server refuses every POST, so no tap gets the player into another account. What counts is
  // how many requests were sent.
  server.control.disturb(/POST/, { refusal: { status: 422, info: { type: "unprocessable_entity" } } });
  expect(await tapTwice(() => dispatch(wish()))).toHaveLength(1);
});

/** What a login, a purchase or a game asks for has tests of its own, and the others are no wishes. */
const OTHERS = [
  /^\w+ v2\/(logins|slots|mirn|purchase_disputes|(google_play_points_|redirect_)?purchases)\b/,
  /\/(facebook|award|(game_)?sessions?|goals\/:goalNumber|errors|report_name|tracking_status)$/,
  /^DELETE v2\/user$/,
];

// Relies on the tests above having filled `played`, so it fails when it is run by itself.
it("has played above each change that the server knows", () => {
  const isMissing = (name: string) => {
    // A parameter stands for one part of the path: "POST v2/teams/:id/join" fits "POST
    // v2/teams/7/join", but nothing with a further slash in place of the 7.
    const pattern = new RegExp(`^${name.replace(/:\w+/g, "[^/]+")}$`);
    return ![...played].some((request) => pattern.test(request));
  };
  const isOther = (name: string) => OTHERS.some((pattern) => pattern.test(name));
  const names = Object.keys(operations).filter((name) => !/^GET/.test(name) && !isOther(name));
  expect(names.filter(isMissing)).toEqual([]);
});
