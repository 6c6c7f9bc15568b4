/*
 * Lets the player pick one avatar from a drop in two steps. A tap on a picture only sets `chosen`,
 * which marks it and changes the heading; the yes button then sends the choice through the
 * chooseAvatar thunk. When the server agrees, the thunk stores the record from the answer, and
 * once a record has an avatar it no longer counts as an open drop.
 */
import { useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UserProfileImage } from "#ui-kit/avatars/user-profile-image.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { TouchClickSelectableIcon } from "#ui-kit/controls/touch-click-selectable-icon.tsx";
import type { AvatarRecord, UserAvatarRecord } from "../profile-records.ts";
import classes from "./avatar-selection.module.css";
import { AvatarThunks } from "./avatars-thunks.ts";

/** Avatars have dropped: the player keeps one of them. A tap on one is a look at it, and asks. */
export function AvatarSelection({ drop: { id, avatarDrop } }: { drop: UserAvatarRecord }) {
  const dispatch = useAppDispatch();
  const [chosen, setChosen] = useState<AvatarRecord>();
  const [isKeeping, setIsKeeping] = useState(false);
  const keep = async (avatar: AvatarRecord) => {
    setIsKeeping(true);
    // The thunk turns a failure into an error popup and doesn't throw, so the waiting look ends in
    // both cases, and `chosen` stays for another try.
    await dispatch(AvatarThunks.chooseAvatar(id, avatar));
    setIsKeeping(false);
  };
  return (
    <div className={classes[isKeeping ? "box-waiting" : "box"]}>
      <div>
        <h2>{t(chosen ? "overlays.avatars.keep.title" : "overlays.avatars.drop.title")}</h2>
        <p>{t(chosen ? "overlays.avatars.keep.description" : "overlays.avatars.description")}</p>
        {chosen && <Button onAction={() => keep(chosen)}>{t("common.yes")}</Button>}
      </div>
      {avatarDrop?.avatars?.map((avatar) => (
        <div key={avatar.id} className={classes[avatar.id === chosen?.id ? "chosen-avatar" : "avatar"]}>
          <TouchClickSelectableIcon onAction={() => setChosen(avatar)}>
            <UserProfileImage imageData={{ kind: "AvatarData", avatarUrl: avatar.imageUrl }} />
          </TouchClickSelectableIcon>
        </div>
      ))}
    </div>
  );
}
