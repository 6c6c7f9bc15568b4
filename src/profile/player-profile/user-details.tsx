/** Who a player is: face, level, name and origin, on the picture of the game of the biggest win. */
import type { ReactNode } from "react";
import { EditUsernameButtonHighlight } from "#chrome/highlights/bubbles/profile-highlights.tsx";
import { WithHighlight } from "#chrome/highlights/with-highlight.tsx";
import { formatDate } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { readServerDate } from "#core/time/server-dates.ts";
import { replaceToken } from "#core/utils/app-utils.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import { LevelStar } from "#ui-kit/avatars/level-star.tsx";
import { UserProfileImage } from "#ui-kit/avatars/user-profile-image.tsx";
import { LegendaryBadge } from "#ui-kit/badges/legendary-badge.tsx";
import { LabelButton } from "#ui-kit/controls/label-button.tsx";
import { CachedBackground } from "#ui-kit/pictures/cached-background.tsx";
import { VipBadge } from "#vip/badges/vip-badge.tsx";
import { isLegendaryLevel } from "../legendary-levels.ts";
import { promptName } from "../nickname/prompt-name-thunks.ts";
import type { PlayerProfileRecord } from "../profile-records.ts";
import { CountryFlag } from "./country-flag.tsx";
import { FriendStatus } from "./friend-status.tsx";
import classes from "./user-details.module.css";

/** The player's own profile is an overlay, that of anybody else a popup. */
export type ProfileViewType = "overlay" | "popup";

/**
 * The view type serves twice: as the name of the CSS class of the outer box and as the choice
 * between the two layouts.
 */
type UserDetailsProps = { profile: PlayerProfileRecord; viewType: ProfileViewType };

/**
 * In the overlay the name is a button for changing it and the origin stands apart; in the popup
 * the name is a heading and the friend status joins the origin. Picture, face and level star are
 * the same in both.
 */
export function UserDetails({ profile, viewType }: UserDetailsProps) {
  const { userProfile, biggestWins } = profile;
  // Nothing is sorted here, so the profile has to bring the biggest win first: of 90 for game 4
  // and 10 for game 5, in this order, game 4 gives the picture. An empty list gives undefined, and
  // the picture is left out.
  const topWin = biggestWins[0];
  const { avatar, levelId } = userProfile;
  return (
    <div className={classes[viewType]}>
      {topWin && <TopGame gameId={topWin.gameId} />}
      <div className={classes.content}>
        <div className={classes.avatar}>
          <UserProfileImage
            imageData={{ kind: "AvatarData", avatarUrl: avatar?.imageUrl }}
            levelId={levelId}
          />
          <div className={classes["level-star"]}>
            <LevelStar levelId={levelId} styleCSS="small" />
          </div>
        </div>
        {viewType === "overlay" ? (
          <>
            <div className={classes.about}>
              <Badges {...userProfile} />
              <NameButton name={userProfile.name ?? ""} />
            </div>
            <Origin {...userProfile} />
          </>
        ) : (
          <div className={classes.about}>
            <div className={classes["first-row"]}>
              <h1>{userProfile.name}</h1>
              <Badges {...userProfile} />
            </div>
            <div className={classes["last-row"]}>
              <Origin {...userProfile} />
              <FriendStatus profile={profile} />
            </div>
          </div>
        )}
      </div>
    </div>
  );
}

/**
 * The game may not be in the store. Then there is no address to load from, but the cache path is
 * still complete, as it is made from the id alone.
 */
function TopGame({ gameId }: { gameId: number }) {
  const game = useAppSelector(selectGameById(gameId));
  return (
    <CachedBackground
      styleCSS="positioned-top"
      src={game?.loadingImageUrl ?? undefined}
      cachePath={replaceToken(ImageCachePaths.GAME_LOADING_IMAGE, "gameId", gameId)}
    />
  );
}

/**
 * Taken from the record itself, so that the parts below, which get the whole user profile spread
 * into their props, follow its changes.
 */
type UserProfile = PlayerProfileRecord["userProfile"];

/**
 * Undefined, null and the status none all mean no VIP badge. A player with none at a legendary
 * level gets one badge, with gold at such a level two, VIP first.
 */
function Badges({ vipLevelKey, levelId }: UserProfile) {
  const badges: ReactNode[] = [];
  if (vipLevelKey && vipLevelKey !== "none") badges.push(<VipBadge key="vip" status={vipLevelKey} />);
  if (isLegendaryLevel(levelId)) badges.push(<LegendaryBadge key="legendary" />);
  // With no badge this returns false, for which React draws nothing, so no empty box takes up room
  // in the row.
  return badges.length > 0 && <div className={classes.badges}>{badges}</div>;
}

/**
 * Date, flag and place may each be missing, and each is left out on its own.
 */
function Origin({ birthdayDate, countryCode, locationName }: UserProfile) {
  // Despite its name, birthdayDate is shown as the day since when the player has been here. A date
  // that can't be read doesn't throw but has NaN as its time, which is what the check below looks
  // for.
  const joinedAt = readServerDate(birthdayDate ?? "");
  return (
    <div className={classes.origin}>
      {!Number.isNaN(joinedAt.getTime()) && (
        <p>{t("popups.profile.since", { date: formatDate(joinedAt) })}</p>
      )}
      <p>
        {countryCode && <CountryFlag countryCode={countryCode} />} {locationName}
      </p>
    </div>
  );
}

/**
 * Hands the present name on to promptName. Since usePlayerProfile puts the name from the store
 * into the own profile, a changed name appears here without asking the server again.
 */
function NameButton({ name }: { name: string }) {
  const dispatch = useAppDispatch();
  return (
    <WithHighlight type="EDIT_USERNAME_BUTTON" highlightContentComponent={EditUsernameButtonHighlight}>
      <LabelButton
        styleCSS="slim-mini-btn"
        buttonStyle="mini-edit"
        description={name}
        onAction={() => dispatch(promptName(undefined, name))}
      />
    </WithHighlight>
  );
}
