/** The rooms from their announcement to the end of their results, and the player's part in them. */
import type { UnknownAction } from "@reduxjs/toolkit";
import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { isBehind } from "#core/utils/phases.ts";
import { GameListThunks } from "#lobby/state/game-list-thunks.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import { overlay } from "#overlays/shown-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { findPhaseEnd, handleArcadeRoomStateChange } from "./arcade-room-phases-thunks.ts";
import {
  ARCADE_ROOM_PHASES,
  FIRST_LEADERBOARD_PAGE,
  isArcadeRoomPhase,
  LEADERBOARD_PAGE_SIZE,
  mapApiArcadeRoom,
} from "./arcade-room-records.ts";
import { ArcadeRoomSelectors } from "./arcade-room-selectors.ts";
import {
  ArcadeRoomSlice,
  isLeaderboardLoading,
  selectArcadeRoomById,
  selectArcadeRoomEntities,
  selectLeaderboardForArcadeRoom,
} from "./arcade-room-state.ts";
import { restoreSeenArcadeRooms } from "./arcade-room-storage.ts";

const { cleanup, pointsReceive, receive, receiveRewardPool, submissionsReceive } = ArcadeRoomSlice.actions;
const { fetchEnrichmentDataStart, fetchEnrichmentDataComplete } = ArcadeRoomSlice.actions;
const { leaderboardFetchStart, leaderboardFetchError, leaderboardReceive } = ArcadeRoomSlice.actions;

/**
 * Brings the store in line with the server's list in a fixed order: overlays of gone rooms are
 * closed, their records removed, the others received, the seen ids restored, and the phases
 * handled last. A failed request rejects before anything is dispatched, so the store stays as it
 * was.
 */
const fetchArcadeRooms = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const before = selectArcadeRoomEntities(getState());
  const answer = await ApiClient.fetchArcadeRooms();
  // Rooms in a phase that isn't listed are dropped here and count as gone below.
  const arcadeRooms = answer.arcadeRooms.filter(({ state }) => isArcadeRoomPhase(state));
  const factor = selectSystem(getState()).display?.imageFactor;
  const arcadeRoomIds = arcadeRooms.map(({ id }) => id);
  // Who comes back to a room after hours would find it empty.
  for (const arcadeRoomId of before.keys()) {
    if (!arcadeRoomIds.includes(arcadeRoomId)) {
      dispatch(UiActions.hideOverlay("arcade-room", { arcadeRoomId }));
    }
  }
  dispatch(cleanup({ arcadeRoomIds }));
  for (const room of arcadeRooms) {
    const known = selectArcadeRoomById(room.id)(getState());
    // A room that has moved on while the answer was under way, say to FINALISED while the answer
    // still has PROCESSING, is skipped and keeps its whole held record.
    if (isBehind(ARCADE_ROOM_PHASES, room.state, known?.state, findPhaseEnd(room))) continue;
    // `receive` replaces the record, and the mapped room has no isSubmitting, so the flag of a
    // running submission is carried over.
    dispatch(
      receive({ arcadeRoom: { ...mapApiArcadeRoom(room, factor), isSubmitting: known?.isSubmitting } }),
    );
  }
  // Has to follow the loop: ids without a held room are cut, so on an empty store none would be
  // left.
  dispatch(restoreSeenArcadeRooms());
  dispatch(handleArcadeRoomStateChange());
};

/** For those who can do with what was known. */
const refreshArcadeRooms = (): AppThunk<Promise<void>> => (dispatch) =>
  dispatch(fetchArcadeRooms()).catch(() => {});

/** After a lost line: also what the player has earned meanwhile in the room that is played for, or looked at. */
const catchUp = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await dispatch(refreshArcadeRooms());
  // Read after the refresh, which may have closed the overlay of a gone room.
  const seen = overlay(getState());
  const seenId = seen?.type === "arcade-room" ? seen.data.arcadeRoomId : undefined;
  const playedId = ArcadeRoomSelectors.currentlyPlayingArcadeRoomId(getState());
  // The room looked at comes before the one played for; only one of them is brought up to date.
  if (seenId !== undefined) await dispatch(fetchEnrichmentData(seenId));
  else if (playedId !== undefined) await dispatch(fetchArcadeRoomUserPoints(playedId));
};

const updateFinalisedArcadeRoom =
  ({ arcadeRoomId }: { arcadeRoomId: number }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const arcadeRoom = selectArcadeRoomById(arcadeRoomId)(getState());
    // Without a held record there is nothing to put into the new phase, so the whole list is asked
    // for.
    if (!arcadeRoom) return dispatch(refreshArcadeRooms());
    dispatch(receive({ arcadeRoom: { ...arcadeRoom, state: "FINALISED" } }));
    dispatch(handleArcadeRoomStateChange());
  };

/** Without an answer it stays as it was known. Gives whether there was one. */
const load =
  (ask: (arcadeRoomId: number) => Promise<UnknownAction>) =>
  (arcadeRoomId: number): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    try {
      // Inside the try, so a failed request ends in false instead of a rejection, and callers can
      // gather several of these without a catch.
      dispatch(await ask(arcadeRoomId));
      return true;
    } catch {
      return false;
    }
  };

const fetchArcadeRoomUserPoints = load(async (arcadeRoomId) => {
  const { arcadePoints } = await ApiClient.fetchArcadeRoomUserPoints(arcadeRoomId);
  return pointsReceive({ arcadeRoomId, arcadePoints });
});

const fetchArcadeRoomRewardPool = load(async (arcadeRoomId) => {
  const { credits } = await ApiClient.fetchArcadeRoomRewardPool(arcadeRoomId);
  return receiveRewardPool({ arcadeRoomId, credits });
});

const fetchArcadeRoomUserSubmissions = load(async (arcadeRoomId) =>
  submissionsReceive(await ApiClient.fetchArcadeRoomUserSubmissions(arcadeRoomId)),
);

/** The server tells the sum with each win. */
const updateArcadePoints = (data: { arcadeRoomId: number; arcadePoints: number }) => pointsReceive(data);

const fetchLeaderboardNextPage =
  (arcadeRoomId: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const countEntries = () =>
      selectLeaderboardForArcadeRoom(arcadeRoomId)(getState())?.leaderboardEntries.length ?? 0;
    const held = countEntries();
    // Who comes back before the first page is there asks for it again: the earlier question may get no answer.
    if (held && isLeaderboardLoading(arcadeRoomId)(getState())) return true;
    // Reckons with full pages of 20: with 0 entries held it asks for page 1, with 20 for page 2,
    // with 40 for page 3.
    const page = FIRST_LEADERBOARD_PAGE + Math.floor(held / LEADERBOARD_PAGE_SIZE);
    dispatch(leaderboardFetchStart({ id: arcadeRoomId }));
    try {
      const { leaderboard } = await ApiClient.fetchArcadeRoomLeaderboard(arcadeRoomId, page);
      // Two questions for the same page can be open at once. If the first answer has taken the
      // count from 0 to 20, the second no longer finds the 0 it started from and is dropped, so no
      // entries are doubled and no later pages lost.
      if (countEntries() === held) dispatch(leaderboardReceive({ leaderboard, page }));
      return true;
    } catch {
      dispatch(leaderboardFetchError({ id: arcadeRoomId }));
      return false;
    }
  };

/** What the room's screen shows in this phase. Gives whether all of it is there. */
const fetchEnrichmentData =
  (arcadeRoomId: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const room = selectArcadeRoomById(arcadeRoomId)(getState());
    // An unknown or merely announced room counts as complete without a request.
    if (!room || room.state === "PUBLISHED") return true;
    dispatch(fetchEnrichmentDataStart({ id: arcadeRoomId }));
    const isGameKnown = selectGameById(room.gameId)(getState()) !== undefined;
    // Not awaited: the game may arrive later and has no say in the result.
    if (!isGameKnown) dispatch(GameListThunks.fetchGamesByIds({ gameIds: [room.gameId] }));
    const hasResults = selectLeaderboardForArcadeRoom(arcadeRoomId)(getState()) !== undefined;
    // None of these rejects, so the loading mark set above is taken off even when requests fail. A
    // held leaderboard counts as true without a new request.
    const answers = await Promise.all([
      dispatch(fetchArcadeRoomUserSubmissions(arcadeRoomId)),
      ...(room.state === "FINALISED"
        ? [hasResults || dispatch(fetchLeaderboardNextPage(arcadeRoomId))]
        : [
            dispatch(fetchArcadeRoomUserPoints(arcadeRoomId)),
            dispatch(fetchArcadeRoomRewardPool(arcadeRoomId)),
          ]),
    ]);
    dispatch(fetchEnrichmentDataComplete({ id: arcadeRoomId }));
    return answers.every(Boolean);
  };

export const ArcadeRoomThunks = {
  fetchArcadeRooms,
  refreshArcadeRooms,
  catchUp,
  updateFinalisedArcadeRoom,
  fetchArcadeRoomUserPoints,
  fetchArcadeRoomRewardPool,
  fetchArcadeRoomUserSubmissions,
  updateArcadePoints,
  fetchLeaderboardNextPage,
  fetchEnrichmentData,
};
