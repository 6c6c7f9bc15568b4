/*
 * Runs wrapper actions through the app's whole root reducer and checks what the game wrapper's
 * state and its selectors make of them. Each case starts from a game just entered, so the order of
 * the actions tells the story of a round. The cases cover the state of the round, free games, the
 * core area, the bets on offer and how long the bet steps are kept.
 */
import type { Action } from "@reduxjs/toolkit";
import { expect, it } from "vitest";
import { rootReducer } from "#app/lists/root-reducer.ts";
import { bonusClaimSuccess } from "#bonuses/bonus-actions.ts";
import { enterSomeGame } from "#game/session/enter-fixture.ts";
import { GamePlayActions } from "#game/session/game-play-actions.ts";
import { currentUserCreditUpdate } from "#profile/current-user-actions.ts";
import { levelReceive } from "#profile/level-actions.ts";
import { isInActiveBonusGame, selectBets, selectHighestAffordableBet } from "./game-wrapper-selectors.ts";
import { selectGameWrapper } from "./game-wrapper-state.ts";
import {
  betStepsReceive,
  setIsPlayingMaxBet,
  wrapperBaseBetsReceive,
  wrapperBet,
  wrapperBetMultiplierReceive,
  wrapperBonusGameEnd,
  wrapperBonusGameWon,
  wrapperCoreAreaUpdated,
  wrapperGambleActive,
  wrapperGambleLost,
  wrapperGameBeforeSpin,
  wrapperGameInitialized,
  wrapperSpin,
  wrapperUiStateUpdate,
  wrapperWinUpdate,
} from "./wrapper-actions.ts";

/**
 * The undefined state makes the root reducer build its initial one, and entering a game comes
 * first. With no actions the game is therefore still loading at 0.
 */
const play = (...actions: Action[]) =>
  actions.reduce((state, action) => rootReducer(state, action), rootReducer(undefined, enterSomeGame));

const initialized = wrapperGameInitialized({ gameId: 4, gameMode: "default", highrollerLevel: 0 });
const beforeSpin = wrapperGameBeforeSpin({ balance: 100 });
const spin = wrapperSpin({ totalBet: 20 });
/**
 * Won and already reported as over, yet no paid spin has followed, so the bonus game still counts.
 */
const freeGames = [wrapperBonusGameWon({ shouldPreserveControlsVisibility: false }), wrapperBonusGameEnd()];

// In the gamble case the win of 0 doesn't overwrite the 500 taken over from the win before. In the
// credit cases a bet of 200 is still too dear with 199 and affordable with exactly 200.
it.each<{ is: string; actions: Action[]; gameState: object }>([
  { is: "loading", actions: [], gameState: { name: "Loading", loadingProgress: 0 } },
  { is: "ready", actions: [initialized], gameState: { name: "BeforeSpin" } },
  {
    is: "ready with the last win on show",
    actions: [spin, wrapperWinUpdate({ win: 500 }), beforeSpin],
    gameState: { name: "BeforeSpin", winOfLastSpin: 500 },
  },
  {
    is: "ready after a lost gamble",
    actions: [wrapperWinUpdate({ win: 500 }), wrapperGambleActive({}), wrapperGambleLost(), beforeSpin],
    gameState: { name: "BeforeSpin" },
  },
  {
    is: "gambling for what was won",
    actions: [wrapperWinUpdate({ win: 500 }), wrapperGambleActive({}), wrapperGambleActive({ win: 0 })],
    gameState: { name: "Gamble", gambleLost: false, winAmount: 500 },
  },
  {
    is: "too dear",
    actions: [wrapperBet({ bet: 200, balance: 100 }), currentUserCreditUpdate({ credits: 199 })],
    gameState: { name: "NotEnoughCredits" },
  },
  {
    is: "affordable again",
    actions: [wrapperBet({ bet: 200, balance: 100 }), currentUserCreditUpdate({ credits: 200 })],
    gameState: { name: "BeforeSpin" },
  },
  {
    is: "affordable with what was collected",
    actions: [
      wrapperBet({ bet: 200, balance: 100 }),
      bonusClaimSuccess({ bonusId: 1, bonusType: "timed", user: { credits: 200 } }),
    ],
    gameState: { name: "BeforeSpin" },
  },
  {
    is: "never too dear until the first paid spin after free games",
    actions: [...freeGames, wrapperBet({ bet: 200, balance: 100 }), beforeSpin],
    gameState: { name: "BeforeSpin" },
  },
  {
    is: "too dear after that spin",
    actions: [...freeGames, wrapperBet({ bet: 200, balance: 100 }), spin, beforeSpin],
    gameState: { name: "NotEnoughCredits" },
  },
])("the game is $is", ({ actions, gameState }) => {
  // `toEqual` passes over undefined fields, so a missing `winOfLastSpin` and an undefined one are
  // the same here.
  expect(selectGameWrapper(play(...actions)).gameState).toEqual(gameState);
});

it("counts free spins until a spin is paid again", () => {
  // The counts are taken only within a bonus game, so winning it has to come first.
  const counted = [...freeGames, wrapperUiStateUpdate({ freeSpinsPlayed: 3, freeSpinsWon: 10 })];
  const free = play(...counted, wrapperSpin({ totalBet: 0 }));
  expect(selectGameWrapper(free).brandedUI).toMatchObject({ freeSpinsPlayed: 3, freeSpinsWon: 10 });
  expect(isInActiveBonusGame(free)).toBe(true);
  // The same actions, but the last spin costs 20 instead of 0, which ends the bonus game and
  // clears the counts.
  const paid = play(...counted, spin);
  expect(selectGameWrapper(paid).brandedUI.freeSpinsWon).toBeUndefined();
  expect(isInActiveBonusGame(paid)).toBe(false);
});

it("moves the core area only when it has really changed", () => {
  const area = (coreAreaDesignedHeight: number) =>
    wrapperCoreAreaUpdated({
      coreArea: { coreAreaDesignedHeight, coreAreaDesignedWidth: 900, coreAreaX: 0, coreAreaY: 0 },
    });
  const heightAfter = (height: number) =>
    selectGameWrapper(play(area(1000), area(height))).brandedUI.coreArea?.coreAreaDesignedHeight;
  // A change of 50 stays below a tenth of the larger height, which is 105.
  expect(heightAfter(1050)).toBe(1000);
  // A change of 120 exceeds a tenth of 1120, which is 112.
  expect(heightAfter(1120)).toBe(1120);
});

it("offers the bets that the level allows, the twenty highest at most", () => {
  const level = { maxBet: 600 } as Parameters<typeof levelReceive>[0]["level"];
  const betsOf = (bets: number[], betMultiplier: number) =>
    play(
      levelReceive({ level }),
      wrapperBaseBetsReceive({ bets }),
      wrapperBetMultiplierReceive({ betMultiplier }),
      currentUserCreditUpdate({ credits: 499 }),
    );
  // Multiplied by 100 these are 1000, 100, 500 and 200. The level's 600 rules out the first, and
  // the rest come out sorted.
  const state = betsOf([10, 1, 5, 2], 100);
  expect(selectBets(state)).toEqual([100, 200, 500]);
  // With 499 credits the bet of 500 is just out of reach.
  expect(selectHighestAffordableBet(state)).toBe(200);
  const many = betsOf(
    Array.from({ length: 25 }, (_, index) => index + 1),
    1,
  );
  // Of the bets 1 to 25 the lowest five are dropped, so the list begins at 6.
  expect(selectBets(many)).toHaveLength(20);
  expect(selectBets(many)[0]).toBe(6);
  // A multiplier of 0 counts as not known yet and gives no bets.
  expect(selectBets(betsOf([1, 2], 0))).toEqual([]);
});

it("knows whether the player bets as high as possible", () => {
  const bets = [
    wrapperBaseBetsReceive({ bets: [1, 5] }),
    wrapperBetMultiplierReceive({ betMultiplier: 200 }),
  ];
  // The bet has to be in the state before `setIsPlayingMaxBet` compares it.
  const isPlayingMaxBet = (maxBet: number, ...before: Action[]) =>
    selectGameWrapper(
      play(...before, wrapperBet({ bet: 1000, balance: 5000 }), setIsPlayingMaxBet({ maxBet })),
    ).isPlayingMaxBet;
  expect(isPlayingMaxBet(1000)).toBe(true);
  expect(isPlayingMaxBet(2000)).toBe(false);
  // The level would allow 2000, but the game's own highest bet is 5 times 200, which is the 1000
  // being played.
  expect(isPlayingMaxBet(2000, ...bets)).toBe(true);
});

it("keeps the bets to choose from into the next game, but not into the lobby", () => {
  const steps = betStepsReceive({ supplier: "ostrevo", levelId: 3, entries: [10, 20] });
  const stepsAfter = (...actions: Action[]) =>
    selectGameWrapper(play(steps, ...actions)).betStepsPerSupplier.ostrevo.get(3);
  // Entering resets the rest of the state but carries the steps over; leaving drops them as well.
  expect(stepsAfter(enterSomeGame)).toEqual([10, 20]);
  expect(stepsAfter(GamePlayActions.leaveSuccess({ gameId: 4 }))).toBeUndefined();
});
