/*
 * Shows the ladder with its description and the way back to the own division, and sees to its
 * data. Loaded is given the load function for the first display, and an effect calls the same
 * function when the next season starts. The tier names in the store are the sign that the data has
 * arrived. Ladder reads them from the store itself and needs no props, so it can also stand
 * without this frame.
 */
import { useEffect, useEffectEvent } from "react";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { Loaded } from "#ui-kit/loading/loaded.tsx";
import { TeamUiThunks } from "../../team-ui-thunks.ts";
import { TeamLeagueSelectors } from "../team-league-selectors.ts";
import { selectCurrentLeague } from "../team-league-state.ts";
import { TeamLeagueThunks } from "../team-league-thunks.ts";
import { LadderDescription } from "./ladder-description.tsx";
import classes from "./ladder-overview.module.css";
import { LadderTier } from "./ladder-tier.tsx";

/** The whole league: its tiers rise like stairs. */
export function LadderOverview() {
  const dispatch = useAppDispatch();
  const tierNames = useAppSelector(TeamLeagueSelectors.tierNames);
  const hasNextSeasonStarted = useAppSelector(TeamLeagueSelectors.hasNextSeasonStarted);
  // Season and tiers are requested side by side. The joint promise resolves when both are done and
  // rejects as soon as one of them does.
  const load = () =>
    Promise.all([
      dispatch(TeamLeagueThunks.fetchCurrentSeason()),
      dispatch(TeamLeagueThunks.fetchLeagueTiers()),
    ]);
  const isKnown = tierNames.length > 0;
  // An effect event sees the latest isKnown and load without being a dependency. If load were
  // listed as one, the effect would run after each render, because load is a new function every
  // time.
  const reload = useEffectEvent(() => {
    // As long as no tiers are known, loading is left to Loaded, so the effect doesn't request the
    // same data beside it.
    if (isKnown) load();
  });
  // This also runs on mount, so a season that has started by then leads to a fetch at once if the
  // tiers are already in the store. Loaded gets asksAnew as false in that same state.
  useEffect(() => {
    // The teams have moved, or the league begins at last.
    if (hasNextSeasonStarted) reload();
  }, [hasNextSeasonStarted]);
  return (
    <div className={classes.ground}>
      <Loaded isKnown={isKnown} load={load} asksAnew={!hasNextSeasonStarted}>
        <Ladder />
      </Loaded>
      <div className={classes.description}>
        <BackToDivision />
        {tierNames.length > 0 && <LadderDescription />}
      </div>
    </div>
  );
}

export const Ladder = () => (
  <>
    <div className={classes.ladder}>
      <div className={classes.tiers}>
        {useAppSelector(TeamLeagueSelectors.tierNames).map((tierName) => (
          <LadderTier key={tierName} tierName={tierName} />
        ))}
      </div>
    </div>
    <div className={classes.decoration} />
  </>
);

/** For a player whose team plays in one. */
function BackToDivision() {
  const dispatch = useAppDispatch();
  // Gives the tier key, or something falsy if the team or the tier is missing. Only its truthiness
  // counts.
  const isPlaying = useAppSelector(
    (state) => selectCurrentUserTeamId(state) && selectCurrentLeague(state).tierKey,
  );
  if (!isPlaying) return null;
  return (
    <TouchClick
      styleCSS="round-smaller-back"
      onAction={() => dispatch(TeamUiThunks.changeNavigationTab({ target: "member", tab: "league" }))}
    />
  );
}
