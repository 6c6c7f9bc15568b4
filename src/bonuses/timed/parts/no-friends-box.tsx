/*
 * Fills the place of the friend bubbles when the bonus has no friends in it. It pairs the amount
 * for a single friend with an invitation, and leaves it to the caller where the button leads.
 */
import { t } from "#core/i18n/i18n.ts";
import { CoinsAndFriends } from "#friends/coins-and-friends.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { BonusWithText } from "./bonus-with-text.tsx";
import classes from "./no-friends-box.module.css";

/**
 * The credits are for one friend and are shown without multiplying.
 */
type FriendsBonusHintProps = { onFind: () => void; activeFriendCredits: number };

/** Tells a player without friends what each would add to the bonus. */
export const FriendsBonusHint = ({ onFind, activeFriendCredits }: FriendsBonusHintProps) => (
  <div className={classes.box}>
    <div>
      <CoinsAndFriends />
      <BonusWithText text={t("overlays.timedBonus.perFriend")} bonusValue={activeFriendCredits} />
    </div>
    <div className={classes.invitation}>
      <h2>{t("overlay.timedbonus.facebookPromo")}</h2>
      <p>{t("overlays.friends.noFriends.secondLine")}</p>
      <Button styleCSS="medium" onAction={onFind}>
        {t("common.invite")}
      </Button>
    </div>
  </div>
);
