/*
 * Shows a general error with a button that fetches both the team and its members again. The hashed
 * id kept with the failed team in the store goes along with both requests, and is undefined if the
 * store has no entry for it.
 */
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { WarningContent } from "#ui-kit/status/warning-content.tsx";
import { selectTeamsState } from "../teams-state.ts";
import { TeamOperations } from "../teams-thunks.ts";

/** The team, or its members, could not be fetched. */
export function MissingTeam({ teamId }: { teamId: number }) {
  const dispatch = useAppDispatch();
  const hashedTeamId = useAppSelector((state) => selectTeamsState(state).missing.get(teamId));
  const retry = () => {
    dispatch(TeamOperations.fetch(teamId, hashedTeamId));
    dispatch(TeamOperations.fetchMembers(teamId, hashedTeamId));
  };
  return (
    <WarningContent
      messageKey="popups.unexpectedError.description"
      buttonTextKey="warning.retry"
      onAction={retry}
    />
  );
}
