/** The stops of the tour to the bundles of the high rollers. */
import { t } from "#core/i18n/i18n.ts";
import type { PlainTextKey } from "#core/i18n/text-keys.ts";
import type { HighlightData } from "../highlights-records.ts";
import { DirectionArrow } from "./direction-arrow.tsx";
import { HighlightText } from "./highlight-text.tsx";
import classes from "./highroller-highlights.module.css";

/**
 * Translates the keys in the order given. Each text key also serves as the React key, so one call
 * must not name the same text twice.
 */
const paragraphs = (...keys: PlainTextKey[]) => keys.map((key) => <p key={key}>{t(key)}</p>);

/**
 * Without isEstablishedUser in the data the words for new players appear. Established ones get
 * four paragraphs instead of two; the second is the text that new players read only at
 * HighrollerWelcomeBundleHighlight.
 */
export const HighrollerLobbyFilterHighlight = ({ isEstablishedUser }: HighlightData) => (
  <DirectionArrow styles={classes} styleCSS="lobby-filter">
    {isEstablishedUser ? (
      <HighlightText headerKey="overlays.highrollerRooms.onboardingScreen1.established.header">
        {paragraphs(
          "overlays.highrollerRooms.onboardingScreen1.newPlayers.body",
          "overlays.highrollerRooms.onboardingScreen2.newPlayers.body",
          "overlays.highrollerRooms.onboardingScreen1.establishedPlayers.body2",
          "overlays.highrollerRooms.onboardingScreen1.newPlayers.cta",
        )}
      </HighlightText>
    ) : (
      <HighlightText headerKey="overlays.highrollerRooms.onboardingScreen1.newPlayers.header">
        {paragraphs(
          "overlays.highrollerRooms.onboardingScreen1.newPlayers.body",
          "overlays.highrollerRooms.onboardingScreen1.newPlayers.cta",
        )}
      </HighlightText>
    )}
  </DirectionArrow>
);

/**
 * Takes no data, since everybody gets the same heading, and passes no paragraphs.
 */
export const HighrollerBundleSlotHighlight = () => (
  <DirectionArrow styles={classes} styleCSS="bundle-slot">
    <HighlightText headerKey="overlays.highrollerRooms.onboardingScreen4.newPlayers.header" />
  </DirectionArrow>
);

/**
 * Here the words are the same for everybody and only the look depends on isEstablishedUser, so
 * both class names must exist in the style sheet.
 */
export const HighrollerBundleSlotLevelHighlight = ({ isEstablishedUser }: HighlightData) => (
  <DirectionArrow
    styles={classes}
    styleCSS={isEstablishedUser ? "bundle-slot-level-established" : "bundle-slot-level"}
  >
    <HighlightText headerKey="overlays.highrollerRooms.levelChoice.allPlayers.header">
      {paragraphs("overlays.highrollerRooms.levelChoice.allPlayers.body")}
    </HighlightText>
  </DirectionArrow>
);

/**
 * The heading is shared; below it established users read one paragraph and all others two. A
 * missing flag counts as not established.
 */
export const UnlockBundleButtonHighlight = ({ isEstablishedUser }: HighlightData) => (
  <DirectionArrow styles={classes} styleCSS="unlock-bundle-button">
    <HighlightText headerKey="common.unlock">
      {isEstablishedUser
        ? paragraphs("overlays.highrollerRooms.onboardingScreen3.establishedPlayers.body")
        : paragraphs(
            "overlays.highrollerRooms.onboardingScreen3.newPlayers.body1",
            "overlays.highrollerRooms.onboardingScreen3.newPlayers.body2",
          )}
    </HighlightText>
  </DirectionArrow>
);

/**
 * Heading and body both differ. The branch for established users takes the plural texts and has no
 * closing call to action, while new players get a body and then the call.
 */
export const HighrollerWelcomeBundleHighlight = ({ isEstablishedUser }: HighlightData) => (
  <DirectionArrow styles={classes} styleCSS="welcome-bundle">
    {isEstablishedUser ? (
      <HighlightText headerKey="overlays.highrollerRooms.onboardingScreen2.establishedPlayers.header.plural">
        {paragraphs("overlays.highrollerRooms.onboardingScreen2.establishedPlayers.body.plural")}
      </HighlightText>
    ) : (
      <HighlightText headerKey="overlays.highrollerRooms.onboardingScreen2.newPlayers.header">
        {paragraphs(
          "overlays.highrollerRooms.onboardingScreen2.newPlayers.body",
          "overlays.highrollerRooms.onboardingScreen2.newPlayers.cta",
        )}
      </HighlightText>
    )}
  </DirectionArrow>
);
