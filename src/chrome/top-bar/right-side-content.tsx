/*
 * Lines up the player's progress, the highroller switch, the slot tours and the settings icon. A
 * feature flag from the store decides whether the switch is there, and taps on the last two are
 * dispatched as thunks that open their overlays.
 */
import { SlotTourUiThunks } from "#competitions/slot-tours/slot-tours-ui-thunks.ts";
import { QuilloraSlotToursWithTickets } from "#competitions/slot-tours/slot-tours-with-tickets.tsx";
import { isHighrollerLevelsFeatureEnabled } from "#core/settings/feature-flags-state.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { Xp } from "#ui-kit/balance/xp.tsx";
import { HighrollerModeSwitch } from "#vip/highroller/highroller-mode-switch.tsx";
import { BarIcon } from "./bar-icon.tsx";
import classes from "./right-side-content.module.css";

/** From the deals to the edge of the screen: the player's progress, and the settings. */
export function RightSideContent() {
  const dispatch = useAppDispatch();
  // While the flag is off the switch isn't mounted at all, so none of its hooks or effects run.
  const hasHighrollerLevels = useAppSelector(isHighrollerLevelsFeatureEnabled);
  return (
    <>
      <div className={classes.xp}>
        <Xp />
      </div>
      {hasHighrollerLevels && <HighrollerModeSwitch />}
      <QuilloraSlotToursWithTickets onAction={() => dispatch(SlotTourUiThunks.openSlotToursOverlay())} />
      <BarIcon styleCSS="settings" onAction={() => dispatch(UiActions.showOverlay("preferences"))} />
    </>
  );
}
