/*
 * Shows a player's picture inside a frame, either from a given address or from a user id looked up
 * in the store. Both ways end in Image, which picks the frame.
 */
import { addLegendaryPostfix } from "#core/utils/app-utils.ts";
import { isLegendaryLevel } from "#profile/legendary-levels.ts";
import { useSelectUserProfile } from "#profile/use-select-user-profile.ts";
import { FadingImage } from "../pictures/fading-image.tsx";
import classes from "./user-profile-image.module.css";

type UserProfileImageProps = {
  imageData: { kind: "AvatarData"; avatarUrl?: string | null } | { kind: "UserIdData"; userId: number };
  styleCSS?: "transparent" | "simple";
  /** The ring honours legendary players. */
  levelId?: number;
};

/**
 * The lookup has a component of its own because a hook must not be called conditionally; with
 * "AvatarData" the store isn't asked.
 */
export const UserProfileImage = ({ imageData, ...look }: UserProfileImageProps) =>
  imageData.kind === "UserIdData" ? (
    <ImageOfUser userId={imageData.userId} {...look} />
  ) : (
    <Image avatarUrl={imageData.avatarUrl} {...look} />
  );

type Look = Omit<UserProfileImageProps, "imageData">;

const ImageOfUser = ({ userId, ...look }: Look & { userId: number }) => (
  <Image avatarUrl={useSelectUserProfile(userId)?.avatar?.imageUrl} {...look} />
);

function Image({ avatarUrl, styleCSS, levelId = 0 }: Look & { avatarUrl?: string | null }) {
  // A given styleCSS wins, and the level then has no effect. Otherwise a missing level counts as
  // 0.
  const look = styleCSS ?? (`ring${addLegendaryPostfix(isLegendaryLevel(levelId))}` as const);
  // Without an address just the frame is drawn.
  return <div className={classes[look]}>{avatarUrl && <FadingImage src={avatarUrl} />}</div>;
}
