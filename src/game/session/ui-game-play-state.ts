import { List, Map } from "immutable";
import { BONUS_ENDS, bonusClaimError, bonusReceive } from "#bonuses/bonus-actions.ts";
import { tooltipHide } from "#chrome/tooltips/tooltip-actions.ts";
import { GAME_TOOLTIP_TYPES } from "#chrome/tooltips/tooltip-lists.ts";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import { selectGameStateName, selectGameWrapper } from "#game/bridge/game-wrapper-state.ts";
import { wrapperGameBeforeSpin, wrapperSpin, wrapperWaitingForServer } from "#game/bridge/wrapper-actions.ts";
import { overlayHide } from "#overlays/ui-actions.ts";
import { GamePlayActions } from "./game-play-actions.ts";
import {
  gameTouch,
  inGameNotificationsAdd,
  inGameNotificationsShift,
  waitingForServerShowBackButton,
} from "./in-game/in-game-actions.ts";
import type { IngameNotification } from "./in-game/in-game-records.ts";

/** What appears over the running game, and when there is room for it. */
const initialState = Map<{
  /** Between two spins. Once the game is touched, the next one may be on its way. */
  pause: "none" | "touched" | "quiet";
  /** One lesson is enough for a pause. */
  hadLesson: boolean;
  /** Oldest first. */
  ingameNotificationsQueue: List<IngameNotification>;
  /** The game has waited long enough for its server to let the player go. */
  waitingForServerShowBackButton: boolean;
}>({
  pause: "none",
  hadLesson: false,
  ingameNotificationsQueue: List(),
  waitingForServerShowBackButton: false,
});

const selectUiGamePlay = (state: RootState) => state.get("uiGamePlay");
export const selectIngameNotificationsQueue = (state: RootState) =>
  selectUiGamePlay(state).get("ingameNotificationsQueue");
export const selectWaitingForServerShowBackButton = (state: RootState) =>
  selectUiGamePlay(state).get("waitingForServerShowBackButton");

/**
 * What has waited for the end of a spin may come. Free games go on by themselves: they aren't over before the last one.
 * The paytable is read to its end.
 */
export const isBetweenSpins = (state: RootState) =>
  selectUiGamePlay(state).get("pause") === "quiet" &&
  selectGameWrapper(state).freeGamesState !== "start" &&
  selectGameStateName(state) !== "PaytableShown";

/** The next touch takes a lesson away. While the game plays by itself none comes. */
export const isTimeForLesson = (state: RootState) =>
  isBetweenSpins(state) &&
  !selectGameWrapper(state).brandedUI.isAutoPlay &&
  !selectUiGamePlay(state).get("hadLesson");

export const uiGamePlayReducer = immutableReducer(initialState, (on) => {
  on(GamePlayActions.enter, () => initialState);
  on(wrapperGameBeforeSpin, (ui) => ui.set("pause", "quiet").set("hadLesson", false));
  on(gameTouch, (ui, { isTouched }) =>
    ui.update("pause", (pause) => (pause === "none" ? pause : isTouched ? "touched" : "quiet")),
  );
  on([wrapperSpin, GamePlayActions.leaveStart], (ui) => ui.set("pause", "none"));
  on(tooltipHide, (ui, { type }) => (GAME_TOOLTIP_TYPES.includes(type) ? ui.set("hadLesson", true) : ui));

  // Whoever has been at the bonus of a goal knows that the team has reached it.
  on(overlayHide, (ui, { type }) =>
    type === "team-mission-bonus"
      ? ui.update("ingameNotificationsQueue", (queue) =>
          queue.filterNot((news) => news.type === "TEAM_MISSION_GOAL_REACHED"),
        )
      : ui,
  );
  /** News that waits for its turn tells of the bonus as it is by then, or not at all. */
  const retellReady = (ui: typeof initialState, bonusId: number, credits?: number) =>
    ui.update("ingameNotificationsQueue", (queue) =>
      queue.flatMap((news) => {
        if (news.type !== "TIMED_BONUS_READY" || news.id !== `${bonusId}`) return [news];
        return credits === undefined ? [] : [{ ...news, data: { credits } }];
      }),
    );
  on(bonusReceive, (ui, { bonus }) => retellReady(ui, bonus.id, bonus.credits));
  on([bonusClaimError, ...BONUS_ENDS], (ui, { bonusId }) => retellReady(ui, bonusId));

  on(inGameNotificationsAdd, (ui, { ingameNotification }) =>
    ui.update("ingameNotificationsQueue", (queue) => queue.push(ingameNotification)),
  );
  on(inGameNotificationsShift, (ui, { shiftAmount }) =>
    ui.update("ingameNotificationsQueue", (queue) => queue.skip(shiftAmount)),
  );

  on(waitingForServerShowBackButton, (ui) => ui.set("waitingForServerShowBackButton", true));
  // Each wait begins anew.
  on(wrapperWaitingForServer, (ui, { isWaiting }) =>
    isWaiting ? ui.set("waitingForServerShowBackButton", false) : ui,
  );
});
