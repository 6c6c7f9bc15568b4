/*
 * Lists the results of a room: the player's own submissions first, each with its claim button if a
 * bonus waits, then the loaded entries of the whole leaderboard. Until the store has a
 * leaderboard, a loader stands in for all of it. At the end a button fetches the next page; the
 * new entries arrive through the store and the button goes once everything is loaded.
 */
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectCurrentUserId } from "#profile/current-user-state.ts";
import { MicroButton } from "#ui-kit/lists/micro-button.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import type { ArcadeRoomRecord } from "../arcade-room-records.ts";
import {
  isLeaderboardFullyLoaded,
  isLeaderboardLoading,
  selectLeaderboardForArcadeRoom,
  selectSubmissionsForArcadeRoom,
} from "../arcade-room-state.ts";
import { ArcadeRoomThunks } from "../arcade-room-thunks.ts";
import { ArcadeRoomBonusClaim } from "./arcade-room-bonus-claim.tsx";
import classes from "./arcade-room-leaderboard.module.css";
import { ArcadeRoomLeaderboardEntry } from "./arcade-room-leaderboard-entry.tsx";

/** The player's own places and what they have won, then those of all. */
export function ArcadeRoomLeaderboard({ room }: { room: ArcadeRoomRecord }) {
  // The rank tooltip gets the smaller of awarded places and submissions: with 100 awarded places
  // and 25 submissions it says 25.
  const { id, awardedSubmissionCount } = room;
  // The 0 only satisfies the row's type when no user is known.
  const userId = useAppSelector(selectCurrentUserId) ?? 0;
  const submissions = useAppSelector(selectSubmissionsForArcadeRoom(id)) ?? [];
  const leaderboard = useAppSelector(selectLeaderboardForArcadeRoom(id));
  // This return must stay below the hooks above, since React needs the same hooks in the same
  // order at each render.
  if (!leaderboard) return <LoaderContent />;
  // The count goes to the player's own rows only, so these read "3 of 25" and the others "3.". The
  // spread of an entry hands on the rest of its fields without its id.
  const { submissionCount, leaderboardEntries } = leaderboard;
  return (
    <div className={classes.leaderboard}>
      {submissions.map(({ id: submissionId, rank, arcadePoints }) => (
        <ArcadeRoomLeaderboardEntry
          key={submissionId}
          isOwn
          userId={userId}
          rank={rank}
          arcadePoints={arcadePoints}
          submissionCount={submissionCount}
        >
          <ArcadeRoomBonusClaim submissionId={submissionId} arcadeRoomId={id} />
        </ArcadeRoomLeaderboardEntry>
      ))}
      <header className={classes.headings}>
        <span>
          {t("overlays.ArcadeRoom.leaderboard.rank")}
          <TooltipPosition
            type="ARCADE_LEADERBOARD_RANK"
            data={{ number: Math.min(submissionCount, awardedSubmissionCount) }}
          >
            <span className={classes.questionmark} />
          </TooltipPosition>
        </span>
        <span>{t("overlays.ArcadeRoom.leaderboard.player")}</span>
        <span>{t("overlays.ArcadeRoom.leaderboard.points")}</span>
      </header>
      {leaderboardEntries.map(({ id: entryId, ...entry }) => (
        <ArcadeRoomLeaderboardEntry key={entryId} {...entry} />
      ))}
      <ShowMore arcadeRoomId={id} />
    </div>
  );
}

/**
 * Kept apart from the list, so that a change of the loading state alone need not render every row
 * again.
 */
function ShowMore({ arcadeRoomId }: { arcadeRoomId: number }) {
  const dispatch = useAppDispatch();
  const isComplete = useAppSelector(isLeaderboardFullyLoaded(arcadeRoomId));
  // While a page is on its way the loader replaces the button, so it can't be pressed for the same
  // page twice.
  const isLoading = useAppSelector(isLeaderboardLoading(arcadeRoomId));
  if (isComplete) return null;
  return (
    <div className={classes.more}>
      {isLoading ? (
        <LoaderContent styles={classes} styleCSS="loader-small" />
      ) : (
        <>
          {t("overlays.friends.showMore")}
          <MicroButton
            styleCSS="micro-add"
            styles={classes}
            onAction={() => dispatch(ArcadeRoomThunks.fetchLeaderboardNextPage(arcadeRoomId))}
          />
        </>
      )}
    </div>
  );
}
