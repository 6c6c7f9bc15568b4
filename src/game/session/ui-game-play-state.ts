import { List, Map, Set } from "immutable";
import { BONUS_ENDS, bonusClaimError, bonusReceive } from "#bonuses/bonus-actions.ts";
import { tooltipHide } from "#chrome/tooltips/tooltip-actions.ts";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import { wrapperBonusGameWon, wrapperSpin, wrapperWaitingForServer } from "#game/bridge/wrapper-actions.ts";
import { INGAME_SHOWABLE_OVERLAY_TYPES, INGAME_SHOWABLE_POPUP_TYPES } from "#overlays/place-lists.ts";
import { overlayHide, popupHide } from "#overlays/ui-actions.ts";
import type { OverlayType } from "#overlays/ui-records.ts";
import { GamePlayActions } from "./game-play-actions.ts";
import {
  inGameNotificationsAdd,
  inGameNotificationsShift,
  ingameShowablesAdd,
  ingameShowablesRemove,
  waitingForServerShowBackButton,
} from "./in-game/in-game-actions.ts";
import type { IngameNotification } from "./in-game/in-game-records.ts";
import {
  buildOverlayIngameShowableKey,
  buildPopupIngameShowableKey,
  buildTooltipIngameShowableKey,
  isKeyOfLevelCelebration,
} from "./in-game/ingame-showable-keys.ts";

/** What may appear over the running game. */
const initialState = Map<{
  /** Keys of the overlays, popups and tooltips that may lie over the game now. */
  ingameShowables: Set<string>;
  /** Oldest first. */
  ingameNotificationsQueue: List<IngameNotification>;
  /** The game has waited long enough for its server to let the player go. */
  waitingForServerShowBackButton: boolean;
}>({
  ingameShowables: Set(),
  ingameNotificationsQueue: List(),
  waitingForServerShowBackButton: false,
});

const selectUiGamePlay = (state: RootState) => state.get("uiGamePlay");
export const selectIngameShowables = (state: RootState) => selectUiGamePlay(state).get("ingameShowables");
export const selectIngameNotificationsQueue = (state: RootState) =>
  selectUiGamePlay(state).get("ingameNotificationsQueue");
export const selectWaitingForServerShowBackButton = (state: RootState) =>
  selectUiGamePlay(state).get("waitingForServerShowBackButton");

/** They come with a level-up. Several of these are let in together, and the next one must find the door open. */
const LET_IN_WITH_LEVEL_UPS: readonly OverlayType[] = [
  "legendary-level-reached",
  "new-shop-level",
  "prestige-gem-earned",
];
/** The others wait for the end of a spin each time that they come. */
export const OVERLAYS_LET_IN_EACH_TIME = INGAME_SHOWABLE_OVERLAY_TYPES.filter(
  (type) => !LET_IN_WITH_LEVEL_UPS.includes(type),
);

export const uiGamePlayReducer = immutableReducer(initialState, (on) => {
  on(ingameShowablesAdd, (ui, { keys }) => ui.update("ingameShowables", (letIn) => letIn.union(keys)));
  on(ingameShowablesRemove, (ui, { keys }) => ui.update("ingameShowables", (letIn) => letIn.subtract(keys)));
  on(GamePlayActions.enter, (ui) => ui.set("ingameShowables", Set()).set("ingameNotificationsQueue", List()));
  on(GamePlayActions.leaveStart, (ui) => ui.set("ingameShowables", Set()));
  // A celebration that comes too late for one pause between two spins waits for the next.
  on([wrapperSpin, wrapperBonusGameWon], (ui) =>
    ui.update("ingameShowables", (letIn) => letIn.filterNot(isKeyOfLevelCelebration)),
  );

  const keepOut = (ui: typeof initialState, key: string) =>
    ui.update("ingameShowables", (letIn) => letIn.delete(key));
  on(tooltipHide, (ui, { type }) => keepOut(ui, buildTooltipIngameShowableKey(type)));
  on(popupHide, (ui, { type }) =>
    INGAME_SHOWABLE_POPUP_TYPES.includes(type) ? keepOut(ui, buildPopupIngameShowableKey(type)) : ui,
  );
  on(overlayHide, (ui, { type, data }) => {
    if (type === "level-up") return keepOut(ui, buildOverlayIngameShowableKey(type, data.bonusId));
    // Whoever has been at the bonus of a goal knows that the team has reached it.
    if (type === "team-mission-bonus") {
      return ui.update("ingameNotificationsQueue", (queue) =>
        queue.filterNot((news) => news.type === "TEAM_MISSION_GOAL_REACHED"),
      );
    }
    return OVERLAYS_LET_IN_EACH_TIME.includes(type) ? keepOut(ui, buildOverlayIngameShowableKey(type)) : ui;
  });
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
