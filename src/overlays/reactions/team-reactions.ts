/** Teams, slot tours and spin-offs. */
import { slotToursCurrentFetchReceive } from "#competitions/slot-tours/slot-tours-actions.ts";
import { spinOffNotifyRetired, spinOffReset } from "#competitions/spin-off/spin-off-actions.ts";
import { currentUserReceive } from "#profile/current-user-actions.ts";
import { teamMissionActions } from "#teams/missions/team-mission-actions.ts";
import {
  kickMemberCoolDownError,
  teamChangeSuccess,
  teamCreateSuccess,
  teamLeaveSuccess,
  teamUpdateSuccess,
  teamUserKicked,
  userTeamUnknownError,
} from "#teams/teams-actions.ts";
import {
  dropPopups,
  hideNewestOverlay,
  hideOverlay,
  hidePopup,
  showOverlay,
  showPopup,
} from "../ui-stacks.ts";
import type { Reactions } from "./reactions.ts";

/**
 * closeOwnTeam stands further down as a constant. That works because the handlers read it only
 * when an action arrives.
 */
export const reactToTeams: Reactions = (on) => {
  // They mean nothing to a player without a team. A login may be the first to tell that there is none any more.
  on([teamLeaveSuccess, teamUserKicked, userTeamUnknownError], () => closeOwnTeam);
  // A user with a teamId, such as 3, changes nothing; a missing or empty one closes the same
  // screens as leaving the team.
  on(currentUserReceive, (_, { user }) => (user.teamId ? [] : closeOwnTeam));
  on(kickMemberCoolDownError, (_, { secondsRemaining }) => [
    showPopup("team-kick-cooldown", { secondsRemaining }),
  ]);
  on(teamMissionActions.fetchNext, () => [hideOverlay("team-mission-completed")]);
  on(teamUpdateSuccess, () => [hideOverlay("edit-team")]);
  // The new "team-missions-joined" has to be shown last: closeOwnTeam hides an overlay of that
  // very type, left from the old team, and would take the new one with it.
  on(teamChangeSuccess, (_, { team: { id: teamId } }) => [
    ...closeOwnTeam,
    hideOverlay("team-missions-invited", { teamId }),
    hideOverlay("team-missions-no-member"),
    hideOverlay("team", { teamId }),
    showOverlay("team-missions-joined", { teamId }),
  ]);
  on(teamCreateSuccess, () => [hideOverlay("team-missions-no-member"), showOverlay("team-missions-created")]);
  // Whoever is on a tour can't begin another one.
  on(slotToursCurrentFetchReceive, () => [
    dropPopups(["confirm-special-slot-tour-start", "confirm-standard-slot-tour-start"]),
  ]);
  on([spinOffNotifyRetired, spinOffReset], () => [hideOverlay("spin-off")]);
};

/**
 * Built once for all the actions that use it, so it knows no payload. "team-missions-joined" is
 * shown with a teamId, and is therefore closed through hideNewestOverlay, which asks for none.
 */
const closeOwnTeam = [
  hidePopup("team-invite"),
  hidePopup("team-level"),
  hideOverlay("team-overview-tabs"),
  hideOverlay("edit-team"),
  hideOverlay("team-level-up"),
  hideOverlay("team-mission-completed"),
  hideNewestOverlay("team-missions-joined"),
  hideOverlay("team-missions-created"),
];
