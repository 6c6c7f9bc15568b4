/*
 * Tells the player about having been sent away and offers one button that closes the popup. The
 * team's name is optional, since handleUserKick takes it from local storage, where it may be
 * absent.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { PopupTemplate } from "#ui-kit/popups/popup-template.tsx";

/** The player was sent away from the team. */
export default function TeamMissionKickedInformationPopup({
  teamName: teamname,
}: PopupProps<"team-mission-kicked-information">) {
  const dispatch = useAppDispatch();
  // A missing or empty name selects the text without a name, so no gap appears in the sentence.
  return (
    <PopupTemplate
      titleKey="error.title"
      message={teamname ? t("popup.player.kicked", { teamname }) : t("popup.player.kicked.noName")}
      buttonTextKey="common.ok"
      onAction={() =>
        dispatch(UiActions.hidePopup("team-mission-kicked-information", { teamName: teamname }))
      }
    />
  );
}
