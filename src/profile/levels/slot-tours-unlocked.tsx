/*
 * Fills the shared screen for unlocked features with the slot tours: going in opens their overlay
 * and then hides this one, while closing only hides it.
 */
import { SlotTourUiThunks } from "#competitions/slot-tours/slot-tours-ui-thunks.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { UnlockedFeature } from "./unlocked-feature.tsx";

export default function SlotToursUnlocked() {
  const dispatch = useAppDispatch();
  const hide = () => dispatch(UiActions.hideOverlay("slot-tours-unlocked"));
  return (
    <UnlockedFeature
      type="slot-tours"
      onAction={() => {
        dispatch(SlotTourUiThunks.openSlotToursOverlay());
        hide();
      }}
      onClose={hide}
    />
  );
}
