/** What the back button does on each overlay. */
import { hideConnectOverlay } from "#accounts/connect/provider-connect-thunks.ts";
import { selectBonusEntities } from "#bonuses/bonuses-state.ts";
import { SlotTourUiThunks } from "#competitions/slot-tours/slot-tours-ui-thunks.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { GameOutroBoxActions } from "#game/outro/game-outro-box-thunks.ts";
import { shouldShowCloseButton } from "#game/outro/game-outro-state.ts";
import { isGameEmbedded } from "#game/session/game-play-state.ts";
import { InGameThunks } from "#game/session/in-game/in-game-thunks.ts";
import { overlayHide } from "#overlays/ui-actions.ts";
import type { OverlayData, OverlayEntry, OverlayType, UiEntry } from "#overlays/ui-records.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { ShopOverlayActions } from "#shop/shop-overlay-thunks.ts";
import { TeamUiThunks } from "#teams/team-ui-thunks.ts";
import { type BackRules, leaveGift, stay } from "./back-rules.ts";

export const leaveOverlay = (overlay: OverlayEntry) => followRule(overlay) ?? overlayHide(overlay);

const followRule = <Type extends OverlayType>({ type, data }: UiEntry<OverlayData, Type>) => {
  const rule: BackRules<OverlayData>[Type] = rules[type];
  return rule?.(data);
};

/** The player may look at it as long as it takes, once it is collected. */
const leaveDailyBonus =
  ({ bonusId }: OverlayData["daily-bonus"]): AppThunk =>
  (dispatch, getState) => {
    const hide = UiActions.hideOverlay("daily-bonus", { bonusId });
    const isClaimed = selectBonusEntities(getState()).get(bonusId)?.claimState === "CLAIMED";
    dispatch(isClaimed ? hide : leaveGift(bonusId, hide));
  };

/** Until the game is in play, there is none to leave: its intro may have to wait for the end of another one. */
const leaveIntro = (): AppThunk => (dispatch, getState) => {
  if (isGameEmbedded(getState())) dispatch(InGameThunks.leaveGame());
};

/** It lies over the game until that has closed, and longer only with an offer. */
const leaveOutro =
  ({ gameId }: OverlayData["game-outro"]): AppThunk =>
  (dispatch, getState) => {
    if (shouldShowCloseButton(getState())) dispatch(GameOutroBoxActions.close(gameId));
  };

/** From the league's ladder back to the league. */
const leaveTeam = (): AppThunk => (dispatch, getState) => {
  const { member } = getState().get("uiTeams").get("navigationTab");
  dispatch(
    member === "league-ladder-overview"
      ? TeamUiThunks.changeNavigationTab({ target: "member", tab: "league" })
      : UiActions.hideOverlay("team-overview-tabs"),
  );
};

const rules: BackRules<OverlayData> = {
  "daily-bonus": leaveDailyBonus,
  "level-up": ({ bonusId }) => leaveGift(bonusId, UiActions.hideOverlay("level-up", { bonusId })),
  "apple-connect": () => hideConnectOverlay("appleConnect"),
  "email-connect": () => hideConnectOverlay("emailConnect"),
  "facebook-connect": () => hideConnectOverlay("facebookConnect"),
  "google-connect": () => hideConnectOverlay("googleConnect"),
  "game-intro": leaveIntro,
  "game-outro": leaveOutro,
  "piggy-bank": () => ShopOverlayActions.hidePiggyBankOverlay(),
  shop: () => ShopOverlayActions.hideCoinpacks(),
  // From the welcome into the new team.
  "team-missions-created": () => TeamUiThunks.openMissionAfterTeamJoin(),
  "team-missions-joined": ({ teamId }) => TeamUiThunks.openMissionAfterTeamJoin(teamId),
  "slot-tours-map": () => SlotTourUiThunks.hideTourMap(),
  "slot-tours-tutorial": () => SlotTourUiThunks.hideTutorialOverlay(),
  "team-missions-invited": ({ teamId }) => TeamUiThunks.hideTeamInvited(teamId),
  "team-missions-no-member": () => TeamUiThunks.hideTeamMissionsNoMemberOverlay(),
  "team-missions-tutorial": () => TeamUiThunks.hideTeamMissionsTutorialOverlay(),
  "team-overview-tabs": leaveTeam,

  // celebrations, which end by themselves or with their own button, and what is under way
  "big-win": stay,
  "newcomer-lottery-bonus": stay,
  "slot-tours-completed": stay,
  "team-mission-completed": stay,
  "user-switch-loader": stay,
};
