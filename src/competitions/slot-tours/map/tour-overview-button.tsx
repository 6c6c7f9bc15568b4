/*
 * Opens the hub of tours from the map. It only shows another overlay and hides none, and the
 * sidebar leaves the button out once a bonus waits.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import classes from "./tour-overview-button.module.css";

/** To the other tours. The map stays open below them. */
export function TourOverviewButton() {
  const dispatch = useAppDispatch();
  return (
    <div className={classes.button}>
      <TouchClick
        nodeName="div"
        sound="button"
        onAction={() => dispatch(UiActions.showOverlay("slot-tours-hub"))}
      >
        {t("overlays.slotTours.map.button.back")}
      </TouchClick>
    </div>
  );
}
