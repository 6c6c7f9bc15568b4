// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { expect, it } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { I18n } from "#core/i18n/i18n.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { highlightGameHide, highlightGameShow } from "../state/game-highlight-actions.ts";
import { gameOf, lobbyOf } from "../state/lobby-fixture.ts";
import { ContentHighrollerLevelUp } from "./contents.tsx";
import HighlightGamePopup from "./highlight-game-popup.tsx";

// Has to be done before any test renders, as the expected level texts are the English ones.
await I18n.initialize("en-US");

/**
 * Leaves out gameMode, so the popup falls back to the mode of the game itself.
 */
const present = (gameId: number, message?: string) =>
  highlightGameShow({ gameId, message, enforceHighlight: false, gameStartOrigin: "search" });

function openPopup() {
  const { store, changeState } = createFreeStore(() =>
    lobbyOf([gameOf(1), gameOf(2, { slogan: "Try it!" })]),
  );
  // Dispatched ahead of the first render, so the popup mounts with a game; without a gameId it
  // would render nothing.
  store.dispatch(present(1, "<b>Hello</b>"));
  const { page } = show(
    <Provider store={store}>
      <HighlightGamePopup />
    </Provider>,
  );
  return {
    dispatch: (action: ReturnType<typeof present | typeof highlightGameHide>) =>
      act(() => void store.dispatch(action)),
    // Without entities the game is no longer among those offered, which makes HighlightedGame
    // dispatch the hide from its effect; act lets that effect run before the test goes on.
    loseGames: () =>
      act(() => changeState((state) => state.update("game", (game) => ({ ...game, entities: {} })))),
    // Read as text content: had the message been parsed as markup, "<b>Hello</b>" would come out
    // as "Hello".
    texts: () => ["h1", "p"].map((name) => page.querySelector(name)?.textContent),
    isWanted: () => !selectUi(store.getState()).get("popups").isEmpty(),
  };
}

it("shows the newest wish, with its message as typed, and keeps it while it fades out", () => {
  const { dispatch, texts } = openPopup();
  expect(texts()).toEqual(["Game 1", "<b>Hello</b>"]);
  // No message comes with this wish, so the slogan of game 2 stands in for it.
  dispatch(present(2));
  expect(texts()).toEqual(["Game 2", "Try it!"]);
  dispatch(highlightGameHide());
  expect(texts()).toEqual(["Game 2", "Try it!"]);
});

it("closes when the lobby no longer has the game", () => {
  const { loseGames, texts, isWanted } = openPopup();
  expect(isWanted()).toBe(true);
  loseGames();
  // The wish is withdrawn from the state, yet the texts stay, since useLastKnown still holds the
  // game.
  expect(isWanted()).toBe(false);
  expect(texts()).toEqual(["Game 1", "<b>Hello</b>"]);
});

// Level 0 drops the "High Roller Level" prefix, level 2 keeps it.
it.each([
  [0, "You’ve reached a new level!"],
  [2, "High Roller Level 2: You’ve reached a new level!"],
])("tells of level %i: %s", (highrollerLevel, text) => {
  const { page } = show(
    <ContentHighrollerLevelUp gameTitle="Game 1" highrollerLevel={highrollerLevel} onAction={() => {}} />,
  );
  expect(page.querySelector("p")?.textContent).toBe(text);
});
