import { useState } from "react";
import type { AvatarRecord, UserAvatarRecord } from "#core/data/profile-records.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UserProfileImage } from "#ui-kit/avatars/user-profile-image.tsx";
import { TouchClickSelectableIcon } from "#ui-kit/controls/touch-click-selectable-icon.tsx";
import classes from "./avatar-selection.module.css";
import { AvatarThunks } from "./avatars-thunks.ts";

/** Avatars have dropped: the player keeps one of them. */
export function AvatarSelection({ drop: { id, avatarDrop } }: { drop: UserAvatarRecord }) {
  const dispatch = useAppDispatch();
  const [isChoosing, setIsChoosing] = useState(false);
  const choose = async (avatar: AvatarRecord) => {
    setIsChoosing(true);
    await dispatch(AvatarThunks.chooseAvatar(id, avatar));
    setIsChoosing(false);
  };
  return (
    <div className={classes[isChoosing ? "box-waiting" : "box"]}>
      <div>
        <h2>{t("overlays.avatars.drop.title")}</h2>
        <p>{t("overlays.avatars.description")}</p>
      </div>
      {avatarDrop?.avatars?.map((avatar) => (
        <div key={avatar.id} className={classes.avatar}>
          <TouchClickSelectableIcon onAction={() => choose(avatar)}>
            <UserProfileImage imageData={{ kind: "AvatarData", avatarUrl: avatar.imageUrl }} />
          </TouchClickSelectableIcon>
        </div>
      ))}
    </div>
  );
}
