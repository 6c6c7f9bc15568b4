/*
 * Shows the invite link from the store and hands it to the sharing thunk when the button is
 * tapped.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { IconCircle } from "#ui-kit/badges/icon-circle.tsx";
import { LabelButton } from "#ui-kit/controls/label-button.tsx";
import classes from "./find.module.css";
import { FriendsSelectors } from "./friends-selectors.ts";
import { FriendsThunks } from "./friends-thunks.ts";
import { shareOrigin } from "./invite-link-thunks.ts";

/** The link with which the player invites friends. */
export function Find() {
  const dispatch = useAppDispatch();
  // This can be the old link while there is no new one, and undefined when there is neither.
  const inviteLink = useAppSelector(FriendsSelectors.inviteLink);
  // Without a link a tap does nothing. The origin of the tap is passed on as shareOrigin.
  const share = () => {
    if (inviteLink) dispatch(FriendsThunks.shareInviteLink(inviteLink, shareOrigin));
  };
  return (
    <div className={classes.row}>
      <span className={classes.text}>
        <IconCircle styleCSS="link" />
        {t("overlays.friends.find.shareInviteLink.native")}
      </span>
      <LabelButton
        styleCSS="slim"
        description={inviteLink}
        buttonStyle="round-share-android"
        onAction={share}
      />
    </div>
  );
}
