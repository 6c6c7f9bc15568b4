/*
 * Offers the first suitable team that hasn't been refused yet. A tap dispatches the joining; if
 * that fails, the team's id is remembered here and the next render picks another team. When none
 * is left, the box draws nothing and has the outro hidden.
 */
import { useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { TeamAvatarAndLevel } from "#teams/identity/team-avatar-and-level.tsx";
import { TeamSelectors } from "#teams/team-selectors.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { MessageBox } from "#ui-kit/frames/message-box.tsx";
import { GameOutroBoxActions } from "../game-outro-box-thunks.ts";
import type { OutroBoxProps } from "./game-outro-box.tsx";
import classes from "./team-suggestion.module.css";
import { useHideWhenOver } from "./use-hide-when-over.ts";

/** Proposes a team to a player without one. Where that can't be joined after all, there may be another. */
export function TeamSuggestionBox({ gameId }: OutroBoxProps) {
  const dispatch = useAppDispatch();
  // Lives as long as the box does: a team that couldn't be joined may be proposed again when the
  // box is mounted anew.
  const [refusedIds, setRefusedIds] = useState<readonly number[]>([]);
  // With suitable teams 7 and 9, team 7 is shown first. After a failed attempt the refused ids are
  // [7], and find gives 9. After another they are [7, 9], and find gives undefined.
  const team = useAppSelector(TeamSelectors.suitable).find(({ id }) => !refusedIds.includes(id));
  const isLoading = useAppSelector(
    (state) => state.get("uiTeams").get("teamJoinOrSwitchStatus") === "LOADING",
  );
  // Stands above the early return, because hooks must not be skipped in a render.
  useHideWhenOver(!team, gameId);
  if (!team) return null;

  const join = async () => {
    const hasJoined = await dispatch(GameOutroBoxActions.joinTeamFromGameOutro(team.id, gameId));
    if (!hasJoined) setRefusedIds([...refusedIds, team.id]);
  };
  return (
    <MessageBox styles={classes} title={t("overlays.gameOutro.foundTeam.title")}>
      <div className={classes["team-container"]}>
        <div className={classes["team-avatar-container"]}>
          <div>
            <TeamAvatarAndLevel avatarUrl={team.avatarUrl} teamLevel={team.levelId} />
          </div>
        </div>
        <div>
          <h2>{team.name}</h2>
          <h4>
            {`${t("overlays.teamMissionsOverview.team.Members")}: ${team.currentMemberCount}/${team.maxMemberCount}`}
          </h4>
        </div>
      </div>
      <p>{t("overlays.teamSuggestion.description")}</p>
      {isLoading ? (
        <Button styleCSS="medium-loading" />
      ) : (
        <Button styleCSS="medium" onAction={join}>
          {t("overlays.teamMissionsNoMember.join.button.join")}
        </Button>
      )}
    </MessageBox>
  );
}
