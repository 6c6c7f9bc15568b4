import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { CachedImage } from "#ui-kit/pictures/cached-image.tsx";
import type { SpinOffRecord } from "../../competition-records.ts";
import classes from "./custom-background.module.css";

/** A contest may bring a place of its own. In the end there are coins for all who took part. */
export function CustomBackground({ spinOff }: { spinOff: SpinOffRecord | undefined }) {
  const hasCoins = spinOff?.state === "ended" && spinOff.awardsBonus;
  const imageUrl = spinOff?.overlayBackgroundImageUrl;
  return (
    <div className={classes[hasCoins ? "coins" : "default"]}>
      {imageUrl && <CachedImage src={imageUrl} cachePath={ImageCachePaths.SPIN_OFF_BACKGROUND_IMAGE} />}
    </div>
  );
}
