/*
 * Chooses what the league tab shows from the state of the season: the ladder, the running division
 * or the season's end. Loaded gets a thunk to fetch what is lacking.
 */
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { Loaded } from "#ui-kit/loading/loaded.tsx";
import { CurrentDivision } from "./division/current-division.tsx";
import { LadderOverview } from "./ladder/ladder-overview.tsx";
import { LeagueSeasonEnd } from "./season-end/league-season-end.tsx";
import { selectCurrentLeague, selectLeagueDivision } from "./team-league-state.ts";
import { TeamLeagueThunks } from "./team-league-thunks.ts";

/** The season of the player's team: as it goes on, and how it ended. A team that plays no league sees the whole ladder. */
export function LeagueTab() {
  const dispatch = useAppDispatch();
  const { isKnown, tierKey, divisionId, season, seasonResult } = useAppSelector(selectCurrentLeague);
  const division = useAppSelector(selectLeagueDivision(divisionId));
  // Before the server has answered, a missing tierKey proves nothing, so the ladder has to wait
  // for isKnown.
  if (isKnown && !tierKey) return <LadderOverview />;

  // A finished season also needs its result, recognised by currentTierKey; otherwise having a
  // state is enough.
  const isSeasonKnown = season.state === "finished" ? seasonResult.currentTierKey : season.state;
  return (
    <Loaded
      isKnown={division !== undefined && Boolean(isSeasonKnown)}
      load={() => dispatch(TeamLeagueThunks.awaitUpdate())}
    >
      {division && season.state === "active" && <CurrentDivision division={division} />}
      {division && season.state !== "active" && <LeagueSeasonEnd division={division} />}
    </Loaded>
  );
}
