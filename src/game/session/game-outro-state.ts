import { Map, Set } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { GameOutroBoxType, GameOutroMiscBoxType } from "./game-session-records.ts";

/** What the player is offered on leaving a game, and how long ago it was something else. */
const initialState = Map<{
  boxType: GameOutroBoxType | undefined;
  /** The player has used the box while the game was still closing. */
  didExecuteBoxAction: boolean;
  promotionUnseenCount: number;
  miscUnseenCount: number;
  /** In milliseconds. */
  videoAdsBoxLastSeenDate: number | undefined;
  /** Boxes already shown in this round of them. */
  shownMiscBoxTypes: Set<GameOutroMiscBoxType>;
  notificationTutorialIsLoading: boolean;
  unlockedGameId: number | undefined;
}>({
  boxType: undefined,
  didExecuteBoxAction: false,
  promotionUnseenCount: 0,
  miscUnseenCount: 0,
  videoAdsBoxLastSeenDate: undefined,
  shownMiscBoxTypes: Set(),
  notificationTutorialIsLoading: false,
  unlockedGameId: undefined,
});

export const gameOutroReducer = immutableReducer(initialState);
