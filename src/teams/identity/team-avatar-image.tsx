/*
 * Shows a team's picture through the image cache, or a fallback look when there is no address. The
 * encoded address becomes part of the cache path.
 */
import { replaceToken } from "#core/utils/app-utils.ts";
import { encodeText } from "#core/utils/text-codec.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { CachedBackground } from "#ui-kit/pictures/cached-background.tsx";
import classes from "./team-avatar-image.module.css";

type TeamAvatarImageProps = {
  /**
   * An empty address counts as none and leads to the fallback.
   */
  avatarUrl?: string;
  /** What shows where no team is. */
  fallbackImageStyleCSS?: "placeholder" | "plus-sign";
  /**
   * Left out, the class "frame" is used instead.
   */
  borderStyle?: "border";
};

export const TeamAvatarImage = ({
  avatarUrl,
  fallbackImageStyleCSS = "placeholder",
  borderStyle,
}: TeamAvatarImageProps) => (
  <div className={classes[borderStyle ?? "frame"]}>
    {avatarUrl ? (
      <CachedBackground
        src={avatarUrl}
        // Another picture has another address, and so a copy of its own.
        cachePath={replaceToken(ImageCachePaths.TEAM_AVATAR_IMAGE, "avatarUrl", encodeText(avatarUrl))}
        placeholder={<div className={classes.placeholder} />}
      />
    ) : (
      <div className={classes[fallbackImageStyleCSS]} />
    )}
  </div>
);
