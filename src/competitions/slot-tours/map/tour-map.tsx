/*
 * Draws the map's picture, an atmosphere layer and then the goals' cards, so that the cards come
 * last. Both the picture and the cards take the same scale from the store; if only one did, the
 * games would slide off their places.
 */
import { useAppSelector } from "#core/store/hooks.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { getBrandedSlotUiScaleRatio } from "#overlays/ui-selectors.ts";
import { BackgroundAtmosphere } from "#ui-kit/frames/background-atmosphere.tsx";
import { CachedImage } from "#ui-kit/pictures/cached-image.tsx";
import type { TourView } from "../slot-tour-selectors.ts";
import { GoalConclusion } from "./goal-conclusion.tsx";
import { GoalGameCard } from "./goal-game-card.tsx";
import classes from "./tour-map.module.css";

/** The goals' games on their places of the map. Map and games are scaled together, whatever the screen. */
export function TourMap({ view: { slotTour, layout, goals } }: { view: TourView }) {
  const scale = useAppSelector(getBrandedSlotUiScaleRatio);
  // The layout's class places the games by their order in `goals`, and card and conclusion share
  // one cell. Without a layout there is no class, but the games are still drawn.
  return (
    <>
      <div className={classes["map-background"]} style={{ scale }}>
        <CachedImage
          src={slotTour?.mappedMainPictureUrl ?? undefined}
          cachePath={ImageCachePaths.SLOT_TOUR_MAP_IMAGE}
        />
      </div>
      <BackgroundAtmosphere />
      <div className={classes["map-game"]} style={{ scale }}>
        <div className={layout && classes[layout]}>
          {goals.map((goal) => (
            <div key={goal.number} className={classes.game}>
              <GoalGameCard goal={goal} />
              <GoalConclusion goal={goal} />
            </div>
          ))}
        </div>
      </div>
    </>
  );
}
