/*
 * Celebrates a completed tour with rays, a glow and a painted text for the player's language.
 * `Celebration` gets the duration and a callback that hides the overlay through the store.
 */
import { pictureUrl } from "#assets/pictures/picture-url.ts";
import { I18n } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { Celebration } from "#game/screens/celebrations/celebration.tsx";
import { UiActions } from "#overlays/ui-thunks.ts";
import classes from "./slot-tours-completed.module.css";

/**
 * Milliseconds.
 */
const DURATION_MS = 6000;

/** The last goal of the tour is reached. */
export default function SlotToursCompleted() {
  const dispatch = useAppDispatch();
  // The text is part of a picture, so the language goes into the picture's name instead of through
  // `t`.
  const language = I18n.getLocalizedImage("slotTourCompleted");
  return (
    <Celebration
      durationMs={DURATION_MS}
      onHide={() => dispatch(UiActions.hideOverlay("slot-tours-completed"))}
    >
      <div className={classes.rays}>
        <div />
      </div>
      <div className={classes.glow} />
      <div className={classes.image} />
      <div
        className={classes.text}
        style={{ backgroundImage: `url(${pictureUrl(`tour-win-text-${language}`)})` }}
      />
    </Celebration>
  );
}
