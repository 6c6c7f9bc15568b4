import { useAppSelector } from "#core/store/hooks.ts";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { selectTeamById, selectTeamsState } from "../teams-state.ts";
import { MissingTeam } from "./missing-team.tsx";
import { TeamOverview } from "./team-overview.tsx";

export type TeamView = {
  teamId: number;
  /** The player has followed an invitation to the team. */
  isInvite?: boolean;
  /** Leads back to the suggested teams. */
  shouldShowBackButton?: boolean;
};

/** All that is to know of a team, as soon as it is there. */
export function TeamOverviewWrapper(view: TeamView) {
  const team = useAppSelector(selectTeamById(view.teamId));
  const isMissing = useAppSelector((state) => selectTeamsState(state).missing.has(view.teamId));
  if (team) return <TeamOverview team={team} {...view} />;
  return isMissing ? <MissingTeam teamId={view.teamId} /> : <LoaderContent />;
}
