/*
 * Puts a player's picture together with the VIP badge, the level star and whatever the caller lays
 * on top. The picture looks up its own address by id, while the profile read here supplies the
 * badge and the level. Only the picture is wrapped in a TouchClick, so taps on the other parts
 * don't open the profile.
 */
import type { ReactNode } from "react";
import { useAppDispatch } from "#core/store/hooks.ts";
import { PlayerProfileThunks } from "#profile/player-profile-thunks.ts";
import { useSelectUserProfile } from "#profile/use-select-user-profile.ts";
import { VipBadge } from "#vip/badges/vip-badge.tsx";
import { ConditionalWrapper } from "../controls/conditional-wrapper.tsx";
import { TouchClick } from "../controls/touch-click.tsx";
import { LevelStar } from "./level-star.tsx";
import classes from "./user-profile.module.css";
import { UserProfileImage } from "./user-profile-image.tsx";

type UserProfileProps = {
  userId: number;
  styleCSS?: "default" | "smaller" | "extra-small";
  showVipStatus?: boolean;
  showLevelStar?: boolean;
  /**
   * Leaves out the TouchClick altogether, for places where a tap should do nothing or something
   * else.
   */
  disableOpenProfile?: boolean;
  /** Lies over the picture. */
  children?: ReactNode;
};

/** A player's picture, which opens the player's profile. */
export function UserProfile({
  userId,
  styleCSS = "default",
  showVipStatus = true,
  showLevelStar = false,
  disableOpenProfile = false,
  children,
}: UserProfileProps) {
  // Undefined until the profile is loaded. Badge and star are left out until then, but the frame
  // of the picture and the children are drawn at once.
  const profile = useSelectUserProfile(userId);
  const dispatch = useAppDispatch();
  // The badge needs a VIP level other than "none", which is a non-empty string and would otherwise
  // pass the check.
  return (
    <div className={classes[styleCSS]}>
      <div className={classes.picture}>
        <ConditionalWrapper
          condition={!disableOpenProfile}
          wrapper={(picture) => (
            <TouchClick nodeName="div" onAction={() => dispatch(PlayerProfileThunks.show(userId))}>
              {picture}
            </TouchClick>
          )}
        >
          <UserProfileImage imageData={{ kind: "UserIdData", userId }} />
        </ConditionalWrapper>
      </div>
      {showVipStatus && profile?.vipLevelKey && profile.vipLevelKey !== "none" && (
        <div className={classes["vip-badge"]}>
          <VipBadge status={profile.vipLevelKey} />
        </div>
      )}
      {showLevelStar && profile && (
        <div className={classes["level-star"]}>
          <LevelStar levelId={profile.levelId} styleCSS="small" />
        </div>
      )}
      {children}
    </div>
  );
}
