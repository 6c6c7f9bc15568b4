// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { afterEach, expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { ApiClient } from "#core/api/api-client.ts";
import { I18n, t } from "#core/i18n/i18n.ts";
import { AvatarsSlice } from "#profile/avatars-state.ts";
import { currentUserCreditUpdate } from "#profile/current-user-actions.ts";
import { levelReceive } from "#profile/level-actions.ts";
import { shopPurchaseSuccess } from "#shop/purchase/purchase-actions.ts";
import { show, tap } from "#ui-kit/page-fixture.tsx";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import { teamEditAvatarReceive, teamEditNameReceive } from "../teams-actions.ts";
import { refusal } from "../teams-fixture.ts";
import { CreateTeam } from "./create-team.tsx";

// Both the screen and the expectations get their texts from `t`, so the language has to be ready
// before the first test.
await I18n.initialize("en-US");
/**
 * A bare spy still calls the real method, so each test that taps the button sets an answer first.
 */
const createTeam = vi.spyOn(ApiClient, "createTeam");
vi.spyOn(ApiClient, "fetchPlayerProfile").mockRejectedValue(refusal(undefined));
/**
 * Does nothing until `open` puts the screen's own `leave` here, so that `afterEach` can call it in
 * any case.
 */
let leave = () => {};
afterEach(() => {
  leave();
  document.body.replaceChildren();
});

const COSTS = 500;

/**
 * Shows the form to a player with these credits, at a price of `COSTS` and with two pictures to
 * choose from.
 */
function open(credits: number) {
  const { store } = createFreeStore((state) =>
    withPlayer({ id: 1, credits })(state).set("level", { teamCreationCosts: COSTS }),
  );
  const teamAvatars = new Map(["owl", "lion"].map((key) => [key, `/pictures/teams/${key}.webp`]));
  store.dispatch(AvatarsSlice.actions.teamAvatarsReceive({ teamAvatars }));
  const screen = show(
    <Provider store={store}>
      <CreateTeam />
    </Provider>,
  );
  leave = screen.leave;
  return {
    ...screen,
    // `act` lets React render the change before the next expectation reads the page.
    dispatch: (action: Parameters<typeof store.dispatch>[0]) => act(() => store.dispatch(action)),
  };
}

// The first tap has no name and must send nothing. The two later ones must send the same team,
// which shows that a failed attempt neither empties nor blocks the form.
it("asks for a name first, and keeps name and picture when the server doesn't answer", async () => {
  createTeam.mockReset().mockRejectedValue(refusal(undefined));
  const { page, dispatch } = open(COSTS);
  const create = () =>
    act(async () => {
      tap("button[class*=medium]");
      // Gives the rejected answer time to reach the store and the page.
      await new Promise((resolve) => setTimeout(resolve, 100));
    });
  await create();
  expect(createTeam).not.toHaveBeenCalled();
  dispatch(teamEditNameReceive({ name: "Moon Owls" }));
  dispatch(teamEditAvatarReceive({ avatarKey: "lion" }));
  await create();
  await create();
  // `isPublic` was never chosen here: it comes from `CreateTeam`, which passes it to the form. The
  // price goes along as the second argument.
  const team = { name: "Moon Owls", avatarKey: "lion", isPublic: true };
  expect(createTeam.mock.calls).toEqual([
    [team, COSTS],
    [team, COSTS],
  ]);
  expect(page.textContent).toContain("Moon Owls");
  expect(page.textContent).toContain(t("popups.unexpectedError.description"));
});

// Each case pairs a refusal with the action that removes its cause: another name, a purchase, or a
// lower price. The credits equal the price, so the form is active at first, and only the refusal
// can make it inactive.
it.each([
  { refused: "name_already_exists", next: teamEditNameReceive({ name: "Sun Owls" }) },
  { refused: "insufficient_credits", next: shopPurchaseSuccess({ purchase: {}, user: {} } as never) },
  { refused: "insufficient_credits", next: levelReceive({ level: { teamCreationCosts: 400 } } as never) },
] as const)("speaks of no other error once the player has mended $refused", async ({ refused, next }) => {
  createTeam.mockReset().mockRejectedValue(refusal(refused));
  const { page, dispatch } = open(COSTS);
  dispatch(teamEditNameReceive({ name: "Moon Owls" }));
  await act(async () => {
    tap("button[class*=medium]");
    // Waits within `act` until the request is made, so that the refusal is handled before the page
    // is read.
    await vi.waitFor(() => expect(createTeam).toHaveBeenCalled());
  });
  expect(page.querySelector("[class*=medium-inactive]")).not.toBeNull();
  dispatch(next);
  expect(page.querySelector("[class*=medium-inactive]")).toBeNull();
  expect(page.textContent).not.toContain(t("popups.unexpectedError.description"));
});

// Covers the moment when the credits are already taken but the request is still open.
it("doesn't ask for the price again that the new team has cost, before its answer is there", async () => {
  // A promise that never settles keeps the form in its loading state for the whole test.
  createTeam.mockReset().mockReturnValue(new Promise(() => {}));
  const { page, dispatch } = open(COSTS);
  dispatch(teamEditNameReceive({ name: "Moon Owls" }));
  await act(async () => {
    tap("button[class*=medium]");
    await vi.waitFor(() => expect(createTeam).toHaveBeenCalled());
  });
  // With 0 credits against a price of 500 the warning would appear, were it not held back while
  // loading.
  dispatch(currentUserCreditUpdate({ credits: 0 }));
  expect(page.textContent).not.toContain(t("overlays.teamMissionsNoMember.create.not.enough.credits"));
  expect(page.querySelector("[class*=medium-loading]")).not.toBeNull();
});

it("leads a player with too few credits to the shop", () => {
  // One credit short, 499 against 500. The tests above open with exactly 500, which is enough.
  const { page } = open(COSTS - 1);
  expect(page.textContent).toContain(t("overlays.teamMissionsNoMember.create.not.enough.credits"));
  expect(page.querySelector("[class*=medium-inactive]")).not.toBeNull();
});
