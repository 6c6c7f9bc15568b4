/*
 * Offers the player teams to join, or a way on when there are none. The store decides between
 * three views: an invitation to create a team for free, a warning with a retry, or the scrolling
 * list. Each list element gets the team together with the ids of the friends who are in it.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { FriendsSelectors } from "#friends/friends-selectors.ts";
import { selectCurrentUserLevel } from "#profile/current-user-state.ts";
import { isLegendaryLevel } from "#profile/legendary-levels.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { Scroller } from "#ui-kit/scrolling/scroller.tsx";
import { WarningContent } from "#ui-kit/status/warning-content.tsx";
import { TeamSelectors } from "../team-selectors.ts";
import { TeamUiThunks } from "../team-ui-thunks.ts";
import { TeamOperations } from "../teams-thunks.ts";
import classes from "./suitable-teams.module.css";
import { TeamListElement } from "./team-list-element.tsx";

/** Teams of the player's level. */
export function SuitableTeams() {
  const dispatch = useAppDispatch();
  const teams = useAppSelector(TeamSelectors.suitable);
  // True only once the server has said that no team suits the player. A list that is empty for
  // another reason, such as a lost answer, leaves it false.
  const isNoneSuitable = useAppSelector(TeamSelectors.isCreatingForFree);
  // A team without an entry gives undefined friendIds, and TeamListElement then leaves out the row
  // of friends.
  const friendsByTeamId = useAppSelector(FriendsSelectors.friendsByTeamId);
  // Has to precede the check for an empty list, or a player whom no team suits could get the error
  // with its retry instead of the offer.
  if (isNoneSuitable) return <NoMatch />;
  if (teams.length === 0) {
    return (
      <WarningContent
        messageKey="popups.unexpectedError.description"
        buttonTextKey="warning.retry"
        onAction={() => dispatch(TeamOperations.fetchSuitableTeams(true))}
      />
    );
  }
  return (
    <Scroller styleCSS="scroller-with-extra-top-bar">
      <div className={classes["content-container"]}>
        <p className={classes.title}>{t("overlays.teamMissionsNoMember.join.teams.title")}</p>
        {teams.map((team) => (
          <TeamListElement
            key={team.id}
            team={team}
            friendIds={friendsByTeamId
              .get(team.id)
              ?.map(({ userId }) => userId)
              .toArray()}
          />
        ))}
      </div>
    </Scroller>
  );
}

/** Whom no team suits may create one for free. */
function NoMatch() {
  const dispatch = useAppDispatch();
  // Changes only the style of the text; the offer and the button are the same for everyone.
  const isLegendary = isLegendaryLevel(useAppSelector(selectCurrentUserLevel));
  return (
    <div className={classes["no-match"]}>
      <div className={classes.box}>
        <h1>{t("overlays.teamMissionsNoMember.join.noMatch.title")}</h1>
        <p className={classes[isLegendary ? "info-legendary" : "info"]}>
          {t("overlays.teamMissionsNoMember.join.noMatch.text")}
        </p>
      </div>
      <p className={classes["create-team-text"]}>{t("overlays.teamMissionsNoMember.join.create.for.free")}</p>
      <Button
        styleCSS="medium"
        onAction={() => dispatch(TeamUiThunks.changeNavigationTab({ target: "noMember", tab: "create" }))}
      >
        {t("general.continue")}
      </Button>
    </div>
  );
}
