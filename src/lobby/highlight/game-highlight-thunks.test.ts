// @vitest-environment jsdom
import { Map as ImmutableMap } from "immutable";
import { beforeEach, expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { selectCurrent } from "#chrome/highlights/highlights-state.ts";
import { arcadeRoomOf, withArcadeRoom } from "#competitions/arcade-room/arcade-room-fixture.ts";
import { goalOf, userTourOf, withSlotTours } from "#competitions/slot-tours/slot-tours-fixture.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { I18n } from "#core/i18n/i18n.ts";
import type { RootState } from "#core/store/root-state.ts";
import type { GameMode } from "#game/session/game-session-records.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { gameOf, lobbyOf } from "../state/lobby-fixture.ts";
import { uiLobbyFilterChange } from "../state/ui-lobby-actions.ts";
import { selectUiLobbySelectedFilter } from "../state/ui-lobby-state.ts";
import { GameHighlight } from "./game-highlight-thunks.ts";
import type { GameWish } from "./present-game-thunks.ts";
import { highlightWelcomeGame } from "./welcome-game-thunks.ts";

const fetchGame = vi.spyOn(ApiClient, "fetchGame");
// Set anew before each test, because one below replaces the answer with a 404 and the spy would
// keep it. This error leads to "unexpected-error", the 404 to "game-unavailable".
beforeEach(() => void fetchGame.mockRejectedValue(new ApiError("", 0)));

type Change = (state: RootState) => RootState;

/** Games 1 and 2 run from the network; this device can't run game 3. */
const network = {
  buildUrl: "",
  supplier: "tessaline_play",
  uiType: "branded",
  index: 0,
  state: "active",
} as const;
/**
 * Game 9, which some tests ask for, isn't in this list, so it can only come through `fetchGame`,
 * and that fails.
 */
const lobby = lobbyOf([gameOf(1), gameOf(2), gameOf(3, { tags: [] })]).set("gameVersions", {
  1: [{ ...network, id: 10 }],
  2: [{ ...network, id: 20 }],
});

/**
 * Sets only the running game and the mode of its session. Nothing in it tells for which tour or
 * room the session was opened, and two cases below rely on that.
 */
const playing =
  (gameId: number, gameMode: GameMode): Change =>
  (state) =>
    state.update("gamePlay", (gamePlay) => ({ ...gamePlay, gameId, gameSessionData: { gameMode } }));

/**
 * "CLAIMABLE" is the state that makes `highlightOrStartGame` present the game instead of starting
 * it.
 */
const welcomed: Change = (state) =>
  state.set(
    "bonuses",
    state
      .get("bonuses")
      .set("entities", ImmutableMap([[5, { id: 5, type: "welcome", claimState: "CLAIMABLE", credits: 1 }]])),
  );

/**
 * The open shop and the "jackpot" filter are traces to look for afterwards: if the shop is still
 * there, the page wasn't revealed, and another filter means that the lobby was changed to show a
 * card.
 */
function open(change: Change = (state) => state) {
  const { store } = createFreeStore(() => change(lobby));
  store.dispatch(UiActions.showOverlay("shop"));
  store.dispatch(uiLobbyFilterChange({ filter: "jackpot" }));
  return store;
}

/** What the player has before them. */
function seen(state: RootState) {
  // A `game` of -1 in the result means that none is running.
  const ui = selectUi(state);
  return {
    popup: ui.get("popups").first()?.type,
    overlay: ui.get("overlays").first()?.type,
    spotlight: selectCurrent(state)?.type,
    filter: selectUiLobbySelectedFilter(state),
    game: state.get("gamePlay").gameId,
  };
}

/**
 * Names no mode, so by itself it never matches a running game, not even game 1.
 */
const link: GameWish = { gameId: 1, gameStartOrigin: "inboundLink" };

// Each `sees` lists only what differs from the defaults in the assertion. `game` has no default
// there, so every case must name it.
it.each<{ case: string; wish?: Partial<GameWish>; change?: Change; sees: Partial<ReturnType<typeof seen>> }>([
  // There is no game server to grant a session.
  { case: "starts a game", sees: { game: 1, overlay: "game-intro", popup: "game-load-error" } },
  {
    case: "can't ask for the game",
    wish: { gameId: 9 },
    sees: { popup: "unexpected-error", overlay: "shop", game: -1 },
  },
  { case: "says something first", wish: { message: "Try it!" }, sees: { popup: "highlight-game", game: -1 } },
  {
    case: "points at the card of a newcomer's game",
    change: welcomed,
    sees: { spotlight: "LOBBY_GAME", filter: "all", game: -1 },
  },
  {
    case: "returns to the running game",
    wish: { gameMode: "feature" },
    change: playing(1, "feature"),
    sees: { game: 1 },
  },
  {
    case: "doesn't guess the mode of a running game",
    change: playing(1, "default"),
    sees: { popup: "highlight-game", overlay: "shop", game: 1 },
  },
  {
    case: "doesn't take the last tour's goal for the one of this tour",
    wish: { gameMode: "slot-tour" },
    // The change runs from the inside out: first the session in tour mode, then a current tour
    // with a goal for the same game. Game and mode agree with the wish, yet the session isn't tied
    // to this goal, so the player is asked.
    change: (state) =>
      withSlotTours({ current: userTourOf(goalOf(1, { gameId: 1 })) })(playing(1, "slot-tour")(state)),
    sees: { popup: "highlight-game", overlay: "shop", game: 1 },
  },
  {
    case: "doesn't take the last arcade room for the one that has opened since",
    wish: { gameMode: "arcade-room" },
    change: (state) => withArcadeRoom(arcadeRoomOf(1))(playing(1, "arcade-room")(state)),
    sees: { popup: "highlight-game", overlay: "shop", game: 1 },
  },
  {
    case: "asks before it ends another game",
    change: playing(2, "default"),
    sees: { popup: "highlight-game", overlay: "shop", game: 2 },
  },
])("$case", async ({ wish, change, sees }) => {
  // The wish is spread over `link`, so a case without one asks for game 1 with no mode and no
  // message.
  const store = open(change);
  await store.dispatch(GameHighlight.highlightOrStartGame({ ...link, ...wish }));
  expect(seen(store.getState())).toEqual({
    popup: undefined,
    overlay: undefined,
    spotlight: undefined,
    filter: "jackpot",
    ...sees,
  });
});

it("knows no such game", async () => {
  const store = open();
  // Overrides the failure set before each test. The request now fails as not found, which
  // `fetchGamesByIds` doesn't report as a failure, so `findGame` picks the other popup.
  fetchGame.mockRejectedValue(new ApiError("", 404));
  await store.dispatch(GameHighlight.highlightOrStartGame({ ...link, gameId: 9 }));
  expect(seen(store.getState())).toMatchObject({ popup: "game-unavailable", overlay: "shop", game: -1 });
});

it("starts the game once for two taps on a slow line", async () => {
  const store = open();
  // Each tap needs an object of its own. `newestWish` is compared by identity, so with one shared
  // object both taps would pass the check and go on to start the game.
  const tap = () => store.dispatch(GameHighlight.highlightOrStartGame({ ...link }));
  // Both taps are dispatched before either is awaited. The second replaces `newestWish` while the
  // first still waits for `findGame`, so the first one stops there.
  await Promise.all([tap(), tap()]);
  expect(seen(store.getState())).toMatchObject({ game: 1, popup: "game-load-error" });
});

it("presents only what the player could play here", async () => {
  const store = open();
  // `show` doesn't go through `findGame`, so the unknown game 9 brings no popup at all, not even
  // an error.
  await store.dispatch(GameHighlight.show({ gameId: 9, gameStartOrigin: "search" }));
  expect(seen(store.getState()).popup).toBeUndefined();
  await store.dispatch(GameHighlight.show({ gameId: 3, gameStartOrigin: "search" }));
  expect(selectUi(store.getState()).get("popups").first()).toEqual({
    type: "game-not-supported",
    data: { gameId: 3 },
  });
});

it("greets a newcomer with the game of a link, else with the first one that this device can run", async () => {
  // The last expectation compares a translated sentence, so the texts have to be loaded first.
  await I18n.initialize("en-US");
  // Opens a fresh store for each greeting, so no spotlight is left over from the one before.
  const greet = async (change: Change) => {
    const store = open(change);
    await store.dispatch(highlightWelcomeGame());
    return selectCurrent(store.getState())?.data;
  };
  const linked: Change = (state) =>
    state.update("ui", (ui) => ui.set("highlightGame", { gameId: 2, message: "Hello!" }));
  // A link alone isn't enough: without the claimable welcome bonus nothing is highlighted.
  expect(await greet(linked)).toBeUndefined();
  // With the bonus the link decides both the game and the message, although game 1 comes first in
  // the lobby.
  expect(await greet((state) => linked(welcomed(state)))).toEqual({ gameId: 2, message: "Hello!" });
  const blacklisted: Change = (state) =>
    state.update("game", (game) => ({ ...game, blacklistedGameIds: [1] }));
  // Game 1 is blacklisted and game 3 can't run here, which leaves game 2. Without a link the
  // message is the translated default with the game's title.
  expect(await greet((state) => blacklisted(welcomed(state)))).toEqual({
    gameId: 2,
    message: "Your first spins are waiting in Game 2!",
  });
});
