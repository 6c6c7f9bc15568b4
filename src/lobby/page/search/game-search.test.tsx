// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { ApiClient } from "#core/api/api-client.ts";
import { show, tap } from "#ui-kit/page-fixture.tsx";
import { gameOf, lobbyOf } from "../../state/lobby-fixture.ts";
import type { GameSearch as SearchState } from "../../state/ui-lobby-state.ts";
import GameSearch from "./game-search.tsx";

/**
 * Ids run from 1 to 25, the same numbers that the results below refer to.
 */
const games = Array.from({ length: 25 }, (_, index) => gameOf(index + 1));
/**
 * The total equals the number of hits, as if the server had nothing left. So with 25 hits it is
 * the render limit, not the total, that leaves more to show.
 */
const found = (count: number): SearchState => ({
  searchTerm: "game",
  isLoadingAssets: false,
  results: games.slice(0, count).map(({ id }) => ({ gameId: id })),
  page: 1,
  totalCount: count,
});

/**
 * Mounts the overlay over a store that already holds the games and a finished search; no request
 * is needed to get there.
 */
function open(search: SearchState, isInEnterTransition = false) {
  const { store, changeState } = createFreeStore(() =>
    lobbyOf(games)
      .update("game", (game) => ({ ...game, gameListId: 1 }))
      .update("uiLobby", (lobby) => ({ ...lobby, gameSearch: search })),
  );
  const { page } = show(
    <Provider store={store}>
      <GameSearch overlayType="game-search" isInEnterTransition={isInEnterTransition} />
    </Provider>,
  );
  // Twenty steps of 20 ms make 400 ms of faked time. Each step has its own act, so that React
  // applies one batch of rows and its effects before the next timer fires.
  const settle = async () => {
    // The rows come frame by frame.
    for (let frame = 0; frame < 20; frame++) await act(() => vi.advanceTimersByTimeAsync(20));
  };
  // Merges into the present search, so a test names just the fields that change. They arrive in
  // one update, as the overlay would see them from a single action.
  const change = (next: Partial<SearchState>) =>
    act(() =>
      changeState((state) =>
        state.update("uiLobby", (lobby) => ({ ...lobby, gameSearch: { ...lobby.gameSearch, ...next } })),
      ),
    );
  return {
    settle,
    change,
    // A found game has exactly one h3, so the headings count the rows.
    rowsCount: () => page.querySelectorAll("h3").length,
    has: (look: string) => page.querySelector(`[class*="${look}"]`) !== null,
  };
}

// Timers must be faked before a test mounts the overlay, or its delayed rows would wait for real
// time. The body is emptied so that queries don't meet the last test's page.
beforeEach(() => {
  document.body.replaceChildren();
  vi.useFakeTimers();
});

it("shows ten hits at first, and ten more with the server's next page", async () => {
  // The answer brings no hits of its own: the second ten come from the 25 that the state already
  // holds, once the limit rises.
  const searchGames = vi
    .spyOn(ApiClient, "searchGames")
    .mockResolvedValue({ gameSearchResults: [], totalCount: 25 });
  const { settle, rowsCount } = open(found(25));
  await settle();
  expect(rowsCount()).toBe(10);
  tap("[class*=show-more] [role=button], [class*=show-more] button");
  await settle();
  // The state stands at page 1, and the button asks for the one after it.
  expect(searchGames.mock.calls[0]?.[0]).toMatchObject({ searchTerm: "game", page: 2 });
  expect(rowsCount()).toBe(20);
});

it("offers no more while it fades in", async () => {
  const { settle, has } = open(found(25), true);
  await settle();
  expect([has("loader"), has("show-more")]).toEqual([true, false]);
});

it("hides the hits of the last term until those of the new one are there", async () => {
  const { settle, change, rowsCount, has } = open(found(3));
  await settle();
  expect(rowsCount()).toBe(3);
  change({ searchTerm: "zebra", isLoadingAssets: true });
  // Neither rows nor the words for an empty result may show here: the new term is still loading,
  // so nothing is known about it yet.
  expect([rowsCount(), has("nothing")]).toEqual([0, false]);
  change({ results: [], totalCount: 0, isLoadingAssets: false });
  await settle();
  expect(has("nothing")).toBe(true);
});
