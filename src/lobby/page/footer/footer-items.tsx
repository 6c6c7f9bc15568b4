/** The places that the footer leads to. Those of a feature that isn't on show nothing. */
import { HelpLinks } from "#accounts/settings/help-links.ts";
import { unseenEventsCount } from "#bonuses/events/unseen-events-selectors.ts";
import { selectPartnerAppsEntities } from "#bonuses/partner-apps/partner-apps-state.ts";
import { lateBubble } from "#chrome/highlights/late-bubble.tsx";
import { WithHighlight } from "#chrome/highlights/with-highlight.tsx";
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { t } from "#core/i18n/i18n.ts";
import { selectFacebookUrl } from "#core/settings/settings-state.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { useGetPlayerProfileItemDetails } from "#profile/use-get-player-profile-item-details.ts";
import { TeamAvatarImage } from "#teams/identity/team-avatar-image.tsx";
import { TierBadge } from "#teams/identity/tier-badge.tsx";
import { showTeamOverlayFromLobby } from "#teams/lobby-way-thunks.ts";
import { getTierName } from "#teams/team-contest-records.ts";
import { BonusNotification } from "#ui-kit/amounts/bonus-notification.tsx";
import { UserProfileImage } from "#ui-kit/avatars/user-profile-image.tsx";
import { NotificationCounter } from "#ui-kit/badges/notification-counter.tsx";
import classes from "./footer-items.module.css";
import { LobbyFooterButton } from "./lobby-footer-button.tsx";
import { LobbyFooterIcon } from "./lobby-footer-icon.tsx";

/**
 * Created at module level so that the component keeps its identity between renders; the bubble's
 * module is imported when the function is called.
 */
const LobbyProfileItemHighlight = lateBubble(
  async () => (await import("#chrome/highlights/bubbles/profile-highlights.tsx")).LobbyProfileItemHighlight,
);

/**
 * Always shown. The lobby can point a highlight at it, and it can carry two marks at once, a
 * counter and a connect bonus.
 */
export function PlayerProfileFooterButton() {
  // Counter, bonus and tap action come from one hook, so this button holds no rules of its own
  // about them.
  const { playerProfileCount, hasConnectBonus, handleAction } = useGetPlayerProfileItemDetails();
  const { avatarUrl, levelId } = useAppSelector(selectCurrentUser);
  return (
    <WithHighlight type="LOBBY_PROFILE_ITEM" highlightContentComponent={LobbyProfileItemHighlight}>
      <LobbyFooterButton mainTitle={t("popups.profile.title")} onAction={handleAction}>
        <LobbyFooterIcon styleCSS="player-profile">
          <UserProfileImage imageData={{ kind: "AvatarData", avatarUrl }} levelId={levelId} />
          <NotificationCounter count={playerProfileCount} />
          {hasConnectBonus && <BonusNotification styles={classes} />}
        </LobbyFooterIcon>
      </LobbyFooterButton>
    </WithHighlight>
  );
}

/**
 * Shown even with no unseen events; the count goes to NotificationCounter as it is, zero included.
 */
export function EventsFooterButton() {
  const dispatch = useAppDispatch();
  const unseenCount = useAppSelector(unseenEventsCount);
  return (
    <LobbyFooterButton
      mainTitle={t("overlays.events.title")}
      onAction={() => dispatch(UiActions.showOverlay("events"))}
    >
      <LobbyFooterIcon styleCSS="events">
        <NotificationCounter count={unseenCount} />
      </LobbyFooterIcon>
    </LobbyFooterButton>
  );
}

export function PartnerAppsFooterButton() {
  const dispatch = useAppDispatch();
  // The selector gives a boolean, not the list, so going from one partner app to two doesn't
  // render the button again, while going from none to one does.
  const hasPartnerApps = useAppSelector((state) => selectPartnerAppsEntities(state).length > 0);
  // The return has to come after the hooks, as React needs the same hooks in the same order on
  // each render.
  if (!hasPartnerApps) return null;
  return (
    <LobbyFooterButton
      mainTitle={t("lobby.footer.partnerApps")}
      onAction={() => dispatch(UiActions.showOverlay("partner-apps"))}
    >
      <LobbyFooterIcon styleCSS="partner-apps" />
    </LobbyFooterButton>
  );
}

/**
 * Unlike the league button, it has no condition for being shown: a missing avatar is left to
 * TeamAvatarImage. The tooltip position wraps the entire button, so a tooltip of that type belongs
 * to the button and not to the picture.
 */
export function TeamFooterButton() {
  const dispatch = useAppDispatch();
  // Avatar and tier come from the same "current" entry of the team league, read here and in
  // TeamLeagueFooterButton separately, so each button follows just its own field.
  const avatarUrl = useAppSelector((state) => state.get("teamLeague").get("current").teamAvatarUrl);
  return (
    <TooltipPosition type="LOBBY_TEAM_UNLOCKED">
      <LobbyFooterButton
        mainTitle={t("lobby.footer.yourTeam")}
        onAction={() => dispatch(showTeamOverlayFromLobby("team"))}
      >
        <LobbyFooterIcon styleCSS="team">
          <TeamAvatarImage avatarUrl={avatarUrl} borderStyle="border" />
        </LobbyFooterIcon>
      </LobbyFooterButton>
    </TooltipPosition>
  );
}

/**
 * Opens the same overlay as the team button, but with "league" in place of "team".
 */
export function TeamLeagueFooterButton() {
  const dispatch = useAppDispatch();
  const tierKey = useAppSelector((state) => state.get("teamLeague").get("current").tierKey);
  // Without a key the lookup is skipped and the empty value passed on.
  const tierName = tierKey && getTierName(tierKey);
  // Covers both cases, no tier key and a key for which no name is found, so TierBadge gets a real
  // name.
  if (!tierName) return null;
  // The "empty" icon style leaves the picture to the badge inside it.
  return (
    <LobbyFooterButton
      mainTitle={t("lobby.footer.teamLeague")}
      onAction={() => dispatch(showTeamOverlayFromLobby("league"))}
    >
      <LobbyFooterIcon styleCSS="empty">
        <div className={classes["team-league"]}>
          <TierBadge tierName={tierName} />
        </div>
      </LobbyFooterIcon>
    </LobbyFooterButton>
  );
}

/**
 * Shown only when the settings hold an address for the fan page.
 */
export function FanPageFooterButton() {
  const dispatch = useAppDispatch();
  // The address only decides whether the button appears; the tap dispatches openFacebookFanPage
  // without handing it over.
  const url = useAppSelector(selectFacebookUrl);
  if (!url) return null;
  return (
    <LobbyFooterButton
      mainTitle={t("lobby.footer.fanpage")}
      onAction={() => dispatch(HelpLinks.openFacebookFanPage())}
    >
      <LobbyFooterIcon styleCSS="facebook" />
    </LobbyFooterButton>
  );
}
