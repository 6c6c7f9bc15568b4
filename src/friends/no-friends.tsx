/*
 * Fills the friends' page with an invitation to look for some: a hint at the bonus, a short text
 * and a button. What the button does is left to the parent through `onFind`.
 */
import { t } from "#core/i18n/i18n.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { CoinsAndFriends } from "./coins-and-friends.tsx";
import classes from "./no-friends.module.css";

/**
 * `FriendsBonusHint` is declared further down; that works because it is read only when this is
 * drawn.
 */
export const NoFriends = ({ onFind }: { onFind: () => void }) => (
  <div className={classes.content}>
    <div className={classes.hint}>
      <FriendsBonusHint />
      <span className={classes.arrow} />
    </div>
    <p>{t("overlays.friends.noFriends.description")}</p>
    <Button styleCSS="medium-search" onAction={onFind}>
      {t("overlays.friends.noFriends.findButton")}
    </Button>
  </div>
);

/** What the player is missing. */
const FriendsBonusHint = () => (
  <>
    <CoinsAndFriends />
    <div className={classes.promise}>
      <strong>{t("overlay.timedbonus.facebookPromo")}</strong>
      <em>{t("overlays.friends.noFriends.secondLine")}</em>
    </div>
  </>
);
