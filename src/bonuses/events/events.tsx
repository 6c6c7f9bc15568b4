/*
 * Shows arcade rooms, mysteries and promotions in one list and asks the server for news when it
 * opens. The cards read from the store, so events known from before can appear at once and change
 * when answers come in. The refresh only reports whether there was an answer, which matters when
 * there is nothing to show. While the list is mounted, the rooms and promotions in it are also
 * marked as seen.
 */
import { useEffect, useState } from "react";
import { ArcadeRoomSelectors } from "#competitions/arcade-room/arcade-room-selectors.ts";
import { ArcadeRoomSlice } from "#competitions/arcade-room/arcade-room-state.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { Background } from "#ui-kit/frames/background.tsx";
import { CharactersAndFruitsBox } from "#ui-kit/frames/characters-and-fruits-box.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { ScrollableWrapper } from "#ui-kit/scrolling/scrollable-wrapper.tsx";
import { WarningContent } from "#ui-kit/status/warning-content.tsx";
import { TitleBar } from "#ui-kit/title-bars/title-bar.tsx";
import { activeMysteries } from "../mysteries/mysteries-selectors.ts";
import { ArcadeRoomEventCard } from "./arcade-room-event-card.tsx";
import { BonusPromotionEventCard } from "./bonus-promotion-event-card.tsx";
import { BonusPromotionSelectors } from "./bonus-promotion-selectors.ts";
import { BonusPromotionsSlice } from "./bonus-promotions-state.ts";
import classes from "./events.module.css";
import { EventsThunks } from "./events-thunks.ts";
import { MysteryEventCard } from "./mystery-event-card.tsx";

const { currentBonusPromotionsByType, getCurrentBonusPromotionsByTypeIds } = BonusPromotionSelectors;

/** All that the player can join for a while. */
export default function Events({ isInEnterTransition }: OverlayProps<"events">) {
  const dispatch = useAppDispatch();
  return (
    <Background styleCSS="events">
      <TitleBar currencyType="credits" onClose={() => dispatch(UiActions.hideOverlay("events"))}>
        {t("overlays.events.title")}
      </TitleBar>
      <EventList isInEnterTransition={isInEnterTransition} />
    </Background>
  );
}

/**
 * Chooses between loader, warning, empty notice and list. The order of the checks matters: each
 * one relies on those before it having been ruled out.
 */
function EventList({ isInEnterTransition }: { isInEnterTransition: boolean }) {
  const arcadeRooms = useAppSelector(ArcadeRoomSelectors.notRetiredArcadeRooms);
  const mysteries = useAppSelector(activeMysteries);
  const promotions = useAppSelector(currentBonusPromotionsByType);
  const { answer, retry } = useRefresh();
  // Has to stand before the returns below, as hooks must run in the same order in each render. It
  // therefore works while the loader is still showing, too.
  useMarkAsSeen();

  const isEmpty = arcadeRooms.length + mysteries.length + promotions.size === 0;
  // During the transition the loader shows even if events are known. After that it stays only
  // while the list is empty and the answer is still to come.
  if (isInEnterTransition || (isEmpty && answer === "awaited")) return <LoaderContent />;
  // With known events in the list a failed refresh goes unmentioned, and the player can go on
  // using them.
  if (isEmpty && answer === "lost") {
    return (
      <WarningContent
        messageKey="overlays.partnerApps.error"
        buttonTextKey="warning.retry"
        onAction={retry}
      />
    );
  }
  // Only "here" is left as the answer: the server was reached and there is nothing to join.
  if (isEmpty) return <NoEvents />;
  return (
    <div className={classes.list}>
      <ScrollableWrapper styleCSS="events">
        {arcadeRooms.map((arcadeRoom) => (
          <ArcadeRoomEventCard key={`room ${arcadeRoom.id}`} arcadeRoom={arcadeRoom} />
        ))}
        {mysteries.map((mystery) => (
          <MysteryEventCard key={`mystery ${mystery.id}`} mystery={mystery} />
        ))}
        {[...promotions.values()].map((promotion) => (
          <BonusPromotionEventCard key={`promotion ${promotion.id}`} promotion={promotion} />
        ))}
      </ScrollableWrapper>
    </div>
  );
}

const NoEvents = () => (
  <VerticallyCenteredBox styleCSS="with-title-bar">
    <CharactersAndFruitsBox>
      <h1>{t("overlays.events.empty")}</h1>
    </CharactersAndFruitsBox>
  </VerticallyCenteredBox>
);

/** Events come and go while the app is open, so the server is asked each time. */
function useRefresh() {
  const dispatch = useAppDispatch();
  // Both the result and the trigger: the effect asks the server whenever this is "awaited".
  const [answer, setAnswer] = useState<"awaited" | "here" | "lost">("awaited");
  useEffect(() => {
    // Storing the answer runs the effect again, and without this check each answer would lead to
    // the next request. A retry sets "awaited" and so gets past it once.
    if (answer !== "awaited") return;
    // The refresh waits for all its requests to settle and turns a failed one into false, so no
    // catch is needed for a lost line.
    dispatch(EventsThunks.refresh()).then((isHere) => setAnswer(isHere ? "here" : "lost"));
  }, [dispatch, answer]);
  return { answer, retry: () => setAnswer("awaited") };
}

/** Each mystery's card does that for itself. */
function useMarkAsSeen() {
  const dispatch = useAppDispatch();
  // Changes when a promotion starts or ends while the overlay is open, and the new ids are then
  // marked as well. An empty list does no harm, since the reducer only adds.
  const promotionSeenIds = useAppSelector(getCurrentBonusPromotionsByTypeIds);
  useEffect(() => {
    dispatch(BonusPromotionsSlice.actions.setPromotionSeenIds({ promotionSeenIds }));
  }, [dispatch, promotionSeenIds]);

  const arcadeRooms = useAppSelector(ArcadeRoomSelectors.notRetiredArcadeRooms);
  useEffect(() => {
    // While they are on their way, the device still keeps which of them were seen before.
    if (!arcadeRooms.length) return;
    // Runs again when the selector gives another list, so rooms that arrive with the refresh are
    // marked, too.
    dispatch(ArcadeRoomSlice.actions.setSeenIds({ arcadeRoomIds: arcadeRooms.map(({ id }) => id) }));
  }, [dispatch, arcadeRooms]);
}
