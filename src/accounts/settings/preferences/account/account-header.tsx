/*
 * Draws the top of the account box: the picture with its level star, the name, a VIP badge and the
 * day of joining. All of it is read from the store, so the header keeps no state and dispatches
 * nothing. The VIP, guest and date values only decide the look and which parts are left out.
 */
import { isGuestAccount } from "#accounts/connect/profiles-state.ts";
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { formatDate } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { readServerDate } from "#core/time/server-dates.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { LevelStar } from "#ui-kit/avatars/level-star.tsx";
import { UserProfileImage } from "#ui-kit/avatars/user-profile-image.tsx";
import { VipBadge } from "#vip/badges/vip-badge.tsx";
import { VipSelectors } from "#vip/vip-selectors.ts";
import { selectCurrentStatus } from "#vip/vip-state.ts";
import classes from "./account-header.module.css";

export function AccountHeader() {
  const { name, avatarUrl, levelId, createdAt = "" } = useAppSelector(selectCurrentUser);
  const isGuest = useAppSelector(isGuestAccount);
  // VIP is tested before guest in the class name below, so a guest with VIP gets the VIP look, and
  // "registered" is left for those who are neither.
  const isVip = useAppSelector(VipSelectors.isVip);
  const vipStatus = useAppSelector(selectCurrentStatus);
  // A user without createdAt still gets a date object here. An unreadable date has NaN as its
  // time, and the check below then drops the paragraph instead of formatting it.
  const joinedAt = readServerDate(createdAt);
  return (
    <div className={classes[isVip ? "vip" : isGuest ? "guest" : "registered"]}>
      <TooltipPosition type="PREFERENCES_PROFILE_FRIEND_APPEARANCE">
        <div className={classes.avatar}>
          <UserProfileImage imageData={{ kind: "AvatarData", avatarUrl }} levelId={levelId} />
          <div className={classes["level-star"]}>
            <LevelStar levelId={levelId} styleCSS="small" />
          </div>
        </div>
      </TooltipPosition>
      <div className={classes.about}>
        <h3>{name}</h3>
        {isVip && <VipBadge status={vipStatus} />}
        {!Number.isNaN(joinedAt.getTime()) && (
          <p>{t("popups.profile.since", { date: formatDate(joinedAt) })}</p>
        )}
      </div>
    </div>
  );
}
