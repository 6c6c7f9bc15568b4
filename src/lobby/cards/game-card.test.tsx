// @vitest-environment jsdom
import { act, type ComponentProps } from "react";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { wait } from "#core/time/wait.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { show, tap } from "#ui-kit/page-fixture.tsx";
import { gameOf, lobbyOf } from "../state/lobby-fixture.ts";
import { selectUiLobbyGameFavourites } from "../state/ui-lobby-state.ts";
import { GameCard } from "./game-card.tsx";

/** The device can't run game 2. */
const lobby = () => lobbyOf([gameOf(1, { tags: ["supports_canvas", "beta"] }), gameOf(2, { tags: [] })]);
/**
 * Everything that a screen can ask for, so that a missing mark is the card's own decision.
 */
const all = {
  shouldShowFavourite: true,
  shouldShowBetaLabel: true,
  isShowingDeviceNotSupportedAllowed: true,
};

/**
 * Gives back the marks found on the card, in the order of the list below and not of the page; the
 * expected marks have to follow that order.
 */
function showCard(props: ComponentProps<typeof GameCard>) {
  // The tap is given a selector and no page, so a card left from the case before could be the one
  // it finds.
  document.body.replaceChildren();
  const { store } = createFreeStore(lobby);
  const { page } = show(
    <Provider store={store}>
      <GameCard {...props} />
    </Provider>,
  );
  const marks = ["not-supported", "badge", "beta-label", "default-image"];
  // Looks for the name between underscores within the class, since the style modules add to the
  // names.
  return { page, store, marks: marks.filter((mark) => page.querySelector(`[class*="_${mark}_"]`)) };
}

// Game 2 is tapped twice: with the permission to turn grey it answers with a popup, without it the
// screen's own action runs. Game 9 still gets a heart, because that asks only for an id, while a
// card with no id gets none.
it.each([
  ["a known game", { gameId: 1, ...all }, ["badge", "beta-label"], "action"],
  ["a game that can't run here", { gameId: 2, ...all }, ["not-supported"], "game-not-supported"],
  ["the same where nobody asks for that", { gameId: 2 }, [], "action"],
  ["an unknown game", { gameId: 9, ...all }, ["badge", "default-image"], "game-unavailable"],
  ["no game", all, ["default-image"], "game-unavailable"],
] as const)("shows %s, and answers a tap", async (_, props, expectedMarks, answer) => {
  const onAction = vi.fn();
  const { store, marks } = showCard({ ...props, onAction });
  expect(marks).toEqual(expectedMarks);
  tap('[role="button"]');
  await wait(60);
  expect(onAction).toHaveBeenCalledTimes(answer === "action" ? 1 : 0);
  const popups = selectUi(store.getState()).get("popups");
  // Either the action or one popup answers, never both.
  expect(popups.map(({ type }) => type).toArray()).toEqual(answer === "action" ? [] : [answer]);
});

// Without an action there is no touch area over the picture, but the heart has its own label to
// click.
it("keeps the game as a favourite, and can't be touched itself without an action", () => {
  const { page, store } = showCard({ gameId: 1, shouldShowFavourite: true });
  expect(page.querySelector('[role="button"]')).toBeNull();
  act(() => page.querySelector("label")?.click());
  expect(selectUiLobbyGameFavourites(store.getState())).toEqual([1]);
});
