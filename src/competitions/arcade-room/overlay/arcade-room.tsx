import { type ReactNode, useEffect, useState } from "react";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { Background } from "#ui-kit/frames/background.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { Scroller } from "#ui-kit/scrolling/scroller.tsx";
import { WarningContent } from "#ui-kit/status/warning-content.tsx";
import type { ArcadeRoomRecord } from "../arcade-room-records.ts";
import { isEnrichmentDataLoading, selectArcadeRoomById } from "../arcade-room-state.ts";
import { ArcadeRoomThunks } from "../arcade-room-thunks.ts";
import classes from "./arcade-room.module.css";
import { ArcadeRoomEvent } from "./arcade-room-event.tsx";
import { ArcadeRoomGuide } from "./arcade-room-guide.tsx";
import { ArcadeRoomHeader } from "./arcade-room-header.tsx";
import { ArcadeRoomLeaderboard } from "./arcade-room-leaderboard.tsx";

/** One room in all its phases, one after the other while the player looks on. */
export default function ArcadeRoom({ arcadeRoomId }: OverlayProps<"arcade-room">) {
  const dispatch = useAppDispatch();
  const room = useAppSelector(selectArcadeRoomById(arcadeRoomId));
  const phase = room?.state;
  // By the app's own clock a phase may have begun or ended, and the server has put that off, or brought it forward.
  useEffect(() => {
    if (phase) dispatch(ArcadeRoomThunks.refreshArcadeRooms());
  }, [dispatch, phase]);
  return (
    <ArcadeRoomFrame room={room}>
      {room && <Content key={room.state === "FINALISED" ? "results" : "event"} room={room} />}
    </ArcadeRoomFrame>
  );
}

/** The children show while the room is open, and afterwards. A room may go while the player looks at it. */
export function ArcadeRoomFrame({ room, children }: { room?: ArcadeRoomRecord; children: ReactNode }) {
  const phase = room?.state ?? "RETIRED";
  const isRanked = phase === "FINALISED";
  return (
    <Background styleCSS={phase === "PUBLISHED" ? "arcade-room-guide" : "arcade-room"}>
      <ArcadeRoomHeader room={room} />
      {room && phase === "PUBLISHED" && <ArcadeRoomGuide room={room} />}
      {phase !== "PUBLISHED" && phase !== "RETIRED" && (
        <Scroller styleCSS={isRanked ? "arcade-room-game-title" : "arcade-room"}>
          <div className={classes[isRanked ? "content-leaderboard" : "content-container"]}>{children}</div>
        </Scroller>
      )}
    </Background>
  );
}

/** What the player has done there, and in the end what others have done. */
function Content({ room }: { room: ArcadeRoomRecord }) {
  const { answer, retry } = useEnrichmentData(room.id);
  const isLoading = useAppSelector(isEnrichmentDataLoading(room.id));
  if (isLoading || answer === "awaited") return <LoaderContent />;
  if (answer === "lost") {
    return (
      <WarningContent
        messageKey="overlays.partnerApps.error"
        buttonTextKey="warning.retry"
        onAction={retry}
      />
    );
  }
  return room.state === "FINALISED" ? <ArcadeRoomLeaderboard room={room} /> : <ArcadeRoomEvent room={room} />;
}

function useEnrichmentData(arcadeRoomId: number) {
  const dispatch = useAppDispatch();
  const [answer, setAnswer] = useState<"awaited" | "here" | "lost">("awaited");
  useEffect(() => {
    if (answer !== "awaited") return;
    dispatch(ArcadeRoomThunks.fetchEnrichmentData(arcadeRoomId)).then((isHere) =>
      setAnswer(isHere ? "here" : "lost"),
    );
  }, [dispatch, arcadeRoomId, answer]);
  return { answer, retry: () => setAnswer("awaited") };
}
