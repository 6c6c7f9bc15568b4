/*
 * Puts the map screen together from one `TourView`: background, sidebar, bonus area and map, or a
 * loader while there is nothing to show. The two hooks below keep the last view on screen after
 * the tour is gone and fetch a tour that the store doesn't know. The close button is there in both
 * cases.
 */
import { useEffect, useState } from "react";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { SlotTourSelectors } from "../slot-tour-selectors.ts";
import { SlotTourThunks } from "../slot-tours-thunks.ts";
import { SlotTourUiThunks } from "../slot-tours-ui-thunks.ts";
import { BonusArea } from "./bonus-area.tsx";
import classes from "./slot-tours-map.module.css";
import { TourBackground } from "./tour-background.tsx";
import { TourMap } from "./tour-map.tsx";
import { TourSidebar } from "./tour-sidebar.tsx";

/** The tour that the player is on, up to its bonus. */
export default function SlotToursMapOverlay() {
  const dispatch = useAppDispatch();
  const view = useTourView();
  useUnknownTour();
  return (
    <div className={classes.container}>
      {view ? (
        <div className={classes.view}>
          <TourBackground type="overlay" slotTour={view.slotTour} />
          <div className={classes.interface}>
            <TourSidebar view={view} />
            <BonusArea view={view} />
          </div>
          <TourMap view={view} />
        </div>
      ) : (
        <LoaderContent styleCSS="loader" />
      )}
      <CloseButton
        styleCSS="overlay"
        shouldUseSimpleButton
        onAction={() => dispatch(SlotTourUiThunks.hideTourMap())}
      />
    </div>
  );
}

/** A tour whose bonus is collected leaves the screen as it was. */
function useTourView() {
  const view = useAppSelector(SlotTourSelectors.tourView);
  const [last, setLast] = useState(view);
  // Set during rendering, so React renders again at once with the new value. The comparison ends
  // this after one extra pass; without it the component would render forever.
  if (view && view !== last) setLast(view);
  return view ?? last;
}

/** The bonus of a tour may have waited since the app was closed. */
function useUnknownTour() {
  const dispatch = useAppDispatch();
  const shown = useAppSelector(SlotTourSelectors.shownTour);
  const isKnown = useAppSelector((state) => SlotTourSelectors.currentSlotTour(state) !== undefined);
  const slotTourId = shown?.slotTourId;
  useEffect(() => {
    // Runs again only when the id or `isKnown` changes, so a failed fetch is not repeated on each
    // render.
    if (slotTourId !== undefined && !isKnown) dispatch(SlotTourThunks.fetchShownTour());
  }, [dispatch, slotTourId, isKnown]);
}
