/*
 * Draws the bar over the room's overlay: tickets, logo and close button at all times, the rest by
 * phase. The results title appears once the room is FINALISED. The info button, which opens the
 * rules as a popup, is left out only while the room is PUBLISHED; without a room the state is
 * undefined, so the button stays.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { Tickets } from "#ui-kit/balance/tickets.tsx";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import type { ArcadeRoomRecord } from "../arcade-room-records.ts";
import classes from "./arcade-room-header.module.css";

/** Missing when the room has gone meanwhile. */
export function ArcadeRoomHeader({ room }: { room: ArcadeRoomRecord | undefined }) {
  const dispatch = useAppDispatch();
  return (
    <div className={classes.header}>
      <Tickets styleCSS="arcade-room" />
      <div className={classes.logo} />
      {room?.state === "FINALISED" && <ResultsTitle gameId={room.gameId} />}
      {room?.state !== "PUBLISHED" && (
        <div className={classes.info}>
          <TouchClick
            styleCSS="round-smaller-info"
            onAction={() => dispatch(UiActions.showPopup("arcade-room-info"))}
          />
        </div>
      )}
      <CloseButton
        styleCSS="overlay"
        shouldUseSimpleButton
        onAction={() => dispatch(UiActions.hideCurrentOverlay())}
      />
    </div>
  );
}

/**
 * A component of its own, so that the game is looked up only while results are shown and the hook
 * still runs at each of its renders.
 */
const ResultsTitle = ({ gameId }: { gameId: number }) => (
  <div className={classes.results}>
    <h1 className={classes.title}>{t("overlays.ArcadeRoom.tutorial.ruleThree.header")}</h1>
    <div className={classes["game-title"]}>{useAppSelector(selectGameById(gameId))?.title}</div>
  </div>
);
