/** The stops of the tour to the player's own profile. */
import { DirectionArrow } from "./direction-arrow.tsx";
import { HighlightText } from "./highlight-text.tsx";
import classes from "./profile-highlights.module.css";

/**
 * A heading alone. It opens the tour on the lobby itself, so closing a profile overlay while it is
 * current drops nothing.
 */
export const LobbyProfileItemHighlight = () => (
  <DirectionArrow styles={classes} styleCSS="lobby-profile-item">
    <HighlightText headerKey="lobby.tooltip.profile" />
  </DirectionArrow>
);

/**
 * Dropped from the queue together with the avatars stop if the player-profile overlay is hidden
 * while either is current.
 */
export const EditUsernameButtonHighlight = () => (
  <DirectionArrow styles={classes} styleCSS="edit-username-button">
    <HighlightText headerKey="overlay.profile.tooltip.chooseNickname" />
  </DirectionArrow>
);

/**
 * Takes no data, like the other two stops here.
 */
export const PlayerProfileAvatarsTabHighlight = () => (
  <DirectionArrow styles={classes} styleCSS="player-profile-avatars-tab">
    <HighlightText headerKey="overlays.avatars.tooltip" />
  </DirectionArrow>
);
