/*
 * Turns the record of an arcade room into a card with a picture, a button and, in most states, a
 * headline. lookOf picks the words by the room's state, and the card spreads its result straight
 * into ButtonWithHeadline, so the names of its fields must match that component's props. A tap
 * opens the same overlay with the room's id in each state.
 */
import type { ReactNode } from "react";
import { type ArcadeRoomRecord, getCountdownKey } from "#competitions/arcade-room/arcade-room-records.ts";
import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { replaceToken } from "#core/utils/app-utils.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { KeyedCountdown } from "#lobby/cards/keyed-countdown.tsx";
import { UiActions } from "#overlays/ui-thunks.ts";
import { ButtonWithHeadline } from "./button-with-headline.tsx";
import { EventCard } from "./event-card.tsx";

/** What the player can do there, and what there is to say about its time. */
function lookOf(room: ArcadeRoomRecord): { text: string; headline?: ReactNode } {
  // Both branches with a countdown share this key; the state only decides which moment they count
  // towards.
  const countdownKey = getCountdownKey(room);
  switch (room.state) {
    // Not open yet, so the time counts down to startsAt, set into a sentence by the translation.
    case "PUBLISHED":
      return {
        text: t("skyscraper.ArcadeRoom.announced.btn"),
        headline: (
          <KeyedCountdown
            countdownKey={countdownKey}
            secondsRemaining={calculateSecondsUntil(room.startsAt, true)}
            translation={{ key: "skyscraper.ArcadeRoom.announced.timer", token: "time" }}
          />
        ),
      };
    case "PROCESSING":
      return {
        text: t("skyscraper.ArcadeRoom.processing.btn"),
        headline: t("skyscraper.ArcadeRoom.processing"),
      };
    // The game is over and no time is left to tell. Without a headline ButtonWithHeadline leaves
    // out its box.
    case "FINALISED":
      return { text: t("skyscraper.ArcadeRoom.leaderboard.btn") };
    // Takes each state without a case above, such as STARTED, and counts down to endsAt. A state
    // added later looks like a running room until it gets a case.
    default:
      return {
        text: t("skyscraper.ArcadeRoom.running.btn"),
        headline: (
          <KeyedCountdown
            countdownKey={countdownKey}
            secondsRemaining={calculateSecondsUntil(room.endsAt, true)}
          />
        ),
      };
  }
}

/** Leads into a room in which players compete. */
export function ArcadeRoomEventCard({ arcadeRoom }: { arcadeRoom: ArcadeRoomRecord }) {
  const { id, skyscraperImageUrl } = arcadeRoom;
  const dispatch = useAppDispatch();
  const cachePath = replaceToken(ImageCachePaths.ARCADE_ROOM_SKYSCRAPER_IMAGE, "arcadeRoomId", id);
  return (
    <EventCard image={{ url: skyscraperImageUrl, cachePath }}>
      <ButtonWithHeadline
        {...lookOf(arcadeRoom)}
        onAction={() => dispatch(UiActions.showOverlay("arcade-room", { arcadeRoomId: id }))}
      />
    </EventCard>
  );
}
