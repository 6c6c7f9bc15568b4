/*
 * Offers a bonus with the pictures of the friends behind it and a sentence that names one of them.
 * useClaim supplies the bonus and the controls of the shell. The friends are read from the bonus,
 * but the name from the profile of the friendId prop. Once the bonus is there, an effect asks for
 * the profile of each friend.
 */
import { useEffect } from "react";
import { phrase, t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { useSelectUserProfile } from "#profile/use-select-user-profile.ts";
import { UserProfileThunks } from "#profile/user-profile-thunks.ts";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { ImageBubbleGroup } from "#ui-kit/avatars/image-bubble-group.tsx";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import classes from "./reactivation-bonus-popup.module.css";
import { useClaim } from "./use-claim.ts";

/** No player has this id. */
const NOBODY = 0;
/**
 * One shared array, since a new empty one per render would change the effect's dependency and run
 * the effect after each render.
 */
const nobody: { userId: number }[] = [];

type ReactivationBonusPopupProps = PopupProps<"reactivation-bonus">;

/** The player has been away, and friends have a gift for the return. */
export default function ReactivationBonusPopup({ bonusId, friendId }: ReactivationBonusPopupProps) {
  const hide = UiActions.hidePopup("reactivation-bonus", { bonusId, friendId });
  const { bonus, controls } = useClaim(bonusId, hide, "small");
  // Hooks can't be skipped, so a missing friendId still makes a lookup, with id 0. Without a
  // profile the name is an empty string.
  const name = useSelectUserProfile(friendId ?? NOBODY)?.name ?? "";
  // Only a bonus of this type has pokersAsFriends. Until the bonus is there, or with another type,
  // the list is empty.
  const friends = bonus?.type === "reactivation" ? bonus.pokersAsFriends : nobody;
  const dispatch = useAppDispatch();
  useEffect(() => {
    for (const { userId } of friends) dispatch(UserProfileThunks.fetchUserProfileIfNeeded(userId));
  }, [dispatch, friends]);
  return (
    <PopupShellNew styles={classes} styleCSS="popup-default" {...controls}>
      <h1>{t("popups.login.title")}</h1>
      <div className={classes.content}>
        <div className={classes["bubble-positioner"]}>
          <ImageBubbleGroup userIds={friends.map(({ userId }) => userId)} />
        </div>
        <p>
          <Markup
            {...describe(name, friends.length)}
            spans={{
              // Shows 0 credits as long as the bonus is missing.
              credits: () => <CreditsWithCoin credits={bonus?.credits ?? 0} styleCSS="medium-coin" />,
            }}
          />
        </p>
      </div>
    </PopupShellNew>
  );
}

/** Names the first of the friends. */
function describe(name: string, friendsCount: number) {
  // A count of 0 takes this phrase too, as it does before the bonus has come.
  if (friendsCount < 2) return phrase("popups.reactivationBonus.description", { name });
  if (friendsCount === 2) return phrase("popups.reactivationBonus.description.twoFriends", { name });
  // The named friend is taken off the count: of 4 friends, one is named and friendsCount is 3.
  return phrase("popups.reactivationBonus.description.multipleFriends", {
    name,
    friendsCount: friendsCount - 1,
  });
}
