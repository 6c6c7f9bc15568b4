// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { expect, it } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { useAppSelector } from "#core/store/hooks.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import { LeftBehind } from "./left-behind.tsx";
import { PlaceInGroup } from "./transition-group.tsx";

const Credits = () => useAppSelector((state) => state.get("currentUser").user.credits);

// The value given to PlaceInGroup plays the part of the transition group: isIn alone tells
// LeftBehind whether to follow the store.
it("leaves a screen as the player has seen it last, and wakes it when it comes back", () => {
  const { store, changeState } = createFreeStore(withPlayer({ credits: 1 }));
  const screen = (isIn: boolean) => (
    <Provider store={store}>
      <PlaceInGroup value={{ isIn, onLeft: () => {} }}>
        <LeftBehind>
          <Credits />
        </LeftBehind>
      </PlaceInGroup>
    </Provider>
  );
  const { page, render } = show(screen(true));
  act(() => changeState(withPlayer({ credits: 2 })));
  expect(page.textContent).toBe("2");
  // The 3 arrives in the same step as the leaving. LeftBehind notes a state only while isIn holds,
  // so 2 remains the last one seen.
  act(() => {
    changeState(withPlayer({ credits: 3 }));
    render(screen(false));
  });
  // On the way out the screen has a store that never notifies, so 4 goes unnoticed until the real
  // store is handed down again.
  act(() => changeState(withPlayer({ credits: 4 })));
  expect(page.textContent).toBe("2");
  render(screen(true));
  expect(page.textContent).toBe("4");
});
