/*
 * Shows a team in an overlay of its own with a title bar. One component serves two overlay types,
 * and the type decides both how it closes and whether the team counts as an invitation further
 * down.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { Background } from "#ui-kit/frames/background.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { TitleBar } from "#ui-kit/title-bars/title-bar.tsx";
import { TeamUiThunks } from "../team-ui-thunks.ts";
import { TeamOverviewWrapper } from "./team-overview-wrapper.tsx";

/** A team that the player has met in a profile, or is invited to. */
export default function OtherTeam({
  teamId,
  overlayType,
  isInEnterTransition,
}: OverlayProps<"team" | "team-missions-invited">) {
  const dispatch = useAppDispatch();
  const isInvite = overlayType === "team-missions-invited";
  const close = () =>
    dispatch(isInvite ? TeamUiThunks.hideTeamInvited(teamId) : UiActions.hideOverlay("team", { teamId }));
  // During the enter transition a loader stands in, so the overview mounts only once the overlay
  // has arrived.
  return (
    <Background>
      <TitleBar currencyType="credits" onClose={close}>
        {t("team")}
      </TitleBar>
      {isInEnterTransition ? <LoaderContent /> : <TeamOverviewWrapper teamId={teamId} isInvite={isInvite} />}
    </Background>
  );
}
