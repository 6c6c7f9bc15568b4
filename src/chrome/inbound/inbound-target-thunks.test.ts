// @vitest-environment jsdom
import { Map as ImmutableMap } from "immutable";
import { beforeEach, expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { settingsFixture } from "#core/settings/settings-fixture.ts";
import { mapApiSettings } from "#core/settings/settings-records.ts";
import { FirstScreen } from "#core/start/first-screen.ts";
import type { RootState } from "#core/store/root-state.ts";
import { wait } from "#core/time/wait.ts";
import { UrlOpener } from "#device/url-opener.ts";
import { GameHighlight } from "#lobby/highlight/game-highlight-thunks.ts";
import { gameOf, lobbyOf, withFeature } from "#lobby/state/lobby-fixture.ts";
import { selectUiLobbySelectedFilter } from "#lobby/state/ui-lobby-state.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import type { InboundTask } from "./inbound-records.ts";
import { openInboundTarget } from "./inbound-target-thunks.ts";
import { InboundTaskError } from "./inbound-task-error.ts";

const openPage = vi.spyOn(UrlOpener, "openExternalURL").mockImplementation(() => {});
const startGame = vi.spyOn(GameHighlight, "highlightOrStartGame").mockReturnValue(async () => {});
// This forgets the calls but keeps the answers given to the mocks, so those set once for the
// module hold for all tests.
beforeEach(() => void vi.clearAllMocks());
// Whoever has to fetch the profiles turns out to be registered by email.
vi.spyOn(ApiClient, "fetchProfiles").mockResolvedValue({
  profiles: [{ id: 1, type: "email", email: "ada@example.com" }],
});
// An answer without a contest, which is something else than no answer: here the app can say that
// none is running.
vi.spyOn(ApiClient, "fetchSlotBattle").mockResolvedValue({ slotbattle: null });
vi.spyOn(ApiClient, "fetchSpinOffs").mockResolvedValue({ spinOffs: [] });
FirstScreen.arrive();

type Change = (state: RootState) => RootState;

/** The player is registered, and game 8 has a feature. */
const lobby = withFeature({ gameId: 8 })(lobbyOf([gameOf(7), gameOf(8)]))
  .update("currentUser", (current) => ({ ...current, user: { ...current.user, id: 1 } }))
  .update("profiles", (profiles) => ({
    ...profiles,
    areKnown: true,
    emailProfile: { type: "email" } as never,
  }));

/**
 * `change` works on the lobby before the store is made, so the task finds the changed state from
 * the start.
 */
async function follow(
  target: string,
  value?: string,
  change: Change = (state) => state,
  params: InboundTask["params"] = {},
) {
  const { store } = createFreeStore(() => change(lobby));
  await store.dispatch(openInboundTarget({ target, value, params } satisfies InboundTask));
  // `openInboundOverlay` doesn't hand back the promise of what it opens, so the dispatch may be
  // done before the overlay is there. This wait lets the mocked answers come through before the
  // state is read.
  await wait(0);
  const ui = selectUi(store.getState());
  // Overlays come before popups in `opened`, and an empty text means that nothing has opened.
  return {
    ui,
    opened: [...ui.get("overlays"), ...ui.get("popups")].map(({ type }) => type).join(),
    filter: selectUiLobbySelectedFilter(store.getState()),
  };
}

const withScreenshots: Change = (state) =>
  state.update("system", (system) => ({
    ...system,
    capabilities: { takingLocalScreenshots: true, inbox: true, remoteNotifications: true, vibration: true },
  }));
/**
 * `areKnown` stays true, so the missing email profile is taken as the truth. With `beforeProfiles`
 * the same gap is filled by the mocked answer, and the player is registered after all.
 */
const asGuest: Change = (state) =>
  state.update("profiles", (profiles) => ({ ...profiles, emailProfile: undefined }));
/** They are still on their way when the link is followed. */
const beforeProfiles: Change = (state) =>
  state.update("profiles", (profiles) => ({ ...profiles, areKnown: false, emailProfile: undefined }));
const withBattle =
  (battle: string): Change =>
  (state) =>
    state.update("slotBattle", (slotBattle) => slotBattle.set("current", { state: battle } as never));
const withSpinOff =
  (spinOff: string): Change =>
  (state) =>
    state.set("spinOff", { current: { state: spinOff } as never });
/** Without an answer, the contest that was known counts. */
const withoutAnswer =
  (change: Change): Change =>
  (state) => {
    // The failure is set up when `follow` applies the change, not when the table of cases is
    // built. Otherwise an earlier row that asks for the spin-offs would use it up.
    vi.mocked(ApiClient.fetchSpinOffs).mockRejectedValueOnce(new ApiError("", 0));
    return change(state);
  };
/**
 * A claimable welcome bonus makes `showSubscribeNotificationsAllPopup` return before it looks at
 * the subscriptions.
 */
const welcomed: Change = (state) =>
  state.update("bonuses", (bonuses) =>
    bonuses.set(
      "entities",
      ImmutableMap([[5, { id: 5, type: "welcome", claimState: "CLAIMABLE", credits: 1 }]]),
    ),
  );

// The same way ends differently with the state. "profile-connect" opens nothing for the registered
// player and the popup for a guest. With `beforeProfiles` it waits for the mocked profiles, finds
// the email account and again opens nothing. "constructor" stands for a name that objects inherit:
// as a popup it is simply unknown.
it.each<[target: string, value: string, opened: string, change?: Change]>([
  ["overlay", "shop", "shop"],
  ["overlay", "events", "events"],
  ["overlay", "vip-lounge", "vip-lounge"],
  ["overlay", "highroller-levels-general-tutorial", "highroller-levels-general-tutorial"],
  ["overlay", "slot-battle", "no-slot-battle-running"],
  ["overlay", "slot-battle", "slot-battle", withBattle("finalised")],
  ["overlay", "spin-off", "no-spin-off-running", withSpinOff("published")],
  ["overlay", "spin-off", "spin-off", withoutAnswer(withSpinOff("started"))],
  ["overlay", "slot-tours-hub", "slot-tours-locked"],
  ["overlay", "player-profile:avatars", "player-profile"],
  ["overlay", "team-missions", "team-locked"],
  ["popup", "xp", "xp"],
  ["popup", "terms-and-conditions", "terms-and-conditions"],
  ["popup", "consent-marketing", "consent-marketing"],
  ["popup", "profile-connect", ""],
  ["popup", "profile-connect", "profile-connect", asGuest],
  ["popup", "profile-connect", "", beforeProfiles],
  ["popup", "player-profile", "player-profile"],
  ["popup", "vip-benefits", "vip-lounge"],
  ["popup", "subscribe-notifications-all", "subscribe-notifications-all"],
  ["popup", "subscribe-notifications-all", "", welcomed],
  ["popup", "subscribe-notifications-all", "", asGuest],
  ["popup", "subscribe-notifications-all", "subscribe-notifications-all", beforeProfiles],
  ["popup", "subscribe-notifications-push-and-local", ""],
  [
    "popup",
    "subscribe-notifications-push-and-local",
    "subscribe-notifications-push-and-local",
    withScreenshots,
  ],
  ["popup", "quit-app", ""],
  ["popup", "constructor", ""],
  ["inbox", "", "inbox-not-available"],
  ["video", "dQw4-_9", "video"],
  ["video", "../account", ""],
  ["video", "", ""],
])("leads from %s %s to %s", async (target, value, opened, change) => {
  // The whole list is compared, so anything that opened besides would fail the case too.
  expect((await follow(target, value, change)).opened).toBe(opened);
});

// The state holds no contest in these cases, so nothing is known that could be shown when the
// request fails. An error is told then, while a contest known before would still be opened, as in
// the row with `withoutAnswer`.
it.each(["slot-battle", "spin-off"])("doesn't say that there is no %s when nobody answers", async (value) => {
  const lost = new ApiError("", 0);
  vi.mocked(ApiClient.fetchSlotBattle).mockRejectedValueOnce(lost);
  vi.mocked(ApiClient.fetchSpinOffs).mockRejectedValueOnce(lost);
  expect((await follow("overlay", value)).opened).toBe("unexpected-error");
});

// "screenshot-gallery" is in the table of overlays, but the plain lobby has no capability to take
// screenshots, so its way throws as well.
it.each([
  ["overlay", "user-switch-loader"],
  ["overlay", "constructor"],
  ["overlay", "screenshot-gallery"],
  ["from-a-newer-app", "1"],
])("knows no way to %s %s, and doesn't quote it", async (target, value) => {
  // The error becomes the result. Had the task been followed, `error` would be what `follow`
  // returns, and the next check would fail.
  const error = await follow(target, value).catch((error: unknown) => error);
  expect(error).toBeInstanceOf(InboundTaskError);
  expect(`${error}`).not.toContain(value);
});

/**
 * In the plain lobby the ways to the team end at "team-locked", as the row for "team-missions"
 * shows. This level and these settings open them.
 */
const experienced: Change = (state) =>
  withPlayer({ levelId: 99 })(state).set("settings", mapApiSettings(settingsFixture));
/**
 * The profiles are unset last, so they are unknown whatever the other change has put there.
 */
const registeringLate: Change = (state) => beforeProfiles(experienced(state));

// The params differ with the origin of the link: none at all, those of a message with an unset
// `supportIds`, or the names from the web. The invitation has to come out the same.
it.each([
  ["app's own scheme", null, experienced],
  ["message", { source: "push", origin: "push", supportIds: undefined }, experienced],
  ["web, before the profiles are here", { userName: "Ada", teamName: "Owls" }, registeringLate],
])("tells of the invitation in a team's link that comes by the %s", async (_, params, change) => {
  const { ui } = await follow("team_link", "T", change, params);
  const [invitation] = ui.get("popups");
  // `showLogin` is false in the last case too, where the profiles are fetched first: a registered
  // player isn't asked to log in.
  expect(invitation).toEqual({ type: "team-invitation-received", data: { showLogin: false } });
});

it("doesn't take a registered player for a guest who comes by a link to the team", async () => {
  // `whenProfilesAreKnown` fetches the profiles before the team overlay is opened. Without that
  // the player would still look like a guest at this point.
  expect((await follow("overlay", "team-missions", registeringLate)).opened).not.toContain("team-locked");
});

it("shows the screenshots on a device that takes some", async () => {
  const { ui } = await follow("overlay", "screenshot-gallery", withScreenshots);
  expect(ui.get("navigationTab").screenshotGallery).toBe("pinwall");
});

// The scheme decides, in capitals as well. An address that begins with two slashes has none and is
// refused.
it.each([
  ["https://quillora.example/news?a=b", true],
  ["HTTP://quillora.example", true],
  ["javascript:alert(1)", false],
  ["file:///etc/passwd", false],
  ["intent://scan/#Intent;end", false],
  ["//quillora.example", false],
])("opens the address %s of a link: %s", async (url, isOpened) => {
  await follow("web", url);
  // The address is passed on as it came, capitals included, and a refused one causes no call
  // whatever.
  expect(openPage.mock.calls).toEqual(isOpened ? [[url]] : []);
});

it("takes what a link says of a page at Facebook for no more than a name", async () => {
  await follow("fb_profile", "quillora/../x?y=//z");
  // If no page was opened, the empty address makes `new URL` throw, so the test can't pass by
  // accident.
  const [url = ""] = openPage.mock.calls[0] ?? [];
  // Slashes and the question mark are encoded, so the name stays one segment of the path. The URL
  // parser doesn't decode `%2F`, and so the two dots between don't lead a level up.
  expect(new URL(url).pathname).toBe("/quillora%2F..%2Fx%3Fy%3D%2F%2Fz");
});

// Game 9 isn't in the lobby and "7" lacks the part before the number, so neither starts anything.
// "games/8/now" gets the mode "feature", which game 8 has.
it.each([
  ["games/7", { gameId: 7, gameMode: undefined }],
  ["games/8/now", { gameId: 8, gameMode: "feature" }],
  ["games/9", undefined],
  ["7", undefined],
])("starts for %s: %j", async (value, game) => {
  // The params carry a game of their own, 9, which must not replace the one named by the value.
  // The message is handed on unchanged, markup included.
  await follow("in_app_link", value, undefined, { message: "<b>Hi</b>", gameId: 9 });
  const start = game && { ...game, gameStartOrigin: "inboundLink", message: "<b>Hi</b>" };
  expect(startGame.mock.calls).toEqual(start ? [[start]] : []);
});

// A rejected promise means that the task should wait for another try. Status 0 and 500 reject,
// while 422 is an answer that a further try wouldn't change, so the task counts as done.
it.each([
  ["no answer", 0, "waits"],
  ["an answer that decides nothing", 500, "waits"],
  ["a refusal", 422, "is done"],
])("goes to the partner apps, and after %s (%d) %s", async (_, status, outcome) => {
  vi.spyOn(ApiClient, "initializeMirn").mockRejectedValue(new ApiError("", status));
  const end = await follow("affiliate").then(
    () => "is done",
    () => "waits",
  );
  expect(end).toBe(outcome);
});

// "best" is no filter that the lobby knows, so "all" stays selected.
it.each([
  ["all", "all"],
  ["favourites", "favourites"],
  ["best", "all"],
])("filters the lobby by %s: %s", async (value, filter) => {
  expect((await follow("lobby_filter", value)).filter).toBe(filter);
});

it("shows a screen again for the app itself, and takes no other action from a task", async () => {
  // The task carries a whole action in its params, and its data has to reach the overlay with it.
  const show = { type: "OVERLAY_SHOW", payload: { type: "arcade-room", data: { arcadeRoomId: 3 } } };
  const { opened } = await follow("screen", undefined, undefined, { show });
  expect(opened).toBe("arcade-room");
  const stranger = { type: "OVERLAY_SHOW", payload: { type: "of another version" } };
  // Three things are refused: no action, the right action with an overlay that doesn't exist, and
  // an action of another type, which would change the player's data if it were dispatched.
  for (const params of [{}, { show: stranger }, { show: { type: "CURRENT_USER_RECEIVE", payload: {} } }]) {
    await expect(follow("screen", undefined, undefined, params)).rejects.toThrow("No way to the screen");
  }
});
