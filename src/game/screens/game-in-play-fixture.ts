/** A game that is played, as its screen finds it in the state; for tests and the gallery. */
import type { RootState } from "#core/store/root-state.ts";
import type { BrandedUi, GameWrapperState } from "#game/bridge/game-wrapper-state.ts";
import type { GameVersionRecord } from "#lobby/state/game-records.ts";
import { withPlayer, withProgress } from "#ui-kit/player-fixture.ts";
import type { UiGameState } from "./ui-game-state.ts";

/**
 * Ties three parts of the state together: `gamePlay.gameId`, the key in `gameVersions` and the
 * game's entity.
 */
const GAME_ID = 7;

/**
 * `version` is laid over this record, but `gamePlay.gameVersionId` is read from here. An `id`
 * given in `version` would therefore no longer match the version in play.
 */
const build: GameVersionRecord = {
  id: 70,
  buildUrl: "",
  supplier: "brassmoor",
  uiType: "branded",
  index: 0,
  state: "active",
};

/**
 * Fields of the wrapper itself are spread over the defaults as they are. So `bet: undefined` takes
 * the 2000 away, where leaving `bet` out keeps it, and a given `gameState` replaces "BeforeSpin"
 * whole.
 */
interface GameInPlay extends Partial<Omit<GameWrapperState, "brandedUI">> {
  version?: Partial<GameVersionRecord>;
  /**
   * Merged field by field, unlike `gameState`: a test that sets `isAutoPlay` keeps the thirteen
   * base bets and the multiplier of 20.
   */
  brandedUI?: Partial<BrandedUi>;
  credits?: number;
  levelId?: number;
  /**
   * Laid over `uiGame` as it is found, so what an earlier change has opened stays open. The pause
   * lies in `uiGamePlay` and follows the game's state: "none" while it spins, otherwise "quiet".
   */
  ui?: Partial<UiGameState>;
  backgroundColor?: string;
}

/** Unless told otherwise, a game of which the app draws all controls waits for the player to spin. */
export const withGameInPlay =
  ({
    version,
    brandedUI,
    credits = 1_254_300,
    levelId = 315,
    ui,
    backgroundColor,
    ...wrapper
  }: GameInPlay = {}) =>
  (state: RootState) =>
    withPlayer({ credits })(withProgress(levelId, 60)(state))
      .update("bootup", (bootup) => ({ ...bootup, isComplete: true }))
      .update("gamePlay", (gamePlay) => ({ ...gamePlay, gameId: GAME_ID, gameVersionId: build.id }))
      .set("gameVersions", { [GAME_ID]: [{ ...build, ...version }] })
      .update("game", (game) => ({
        ...game,
        entities: {
          [GAME_ID]: {
            id: GAME_ID,
            status: "active",
            isMission: false,
            title: "Midnight Bazaar",
            slogan: "",
            minLevelId: 1,
            tags: [],
            priority: 0,
            backgroundColor,
          },
        },
      }))
      .update("uiGamePlay", (ui) =>
        ui.set("pause", wrapper.gameState?.name === "Spinning" ? "none" : "quiet"),
      )
      .update("uiGame", (closed) => ({ ...closed, ...ui }))
      .update("level", (level) => ({ ...level, maxBet: 1_000_000 }))
      .update("gameWrapper", (gameWrapper) => ({
        ...gameWrapper,
        isGameInitialized: true,
        gameState: { name: "BeforeSpin" },
        bet: 2000,
        ...wrapper,
        brandedUI: {
          ...gameWrapper.brandedUI,
          baseBets: [1, 2, 5, 10, 20, 50, 100, 200, 500, 1000, 2000, 5000, 10_000],
          betMultiplier: 20,
          ...brandedUI,
        },
      }));
