/*
 * Fetches the special tours when the hub opens and offers them above the classic tour. The special
 * section reads from the store and disappears when no tour is available, while the classic part
 * waits for the enter transition and the initialisation. A tap on a special card leads to one of
 * three popups, depending on the player's tickets and current tour. No tour is started here: that
 * is left to the confirm popups, which get the tour's id from the card or the cost from the
 * slider.
 */
import { useEffect, useEffectEvent } from "react";
import { tooltipShow } from "#chrome/tooltips/tooltip-actions.ts";
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { ConditionalWrapper } from "#ui-kit/controls/conditional-wrapper.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { BackgroundSplitter } from "#ui-kit/frames/background-splitter.tsx";
import { BackgroundWithDividingLine } from "#ui-kit/frames/background-with-dividing-line.tsx";
import { ContentHiddenLoader } from "#ui-kit/loading/content-hidden-loader.tsx";
import { ScrollableWrapper } from "#ui-kit/scrolling/scrollable-wrapper.tsx";
import { Scroller } from "#ui-kit/scrolling/scroller.tsx";
import { TitleBar } from "#ui-kit/title-bars/title-bar.tsx";
import { SlotTourSelectors, type SpecialTour } from "../slot-tour-selectors.ts";
import { selectCurrentTour } from "../slot-tours-state.ts";
import { SlotTourThunks } from "../slot-tours-thunks.ts";
import { FindTour } from "./find-tour.tsx";
import classes from "./slot-tours-hub.module.css";
import { SpecialTourCard } from "./special-tour-card.tsx";

/** Where tours begin: the special ones for a while, and the classic one for as many tickets as the player likes. */
export default function SlotToursHub({ isInEnterTransition }: OverlayProps<"slot-tours-hub">) {
  const dispatch = useAppDispatch();
  // Just "INITIALIZING" holds the classic part back. After an error it is shown all the same, and
  // the special tours don't wait for the status at all.
  const status = useAppSelector((state) => state.get("slotTours").currentInitializationStatus);
  // Reduced to a boolean inside the selector, so changes within the current tour don't render the
  // hub again on this account.
  const hasCurrentTour = useAppSelector((state) => selectCurrentTour(state) !== undefined);
  const specialTours = useAppSelector(SlotTourSelectors.availableSpecialTours);
  // An effect event sees the values of the latest render without being a dependency, so the effect
  // below can keep its empty list. With hasCurrentTour as a dependency instead, starting or ending
  // a tour would fetch again and bring the tooltip back.
  const fetchTours = useEffectEvent(() => {
    dispatch(SlotTourThunks.fetchSpecialTours());
    // The tooltip finds its place at the highlighted card, which SpecialTours wraps for it. A
    // player who is on a tour can't begin another one, so there is no hint then.
    if (!hasCurrentTour) dispatch(tooltipShow("SPECIAL_TOUR"));
  });
  useEffect(() => fetchTours(), []);
  return (
    <Background styleCSS="slot-tour-hub">
      <TitleBar currencyType="tickets" onClose={() => dispatch(UiActions.hideOverlay("slot-tours-hub"))}>
        {t("overlays.slotTours.hub.title")}
      </TitleBar>
      <Scroller styleCSS="scroller">
        <BackgroundSplitter>
          {specialTours.length > 0 && (
            <BackgroundWithDividingLine styleCSS="tours-bg">
              <SpecialTours tours={specialTours} />
            </BackgroundWithDividingLine>
          )}
          <div className={classes["content-container"]}>
            <ContentHiddenLoader isHidden={isInEnterTransition || status === "INITIALIZING"}>
              <h1 className={classes.headline}>
                {t("overlays.slotTours.tutorial.page2.header")}
                <TouchClick
                  nodeName="span"
                  onAction={() => dispatch(UiActions.showOverlay("slot-tours-tutorial"))}
                >
                  <span className={classes.questionmark} />
                </TouchClick>
              </h1>
              <p className={classes["sub-text"]}>{t("overlays.slotTours.hub.classicTour.description")}</p>
              <FindTour hasCurrentTour={hasCurrentTour} />
            </ContentHiddenLoader>
          </div>
        </BackgroundSplitter>
      </Scroller>
    </Background>
  );
}

/**
 * Lays out the cards and decides what a tap on one leads to. Tickets and the current tour are read
 * here from the store, so a tap is judged by the values of the last render.
 */
function SpecialTours({ tours }: { tours: readonly SpecialTour[] }) {
  const dispatch = useAppDispatch();
  const tickets = useAppSelector((state) => selectCurrentUser(state).tickets);
  const hasCurrentTour = useAppSelector((state) => selectCurrentTour(state) !== undefined);
  // At most the card with this id gets the tooltip's anchor. If no listed tour has it, all cards
  // are rendered bare.
  const highlightedId = useAppSelector((state) => state.get("uiSlotTours").highlightSpecialTourId);
  // The order matters when several things stand in the way: missing tickets are told first, then
  // the running tour, and the question comes when neither applies. With a cost of 3, a player with
  // 2 tickets who is on a tour hears of the tickets. Having exactly 3 is enough, as the comparison
  // is strict.
  const startTour = ({ id, ticketCost }: SpecialTour) => {
    if (ticketCost > tickets) dispatch(UiActions.showPopup("tour-not-enough-tickets"));
    else if (hasCurrentTour) dispatch(UiActions.showPopup("already-playing-slot-tour"));
    else dispatch(UiActions.showPopup("confirm-special-slot-tour-start", { tourId: id }));
  };
  return (
    <div className={classes["special-content-container"]}>
      <div className={classes["text-container"]}>
        <h1>{t("overlays.slotTours.hub.specialTour.headline")}</h1>
        <p>{t("overlays.slotTours.hub.specialTour.description")}</p>
      </div>
      <div className={classes["card-container"]}>
        <ScrollableWrapper styleCSS="slot-tour">
          {tours.map((tour) => (
            <ConditionalWrapper
              key={tour.id}
              condition={tour.id === highlightedId}
              wrapper={(card) => <TooltipPosition type="SPECIAL_TOUR">{card}</TooltipPosition>}
            >
              <SpecialTourCard specialTour={tour} onAction={() => startTour(tour)} />
            </ConditionalWrapper>
          ))}
        </ScrollableWrapper>
      </div>
    </div>
  );
}
