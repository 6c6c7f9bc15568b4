import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { FriendsSelectors } from "../friends-selectors.ts";
import classes from "./friend-limit-warning.module.css";

/** Why the player can't accept anybody. */
export const FriendLimitWarning = () => (
  <p className={classes.warning}>
    {t("overlays.friends.maxFriendsWarning.description", {
      maxFriends: useAppSelector(FriendsSelectors.friendLimit),
    })}
  </p>
);
