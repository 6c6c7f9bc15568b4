/*
 * Tells a player which level opens the tours and previews them in three pictures with captions.
 * The level comes from the settings, and both the close button and the OK button hide the overlay.
 * It does not check the player's level itself.
 */
import { t } from "#core/i18n/i18n.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import classes from "./slot-tours-locked.module.css";

/** What waits for players of a higher level, and of which. */
export default function SlotToursLocked() {
  const dispatch = useAppDispatch();
  // The same setting that `isFeatureLocked` compares with the player's level, so the number shown
  // and the lock agree.
  const { minimumUserLevel } = useAppSelector(selectSettings).slotTour;
  // The name must be that of this overlay, as it tells the store which one to hide.
  const hide = () => dispatch(UiActions.hideOverlay("slot-tours-locked"));
  // The OK button also answers to the space bar, the close button has no key of its own here.
  return (
    <Background styleCSS="slot-tour-hub">
      <CloseButton styleCSS="overlay" shouldUseSimpleButton onAction={hide} />
      <VerticallyCenteredBox>
        <div className={classes.content}>
          <h1>{t("overlays.slotTours.hub.title")}</h1>
          <p>{t("overlays.slotbattle.slot.benefit.levellocked", { level: minimumUserLevel })}</p>
          <div className={classes["locked-tutorial"]}>
            <div>
              <div className={classes["tickets-and-lines"]} />
              {t("overlays.slotTours.tutorial.page2.headline")}
            </div>
            <div>
              <div className={classes.tours} />
              {t("overlays.slotTours.tutorial.locked.headline")}
            </div>
            <div>
              <div className={classes.bonus} />
              {t("overlays.slotTours.tutorial.locked.bonus")}
            </div>
          </div>
          <Button styleCSS="medium" alternateKey="SPACEBAR" onAction={hide}>
            {t("common.ok")}
          </Button>
        </div>
      </VerticallyCenteredBox>
    </Background>
  );
}
