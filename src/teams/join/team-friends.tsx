/*
 * Shows the faces of the given friends in a line, with their number in words below. The number
 * counts all of them, also those without a face here.
 */
import { t } from "#core/i18n/i18n.ts";
import line from "#ui-kit/avatars/image-bubble-group-line.module.css";
import { UserProfileImage } from "#ui-kit/avatars/user-profile-image.tsx";
import { TeamAvatarImage } from "../identity/team-avatar-image.tsx";
import classes from "./team-friends.module.css";

/**
 * With 7 friends there are six faces and a plus sign, and the text says 7; with exactly 6 there is
 * no plus sign.
 */
const MAX_FACES = 6;

/** The player's friends in a team. */
export const TeamFriends = ({ friendIds }: { friendIds: readonly number[] }) => (
  <div className={classes.friends}>
    <div className={line.group}>
      {friendIds.slice(0, MAX_FACES).map((userId) => (
        <UserProfileImage key={userId} imageData={{ kind: "UserIdData", userId }} />
      ))}
      {friendIds.length > MAX_FACES && (
        <div className={classes.more}>
          <TeamAvatarImage fallbackImageStyleCSS="plus-sign" />
        </div>
      )}
    </div>
    {friendIds.length === 1
      ? t("overlays.teamMissionsNoMember.join.friend")
      : t("overlays.teamMissionsNoMember.join.friends", { number: friendIds.length })}
  </div>
);
