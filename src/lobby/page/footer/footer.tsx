import classes from "./footer.module.css";
import {
  EventsFooterButton,
  FanPageFooterButton,
  PartnerAppsFooterButton,
  PlayerProfileFooterButton,
  TeamFooterButton,
  TeamLeagueFooterButton,
} from "./footer-items.tsx";
import { TimedBonusButton } from "./timed-bonus-button.tsx";

/** The lower edge of the lobby: the timed bonus in the middle, and what belongs to the player at its sides. */
export const Footer = () => (
  <div className={classes.footer}>
    <div className={classes.left}>
      <div>
        <PlayerProfileFooterButton />
        <EventsFooterButton />
        <PartnerAppsFooterButton />
      </div>
    </div>
    <TimedBonusButton />
    <div className={classes.right}>
      <div>
        <TeamFooterButton />
        <TeamLeagueFooterButton />
        <FanPageFooterButton />
      </div>
    </div>
  </div>
);
