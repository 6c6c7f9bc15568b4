/*
 * Lays the tour's colour behind its content and, for the type "overlay", the cached picture too. A
 * tour that isn't known yet gives neither colour nor picture address, and the element is still
 * drawn.
 */
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import type { LookOf } from "#styles/looks.ts";
import { CachedBackground } from "#ui-kit/pictures/cached-background.tsx";
import type { SlotTourRecord } from "../../competition-records.ts";
import classes from "./tour-background.module.css";

/**
 * `type` is a class of the stylesheet and also decides about the picture.
 */
type TourBackgroundProps = { type: LookOf<typeof classes>; slotTour: SlotTourRecord | undefined };

/** The tour's colour; under a whole screen also its picture. */
export const TourBackground = ({ type, slotTour }: TourBackgroundProps) => (
  <div className={classes[type]} style={{ backgroundColor: slotTour?.mappedTourColor ?? undefined }}>
    {type === "overlay" && (
      <CachedBackground
        src={slotTour?.backgroundUrl ?? undefined}
        cachePath={ImageCachePaths.SLOT_TOUR_MAP_BACKGROUND_IMAGE}
      />
    )}
  </div>
);
