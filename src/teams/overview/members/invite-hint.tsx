/*
 * Tells the members of a team how many places are empty and offers a button that opens the
 * invitation popup. One place has a sentence of its own, and other numbers are filled into a
 * common text, so the caller should draw this only when places remain.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { TeamUiThunks } from "../../team-ui-thunks.ts";
import classes from "./invite-hint.module.css";

/** There is room for more: a tap gives the link that brings them in. */
export function InviteHint({ remainingSlots }: { remainingSlots: number }) {
  const dispatch = useAppDispatch();
  return (
    <div className={classes.hint}>
      <span className={classes.text}>
        {remainingSlots === 1
          ? t("overlays.teamMissionsOverview.team.oneEmptySpot.invite")
          : t("overlays.teamMissionsOverview.team.emptySpots.invite", { number: remainingSlots })}
      </span>
      <TouchClick
        styleCSS="round-email-invite"
        onAction={() => dispatch(TeamUiThunks.openTeamInvitePopup())}
      />
    </div>
  );
}
