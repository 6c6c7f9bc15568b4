import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { CachedImage } from "#ui-kit/pictures/cached-image.tsx";
import classes from "./tour-logo.module.css";

/** The tour's name as it is painted, whole. */
export const TourLogo = ({ logoUrl }: { logoUrl: string | null | undefined }) => (
  <div className={classes.logo}>
    <CachedImage src={logoUrl ?? undefined} cachePath={ImageCachePaths.SLOT_TOUR_LOGO_IMAGE} />
  </div>
);
