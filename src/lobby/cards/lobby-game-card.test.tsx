// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { I18n } from "#core/i18n/i18n.ts";
import type { RootState } from "#core/store/root-state.ts";
import { LocalGameInstaller } from "#device/local-games/local-game-installer-thunks.ts";
import type { LocalGameStatus } from "#device/local-games/local-game-records.ts";
import { selectGamePlayGameId } from "#game/session/game-play-state.ts";
import { GameSessionThunks } from "#game/session/game-session-thunks.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { ShopOverlayActions } from "#shop/shop-overlay-thunks.ts";
import { show, tap } from "#ui-kit/page-fixture.tsx";
import { gameOf, lobbyOf } from "../state/lobby-fixture.ts";
import { LobbyThunks } from "../state/lobby-thunks.ts";
import { withInstall } from "./card-fixture.ts";
import { LobbyGameCard, type LobbyGameCardProps } from "./lobby-game-card.tsx";

// The tests compare English words, so the texts have to be there before the first card is drawn.
await I18n.initialize("en-US");

/**
 * Moves the fake clock within act, so that React has drawn what the timers changed before the next
 * check reads the page.
 */
const wait = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
/**
 * The tap's answer needs some time to pass, which is why the clock moves on before the caller
 * looks.
 */
const touchPicture = async () => {
  tap('[role="button"]');
  await wait(100);
};

/**
 * The status is set for game 7, so a game given in its place needs the same id. The change comes
 * last and sees the finished lobby, with the install already in it.
 */
function showCard(
  status: LocalGameStatus,
  { game = gameOf(7), ...props }: Partial<LobbyGameCardProps> = {},
  change = (state: RootState) => state,
) {
  const { store } = createFreeStore(() => change(withInstall(7, status)(lobbyOf([game]))));
  const { page } = show(
    <Provider store={store}>
      <LobbyGameCard game={game} gameMode="feature" position={3} {...props} />
    </Provider>,
  );
  return { page, store };
}

/**
 * What a start from this card should hand on. The mode and the position are the props of showCard;
 * "lobby" is given by no one here, so the card itself has to fill it in.
 */
const start = { gameId: 7, gameStartOrigin: "lobby", gameMode: "feature", position: 3 };
const locked = gameOf(7, { minLevelId: 99 });

beforeEach(() => {
  document.body.replaceChildren();
  vi.useFakeTimers();
});
// Takes the spies off again, since the other tests need the real thunks.
afterEach(() => vi.restoreAllMocks());

// Follows one tap through the whole install: 0% after 100 ms, 25% after 400, unwrapping after
// 1400, and in the game by 2400. The words and figures stand together without spaces because
// textContent joins the elements as they are.
it("shows how a game is loaded and unwrapped, then starts it", async () => {
  const { page, store } = showCard("NOT_AVAILABLE");
  await touchPicture();
  expect(page.textContent).toContain("Loading slot0%");
  await wait(300);
  expect(page.textContent).toContain("Loading slot25%of 5.56 MB");
  await wait(1000);
  expect(page.textContent).toContain("Unwrapping slot25%");
  // The cross is gone, as unwrapping can't be called off.
  expect(page.querySelector("button")).toBeNull();
  await wait(1000);
  expect(selectGamePlayGameId(store.getState())).toBe(7);
});

// The 3000 ms are longer than the 2400 in which the test above reaches the game, so an install
// that went on in secret would show. In the end only the title is left on the card, and -1 means
// that no game is played.
it("takes the player's word for it when an install is called off", async () => {
  const { page, store } = showCard("NOT_AVAILABLE");
  await touchPicture();
  tap("button");
  await wait(3000);
  expect(page.textContent).toBe("Game 7");
  expect(selectGamePlayGameId(store.getState())).toBe(-1);
});

// The card is given "mystery" as its origin, and the retry must still say "lobby". The spy only
// watches here, so the real install runs behind it.
it("tries a failed install again, whatever has begun it", async () => {
  const install = vi.spyOn(LocalGameInstaller, "installGame");
  showCard("ERROR", { gameStartOrigin: "mystery" });
  tap('[class*="round-reload"]');
  await wait(100);
  expect(install).toHaveBeenCalledWith({ gameId: 7, gameStartOrigin: "lobby", gameMode: "feature" });
});

// After the name, the status and the props, the rest of each row is the list of calls in their
// order. The high-roller case needs that order: the lobby changes its mode before the game starts.
it.each([
  ["an installed game plays it", "AVAILABLE", {}, ["kickstart", start]],
  ["an outdated game updates it first", "UPDATE_REQUIRED", {}, ["kickstart", start]],
  [
    "a game that opens a higher level enters the high-roller lobby",
    "AVAILABLE",
    { gameStartOrigin: "highrollerLevelUp" },
    ["switchLobbyMode", true],
    ["kickstart", { ...start, gameStartOrigin: "highrollerLevelUp" }],
  ],
  ["a locked game offers it", "AVAILABLE", { game: locked }, ["showGame", 7]],
  ["a locked game offers it also while it is loaded", "DOWNLOADING", { game: locked }, ["showGame", 7]],
] as const)("a tap on %s", async (_, status, props, ...expected) => {
  // One list for all three spies, so that the check also covers the order between them and fails
  // on a call too many.
  const calls: unknown[] = [];
  // Stands in for an action creator: it notes the argument and gives back an empty async thunk,
  // which the store can dispatch and the caller can wait for.
  const noteIn = (name: string) => (argument: unknown) => {
    calls.push([name, argument]);
    return async () => {};
  };
  vi.spyOn(GameSessionThunks, "kickstart").mockImplementation(noteIn("kickstart"));
  vi.spyOn(LobbyThunks, "switchLobbyMode").mockImplementation(noteIn("switchLobbyMode"));
  vi.spyOn(ShopOverlayActions, "showGame").mockImplementation(noteIn("showGame"));
  const { page } = showCard(status, props);
  // Holds for the locked game as well, which shows no progress although its status is DOWNLOADING.
  expect(page.textContent).not.toContain("%");
  await touchPicture();
  expect(calls).toEqual(expected);
});

// With startGame given, the card calls it once and starts nothing itself, so the played game stays
// -1.
it("takes the level on a card for the player's choice, and leaves the start to who asks for it", async () => {
  const startGame = vi.fn();
  // Level 0 is a choice like any other, though it is falsy: a plain check for truth would lose it
  // on the way to the store.
  const game = { ...gameOf(7), highrollerLevel: 0 };
  const { store } = showCard("AVAILABLE", { game, startGame }, (state) =>
    state.update("featureFlags", (flags) => ({ ...flags, highrollerBundles: true })),
  );
  await touchPicture();
  expect(startGame).toHaveBeenCalledOnce();
  expect(store.getState().get("highrollerBundles").highrollerLevelToStartGame).toBe(0);
  expect(selectGamePlayGameId(store.getState())).toBe(-1);
});

// The game is installed, and still the tap ends in the popup. The whole list is compared, so a
// second popup would fail the test.
it("explains why a game can't run on this device", async () => {
  const { store } = showCard("AVAILABLE", { game: gameOf(7, { tags: [] }) });
  await touchPicture();
  const popups = selectUi(store.getState()).get("popups").toArray();
  expect(popups).toEqual([{ type: "game-not-supported", data: { gameId: 7 } }]);
});
