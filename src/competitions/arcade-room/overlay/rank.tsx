/*
 * Shows three blocks side by side: the rank out of all submissions, the picture of the current
 * user, and the points. The numbers come in as props; only the avatar is read from the store.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { selectCurrentUserId } from "#profile/current-user-state.ts";
import { useUserProfile } from "#profile/use-user-profile.ts";
import { UserProfileImage } from "#ui-kit/avatars/user-profile-image.tsx";
import { ArcadePoints } from "./arcade-points.tsx";
import classes from "./rank.module.css";

/**
 * With a `rank` of 3 and a `submissionCount` of 120, the text gets 3 as `currentRank` and 120 as
 * `totalRank`.
 */
type RankProps = { rank: number; arcadePoints: number; submissionCount: number };

/** The player between the place that was reached and the points that led there. */
export function Rank({ rank, arcadePoints, submissionCount }: RankProps) {
  // Hooks must run on every render, so an unknown user is looked up as 0 instead of being skipped;
  // without a profile the picture gets no address.
  const avatar = useUserProfile(useAppSelector(selectCurrentUserId) ?? 0)?.avatar;
  return (
    <div className={classes.rank}>
      <div>
        <h3>{t("overlays.ArcadeRoom.leaderboard.rank")}</h3>
        {t("overlays.ArcadeRoom.leaderboard.personalRank", {
          currentRank: rank,
          totalRank: submissionCount,
        })}
      </div>
      <div className={classes.player}>
        <UserProfileImage
          imageData={{ kind: "AvatarData", avatarUrl: avatar?.imageUrl }}
          styleCSS="transparent"
        />
      </div>
      <div>
        <h3>{t("popups.ArcadeRoom.bonus.points")}</h3>
        <ArcadePoints value={arcadePoints} />
      </div>
    </div>
  );
}
