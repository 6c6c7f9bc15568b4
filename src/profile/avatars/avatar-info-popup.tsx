/*
 * Shows one avatar from the store, looked up by the id in the popup's props, with its title, its
 * description and its date if it has one. Below it, Activation either says that the avatar is
 * already the active one or offers a button that dispatches activateAvatar. Success comes back
 * through the store: the thunk changes the player's `avatarUrl`, and the comparison in Activation
 * then swaps the button for the text.
 */
import { useState } from "react";
import { formatDate } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { UserProfileImage } from "#ui-kit/avatars/user-profile-image.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { selectUserAvatarById } from "../avatars-state.ts";
import { selectCurrentUser } from "../current-user-state.ts";
import type { UserAvatarRecord } from "../profile-records.ts";
import classes from "./avatar-info-popup.module.css";
import { AvatarOrigin, AvatarThunks } from "./avatars-thunks.ts";

/** One avatar of the player's collection, and the way to wear it. */
export default function AvatarInfoPopup({ userAvatarId }: PopupProps<"avatar-info">) {
  const dispatch = useAppDispatch();
  // Undefined when the store has no such id. The popup then still opens, with an empty title and
  // without the activation part.
  const userAvatar = useAppSelector(selectUserAvatarById(userAvatarId));
  const { title, description } = describeAvatar(userAvatar);
  const { avatar, selectedAt } = userAvatar ?? {};
  return (
    <PopupShellNew
      styles={classes}
      styleCSS="popup-avatars"
      glimmerStyle="all"
      onActionCloseBtn={() => dispatch(UiActions.hidePopup("avatar-info", { userAvatarId }))}
    >
      <div className={classes.info}>
        <div className={classes["avatar-container"]}>
          <UserProfileImage imageData={{ kind: "AvatarData", avatarUrl: avatar?.imageUrl }} />
        </div>
        <div className={classes.description}>
          <h2>{title}</h2>
          <p>{description}</p>
          {selectedAt !== undefined && (
            <p className={classes.date}>
              {t("popups.avatars.date", { date: formatDate(new Date(selectedAt)) })}
            </p>
          )}
        </div>
      </div>
      {avatar && <Activation avatar={avatar} userAvatarId={userAvatarId} />}
    </PopupShellNew>
  );
}

type ActivationProps = { avatar: NonNullable<UserAvatarRecord["avatar"]>; userAvatarId: number };

function Activation({ avatar, userAvatarId }: ActivationProps) {
  const dispatch = useAppDispatch();
  const { avatarUrl } = useAppSelector(selectCurrentUser);
  const [isActivating, setIsActivating] = useState(false);
  // The active avatar is known by its picture's address and not by an id, so two avatars with the
  // same picture both count as active. The hooks stand above this return because React needs them
  // in the same order on each render.
  if (avatarUrl === avatar.imageUrl) {
    return <div className={classes["avatar-action"]}>{t("popups.avatars.activeAvatar")}</div>;
  }
  const activate = async () => {
    setIsActivating(true);
    // The thunk catches its own failures and opens an error popup, so the next line runs either
    // way and the button loses its loading look.
    await dispatch(AvatarThunks.activateAvatar(avatar, userAvatarId, AvatarOrigin.AVATAR_INFO));
    setIsActivating(false);
  };
  return (
    <div className={classes["avatar-action"]}>
      <span className={classes.text}>{t("overlays.avatars.drop.useAsActiveHint")}</span>
      <Button styleCSS={isActivating ? "small-loading" : "small"} onAction={activate}>
        {t("popups.avatars.activate.button")}
      </Button>
    </div>
  );
}

/** Where the avatar comes from. Of kinds that are new the app knows nothing. */
function describeAvatar({ avatar, avatarDrop }: Partial<UserAvatarRecord> = {}) {
  // A drop from which nothing has been taken has no `avatar`, so it ends in the default, as does a
  // missing record.
  switch (avatar?.type) {
    case "Avatar::Image":
      return { title: avatarDrop?.title ?? "", description: avatarDrop?.description };
    case "Avatar::Legacy":
      return {
        title: t("popups.avatars.legacyTitle"),
        description: t("popups.avatars.fallbackDescription"),
      };
    default:
      return { title: "" };
  }
}
