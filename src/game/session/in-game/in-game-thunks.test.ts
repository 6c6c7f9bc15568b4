// @vitest-environment jsdom
import { Map } from "immutable";
import { beforeEach, expect, it, vi } from "vitest";
import { profilesReceive } from "#accounts/connect/profiles-actions.ts";
import { rootReducer } from "#app/lists/root-reducer.ts";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { bonusClaimSuccess } from "#bonuses/bonus-actions.ts";
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { settingsFixture } from "#core/data/settings-fixture.ts";
import { mapApiSettings } from "#core/data/settings-records.ts";
import {
  wrapperBonusGameEnd,
  wrapperBonusGameWon,
  wrapperGameBeforeSpin,
  wrapperSpin,
} from "#game/bridge/wrapper-actions.ts";
import { forcedPageSet } from "#overlays/ui-actions.ts";
import { popupTypesAsList } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { enterSomeGame } from "../enter-fixture.ts";
import { GamePlayActions } from "../game-play-actions.ts";
import { GameSessionThunks } from "../game-session-thunks.ts";
import { selectIngameNotificationsQueue, selectIngameShowables } from "../ui-game-play-state.ts";
import { InGameThunks } from "./in-game-thunks.ts";

const { store, changeState } = createFreeStore((state) => state);
const { dispatch, getState } = store;
const application = { ...settingsFixture.application, bigWinMultiplier: "15,40,100", shopBoundaries: "10" };
const settings = mapApiSettings({ ...settingsFixture, application }, "browser");

beforeEach(() => changeState(() => rootReducer(undefined, enterSomeGame).set("settings", settings)));

const letIn = () => [...selectIngameShowables(getState())].sort();
const freeGames = wrapperBonusGameWon({ shouldPreserveControlsVisibility: false });

const levelUp = (id: number, userLevelId: number): BonusRecord => ({
  id,
  userLevelId,
  type: "level_up",
  claimState: "CLAIMABLE",
  credits: 1,
  levelCredits: 1,
});

const withLevelUps = (...levelUps: BonusRecord[]) =>
  changeState((state) =>
    state.update("bonuses", (bonuses) =>
      bonuses.set("entities", Map(levelUps.map((bonus) => [bonus.id, bonus]))),
    ),
  );

it("lets what has waited for the end of a spin in, each level-up once", () => {
  dispatch(InGameThunks.addIngameShowableIfAvailable());
  expect(letIn()).toEqual([]);

  withLevelUps(levelUp(7, 10), levelUp(8, 30));
  dispatch(profilesReceive({ profiles: {} }));
  dispatch(UiActions.showOverlay("piggy-bank-full"));
  dispatch(InGameThunks.addIngameShowableIfAvailable());
  expect(letIn()).toEqual([
    "overlay:legendary-level-reached",
    "overlay:level-up:7",
    "overlay:level-up:8",
    "overlay:new-shop-level",
    "overlay:piggy-bank-full",
    "overlay:prestige-gem-earned",
    "overlay:register-required-info",
  ]);

  dispatch(UiActions.hideOverlay("level-up", { bonusId: 7 }));
  dispatch(UiActions.hideOverlay("piggy-bank-full"));
  dispatch(UiActions.hideOverlay("new-shop-level"));
  expect(letIn()).toContain("overlay:level-up:8");
  expect(letIn()).not.toContain("overlay:level-up:7");
  dispatch(wrapperSpin({ totalBet: 10 }));
  expect(letIn()).toEqual(["overlay:new-shop-level", "overlay:register-required-info"]);
  dispatch(GamePlayActions.leaveStart({ gameId: 4 }));
  expect(letIn()).toEqual([]);
});

it("lets in what a level has opened and brought once its bonus is collected", () => {
  const keys = ["overlay:highroller-bundles-available", "popup:recipe-bonus"];
  withLevelUps(levelUp(7, 5));
  dispatch(UiActions.showOverlay("highroller-bundles-available"));
  dispatch(UiActions.showPopup("recipe-bonus", { bonusId: 8, footerType: undefined }));
  dispatch(InGameThunks.addIngameShowableIfAvailable());
  expect(letIn()).not.toEqual(expect.arrayContaining([expect.stringMatching(keys.join("|"))]));
  withLevelUps();
  dispatch(InGameThunks.addIngameShowableIfAvailable());
  expect(letIn()).toEqual(expect.arrayContaining(keys));
  // The next one waits for the end of a spin again.
  dispatch(UiActions.hideOverlay("highroller-bundles-available"));
  expect(letIn()).not.toContain(keys[0]);
});

it("lets nothing come over a celebration, or over what the player has opened", () => {
  dispatch(forcedPageSet({ forcedPage: "GAME" }));
  dispatch(UiActions.showPopup("arcade-room-bonus", { bonusId: 8 }));
  for (const type of ["slot-tours-completed", "shop"] as const) {
    dispatch(UiActions.showOverlay(type));
    dispatch(InGameThunks.addIngameShowableIfAvailable());
    expect(letIn()).toEqual([]);
    dispatch(UiActions.hideOverlay(type));
  }
  dispatch(InGameThunks.addIngameShowableIfAvailable());
  expect(letIn()).toEqual(["popup:arcade-room-bonus"]);
});

it("celebrates a level that is reached before or in free games after them", () => {
  withLevelUps(levelUp(7, 3));
  dispatch(InGameThunks.addIngameShowableIfAvailable());
  dispatch(freeGames);
  dispatch(InGameThunks.addIngameShowableIfAvailable());
  expect(letIn()).toEqual([]);
  dispatch(wrapperBonusGameEnd());
  dispatch(InGameThunks.addIngameShowableIfAvailable());
  expect(letIn()).toContain("overlay:level-up:7");
});

it("keeps popups that can wait out of free games", () => {
  dispatch(UiActions.showPopup("team-mission-kicked-information", { teamName: "Reels" }));
  dispatch(UiActions.showPopup("update-recommended"));
  dispatch(freeGames);
  dispatch(InGameThunks.addIngameShowableIfAvailable());
  expect(letIn()).toEqual(["popup:team-mission-kicked-information"]);
});

it("lets no bonus in during a spin because an earlier one was let in before it", () => {
  const claim = { bonusId: 1, bonusType: "arcade_room" } as const;
  dispatch(UiActions.showPopup("arcade-room-bonus", { bonusId: 1 }));
  dispatch(UiActions.showOverlay("daily-bonus", { bonusId: 2 }));
  dispatch(InGameThunks.addIngameShowableIfAvailable());
  dispatch(bonusClaimSuccess({ ...claim, user: {}, shouldShowSuccessFeedback: false }));
  dispatch(bonusClaimSuccess({ bonusId: 2, bonusType: "daily", user: {}, shouldShowSuccessFeedback: false }));
  dispatch(InGameThunks.keepOutShowables());
  // It celebrates the claim itself.
  expect(letIn()).toEqual(["overlay:daily-bonus"]);
  dispatch(UiActions.hideOverlay("daily-bonus", { bonusId: 2 }));
  expect(letIn()).toEqual([]);
});

it.each([
  { win: 1500, step: 1 },
  { win: 4000, step: 2 },
  { win: 999_999, step: 3 },
])("celebrates $win at a bet of 100 with step $step, if the game leaves it to the app", ({ win, step }) => {
  const shown = () => getState().get("ui").get("overlays").first()?.data;
  dispatch(InGameThunks.showBigWin(100, win));
  expect(shown()).toBeUndefined();
  const build = {
    buildUrl: "",
    supplier: "brassmoor",
    uiType: "classic",
    index: 0,
    state: "active",
  } as const;
  changeState((state) => state.set("gameVersions", { 4: [{ ...build, id: 1004, bigWinAnimation: true }] }));
  dispatch(InGameThunks.showBigWin(100, win));
  expect(shown()).toEqual({ step, win });
});

it("lets what has waited behind a celebration in after it, unless the player spins on", () => {
  const bigWin = { step: 1, win: 900 };
  dispatch(forcedPageSet({ forcedPage: "GAME" }));
  dispatch(UiActions.showOverlay("big-win", bigWin));
  dispatch(UiActions.showOverlay("daily-bonus", { bonusId: 2 }));
  dispatch(InGameThunks.addIngameShowableIfAvailable());
  dispatch(UiActions.hideOverlay("big-win", bigWin));
  dispatch(wrapperSpin({ totalBet: 10 }));
  dispatch(InGameThunks.letInAfterCelebration());
  expect(letIn()).toEqual([]);
  dispatch(wrapperGameBeforeSpin({ balance: 100 }));
  dispatch(InGameThunks.letInAfterCelebration());
  expect(letIn()).toEqual(["overlay:daily-bonus"]);
});

it("asks before free games are lost, and only then", () => {
  const leave = vi.spyOn(GameSessionThunks, "leave").mockReturnValue(async () => {});
  dispatch(freeGames);
  dispatch(InGameThunks.leaveGame());
  expect([[...popupTypesAsList(getState())], leave.mock.calls.length]).toEqual([
    ["game-leave-confirmation"],
    0,
  ]);
  dispatch(wrapperBonusGameEnd());
  dispatch(InGameThunks.leaveGame());
  expect(leave).toHaveBeenCalledOnce();
});

it("tells of a mission's goal also when the mission can't be fetched", async () => {
  const fetchMission = vi.spyOn(ApiClient, "fetchMissionById").mockRejectedValue(new Error("lost"));
  const goal = { missionId: 5, goalKey: "firstGoal" } as const;
  await dispatch(
    InGameThunks.addIngameNotification({ type: "TEAM_MISSION_GOAL_REACHED", id: "goal", data: goal }),
  );
  expect(fetchMission).toHaveBeenCalledWith(5);
  await dispatch(
    InGameThunks.addIngameNotification({ type: "HIGHEST_WIN", id: "900", data: { highestWinValue: 900 } }),
  );
  const news = () => [...selectIngameNotificationsQueue(getState()).map(({ id }) => id)];
  expect(news()).toEqual(["goal", "900"]);
  // The player finds it out alone, at its bonus.
  dispatch(UiActions.showOverlay("team-mission-bonus", { bonusId: 1 }));
  dispatch(UiActions.hideOverlay("team-mission-bonus", { bonusId: 1 }));
  expect(news()).toEqual(["900"]);
});
