/*
 * Holds the screen for players without a team and switches between its three tabs. The active tab
 * lives in the store, so the tab bar and the end of the tutorial both change it through the same
 * function. A loader takes the place of the bar and the content while the screen slides in, or
 * while the join tab waits for its teams.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { Background } from "#ui-kit/frames/background.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { TitleBar } from "#ui-kit/title-bars/title-bar.tsx";
import { CreateTeam } from "../create/create-team.tsx";
import { TeamOverviewWrapper } from "../overview/team-overview-wrapper.tsx";
import type { TeamTabs } from "../team-records.ts";
import { TeamSelectors } from "../team-selectors.ts";
import { TeamUiThunks } from "../team-ui-thunks.ts";
import { selectTeamsState } from "../teams-state.ts";
import { TeamTutorial } from "../tutorial/team-tutorial.tsx";
import { NoMemberTabBar } from "./no-member-tab-bar.tsx";
import { SuitableTeams } from "./suitable-teams.tsx";
import classes from "./team-missions-no-member.module.css";

type Tab = TeamTabs["noMember"];

/** The ways to a team: join one, create one, or learn first what it is good for. */
export default function TeamMissionsNoMember({
  isInEnterTransition,
}: OverlayProps<"team-missions-no-member">) {
  const dispatch = useAppDispatch();
  const tab = useAppSelector((state) => state.get("uiTeams").get("navigationTab").noMember);
  // Matters on the join tab only; creating a team and the tutorial don't wait for the list.
  const isWaiting = useAppSelector(
    (state) => selectTeamsState(state).suitableInitializationStatus === "INITIALIZING",
  );
  // What was typed there would be gone.
  const choose = (next: Tab) => {
    if (next === "create" && tab === "create") return;
    // Only create is held back when it is active already. A second tap on join or tutorial is
    // dispatched again.
    dispatch(TeamUiThunks.changeNavigationTab({ target: "noMember", tab: next }));
  };
  return (
    <Background styleCSS={tab === "tutorial" ? "league-funfair" : "green"}>
      <TitleBar
        currencyType="credits"
        onClose={() => dispatch(TeamUiThunks.hideTeamMissionsNoMemberOverlay())}
      >
        {t("team")}
      </TitleBar>
      {isInEnterTransition || (tab === "join" && isWaiting) ? (
        <LoaderContent />
      ) : (
        <>
          <NoMemberTabBar activeTab={tab} onTabClick={choose} />
          {tab === "join" && <Join />}
          {tab === "create" && <CreateTeam />}
          {tab === "tutorial" && <Tutorial onDone={choose} />}
        </>
      )}
    </Background>
  );
}

/**
 * An id in the store opens that team's overview in place of the list, within the same tab. Once
 * the id is gone, the list is back.
 */
function Join() {
  const teamId = useAppSelector((state) => state.get("uiTeams").get("showTeamDetailsId"));
  return teamId ? <TeamOverviewWrapper teamId={teamId} shouldShowBackButton /> : <SuitableTeams />;
}

function Tutorial({ onDone }: { onDone: (tab: Tab) => void }) {
  // Decides where the end of the tutorial leads: to the list if there is a team to suggest,
  // otherwise to the form for a new one.
  const isTeamFound = useAppSelector(TeamSelectors.hasSuitableTeamSuggestion);
  return (
    <div className={classes.tutorial}>
      <TeamTutorial onClose={() => onDone(isTeamFound ? "join" : "create")} />
    </div>
  );
}
