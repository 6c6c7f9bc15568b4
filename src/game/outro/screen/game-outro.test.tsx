// @vitest-environment jsdom

import { act } from "react";
import { Provider } from "react-redux";
import { afterEach, expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import texts from "#assets/texts/en.json";
import { ApiClient } from "#core/api/api-client.ts";
import { I18n } from "#core/i18n/i18n.ts";
import type { RootState } from "#core/store/root-state.ts";
import type { Platform } from "#core/system/system-records.ts";
import { gameOf, lobbyOf } from "#lobby/state/lobby-fixture.ts";
import { overlayTypesAsList } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { mapApiTeam } from "#teams/team-records.ts";
import { refusal, teamOf } from "#teams/teams-fixture.ts";
import { OpenDialogs } from "#ui-kit/dialogs/dialogs.ts";
import { show, tap } from "#ui-kit/page-fixture.tsx";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import type { GameOutroBoxType } from "../game-outro-records.ts";
import { selectRateSkippedDate } from "../rate-me-reminder-state.ts";
import GameOutro from "./game-outro.tsx";

type Change = (state: RootState) => RootState;
const same: Change = (state) => state;

// Has to be done before the tests run, as they compare the page with the English texts.
await I18n.initialize("en-US");

/**
 * Replaced by openOutro, so that afterEach takes down the screen that was shown last. Before the
 * first screen there is nothing to leave.
 */
let leave = () => {};
afterEach(() => leave());

/**
 * Renders the outro of game 2 with the given box, over a new store. The change is applied last, on
 * top of the lobby, the level and the box type, so it can override them. The result adds to the
 * screen what the tests need to read the state, to change it later and to see whether an overlay
 * is open.
 */
function openOutro(boxType: GameOutroBoxType, change: Change = same) {
  const { store, changeState } = createFreeStore(() =>
    change(
      lobbyOf([gameOf(2)])
        .set("level", { emailConnectBonusCredits: 50_000 })
        .update("gameOutro", (outro) => outro.set("boxType", boxType)),
    ),
  );
  // GameOutro is rendered directly below, so this entry is there for isOpen, which turns false
  // once the overlay has left the store.
  store.dispatch(UiActions.showOverlay("game-outro", { gameId: 2 }));
  const screen = show(
    <Provider store={store}>
      <GameOutro gameId={2} overlayType="game-outro" isInEnterTransition={false} />
    </Provider>,
  );
  leave = screen.leave;
  return {
    ...screen,
    state: store.getState,
    // Within act, so that React has rendered the new state before the next expectation.
    change: (by: Change) => act(() => changeState(by)),
    isOpen: () => overlayTypesAsList(store.getState()).size > 0,
  };
}

const CLOSE = "[class*=close-simple]";
/**
 * Game 2 still runs. The first test ends it by setting the gameId to -1.
 */
const inGame: Change = (state) => state.update("gamePlay", (play) => ({ ...play, gameId: 2 }));

// While the game runs there is no close button. Closing stores a skipped date for the rating
// reminder, but none for the notification box.
it.each<{ boxType: GameOutroBoxType; isSkipped: boolean }>([
  { boxType: "RATE_ME_REMINDER", isSkipped: true },
  { boxType: "NOTIFICATION", isSkipped: false },
])("can be closed when the game has: $boxType", async ({ boxType, isSkipped }) => {
  const { page, state, change, isOpen } = openOutro(boxType, inGame);
  expect(page.querySelector(CLOSE)).toBeNull();
  change((state) => state.update("gamePlay", (play) => ({ ...play, gameId: -1 })));
  tap(CLOSE);
  // Closing needn't be done when the tap returns, so this waits for it.
  await vi.waitFor(() => expect(isOpen()).toBe(false));
  expect(selectRateSkippedDate(state()) !== undefined).toBe(isSkipped);
});

// The buttons are listed in their order on the page. Level 9 is the last one to get the bonus
// title, level 10 the first to be asked to secure the account. The word "or" is expected only
// where Google and email are the two choices.
it.each<{ platform: Platform; levelId: number; buttons: string[]; reason: "bonusTeaser" | "secureAccount" }>([
  { platform: "ios", levelId: 9, buttons: ["apple", "google", "email"], reason: "bonusTeaser" },
  { platform: "browser", levelId: 10, buttons: ["google", "or", "email"], reason: "secureAccount" },
  { platform: "huawei", levelId: 10, buttons: ["email"], reason: "secureAccount" },
])(
  "offers a guest the ways to register that the device has: $platform",
  ({ platform, levelId, buttons, reason }) => {
    const { page, change, isOpen } = openOutro("LOGIN", (state) =>
      withPlayer({ levelId })(state).update("system", (system) => ({ ...system, platform })),
    );
    expect(page.querySelector("h2")?.textContent).toBe(texts[`overlays.gameOutro.loginBox.${reason}.title`]);
    // Takes childNodes rather than children, because the word "or" is a bare text node between the
    // buttons.
    const row = [...(page.querySelector("[class*=button-container]")?.childNodes ?? [])];
    // A text node gives its text. A button has none, so the end of its class is taken:
    // "round-google" gives "google".
    expect(
      row.map((node) => node.textContent || /round-([a-z]+)/.exec((node as Element).className)?.[1]),
    ).toEqual(buttons);

    // An email profile is enough to make the player no guest any more, and the outro then closes
    // without a tap.
    change((state) =>
      state.update("profiles", (profiles) => ({ ...profiles, emailProfile: { id: 1 } as never })),
    );
    expect(isOpen()).toBe(false);
  },
);

it("promises a reminder of the daily bonus only to those who will get one", () => {
  // Adds a channel to those already there, so after the second call both timedBonus and dailyBonus
  // are subscribed.
  const subscribe =
    (channel: string): Change =>
    (state) =>
      state.update("notifications", (notifications) =>
        notifications.set("local", {
          subscriptions: notifications.get("local").subscriptions.add(channel),
        }),
      );
  const { page, change } = openOutro("NOTIFICATION_DAILY", subscribe("timedBonus"));
  const success = texts["overlays.gameOutro.notificationBox.success"];
  expect(page.textContent).not.toContain(success);
  change(subscribe("dailyBonus"));
  expect(page.textContent).toContain(success);
});

// After unknown_team the next team follows without a word. After team_full a dialog gives the
// reason first, and the test has to confirm it.
it.each([
  { refused: "unknown_team", reason: undefined },
  { refused: "team_full", reason: texts["overlays.teamMissionsNoMember.join.warning.full"] },
] as const)("proposes the next team when the first one is refused, and says why: $refused", async (row) => {
  vi.spyOn(ApiClient, "joinTeam").mockRejectedValue(refusal(row.refused));
  const teams = ["Reel Friends", "Seven Kings"].map((name, index) => mapApiTeam(teamOf(index + 1, { name })));
  // The order of suitableIds decides who is proposed first, here "Reel Friends".
  const { page } = openOutro("TEAM_SUGGESTION", (state) =>
    state.update("teams", (before) => ({
      ...before,
      suitableIds: teams.map(({ id }) => id),
      entities: new Map(teams.map((team) => [team.id, team])),
    })),
  );
  expect(page.textContent).toContain("Reel Friends");
  tap("[class*=medium]");
  if (row.reason) {
    await act(() => vi.waitFor(() => expect(OpenDialogs.current()?.message).toBe(row.reason)));
    await act(async () => OpenDialogs.current()?.confirm(""));
  }
  await act(() => vi.waitFor(() => expect(page.textContent).toContain("Seven Kings")));
  // No dialog may be open at the end: none for an unknown team, and none left over after the
  // confirmation for a full one.
  expect(OpenDialogs.current()).toBeUndefined();
});
