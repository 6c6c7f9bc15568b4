/** What happens around the running game: what may lie over it, news, celebrations, and the ways out. */
import { isGuestAccount } from "#accounts/connect/profiles-state.ts";
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { TooltipSelectors } from "#chrome/tooltips/tooltip-selectors.ts";
import { HINT_LEVEL } from "#core/constants.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { selectGameWrapper, selectIsInBonusGame } from "#game/bridge/game-wrapper-state.ts";
import { isPanelOpen } from "#game/screens/ui-game-state.ts";
import {
  BONUS_GAME_HELD_POPUP_TYPES,
  INGAME_SHOWABLE_OVERLAY_TYPES,
  INGAME_SHOWABLE_POPUP_TYPES,
  LAST_OVERLAY_TYPES,
} from "#overlays/place-lists.ts";
import { overlay, popup } from "#overlays/shown-selectors.ts";
import type { OverlayType } from "#overlays/ui-records.ts";
import { isInGame, overlayTypesAsList, popupTypesAsList, shouldShowBigWin } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectTeamMissionById } from "#teams/missions/team-mission-state.ts";
import { TeamMissionOperations } from "#teams/missions/team-mission-thunks.ts";
import { CurrentGameSelectors } from "../current-game-selectors.ts";
import { GameSessionThunks } from "../game-session-thunks.ts";
import { OVERLAYS_LET_IN_EACH_TIME, selectIngameShowables } from "../ui-game-play-state.ts";
import {
  bigWinShow,
  inGameNotificationsAdd,
  inGameNotificationsShift,
  ingameShowablesAdd,
  ingameShowablesRemove,
  waitingForServerShowBackButton,
} from "./in-game-actions.ts";
import type { IngameNotification } from "./in-game-records.ts";
import {
  buildOverlayIngameShowableKey,
  buildPopupIngameShowableKey,
  buildTooltipIngameShowableKey,
} from "./ingame-showable-keys.ts";

/** The celebration grows in five steps. */
const HIGHEST_BIG_WIN_STEP = 5;

/**
 * Before each spin: whatever has waited for the end of the last one may appear now. Where a celebration or something
 * that the player has opened lies over the reels, it waits for the next.
 */
const addIngameShowableIfAvailable = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  const areReelsFree = !overlay(state) && !popup(state) && !isPanelOpen(state);
  const keys = [
    ...keysOfTooltips(state),
    ...(areReelsFree ? [...keysOfLevelUps(state), ...keysOfOverlays(state), ...keysOfPopups(state)] : []),
  ];
  if (keys.length) dispatch(ingameShowablesAdd({ keys }));
};

/** Much closes with its bonus, and not by hand. With the next spin the door closes behind it: another one may be coming. */
const keepOutShowables = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  const [overlays, popups] = [overlayTypesAsList(state), popupTypesAsList(state)];
  const keys = [
    ...OVERLAYS_LET_IN_EACH_TIME.filter((type) => !overlays.includes(type)).map((type) =>
      buildOverlayIngameShowableKey(type),
    ),
    ...INGAME_SHOWABLE_POPUP_TYPES.filter((type) => !popups.includes(type)).map(buildPopupIngameShowableKey),
  ].filter((key) => selectIngameShowables(state).has(key));
  if (keys.length) dispatch(ingameShowablesRemove({ keys }));
};

/** Whoever has seen a celebration to its end hasn't gone on yet: what has waited behind it needn't wait for another spin. */
const letInAfterCelebration = (): AppThunk => (dispatch, getState) => {
  const { gameState, brandedUI } = selectGameWrapper(getState());
  if (gameState?.name === "BeforeSpin" && !brandedUI.isAutoPlay) dispatch(addIngameShowableIfAvailable());
};

/** The next touch takes a lesson away. While the game plays by itself none comes, and the lesson would lie on the reels. */
const keysOfTooltips = (state: RootState) => {
  const tooltip = TooltipSelectors.current(state);
  const { isAutoPlay } = selectGameWrapper(state).brandedUI;
  return tooltip && !isAutoPlay && TooltipSelectors.isGameTutorial(tooltip.type)
    ? [buildTooltipIngameShowableKey(tooltip.type)]
    : [];
};

/** Free games go on by themselves: they aren't over before the last one. */
const keysOfLevelUps = (state: RootState) => {
  if (selectGameWrapper(state).freeGamesState === "start") return [];
  const levelUps = BonusSelectors.activeLevelUps(state);
  const { shopBoundaries } = selectSettings(state).application;
  const opensShopLevel = levelUps.some(({ userLevelId }) => shopBoundaries.includes(userLevelId));
  const shouldRegister =
    isGuestAccount(state) && levelUps.some(({ userLevelId }) => userLevelId >= HINT_LEVEL);
  return [
    ...levelUps.map(({ id }) => buildOverlayIngameShowableKey("level-up", id)),
    ...(levelUps.length ? FANFARES.map((type) => buildOverlayIngameShowableKey(type)) : []),
    ...(opensShopLevel ? [buildOverlayIngameShowableKey("new-shop-level")] : []),
    ...(shouldRegister ? [buildOverlayIngameShowableKey("register-required-info")] : []),
  ];
};

/** They open the celebration of a great level. */
const FANFARES: readonly OverlayType[] = ["legendary-level-reached", "prestige-gem-earned"];
/** They come with a level-up, and not by being open. */
const OVERLAYS_OF_LEVEL_UPS: readonly OverlayType[] = [
  ...FANFARES,
  "new-shop-level",
  "register-required-info",
];

/** What a level has opened or brought waits until the player has collected its bonus. */
const isLevelUpDue = (state: RootState) => BonusSelectors.activeLevelUps(state).length > 0;

const keysOfOverlays = (state: RootState) => {
  const held = isLevelUpDue(state)
    ? [...OVERLAYS_OF_LEVEL_UPS, ...LAST_OVERLAY_TYPES]
    : OVERLAYS_OF_LEVEL_UPS;
  return overlayTypesAsList(state)
    .filter((type) => INGAME_SHOWABLE_OVERLAY_TYPES.includes(type) && !held.includes(type))
    .map((type) => buildOverlayIngameShowableKey(type));
};

const keysOfPopups = (state: RootState) => {
  const held = selectIsInBonusGame(state) || isLevelUpDue(state) ? BONUS_GAME_HELD_POPUP_TYPES : [];
  return popupTypesAsList(state)
    .filter((type) => INGAME_SHOWABLE_POPUP_TYPES.includes(type) && !held.includes(type))
    .map(buildPopupIngameShowableKey);
};

/** A goal is told together with its mission, so that has to be known first. */
const addIngameNotification =
  (ingameNotification: IngameNotification): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (ingameNotification.type === "TEAM_MISSION_GOAL_REACHED") {
      const { missionId } = ingameNotification.data;
      const isKnown = selectTeamMissionById(missionId)(getState());
      if (!isKnown) await dispatch(TeamMissionOperations.fetchTeamMission(missionId));
    }
    dispatch(inGameNotificationsAdd({ ingameNotification }));
  };

const showBigWin =
  (bet: number, win: number): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    if (!shouldShowBigWin(state)) return;
    const { bigWinMultipliers } = selectSettings(state).application;
    dispatch(bigWinShow({ step: determineBigWinStep(bigWinMultipliers, bet, win), win }));
  };

/** One step for each multiple of the bet that the win has reached. */
const determineBigWinStep = (multipliers: readonly number[], bet: number, win: number) =>
  Math.min(HIGHEST_BIG_WIN_STEP, multipliers.filter((multiplier) => win >= multiplier * bet).length);

/** The game has lost its server, and the player wants to go on. */
const reconnect = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(UiActions.hidePopup("error-game-connection"));
  if (await dispatch(GameSessionThunks.fetchCurrentGameSessionResumable())) GameWrapper.reconnect();
};

/** Free games that have begun would end without the player, who is asked first. */
const leaveGame = (): AppThunk => (dispatch, getState) => {
  const { isInBonusGame, freeGamesState } = selectGameWrapper(getState());
  if (isInBonusGame && freeGamesState === "start") {
    const gameTitle = CurrentGameSelectors.currentlyPlaying(getState())?.title ?? "";
    dispatch(UiActions.showPopup("game-leave-confirmation", { gameTitle }));
  } else {
    dispatch(GameSessionThunks.leave());
  }
};

/** A game that is ready can do without its intro; one that isn't ends with it. */
const closeIntro =
  (gameId: number): AppThunk =>
  (dispatch, getState) => {
    const { isGameInitialized } = selectGameWrapper(getState());
    dispatch(isGameInitialized ? UiActions.hideOverlay("game-intro", { gameId }) : leaveGame());
  };

const showOverlayIfCurrentlyPlayingGame =
  (...overlay: Parameters<typeof UiActions.showOverlay>): AppThunk =>
  (dispatch, getState) => {
    if (isInGame(getState())) dispatch(UiActions.showOverlay(...overlay));
  };

export const InGameThunks = {
  addIngameShowableIfAvailable,
  keepOutShowables,
  letInAfterCelebration,
  addIngameNotification,
  /** The screen has taken so many of the oldest ones. */
  shiftIngameNotifications: (shiftAmount: number) => inGameNotificationsShift({ shiftAmount }),
  showBigWin,
  reconnect,
  leaveGame,
  closeIntro,
  showOverlayIfCurrentlyPlayingGame,
  showWaitingForServerBackButton: waitingForServerShowBackButton,
};
