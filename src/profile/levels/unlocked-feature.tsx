/*
 * Draws the screen that tells of a newly opened part of the app, shared by the features that a
 * level can unlock. The type selects the texts and the CSS class of the picture, and the callbacks
 * come from the caller. It keeps no state and dispatches nothing.
 */
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { ButtonBar } from "#ui-kit/controls/button-bar.tsx";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { AnimatedRays } from "#ui-kit/effects/animated-rays.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import classes from "./unlocked-feature.module.css";

/**
 * The keys are also the allowed types, so an entry added here widens the prop by itself. It needs
 * a class of the same name in the stylesheet for its picture.
 */
const texts = {
  "team-missions": {
    headline: "overlay.levelUp.teams.unlocked",
    description: "overlay.levelUp.teams.unlocked.description",
  },
  "slot-tours": {
    headline: "overlays.slotTours.unlocked.headline",
    description: "overlays.slotTours.unlocked.description",
  },
} as const;

type UnlockedFeatureProps = {
  type: keyof typeof texts;
  /** Leads into the feature. */
  onAction: () => void;
  /**
   * Called by the close button alone. The main button does not call it, so the action has to hide
   * the screen too.
   */
  onClose: () => void;
};

/** The player's level has opened a part of the app. */
export const UnlockedFeature = ({ type, onAction, onClose }: UnlockedFeatureProps) => (
  <Background styleCSS="level-up">
    <CloseButton styleCSS="overlay" shouldUseSimpleButton onAction={onClose} />
    <VerticallyCenteredBox>
      <div className={classes.content}>
        <div className={classes.rays}>
          <AnimatedRays styleCSS="blue" />
        </div>
        <div className={classes[type]} />
        <h1 className={classes.headline}>{t(texts[type].headline)}</h1>
        <p className={classes.description}>
          <Markup text={texts[type].description} />
        </p>
        <ButtonBar label={t("common.letsgo")} alternateKey="SPACEBAR" onAction={onAction} />
      </div>
    </VerticallyCenteredBox>
  </Background>
);
