/** Small questions of display that many screens ask: what lies over the page, and what the game in play looks like. */
import { createSelector } from "@reduxjs/toolkit";
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { mysteryForTheCurrentGame } from "#bonuses/mysteries/mysteries-selectors.ts";
import { selectPartnerAppsEntities } from "#bonuses/partner-apps/partner-apps-state.ts";
import { TUTORIAL_LEVEL_LIMIT } from "#core/constants.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { isPanelOpen } from "#game/screens/ui-game-state.ts";
import { CurrentGameSelectors } from "#game/session/current-game-selectors.ts";
import {
  isGameEmbedded,
  selectGamePlayGameId,
  selectGameSessionData,
} from "#game/session/game-play-state.ts";
import { selectPreference } from "#game/session/preferences-state.ts";
import { selectCurrentUserLevel } from "#profile/current-user-state.ts";
import { isLegendaryLevel } from "#profile/legendary-levels.ts";
import { LevelSelectors } from "#profile/level-selectors.ts";
import { TeamMissionSelectors } from "#teams/missions/team-mission-selectors.ts";
import { highrollerBundleIdByGameId } from "#vip/highroller/highroller-bundles-selectors.ts";
import { POINTER_TRANSPARENT_OVERLAY_TYPES } from "./place-lists.ts";
import { overlay, popup } from "./shown-selectors.ts";
import type { OverlayType } from "./ui-records.ts";
import { selectUi } from "./ui-state.ts";

/** A game runs, and the player isn't on the way out. */
export const isInGame = (state: RootState) => isGameEmbedded(state) && overlay(state)?.type !== "game-outro";

/**
 * Looks only at the overlay that shows, not at those waiting. With none showing the answer is yes,
 * so both callers treat the bare page like a permitted overlay.
 */
const isOverlayOneOf = (state: RootState, types: readonly OverlayType[]) => {
  const shown = overlay(state);
  return !shown || types.includes(shown.type);
};

/** The space bar and the spin button belong to the game. */
export const shouldFocusSlot = (state: RootState) =>
  !popup(state) && isOverlayOneOf(state, POINTER_TRANSPARENT_OVERLAY_TYPES);

/** What celebrates the game's own events leaves room for its notifications. */
export const shouldHideInGameNotification = (state: RootState) =>
  popup(state) !== undefined ||
  isPanelOpen(state) ||
  !isOverlayOneOf(state, ["big-win", "newcomer-lottery-bonus", "mystery-bonus", "slot-tours-completed"]);

/** Of everything that is open, whether it shows or waits. */
export const overlayTypesAsList = createSelector(
  [(state: RootState) => selectUi(state).get("overlays")],
  (open) => open.map(({ type }) => type),
);
/**
 * Memoised because `map` builds a new list on every run: as long as the stack itself is unchanged,
 * callers get the same list back and don't see a change.
 */
export const popupTypesAsList = createSelector(
  [(state: RootState) => selectUi(state).get("popups")],
  (open) => open.map(({ type }) => type),
);

/**
 * Makes a selector for one type that searches the whole stack. An overlay that waits under another
 * still counts, whereas `isInGame` asks only about the one that shows.
 */
const doOverlaysContain = (type: OverlayType) => (state: RootState) =>
  overlayTypesAsList(state).includes(type);
export const doOverlaysContainPartnerApps = doOverlaysContain("partner-apps");
export const doOverlaysContainTeamMissionOverview = doOverlaysContain("team-overview-tabs");
export const doOverlaysContainSlotBattle = doOverlaysContain("slot-battle");
export const doOverlaysContainGameIntro = doOverlaysContain("game-intro");
export const doOverlaysContainGameOutro = doOverlaysContain("game-outro");
/**
 * The tab has to be checked together with the overlay, since it keeps its value after the profile
 * closes. Whose profile is open plays no part.
 */
export const doOverlaysContainFriends = (state: RootState) =>
  doOverlaysContain("player-profile")(state) &&
  selectUi(state).get("navigationTab").playerProfile === "friends";

/**
 * The tab alone proves nothing either: it counts only while the team overview is somewhere in the
 * stack.
 */
const isTeamTabOpen = (state: RootState, tab: string) =>
  doOverlaysContainTeamMissionOverview(state) && state.get("uiTeams").get("navigationTab").member === tab;
const doOverlaysContainNoMember = doOverlaysContain("team-missions-no-member");
/**
 * One of three places is enough. The screen for players without a team mission is shared with the
 * league selector below, so both can be true at once; through the tab they can't, as it holds a
 * single value.
 */
export const shouldShowTeamMissionBonus = (state: RootState) =>
  isTeamTabOpen(state, "mission") ||
  doOverlaysContainNoMember(state) ||
  doOverlaysContain("team-missions-info-screen")(state);
export const shouldShowTeamLeagueBonus = (state: RootState) =>
  isTeamTabOpen(state, "league") ||
  doOverlaysContainNoMember(state) ||
  doOverlaysContain("league-ladder-overview")(state);

/**
 * The player's preference and the game must both agree. A missing game version, or one without the
 * flag, counts as no.
 */
export const shouldShowBigWin = (state: RootState) =>
  selectPreference("bigWinAnimation")(state) &&
  CurrentGameSelectors.currentlyPlayingGameVersion(state)?.bigWinAnimation === true;

export const isInTutorialMode = (state: RootState) => {
  // The constant steps in only when the settings leave the limit `undefined`; a configured 0 is
  // kept as the limit.
  const { tutorialLevelLimit = TUTORIAL_LEVEL_LIMIT } = selectSettings(state).application;
  // The limit itself still belongs to the tutorial: with a limit of 5, level 5 is in and level 6
  // is out.
  return LevelSelectors.levelId(state) <= tutorialLevelLimit;
};

export const isLegendary = (state: RootState) => isLegendaryLevel(selectCurrentUserLevel(state));

/**
 * Gives `undefined` when there is no current game version, so callers have to cope with that.
 */
export const uiType = (state: RootState) => CurrentGameSelectors.currentlyPlayingGameVersion(state)?.uiType;
export const selectGameBackgroundColor = (state: RootState) =>
  CurrentGameSelectors.currentlyPlaying(state)?.backgroundColor;

/** The team's mission is played in this very game. */
export const shouldShowMissionBox = (state: RootState) =>
  TeamMissionSelectors.isMissionStartedOrCreated(state) && TeamMissionSelectors.isPlayingMissionGame(state);

/** A new player is greeted by the welcome bonus instead. */
export const shouldShowUserSwitchSuccess = (state: RootState) =>
  state.get("uiUserProfile").get("hasUserSwitched") && !BonusSelectors.welcome(state);

/**
 * Compares ids rather than keeping a seen flag: once the bonus at hand is the last seen one the
 * hint goes away, and a later bonus with another id brings it back.
 */
export const shouldShowShopTimedBonusNotification = (state: RootState) =>
  BonusSelectors.isShopTimedBonusClaimable(state) &&
  BonusSelectors.shopTimed(state)?.id !== state.get("uiBonuses").get("lastSeenShopTimedBonusId");

/** The browser can't open what is there for phones only. */
export const shouldShowMobileOnlyHint = (state: RootState) =>
  selectSystem(state).platform === "browser" &&
  selectPartnerAppsEntities(state).every(({ mobileOnly, userLinked }) => mobileOnly && !userLinked);

/**
 * The order of the checks is the priority, because a game can meet several of them: tutorial beats
 * mystery, and mystery beats highroller. When none applies there is no badge.
 */
export const getInGameBadgeType = (state: RootState) => {
  if (isInTutorialMode(state)) return "tutorial";
  // The game mode alone isn't enough. Without a mystery for the current game the check falls
  // through, and the game may still get the highroller badge.
  if (selectGameSessionData(state)?.gameMode === "mystery" && mysteryForTheCurrentGame(state))
    return "mystery";
  return highrollerBundleIdByGameId(state).has(selectGamePlayGameId(state)) ? "highroller" : undefined;
};

/** What the controls of a branded game are drawn for. */
const BRANDED_SLOT_UI_SIZE = { width: 1136, height: 640 };

/** With two decimals at most. */
export const getBrandedSlotUiScaleRatio = (state: RootState) => {
  // While the display's size is unknown both sides count as 0, and the ratio comes out as 0 rather
  // than `NaN`.
  const { width = 0, height = 0 } = selectSystem(state).display ?? {};
  // The smaller ratio wins so that the controls fit both ways: 1000 × 368 gives 0.88 and 0.575,
  // hence 0.575. Nothing caps it at 1, so 1280 × 720 gives 1.125, which is rounded to 1.13.
  const ratio = Math.min(width / BRANDED_SLOT_UI_SIZE.width, height / BRANDED_SLOT_UI_SIZE.height);
  // Without it 0.575 would become 0.57: it is stored as a little less.
  return Math.round((ratio + Number.EPSILON) * 100) / 100;
};
