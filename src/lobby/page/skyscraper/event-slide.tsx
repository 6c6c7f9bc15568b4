/** The carousel's slides of competitions, surveys and news. Each leads to the screen of its event. */
import type { ReactNode } from "react";
import { Announcements } from "#bonuses/announcements/announcements-thunks.ts";
import { InAppSurveys } from "#bonuses/surveys/in-app-surveys-thunks.ts";
import { getCountdownKey } from "#competitions/arcade-room/arcade-room-records.ts";
import { SlotBattleUi } from "#competitions/slot-battle/slot-battle-thunks.ts";
import { SlotTourUiThunks } from "#competitions/slot-tours/slot-tours-ui-thunks.ts";
import { SpinOffUi } from "#competitions/spin-off/spin-off-thunks.ts";
import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import type { AppDispatch } from "#core/store/root-state.ts";
import { replaceToken } from "#core/utils/app-utils.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { KeyedCountdown } from "../../cards/keyed-countdown.tsx";
import type { SkyscraperSlide } from "../../state/skyscraper-selectors.ts";
import { ImageWithDecoration, type ImageWithDecorationProps } from "./image-with-decoration.tsx";

/**
 * Game features are left out, as they have a slide component of their own with a live countdown.
 */
export type EventOfSlide = Exclude<SkyscraperSlide, { type: "game-feature" }>;

interface EventLook extends Pick<ImageWithDecorationProps, "artType"> {
  /**
   * May be missing; the picture component then draws a fallback ground.
   */
  imageUrl: string | null | undefined;
  /** Without one the whole slide is the way to the event. */
  buttonText?: string | null;
  /**
   * Travels inside the button, so it shows only if there is a button text too.
   */
  headline?: ReactNode;
  /**
   * Takes dispatch as an argument, which lets lookOf stay a plain function without hooks.
   */
  open: (dispatch: AppDispatch) => void;
}

/**
 * Draws what lookOf makes of the event. The slide's key goes into the cache path, so slides with
 * different keys keep separate copies of their pictures.
 */
export function EventSlide({ event, slideKey }: { event: EventOfSlide; slideKey: string }) {
  const dispatch = useAppDispatch();
  const { imageUrl, buttonText, headline, artType, open } = lookOf(event);
  // Slide and button share this one action, so a tap leads to the same place wherever it lands.
  const openEvent = () => open(dispatch);
  return (
    <TouchClick nodeName="div" onAction={openEvent} preventMouseMoveClicks>
      <ImageWithDecoration
        image={{
          url: imageUrl,
          cachePath: replaceToken(ImageCachePaths.SKYSCRAPER_IMAGE, "slide", slideKey),
        }}
        button={buttonText ? { text: buttonText, onAction: openEvent, headline } : undefined}
        type={event.type}
        artType={artType}
      />
    </TouchClick>
  );
}

/**
 * Translates the data of an event into picture, words and action. A case returns a complete look,
 * and the return type allows no undefined, so under strict checks a new kind of event needs a case
 * here before the code compiles.
 */
function lookOf(event: EventOfSlide): EventLook {
  switch (event.type) {
    case "slot-battle": {
      const { state, skyscraperImageUrl, winningSkyscraperImageUrl } = event.data;
      // "finalised" gives the winner's words, "published" the words for coming soon, and another
      // state such as "active" gives none and gets the button instead. The winning picture is used
      // only after the end; if it is missing then, the common one steps in.
      const hasWinner = state === "finalised";
      const artType = hasWinner ? "winner" : state === "published" ? "coming-soon" : undefined;
      return {
        imageUrl: (hasWinner && winningSkyscraperImageUrl) || skyscraperImageUrl,
        artType,
        // The painted words take the button's place.
        buttonText: artType ? undefined : t("skyscraper.slotbattle.button.overview"),
        open: (dispatch) => dispatch(SlotBattleUi.show()),
      };
    }
    case "arcade-room": {
      const { id, endsAt, skyscraperImageUrl } = event.data;
      // Reckoned anew on each render and handed to the countdown in the headline, together with
      // the key that belongs to this room.
      const secondsRemaining = calculateSecondsUntil(endsAt, true);
      return {
        imageUrl: skyscraperImageUrl,
        buttonText: t("skyscraper.ArcadeRoom.running.btn"),
        headline: (
          <KeyedCountdown countdownKey={getCountdownKey(event.data)} secondsRemaining={secondsRemaining} />
        ),
        // The overlay needs the id to know which room to show.
        open: (dispatch) => dispatch(UiActions.showOverlay("arcade-room", { arcadeRoomId: id })),
      };
    }
    case "spin-off": {
      // Unlike a battle, the state doesn't matter for the picture: a winning one is taken as soon
      // as it exists. There is no button in any state, so the whole slide is the way in.
      const { state, ongoingSkyscraperImageUrl, winningSkyscraperImageUrl } = event.data;
      return {
        imageUrl: winningSkyscraperImageUrl ?? ongoingSkyscraperImageUrl,
        artType: state === "ended" ? "winner" : state === "published" ? "coming-soon" : undefined,
        open: (dispatch) => dispatch(SpinOffUi.show()),
      };
    }
    case "in-app-survey": {
      // The survey supplies the picture, but accepting takes the whole event data, voucher
      // included.
      const { survey } = event.data;
      return {
        imageUrl: survey.skyscraperImageUrl,
        buttonText: t("skyscraper.survey.button"),
        open: (dispatch) => dispatch(InAppSurveys.acceptInvitation(event.data)),
      };
    }
    case "slot-tour":
      return {
        imageUrl: event.data.skyscraperImageUrl,
        buttonText: t("skyscraper.slotTour.button"),
        // Opens the overlay for slot tours in general; the id of this tour isn't passed on.
        open: (dispatch) => dispatch(SlotTourUiThunks.openSlotToursOverlay()),
      };
    case "announcement": {
      // The button's words come from the announcement itself rather than from the translations.
      // Without a label there is no button, and the slide alone takes the tap.
      const { id: announcementId, imageUrl, buttonLabel, story } = event.data;
      return {
        imageUrl,
        buttonText: buttonLabel,
        // A story leads on from its last picture.
        open: (dispatch) =>
          story
            ? dispatch(
                UiActions.showPopup("announcement-story", { announcementId, announcementType: "skyscraper" }),
              )
            : dispatch(Announcements.doTask(event.data, "skyscraper")),
      };
    }
    case "announcement-content":
      return {
        imageUrl: event.data.imageUrl,
        // The event data becomes the popup's props as it is, so its shape has to fit what that
        // popup expects.
        open: (dispatch) => dispatch(UiActions.showPopup("announcement-content", event.data)),
      };
  }
}
