/*
 * Shows the tour's logo and one of two tabs, the goals or the description, with a button that
 * switches between them. The chosen tab lives in the store and not in this component, so a click
 * goes through a thunk and comes back as a new `sidebarTabType`. Goals come from the view itself
 * and can be listed even when the tour's own record is missing.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { CachedImage } from "#ui-kit/pictures/cached-image.tsx";
import type { TourView } from "../slot-tour-selectors.ts";
import { SlotTourUiThunks } from "../slot-tours-ui-thunks.ts";
import { TourDescription } from "./tour-description.tsx";
import { TourGoalRow } from "./tour-goal-row.tsx";
import { TourLogo } from "./tour-logo.tsx";
import { TourOverviewButton } from "./tour-overview-button.tsx";
import classes from "./tour-sidebar.module.css";

/** What the tour is about, or what is to be done on it. */
export function TourSidebar({ view: { slotTour, goals, bonus } }: { view: TourView }) {
  const dispatch = useAppDispatch();
  // Any value other than "goal" shows the description.
  const areGoalsShown = useAppSelector((state) => state.get("uiSlotTours").sidebarTabType === "goal");
  // Names the tab to go to, not the one that is open: from the goals it asks for "description".
  const toggle = () => dispatch(SlotTourUiThunks.switchSidebarTab(areGoalsShown ? "description" : "goal"));
  // With a bonus waiting, the way to the other tours is gone. The switch button is labelled with
  // the tab it leads to, like the toggle above.
  return (
    <div className={classes.sidebar}>
      {!bonus && <TourOverviewButton />}
      <div
        className={classes["sidebar-box"]}
        style={{ backgroundColor: slotTour?.mappedTourColor ?? undefined }}
      >
        <div className={classes["bottom-image"]}>
          <CachedImage
            src={slotTour?.quilloraInfoBackgroundUrl ?? undefined}
            cachePath={ImageCachePaths.SLOT_TOUR_INTERFACE_BOTTOM_IMAGE}
          />
        </div>
        <div className={classes.logo}>
          <TourLogo logoUrl={slotTour?.logoUrl} />
        </div>
        <div className={classes.tab}>
          {areGoalsShown ? (
            goals.map((goal) => <TourGoalRow key={goal.number} tourGoal={goal} />)
          ) : (
            <TourDescription description={slotTour?.description} />
          )}
        </div>
        <div className={classes["small-button"]}>
          <Button styleCSS="small" onAction={toggle}>
            {t(
              areGoalsShown
                ? "overlays.slotTours.map.button.overview"
                : "overlays.slotTours.map.button.goals",
            )}
          </Button>
        </div>
      </div>
    </div>
  );
}
