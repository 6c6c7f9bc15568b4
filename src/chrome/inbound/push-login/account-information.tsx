import type { LoginData } from "#core/storage/local-store.ts";
import { UserProfileImage } from "#ui-kit/avatars/user-profile-image.tsx";
import classes from "./account-information.module.css";

/** An account as its player knows it. */
export const AccountInformation = ({ avatarUrl, name }: Pick<LoginData, "avatarUrl" | "name">) => (
  <div className={classes.account}>
    <div className={classes.avatar}>
      <UserProfileImage imageData={{ kind: "AvatarData", avatarUrl }} />
    </div>
    <span className={classes.name}>{name}</span>
  </div>
);
