/*
 * Shows at most one obstacle to creating a team, with a button that helps to remove it. Too few
 * credits come first and lead to the shop, even if the player is in a game as well. Otherwise a
 * running game is named, with a button that hides the form and leaves the game.
 */
import type { ReactNode } from "react";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch } from "#core/store/hooks.ts";
import { ShopOverlayActions } from "#shop/shop-overlay-thunks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { WarningWithInfo } from "#ui-kit/status/warning-with-info.tsx";
import { TeamUiThunks } from "../team-ui-thunks.ts";
import classes from "./team-form.module.css";

type CreateTeamWarningProps = {
  /** Of the game that the player is in. */
  gameTitle?: string;
  /**
   * Decided by the caller, which holds it back while a team is being created.
   */
  hasNotEnoughCredits: boolean;
};

/** Why no team can be created now, and what the player can do about it. */
export function CreateTeamWarning({ gameTitle, hasNotEnoughCredits }: CreateTeamWarningProps) {
  const dispatch = useAppDispatch();
  if (hasNotEnoughCredits) {
    return (
      <div className={classes.warning}>
        <Reason>{t("overlays.teamMissionsNoMember.create.not.enough.credits")}</Reason>
        <Button onAction={() => dispatch(ShopOverlayActions.openFromOverlay("new-shop-level"))}>
          {t("popups.tooLittleMoney.shop")}
        </Button>
      </div>
    );
  }
  // No title means no game, so nothing stands in the way. The check is for `undefined` alone: an
  // empty title would still bring the warning.
  if (gameTitle === undefined) return null;
  return (
    <div className={classes.warning}>
      <h2>
        <Markup text="overlays.teamMissionsNoMember.create.leaveGame" />
      </h2>
      <Reason>{t("overlays.teamMissionsNoMember.create.leaveGame.info", { slotname: gameTitle })}</Reason>
      <Button onAction={() => dispatch(TeamUiThunks.hideCreateTeamAndLeaveGame())}>
        {t("overlays.teamMissionsNoMember.create.leaveGame.button")}
      </Button>
    </div>
  );
}

const Reason = ({ children }: { children: ReactNode }) => (
  <div className={classes["warning-info"]}>
    <WarningWithInfo message={children} />
  </div>
);
