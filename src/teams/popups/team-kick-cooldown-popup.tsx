/*
 * Tells a co-admin how many hours are left before the next member can be sent away, and how long
 * the whole wait is. The remaining time comes with the popup, the full period from the settings.
 */
import { selectSettings } from "#core/settings/settings-state.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { SECONDS_PER_HOUR } from "#core/time/time-constants.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { PopupTemplate } from "#ui-kit/popups/popup-template.tsx";

/** A co-admin has sent somebody away not long ago. */
export default function TeamKickCooldownPopup({ secondsRemaining }: PopupProps<"team-kick-cooldown">) {
  const dispatch = useAppDispatch();
  const period = useAppSelector((state) => selectSettings(state).teamMissions.coadminKickCooldownPeriod);
  // Rounded up, so a started hour counts in full: 5000 seconds give 2 hours, and 0 appears only
  // when no time is left.
  const hours = Math.ceil(secondsRemaining / SECONDS_PER_HOUR);
  // Never below the remaining hours. A period of 86400 seconds gives 24, while a missing one
  // counts as 0 and falls back to the hours left, 2 in the example above.
  const maxhours = Math.max(hours, Math.round((period ?? 0) / SECONDS_PER_HOUR));
  return (
    <PopupTemplate
      titleKey="error.title"
      messageKey="popup.coadmin.wait.kickout"
      translationReplacementKeys={{ maxhours, hours }}
      buttonTextKey="common.ok"
      onAction={() => dispatch(UiActions.hidePopup("team-kick-cooldown", { secondsRemaining }))}
    />
  );
}
