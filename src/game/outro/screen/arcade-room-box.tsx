/*
 * Shows one started arcade room with its reward pool, and a button that dispatches openArcadeRoom
 * with the room and the game just left. The room comes from the store, so the box follows it: a
 * loader stands in while the pool's credits are undefined, and without a room nothing is rendered
 * and useHideWhenOver is told that the box is over.
 */
import { ArcadeRoomSelectors } from "#competitions/arcade-room/arcade-room-selectors.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { MessageBox } from "#ui-kit/frames/message-box.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { GameOutroBoxActions } from "../game-outro-box-thunks.ts";
import classes from "./arcade-room-box.module.css";
import type { OutroBoxProps } from "./game-outro-box.tsx";
import { useHideWhenOver } from "./use-hide-when-over.ts";

/** Reminds the player of points that are worth nothing until they are submitted. */
export function ArcadeRoomBox({ gameId }: OutroBoxProps) {
  const dispatch = useAppDispatch();
  const rooms = useAppSelector(ArcadeRoomSelectors.startedArcadeRoomsWithUnsubmittedPoints);
  // The room of the game just left goes first, otherwise the first in the list. With rooms for the
  // games 5 and 2, gameId 2 takes the second and gameId 7 the first. An empty list gives
  // undefined.
  const room = rooms.find((room) => room.gameId === gameId) ?? rooms[0];
  // Has to stand before the early return, as React needs the same hooks in the same order with
  // every render.
  useHideWhenOver(!room, gameId);
  if (!room) return null;
  return (
    <MessageBox title={t("overlays.gameoutro.ArcadeRoom.submit.header")}>
      <div className={classes["reward-pool-container"]}>
        <span className={classes["image-left"]} />
        {room.rewardPoolCredits === undefined ? (
          <LoaderContent styles={classes} styleCSS="loader-small" />
        ) : (
          <span className={classes["reward-pool"]}>
            <CreditsWithCoin credits={room.rewardPoolCredits} />
          </span>
        )}
        <span className={classes["image-right"]} />
      </div>
      <h3>{t("overlays.gameoutro.ArcadeRoom.submit.body")}</h3>
      <Button
        styleCSS="medium"
        onAction={() => dispatch(GameOutroBoxActions.openArcadeRoom(room.id, gameId))}
      >
        <span className={classes.label}>{t("overlays.gameoutro.ArcadeRoom.submit.btn")}</span>
      </Button>
    </MessageBox>
  );
}
