// @vitest-environment jsdom
import { List, Map } from "immutable";
import { beforeEach, expect, it, vi } from "vitest";
import { rootReducer } from "#app/lists/root-reducer.ts";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import { systemAppPause, systemIsOffline, systemIsOnline } from "#core/system/system-actions.ts";
import { overlayTypesAsList, popupTypesAsList } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { currentUserCreditUpdate } from "#profile/current-user-actions.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { gameBridgeEvents } from "./bridge/game-bridge-middleware.ts";
import { GameWrapper } from "./bridge/game-wrapper.ts";
import { gameWrapperEvents } from "./bridge/game-wrapper-events.ts";
import { selectGameWrapper } from "./bridge/game-wrapper-state.ts";
import { wireGame } from "./game-wiring.ts";
import { enterSomeGame } from "./session/enter-fixture.ts";
import { GamePlayActions } from "./session/game-play-actions.ts";
import { PreferencesSlice } from "./session/preferences-state.ts";

// The wait after a lost connection takes seconds. With fake timers the tests step through it at
// once.
vi.useFakeTimers();
const { emit } = gameWrapperEvents;
/**
 * The store is shared by the tests below, and changeState replaces its state directly, without an
 * action.
 */
const { store, changeState } = createFreeStore((state) => state);
// Wired once for the whole file. Doing it before each test would add the listeners again, and one
// event would dispatch several times.
wireGame(store.dispatch);

// Each test starts from a fresh state in which a game has been entered. isInGame needs that for
// the messages about connections.
beforeEach(() => changeState(() => rootReducer(undefined, enterSomeGame)));

const openPopups = () => [...popupTypesAsList(store.getState())];

it("shows the bet, the balance and the win of a round in the app", () => {
  const { dispatch, getState } = store;
  dispatch(currentUserCreditUpdate({ credits: 100 }));
  emit("BET", 200);
  // The bet of 200 is more than the 100 credits.
  expect(selectGameWrapper(getState()).gameState).toEqual({ name: "NotEnoughCredits" });
  emit("CREDITS_UPDATE", 900);
  emit("GAME_BEFORE_SPIN", {});
  emit("SPIN", { totalBet: 200 });
  emit("UI_WIN", 5000);
  expect(selectGameWrapper(getState()).gameState).toEqual({ name: "WinShown", winAmount: 5000 });
  // The win of 5000 is only shown. The balance stays at the 900 that the game reported.
  expect(selectCurrentUser(getState()).credits).toBe(900);
});

it("keeps the game's gamble switch as the player has set it", () => {
  const change = vi.spyOn(GameWrapper, "changeGambleSetting");
  emit("GAME_BEFORE_SPIN", { gamble: true });
  // Without a round there is no switch to compare, so the game is left alone.
  emit("GAME_BEFORE_SPIN");
  expect(change).not.toHaveBeenCalled();
  store.dispatch(PreferencesSlice.actions.toggle({ key: "gamble" }));
  emit("GAME_BEFORE_SPIN", { gamble: true });
  // The preference is now off while the game says true, so the two differ and the game is told
  // false.
  expect(change).toHaveBeenCalledExactlyOnceWith(false);
});

it.each([
  { when: "the player waits", action: undefined, popups: ["error-game-connection"] },
  { when: "the device is offline", action: systemIsOffline(), popups: ["offline"] },
  { when: "the player has left", action: GamePlayActions.leaveSuccess({ gameId: 4 }), popups: [] },
])("tells of a lost game server after a while: when $when, $popups", async ({ action, popups }) => {
  // Once initialized, the game is checked a single time after the delay. Without this event it
  // would be treated as a failed load.
  emit("GAME_INITIALIZED");
  emit("DISCONNECTED");
  // The action comes after the loss, as the state counts at the end of the wait and not at its
  // start.
  if (action) store.dispatch(action);
  // One millisecond short of the delay of 6000, so this and the next step pin the exact moment.
  await vi.advanceTimersByTimeAsync(5999);
  expect(openPopups()).not.toContain("error-game-connection");
  await vi.advanceTimersByTimeAsync(1);
  expect(openPopups()).toEqual(popups);
});

it("gives up a game that loses its server before it has begun, once there is a network again", async () => {
  emit("DISCONNECTED");
  store.dispatch(systemIsOffline());
  // The network is looked at after 6, 12 and 18 seconds. It is still gone each time, so only the
  // offline message is open.
  await vi.advanceTimersByTimeAsync(20_000);
  expect(openPopups()).toEqual(["offline"]);
  store.dispatch(systemIsOnline());
  // The next look is at 24 seconds, and this step reaches 26.
  await vi.advanceTimersByTimeAsync(6000);
  expect(openPopups()).toEqual(["game-load-error"]);
});

it("says nothing of a loss that is over by then, nor over another game", async () => {
  // Only the first call, which remembers the loss, gets this symbol. The later comparison sees
  // another value, as if that loss were over.
  vi.spyOn(GameWrapper, "getConnectionLoss").mockReturnValueOnce(Symbol("loss"));
  emit("DISCONNECTED");
  await vi.advanceTimersByTimeAsync(6000);
  expect(openPopups()).toEqual([]);
});

it("drops the measures of a game that can't be seen", () => {
  const area = { coreAreaDesignedHeight: 600, coreAreaDesignedWidth: 900, coreAreaX: 0, coreAreaY: 0 };
  // The time of the pause is what makes notifyCoreAreaUpdated drop the area.
  store.dispatch(systemAppPause({ pausedAt: 1, preventDefaultAppResumeBehaviour: false }));
  emit("CORE_ARE_CREATED", area);
  expect(selectGameWrapper(store.getState()).brandedUI.coreArea).toBeUndefined();
});

it("offers a deal to those who run out of credits, unless a level-up brings some", () => {
  // The cast allows a record with just the fields that matter for this test.
  const levelUp = { id: 1, type: "level_up", claimState: "CLAIMABLE" } as BonusRecord;
  const setBonuses = (bonuses: Map<number, BonusRecord>) =>
    changeState((state) => state.setIn(["bonuses", "entities"], bonuses));
  setBonuses(Map([[1, levelUp]]));
  // This goes through the app's own events, which lead to notifyOutOfCredits directly. A game's
  // NO_CREDITS goes through openCashier first.
  gameBridgeEvents.emit("NO_CREDITS");
  expect(openPopups()).toEqual([]);
  setBonuses(Map());
  gameBridgeEvents.emit("NO_CREDITS");
  expect(openPopups()).toEqual(["shop-hot-deal"]);
});

it("leads from a game's cashier to the deal, and to the shop when the player didn't want that", () => {
  emit("NO_CREDITS");
  expect(openPopups()).toEqual(["shop-hot-deal"]);
  // Hiding the deal counts as declining it, so the next NO_CREDITS takes the other branch of
  // openCashier.
  store.dispatch(UiActions.hidePopup("shop-hot-deal", { shopType: "INSTANT_DEAL" }));
  emit("NO_CREDITS");
  expect([openPopups(), [...overlayTypesAsList(store.getState())]]).toEqual([[], ["shop"]]);
});

it("celebrates the highest win so far, from some level on", () => {
  const news = () => store.getState().get("uiGamePlay").get("ingameNotificationsQueue");
  const setLevel = (levelId: number) =>
    changeState((state) =>
      state.update("currentUser", (current) => ({ ...current, user: { ...current.user, levelId } })),
    );
  // Level 9 is too low for the message, but the win of 100 still becomes the biggest so far.
  setLevel(9);
  emit("WIN", 100);
  setLevel(10);
  // The level is now high enough, but 100 only equals the record and doesn't beat it.
  emit("WIN", 100);
  expect(news()).toEqual(List());
  emit("WIN", 101);
  expect(news().toJS()).toEqual([{ type: "HIGHEST_WIN", id: "101", data: { highestWinValue: 101 } }]);
});
