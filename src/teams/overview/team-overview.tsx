/*
 * Lays out one team's page in a single scroller: details on top, then the message and the members.
 * Whether the team is the player's own decides between the join row and the message, and the admin
 * role adds editing rights on top of that. The scroller's ref stays here, while the message below
 * receives a callback to move it.
 */
import { useCallback, useRef } from "react";
import { useAppSelector } from "#core/store/hooks.ts";
import { selectHasTabletLayout } from "#core/system/system-state.ts";
import { selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import { BackgroundSplitter } from "#ui-kit/frames/background-splitter.tsx";
import { BackgroundWithDividingLine } from "#ui-kit/frames/background-with-dividing-line.tsx";
import { Scroller } from "#ui-kit/scrolling/scroller.tsx";
import type { TeamRecord } from "../team-records.ts";
import { TeamSelectors } from "../team-selectors.ts";
import { TeamDescription } from "./details/team-description.tsx";
import { TeamDetails } from "./details/team-details.tsx";
import { JoinRow } from "./join-row.tsx";
import { TeamMembers } from "./members/team-members.tsx";
import classes from "./team-overview.module.css";
import type { TeamView } from "./team-overview-wrapper.tsx";

/** Below the head of the screen, so that the admin sees the message while typing. */
const MESSAGE_TOP = { phone: 106, tablet: 210 };

/** The team with its members. Strangers see how to join, members what the admin has to say. */
export function TeamOverview({ team, isInvite, shouldShowBackButton }: TeamView & { team: TeamRecord }) {
  const scroller = useRef<HTMLDivElement>(null);
  // Picked anew when the layout changes, which also renews the callback below.
  const messageTop = MESSAGE_TOP[useAppSelector(selectHasTabletLayout) ? "tablet" : "phone"];
  const isOwnTeam = useAppSelector(selectCurrentUserTeamId) === team.id;
  // The role does not depend on the team shown here. Without the second condition, an admin who
  // looks at another team would get the admin's controls there.
  const isUserAdmin = useAppSelector(TeamSelectors.userRole) === "admin" && isOwnTeam;
  // Editing scrolls the message up to its offset, 106 on a phone, and the end of editing scrolls
  // back to 0. The callback keeps its identity until the offset changes, so effects that depend on
  // it do not run on each render.
  const scrollTop = useCallback(
    (isEditing: boolean) => scroller.current?.scrollTo({ top: isEditing ? messageTop : 0 }),
    [messageTop],
  );
  // An empty message is left out for plain members, but an admin still gets the block, with "" to
  // start from. The key on the member list remounts it for another team, so no local state is
  // carried over.
  return (
    <Scroller
      ref={scroller}
      styleCSS={!isOwnTeam && shouldShowBackButton ? "scroller-with-extra-top-bar" : "scroller"}
    >
      <BackgroundSplitter>
        <div className={classes["content-container"]}>
          <TeamDetails team={team} isUserAdmin={isUserAdmin} />
          {!isOwnTeam && (
            <JoinRow team={team} isInvite={isInvite} shouldShowBackButton={shouldShowBackButton} />
          )}
        </div>
        <BackgroundWithDividingLine styleCSS="general-bg">
          <div className={classes["content-container"]}>
            {isOwnTeam && (team.description || isUserAdmin) && (
              <TeamDescription
                description={team.description ?? ""}
                isUserAdmin={isUserAdmin}
                scrollTop={scrollTop}
              />
            )}
            <TeamMembers
              key={team.id}
              team={team}
              isOwnTeam={isOwnTeam}
              renderDelayedType="TEAM_MEMBERS_LIST"
            />
          </div>
        </BackgroundWithDividingLine>
      </BackgroundSplitter>
    </Scroller>
  );
}
