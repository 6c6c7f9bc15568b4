import { useAppSelector } from "#core/store/hooks.ts";
import { ArcadeRoomSelectors } from "../arcade-room-selectors.ts";
import { selectArcadeRoomById, selectPointsForArcadeRoom } from "../arcade-room-state.ts";
import classes from "./arcade-live-score.module.css";
import { ArcadePoints } from "./arcade-points.tsx";

/** Under the game of a room that is open: what a submission would be worth now. */
export function ArcadeLiveScore() {
  const room = useAppSelector((state) =>
    selectArcadeRoomById(ArcadeRoomSelectors.currentlyPlayingArcadeRoomId(state))(state),
  );
  const points = useAppSelector((state) => (room ? selectPointsForArcadeRoom(room.id)(state) : 0));
  return (
    room?.state === "STARTED" && (
      <div className={classes["live-points"]}>
        <ArcadePoints value={points} />
      </div>
    )
  );
}
