/*
 * Draws one row of the leaderboard, for the player's own submissions as well as for everyone's
 * entries. The caller passes rank and points, while name and avatar come from the profile looked
 * up by user id. Pressing the player opens that profile. Optional properties decide how the rank
 * is worded, whether a bonus line appears and what hangs below the row.
 */
import type { ReactNode } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { PlayerProfileThunks } from "#profile/player-profile-thunks.ts";
import { useUserProfile } from "#profile/use-user-profile.ts";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { UserProfileImage } from "#ui-kit/avatars/user-profile-image.tsx";
import { TouchClickSelectableIcon } from "#ui-kit/controls/touch-click-selectable-icon.tsx";
import { ArcadePoints } from "./arcade-points.tsx";
import classes from "./arcade-room-leaderboard-entry.module.css";

interface ArcadeRoomLeaderboardEntryProps {
  userId: number;
  /**
   * Without a rank the place stays empty.
   */
  rank?: number;
  arcadePoints: number;
  /** With it the place is told out of so many. */
  submissionCount?: number;
  /**
   * Both a missing bonus and one of 0 leave out the bonus line.
   */
  bonusCredits?: number;
  /** Stands out from the others. */
  isOwn?: boolean;
  /** Under the row. */
  children?: ReactNode;
}

/**
 * Rank 3 with a count of 25 reads "3 of 25" in English. Without a count, or with a count of 0, the
 * same rank reads "3.".
 */
export function ArcadeRoomLeaderboardEntry({
  userId,
  rank,
  arcadePoints,
  submissionCount,
  bonusCredits,
  isOwn = false,
  children,
}: ArcadeRoomLeaderboardEntryProps) {
  const dispatch = useAppDispatch();
  // The profile may not be there yet. Name and picture address are then undefined, and the row
  // still shows its rank and points.
  const profile = useUserProfile(userId);
  return (
    <div className={classes[isOwn ? "own-entry" : "entry"]}>
      <div className={classes.row}>
        <div className={classes.rank}>
          {submissionCount && rank
            ? t("overlays.ArcadeRoom.leaderboard.personalRank", {
                currentRank: rank,
                totalRank: submissionCount,
              })
            : rank && `${rank}.`}
        </div>
        <div className={classes.player}>
          <TouchClickSelectableIcon onAction={() => dispatch(PlayerProfileThunks.show(userId))}>
            <div className={classes.profile}>
              <div className={classes.avatar}>
                <UserProfileImage
                  imageData={{ kind: "AvatarData", avatarUrl: profile?.avatar?.imageUrl }}
                  styleCSS="transparent"
                />
              </div>
              <div>
                <div className={classes.name}>{profile?.name}</div>
                {!!bonusCredits && (
                  <div className={classes.bonus}>
                    {t("overlays.ArcadeRoom.leaderboard.topbonus")}
                    <CreditsWithCoin credits={bonusCredits} styleCSS="xs-coin" />
                  </div>
                )}
              </div>
            </div>
          </TouchClickSelectableIcon>
        </div>
        <div className={classes.points}>
          <ArcadePoints value={arcadePoints} />
        </div>
      </div>
      {children}
    </div>
  );
}
