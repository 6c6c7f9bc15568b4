/*
 * Keeps what the app knows of the game in the frame, fed by the wrapper's actions and by changes
 * of the player's credits. `gameState` says where the round stands and is mostly replaced as a
 * whole, while `brandedUI` gathers what the console needs and `isInBonusGame` with
 * `freeGamesState` follows free games across rounds. Reducers that make the game ready go through
 * `readyState` when they know the balance, and `goOn` lifts a shortage once credits suffice.
 * Entering a game has to come first, as it sets the loading state; leaving it puts everything
 * back.
 */
import { createSlice } from "@reduxjs/toolkit";
import { changesBalance } from "#core/state/balance-action.ts";
import type { RootState } from "#core/store/root-state.ts";
import { GamePlayActions } from "#game/session/game-play-actions.ts";
import type { Supplier } from "#lobby/state/game-records.ts";
import { currentUserCreditUpdate } from "#profile/current-user-actions.ts";
import type { CoreArea } from "./game-wrapper-records.ts";
import {
  betStepsReceive,
  loadingProgressUpdate,
  setIsPlayingMaxBet,
  wrapperAutoPlay,
  wrapperBaseBetsReceive,
  wrapperBet,
  wrapperBetMultiplierReceive,
  wrapperBonusGameEnd,
  wrapperBonusGameWon,
  wrapperConfigReceive,
  wrapperCoreAreaUpdated,
  wrapperFreeGames,
  wrapperGambleActive,
  wrapperGambleLost,
  wrapperGameBeforeSpin,
  wrapperGameInitialized,
  wrapperGameUiVisibilityUpdate,
  wrapperMaxGambleWon,
  wrapperOutOfCredits,
  wrapperPaytableStatusChanged,
  wrapperSpin,
  wrapperTotalFreeGamesWinUpdate,
  wrapperUiStateUpdate,
  wrapperWinUpdate,
} from "./wrapper-actions.ts";

/** Where the round stands. */
export type GameState =
  | { name: "Loading"; loadingProgress: number }
  /** The win stays on show until the next spin. */
  | { name: "BeforeSpin"; winOfLastSpin?: number }
  | { name: "Spinning" }
  | { name: "WinShown"; winAmount: number }
  | { name: "Gamble"; gambleLost: boolean; winAmount?: number; maxGambleWon?: boolean }
  | { name: "PaytableShown" }
  | { name: "NotEnoughCredits" }
  | { name: "BonusGameWon" };

/** What the console shows when the app draws it, and not the game. */
export interface BrandedUi {
  /**
   * Hidden at first. Being ready, a win or a gamble brings it up, and the game can show or hide it
   * by its own report.
   */
  shouldShowConsole: boolean;
  /** The part of the game that must stay in sight. */
  coreArea?: CoreArea;
  isAutoPlay: boolean;
  freeSpinsPlayed?: number;
  freeSpinsWon?: number;
  freeGamesTotalWin?: number;
  /**
   * Usable until the game says otherwise; reports without `start` don't change it.
   */
  isSpinButtonActive: boolean;
  /**
   * Cleared when a spin starts and when the game is ready again.
   */
  uiWin?: number;
  supportsGambling?: boolean;
  baseBets?: number[];
  /**
   * A total bet is a base bet times this.
   */
  betMultiplier?: number;
}

/** The game in the frame, as it reports itself. */
export interface GameWrapperState {
  /**
   * Stays true until another game is entered or this one is left.
   */
  isGameInitialized: boolean;
  /** From winning free games until the first spin that is paid again. */
  isInBonusGame: boolean;
  gameState?: GameState;
  /**
   * "end" still counts as free: while either value is set, `readyState` doesn't compare the bet
   * with the balance. The first paid spin clears it.
   */
  freeGamesState?: "start" | "end";
  bet?: number;
  /**
   * Worked out when `setIsPlayingMaxBet` comes, from the bet held at that moment. A later
   * `wrapperBet` doesn't renew it.
   */
  isPlayingMaxBet: boolean;
  brandedUI: BrandedUi;
  /** The bets that can be chosen, by level. */
  betStepsPerSupplier: Record<Supplier, Map<number, number[]>>;
}

const initialState: GameWrapperState = {
  isGameInitialized: false,
  isInBonusGame: false,
  isPlayingMaxBet: false,
  brandedUI: { shouldShowConsole: false, isAutoPlay: false, isSpinButtonActive: true },
  betStepsPerSupplier: { brassmoor: new Map(), tessaline_play: new Map(), ostrevo: new Map() },
};

export const selectGameWrapper = (state: RootState) => state.get("gameWrapper");
/** Nothing before a game is entered. */
export const selectGameStateName = (state: RootState) => selectGameWrapper(state).gameState?.name;
export const hasNoCredits = (state: RootState) => selectGameStateName(state) === "NotEnoughCredits";
export const selectIsInBonusGame = (state: RootState) => selectGameWrapper(state).isInBonusGame;

export const GameWrapperSlice = createSlice({
  name: "gameWrapper",
  initialState,
  reducers: {},
  // Redux Toolkit wants matchers after all cases, so the `addMatcher` call has to stay last.
  extraReducers: (builder) => {
    // A new game starts from the initial state, but the bet steps learned so far are carried over.
    // Leaving for good drops them too.
    builder
      .addCase(GamePlayActions.enter, ({ betStepsPerSupplier }) => ({
        ...initialState,
        betStepsPerSupplier,
        gameState: { name: "Loading", loadingProgress: 0 },
      }))
      .addCase(loadingProgressUpdate, (state, { payload }) => {
        state.gameState = { name: "Loading", ...payload };
      })
      .addCase(wrapperGameInitialized, (state) => {
        state.isGameInitialized = true;
        // No balance comes with this action, so whether the bet is affordable is settled later, by
        // `wrapperBet` or `wrapperGameBeforeSpin`.
        state.gameState = { name: "BeforeSpin" };
      })
      .addCase(wrapperConfigReceive, (state, { payload }) => {
        state.brandedUI.supportsGambling = payload.config.supportsGamble;
        state.bet = payload.config.bet;
      })
      .addCase(GamePlayActions.leaveSuccess, () => initialState);

    // A round
    builder
      .addCase(wrapperGameBeforeSpin, (state, { payload }) => {
        // Read before the next line replaces the state that holds the win.
        const winOfLastSpin = winOnShow(state.gameState);
        state.gameState = readyState(state, payload.balance);
        // A win of 0 is not kept, nor is any win if the player is now short of credits.
        if (state.gameState.name === "BeforeSpin" && winOfLastSpin) {
          state.gameState.winOfLastSpin = winOfLastSpin;
        }
        state.brandedUI.shouldShowConsole = true;
        state.brandedUI.uiWin = undefined;
      })
      .addCase(wrapperSpin, (state, { payload }) => {
        state.gameState = { name: "Spinning" };
        state.brandedUI.uiWin = undefined;
        // A free spin has a total bet of 0 and leaves the bonus game standing; a spin for 20 ends
        // it.
        if (payload.totalBet > 0 && state.isInBonusGame) forgetBonusGame(state);
      })
      .addCase(wrapperWinUpdate, (state, { payload: { win } }) => {
        state.brandedUI.shouldShowConsole = true;
        state.brandedUI.uiWin = win;
        // A win during a gamble only changes the amount at stake. Replacing the state here would
        // end the gamble.
        if (state.gameState?.name === "Gamble") state.gameState.winAmount = win;
        else state.gameState = { name: "WinShown", winAmount: win };
      })
      .addCase(wrapperAutoPlay, (state, { payload }) => {
        state.brandedUI.isAutoPlay = payload.isAutoPlay;
      })
      .addCase(wrapperOutOfCredits, (state) => {
        state.gameState = { name: "NotEnoughCredits" };
      })
      .addCase(currentUserCreditUpdate, (state, { payload }) => goOn(state, payload.credits));

    // Free games and other bonus games
    builder
      .addCase(wrapperBonusGameWon, (state, { payload }) => {
        state.gameState = { name: "BonusGameWon" };
        state.isInBonusGame = true;
        state.freeGamesState = "start";
        if (!payload.shouldPreserveControlsVisibility) state.brandedUI.shouldShowConsole = true;
      })
      .addCase(wrapperBonusGameEnd, (state) => {
        // `isInBonusGame` stays true, so a total win that arrives after the end is still accepted.
        state.freeGamesState = "end";
      })
      .addCase(wrapperFreeGames, (state, { payload }) => {
        Object.assign(state.brandedUI, payload);
      })
      .addCase(wrapperTotalFreeGamesWinUpdate, (state, { payload }) => {
        if (state.isInBonusGame) state.brandedUI.freeGamesTotalWin = payload.win;
      })
      .addCase(wrapperUiStateUpdate, (state, { payload: { freeSpinsPlayed, freeSpinsWon, start } }) => {
        // Both numbers have to be there and above zero in effect: a 0 or a missing one leaves the
        // earlier pair as it was.
        if (state.isInBonusGame && freeSpinsPlayed && freeSpinsWon) {
          Object.assign(state.brandedUI, { freeSpinsPlayed, freeSpinsWon });
        }
        // Compared with undefined, because false is a value that has to be stored.
        if (start !== undefined) state.brandedUI.isSpinButtonActive = start;
      });

    // The bet
    builder
      .addCase(wrapperBet, (state, { payload }) => {
        state.bet = payload.bet;
        // `readyState` reads the bet from the state, so the new bet must be stored first. A bet of
        // 200 with a balance of 100 gives "NotEnoughCredits".
        state.gameState = readyState(state, payload.balance);
      })
      .addCase(wrapperBaseBetsReceive, (state, { payload }) => {
        state.brandedUI.baseBets = payload.bets;
      })
      .addCase(wrapperBetMultiplierReceive, (state, { payload }) => {
        state.brandedUI.betMultiplier = payload.betMultiplier;
      })
      .addCase(betStepsReceive, (state, { payload: { supplier, levelId, entries } }) => {
        // Immer can change a Map in a draft only with its MapSet plugin enabled; without
        // `enableMapSet` this throws.
        state.betStepsPerSupplier[supplier].set(levelId, entries);
      })
      .addCase(setIsPlayingMaxBet, (state, { payload }) => {
        const { baseBets, betMultiplier } = state.brandedUI;
        const highestBaseBet = baseBets?.at(-1);
        // Base bets 1 and 5 with a multiplier of 200 give 1000. While either part is unknown there
        // is no such bet, and the level's limit decides alone.
        const highestBet = highestBaseBet && betMultiplier && highestBaseBet * betMultiplier;
        // The check for undefined matters: `highestBet` may be undefined too, and `includes` would
        // then take an unknown bet for the highest.
        state.isPlayingMaxBet = state.bet !== undefined && [payload.maxBet, highestBet].includes(state.bet);
      });

    // The gamble
    builder
      .addCase(wrapperGambleActive, (state, { payload: { win } }) => {
        state.brandedUI.shouldShowConsole = true;
        if (state.gameState?.name !== "Gamble") {
          // A win of 0 or none falls back on the win on show: after a win of 500 the gamble starts
          // with 500.
          const winAmount = win || winOnShow(state.gameState) || 0;
          state.gameState = { name: "Gamble", gambleLost: false, winAmount };
        } else if (win) {
          // Reached only with a win above zero in effect, so a report of 0 leaves the amount
          // alone.
          state.gameState.winAmount = win;
        }
      })
      .addCase(wrapperMaxGambleWon, (state) => {
        // Starts the gamble state afresh without an amount; a win update that follows fills it in.
        state.gameState = { name: "Gamble", gambleLost: false, maxGambleWon: true };
        state.brandedUI.shouldShowConsole = true;
      })
      .addCase(wrapperGambleLost, (state) => {
        // The amount stays in the state, but `winOnShow` no longer counts it, so it isn't shown as
        // the last win.
        if (state.gameState?.name === "Gamble") state.gameState.gambleLost = true;
      });

    // What the game shows
    builder
      .addCase(wrapperPaytableStatusChanged, (state, { payload }) => {
        state.gameState = { name: payload.isShown ? "PaytableShown" : "BeforeSpin" };
      })
      .addCase(wrapperGameUiVisibilityUpdate, (state, { payload }) => {
        state.brandedUI.shouldShowConsole = payload.shouldShowGameUi;
      })
      .addCase(wrapperCoreAreaUpdated, ({ brandedUI }, { payload: { coreArea } }) => {
        // Compared with the area kept, not with the last one reported, so small shifts add up
        // until they count. From 1000 a report of 1050 is passed over, and 1120 is then measured
        // against 1000.
        if (!brandedUI.coreArea || isElsewhere(coreArea, brandedUI.coreArea)) brandedUI.coreArea = coreArea;
      })
      // What the player buys or collects over the game counts at once.
      .addMatcher(changesBalance, (state, { payload }) => goOn(state, payload.user.credits ?? 0));
  },
});

/** Who had too little for the bet may have enough now. */
function goOn(state: GameWrapperState, credits: number) {
  // Works in one direction: credits that fall don't make a ready game too dear here.
  const isShort = state.gameState?.name === "NotEnoughCredits";
  // Credits equal to the bet are enough. Without a known bet the shortage stands.
  if (isShort && state.bet !== undefined && state.bet <= credits) state.gameState = { name: "BeforeSpin" };
}

/** Free games cost nothing. Until the first paid spin after them, their win may still be on its way. */
function readyState({ freeGamesState, bet }: GameWrapperState, balance: number): GameState {
  // An unknown bet or one of 0 counts as affordable, and so does one equal to the balance.
  return { name: !freeGamesState && bet && bet > balance ? "NotEnoughCredits" : "BeforeSpin" };
}

function winOnShow(state: GameState | undefined) {
  // A win counts from "WinShown" or from a gamble not lost; other states give undefined.
  if (state?.name === "WinShown") return state.winAmount;
  return state?.name === "Gamble" && !state.gambleLost ? state.winAmount : undefined;
}

function forgetBonusGame(state: GameWrapperState) {
  state.isInBonusGame = false;
  // From here on `readyState` compares the bet with the balance again.
  state.freeGamesState = undefined;
  Object.assign(state.brandedUI, {
    freeSpinsPlayed: undefined,
    freeSpinsWon: undefined,
    freeGamesTotalWin: undefined,
  });
}

/** Small differences would only make the frame tremble. */
const isElsewhere = (area: CoreArea, known: CoreArea) =>
  CORE_AREA_SIDES.some(
    (side) =>
      Math.abs(area[side] - known[side]) > 0.1 * Math.max(Math.abs(area[side]), Math.abs(known[side])),
  );
/**
 * A side counts as moved when it differs by more than a tenth of the larger value, so leaving 0 is
 * a move however small, and 0 to 0 is none.
 */
const CORE_AREA_SIDES = [
  "coreAreaDesignedHeight",
  "coreAreaDesignedWidth",
  "coreAreaX",
  "coreAreaY",
] as const;
