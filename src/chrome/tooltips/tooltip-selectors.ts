import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import { selectIsInBonusGame } from "#game/bridge/game-wrapper-state.ts";
import { isPanelOpen } from "#game/screens/ui-game-state.ts";
import { isGameEmbedded } from "#game/session/game-play-state.ts";
import { isTimeForLesson } from "#game/session/ui-game-play-state.ts";
import { overlay, popup } from "#overlays/shown-selectors.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { selectCurrentUserLevel, selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import { selectVisibleHighlight } from "../highlights/highlights-selectors.ts";
import {
  AUTOMATIC_TOOLTIP_TYPES,
  GAME_TOOLTIP_TYPES,
  PAGE_TOOLTIP_TYPES,
  POPUP_TOOLTIP_TYPES,
} from "./tooltip-lists.ts";
import type { TooltipRegistration, TooltipType } from "./tooltip-records.ts";
import { selectTooltip } from "./tooltip-state.ts";

/**
 * The tooltip whose turn it is. One that was asked for comes first once its place is there, however often the player
 * has seen it. Until then, and the place may never come, the others have their turn.
 */
function current(state: RootState): TooltipRegistration | undefined {
  const tooltip = selectTooltip(state);
  const places = tooltip.get("registeredPositions");
  const forced = tooltip.get("forcedData");
  const wanted = forced && places.get(forced.type)?.get(forced.index);
  if (wanted) return wanted;
  const type = AUTOMATIC_TOOLTIP_TYPES.find(
    (each) => places.has(each) && !tooltip.get("seen").has(each) && (occasions[each]?.(state) ?? true),
  );
  return type && places.get(type)?.first();
}

/** The buttons are always there; what their tooltips tell of isn't. */
const occasions: { readonly [Type in TooltipType]?: (state: RootState) => boolean } = {
  LOBBY_TIMED_BONUS_BUTTON: (state) => BonusSelectors.timed(state) !== undefined,
  LOBBY_TEAM_UNLOCKED: (state) =>
    selectCurrentUserLevel(state) >= selectSettings(state).teamMissions.minLevel &&
    !selectCurrentUserTeamId(state),
};

/** While something covers its place, a tooltip waits: the player would close it unseen. */
function shouldDelayRendering(state: RootState, type: TooltipType) {
  if (POPUP_TOOLTIP_TYPES.includes(type)) return false;
  if (popup(state) || selectVisibleHighlight(state)) return true;
  const isCovered = overlay(state) || (isGameEmbedded(state) && isPanelOpen(state));
  if (PAGE_TOOLTIP_TYPES.includes(type) && isCovered) return true;
  if (!GAME_TOOLTIP_TYPES.includes(type)) return false;
  // It would lie over what the free games have to say.
  if (selectIsInBonusGame(state)) return true;
  // The first lesson is how to spin. The others come between two spins, and stay until they are read.
  const isOnShow = selectUi(state).get("onShow").tooltip === type;
  return type !== "GAME_START_BUTTON" && !isOnShow && !isTimeForLesson(state);
}

export const TooltipSelectors = { current, shouldDelayRendering };
