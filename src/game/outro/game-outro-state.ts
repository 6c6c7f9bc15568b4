import { Map, Set } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import { GamePlayActions } from "#game/session/game-play-actions.ts";
import { isGameEmbedded } from "#game/session/game-play-state.ts";
import {
  gameOutroExecuteBoxAction,
  gameOutroNotificationTutorialSubscribeComplete,
  gameOutroNotificationTutorialSubscribeStart,
  gameOutroPromotionUnseenCountReset,
  gameOutroRestore,
  gameOutroShow,
  unlockedGame,
} from "./game-outro-actions.ts";
import { type GameOutroBoxType, type GameOutroMiscBoxType, isMiscBox } from "./game-outro-records.ts";

/** What the player is offered on leaving a game, and how long ago it was something else. */
const initialState = Map<{
  /** Of this outro, or else of the last one. */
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
  /** Opened while the player was in another game. */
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

type GameOutroState = typeof initialState;

export const selectGameOutro = (state: RootState) => state.get("gameOutro");

/** An outro without an offer closes by itself; one with an offer mustn't before the game has. */
export const shouldShowCloseButton = (state: RootState) =>
  !!selectGameOutro(state).get("boxType") && !isGameEmbedded(state);

export const gameOutroReducer = immutableReducer(initialState, (on) => {
  on(gameOutroRestore, (outro, stored) =>
    outro
      .set("boxType", stored.boxType)
      .set("promotionUnseenCount", stored.promotionUnseenCount)
      .set("miscUnseenCount", stored.miscUnseenCount)
      .set("shownMiscBoxTypes", Set(stored.shownMiscBoxTypes))
      .set("videoAdsBoxLastSeenDate", stored.videoAdsBoxLastSeenDate),
  );
  on(gameOutroShow, (outro, { boxType, ...show }) =>
    (boxType ? noteBox(outro, boxType, show) : outro)
      .update("promotionUnseenCount", (count) => count + 1)
      .update("miscUnseenCount", (count) => count + 1)
      .set("didExecuteBoxAction", false)
      .set("boxType", boxType),
  );
  on(gameOutroExecuteBoxAction, (outro) => outro.set("didExecuteBoxAction", true));
  on(gameOutroPromotionUnseenCountReset, (outro) => outro.set("promotionUnseenCount", 0));

  on(gameOutroNotificationTutorialSubscribeStart, (outro) =>
    outro.set("notificationTutorialIsLoading", true),
  );
  on(gameOutroNotificationTutorialSubscribeComplete, (outro) =>
    outro.set("notificationTutorialIsLoading", false),
  );

  on(unlockedGame, (outro, { unlockedGameId }) => outro.set("unlockedGameId", unlockedGameId));
  on(GamePlayActions.enter, (outro) => outro.set("unlockedGameId", undefined));
});

type Delays = Pick<
  ReturnType<typeof gameOutroShow>["payload"],
  "gameOutroMiscDelay" | "gameOutroPromotionDelay" | "now"
>;

function noteBox(outro: GameOutroState, boxType: GameOutroBoxType, delays: Delays): GameOutroState {
  if (boxType === "SHOP_PROMOTION") return outro.set("promotionUnseenCount", delays.gameOutroPromotionDelay);
  if (boxType === "VIDEO_ADS") return outro.set("videoAdsBoxLastSeenDate", delays.now);
  if (!isMiscBox(boxType)) return outro;
  return outro
    .set("miscUnseenCount", delays.gameOutroMiscDelay)
    .update("shownMiscBoxTypes", (shown) => (shown.has(boxType) ? shown.clear() : shown).add(boxType));
}
