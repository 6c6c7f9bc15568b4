/** The way into a game from everywhere but the lobby's cards. */
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { enter } from "#game/session/enter-game-thunks.ts";
import { isGameEmbedded } from "#game/session/game-play-state.ts";
import { isPlayedFor } from "#game/session/session-purpose-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { GameListThunks } from "../state/game-list-thunks.ts";
import { GameSelectors } from "../state/game-selectors.ts";
import { type GameWish, presentGame } from "./present-game-thunks.ts";

/** Gives whether the app offers the game. If not, the player learns why. */
const findGame =
  (gameId: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const [failure] = await dispatch(GameListThunks.fetchGamesByIds({ gameIds: [gameId] }));
    const isOffered = GameSelectors.allGameIds(getState()).includes(gameId);
    if (!isOffered) dispatch(UiActions.showPopup(failure ? "unexpected-error" : "game-unavailable"));
    return isOffered;
  };

/** On its way. Of two in a row, or a second tap on a slow line, the last one counts. */
let newestWish: GameWish | undefined;

/** Starts the game at once, unless that would break into another one or something has to be said first. */
const highlightOrStartGame =
  (wish: GameWish): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { gameId, gameStartOrigin, message } = wish;
    newestWish = wish;
    if (!(await dispatch(findGame(gameId))) || newestWish !== wish) return;
    const state = getState();
    const revealPage = () => dispatch(UiActions.hideAll({ closeGamePopups: false }));
    if (isGameEmbedded(state)) {
      if (isPlayedAsWished(state, wish)) revealPage();
      else await dispatch(presentGame(wish));
      return;
    }
    const isWelcomed = BonusSelectors.welcome(state)?.claimState === "CLAIMABLE";
    if (message || isWelcomed) {
      revealPage();
      await dispatch(presentGame({ ...wish, enforceHighlight: isWelcomed }));
      return;
    }
    const gameMode = wish.gameMode ?? GameSelectors.gameModePerGame(state)[gameId] ?? "default";
    await dispatch(enter({ gameId, gameStartOrigin, gameMode, position: 0 }));
  };

/** A wish without a mode is always a wish for something new. */
const isPlayedAsWished = (state: RootState, { gameId, gameMode }: GameWish) =>
  gameMode !== undefined && isPlayedFor(state, { gameId, gameMode });

export const GameHighlight = { show: presentGame, findGame, highlightOrStartGame };
