// @vitest-environment jsdom
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import type { RootState } from "#core/store/root-state.ts";
import { gameOf, lobbyOf } from "#lobby/state/lobby-fixture.ts";
import { overlayTypesAsList } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectNewLeaguePointsDivisor } from "#teams/league/team-league-selectors.ts";
import { show, tap } from "#ui-kit/page-fixture.tsx";
import { GameSessionThunks } from "../game-session-thunks.ts";
import GameIntro from "./game-intro.tsx";

const leave = vi.spyOn(GameSessionThunks, "leave").mockReturnValue(async () => {});
beforeEach(() => void leave.mockClear());

/**
 * Game 2 is in the lobby, while `gameId` says which one is in play. The two may differ, as with 3
 * and 9 below.
 */
const playing = (gameId: number, isGameInitialized = false) =>
  lobbyOf([gameOf(2, { title: "Captain Teapot" })])
    .update("gamePlay", (play) => ({ ...play, gameId }))
    .update("gameWrapper", (wrapper) => ({ ...wrapper, isGameInitialized }));

function openIntro(state: RootState, gameId = 2) {
  const { store } = createFreeStore(() => state);
  // The overlay is opened in the store as well as rendered, because the first test reads the list
  // of open overlays after the tap.
  store.dispatch(UiActions.showOverlay("game-intro", { gameId }));
  const screen = show(
    <Provider store={store}>
      <GameIntro gameId={gameId} overlayType="game-intro" isInEnterTransition={false} />
    </Provider>,
  );
  return { ...screen, store };
}

// Closing a loading game's intro leaves the game, and the overlay remains because leaving is
// mocked. A ready game is kept, and just its intro goes.
it.each([
  { game: "that loads", isInitialized: false, leaves: 1, open: ["game-intro"] },
  { game: "that is ready", isInitialized: true, leaves: 0, open: [] },
])("closes the intro of a game $game", async ({ isInitialized, leaves, open }) => {
  // The screen's own `leave` takes another name here, as the spy above already has that one.
  const { store, leave: unmount } = openIntro(playing(2, isInitialized));
  tap("button, [role=button]");
  await vi.waitFor(() => {
    expect(leave).toHaveBeenCalledTimes(leaves);
    expect([...overlayTypesAsList(store.getState())]).toEqual(open);
  });
  unmount();
});

it("shows only the picture while the last game closes, and nothing of a game that isn't offered", () => {
  expect(openIntro(playing(3)).page.textContent).toBe("");
  expect(leave).not.toHaveBeenCalled();
  // Game 9 isn't in the lobby, so nothing is drawn and the intro asks by itself to be closed,
  // which leaves the game.
  expect(openIntro(playing(9), 9).page.childElementCount).toBe(0);
  expect(leave).toHaveBeenCalledOnce();
});

it("tells the league's new rate of points once", () => {
  const state = playing(2)
    .set("level", { leaguePointsDivisor: 500 })
    .update("teamLeague", (league) =>
      league.update("current", (current) => ({ ...current, season: { state: "active" as const } })),
    );
  const { store, leave: unmount } = openIntro(state);
  expect(selectNewLeaguePointsDivisor(store.getState())).toBe(500);
  unmount();
  // Unmounting has stored 500 as seen, so it is no longer new.
  expect(selectNewLeaguePointsDivisor(store.getState())).toBeUndefined();
});
