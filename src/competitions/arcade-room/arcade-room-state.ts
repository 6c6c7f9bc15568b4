/*
 * Holds the rooms and the player's part in them as maps by room id, with the selectors that read
 * them and the reducers that change them. Answers can arrive late or twice, so reducers merge
 * where that matters: points keep the higher sum, submissions are matched by id, later leaderboard
 * pages are appended. What can still be submitted isn't stored but worked out from points and
 * submissions.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { submitScoreSuccess } from "./arcade-room-actions.ts";
import {
  type ArcadeLeaderboardRecord,
  type ArcadeRoomPhase,
  type ArcadeRoomRecord,
  type ArcadeSubmissionRecord,
  FIRST_LEADERBOARD_PAGE,
} from "./arcade-room-records.ts";

/** All but `seenIds` by room id. */
export interface ArcadeRoomState {
  /**
   * Its insertion order is the order in which selectors list the rooms; a room that is received
   * again keeps its place.
   */
  entities: Map<number, ArcadeRoomRecord>;
  /** All that the player has earned in the room, submitted or not. */
  points: Map<number, number>;
  /** The player's own, newest first. */
  submissions: Map<number, ArcadeSubmissionRecord[]>;
  /**
   * The pages received so far, joined into one record per room.
   */
  leaderboards: Map<number, ArcadeLeaderboardRecord>;
  /**
   * A missing key means not loading: the end of a request deletes the key instead of storing
   * false.
   */
  isEnrichmentDataLoading: Map<number, boolean>;
  isLeaderboardLoading: Map<number, boolean>;
  /** The player has met them on the page of events. */
  seenIds: number[];
}

const initialState: ArcadeRoomState = {
  entities: new Map(),
  points: new Map(),
  submissions: new Map(),
  leaderboards: new Map(),
  isEnrichmentDataLoading: new Map(),
  isLeaderboardLoading: new Map(),
  seenIds: [],
};

export const selectArcadeRoomState = (state: RootState) => state.get("arcadeRoom");

export const selectArcadeRoomEntities = (state: RootState) => selectArcadeRoomState(state).entities;
export const selectArcadeRoomById = (id?: number) => (state: RootState) =>
  id === undefined ? undefined : selectArcadeRoomEntities(state).get(id);
export const selectSeenArcadeRoomIds = (state: RootState) => selectArcadeRoomState(state).seenIds;

/** What a submission would hand in now. */
export const countUnsubmittedPoints = ({ points, submissions }: ArcadeRoomState, id: number) => {
  // With 700 points earned and one submission of 500, 200 are left; without submissions the sum is
  // 0 and all 700 are.
  const submitted = (submissions.get(id) ?? []).reduce((sum, { arcadePoints }) => sum + arcadePoints, 0);
  // The news of points may be older than a submission from another device.
  return Math.max(0, (points.get(id) ?? 0) - submitted);
};
export const selectPointsForArcadeRoom = (id: number) => (state: RootState) =>
  countUnsubmittedPoints(selectArcadeRoomState(state), id);
/**
 * Gives undefined, not an empty list, as long as no submission has been received.
 */
export const selectSubmissionsForArcadeRoom = (id: number) => (state: RootState) =>
  selectArcadeRoomState(state).submissions.get(id);

export const selectLeaderboardForArcadeRoom = (id: number) => (state: RootState) =>
  selectArcadeRoomState(state).leaderboards.get(id);
export const isLeaderboardFullyLoaded = (id: number) => (state: RootState) => {
  const leaderboard = selectLeaderboardForArcadeRoom(id)(state);
  // An empty leaderboard with a total of 0 counts as fully loaded, one that was never received
  // doesn't.
  return leaderboard !== undefined && leaderboard.totalCount === leaderboard.leaderboardEntries.length;
};
export const isLeaderboardLoading = (id: number) => (state: RootState) =>
  selectArcadeRoomState(state).isLeaderboardLoading.get(id) ?? false;
export const isEnrichmentDataLoading = (id: number) => (state: RootState) =>
  selectArcadeRoomState(state).isEnrichmentDataLoading.get(id) ?? false;

type OfRoom = PayloadAction<{ id: number }>;

/**
 * Builds the reducer for one phase. A room that isn't held is passed over, and the held phase
 * isn't compared, so the caller answers for the order. FINALISED comes through `receive` instead.
 */
const enterPhase =
  (phase: ArcadeRoomPhase) =>
  ({ entities }: ArcadeRoomState, { payload }: OfRoom) => {
    const room = entities.get(payload.id);
    if (room) room.state = phase;
  };

/**
 * Used for the start and the failure of a submission; success clears the flag in the extra
 * reducer, along with storing the submission.
 */
const setSubmitting =
  (isSubmitting: boolean) =>
  ({ entities }: ArcadeRoomState, { payload }: OfRoom) => {
    const room = entities.get(payload.id);
    if (room) room.isSubmitting = isSubmitting;
  };

export const ArcadeRoomSlice = createSlice({
  name: "arcadeRoom",
  initialState,
  reducers: {
    // the rooms
    receive({ entities }, { payload: { arcadeRoom } }: PayloadAction<{ arcadeRoom: ArcadeRoomRecord }>) {
      // Replaces the whole record, so the caller must carry over whatever the new one lacks, such
      // as isSubmitting.
      entities.set(arcadeRoom.id, arcadeRoom);
    },
    cleanup({ entities }, { payload }: PayloadAction<{ arcadeRoomIds: readonly number[] }>) {
      // Removes only the records; points, submissions and leaderboards stay under the room's id.
      for (const id of [...entities.keys()]) if (!payload.arcadeRoomIds.includes(id)) entities.delete(id);
    },
    notifyStarted: enterPhase("STARTED"),
    notifyProcessing: enterPhase("PROCESSING"),
    notifyRetired: enterPhase("RETIRED"),
    receiveRewardPool({ entities }, { payload }: PayloadAction<{ arcadeRoomId: number; credits: number }>) {
      const room = entities.get(payload.arcadeRoomId);
      if (room) room.rewardPoolCredits = payload.credits;
    },

    // the player's part in them
    fetchEnrichmentDataStart({ isEnrichmentDataLoading }, { payload }: OfRoom) {
      isEnrichmentDataLoading.set(payload.id, true);
    },
    fetchEnrichmentDataComplete({ isEnrichmentDataLoading }, { payload }: OfRoom) {
      isEnrichmentDataLoading.delete(payload.id);
    },
    // Points and submissions only grow: an answer without the last ones was given before.
    pointsReceive({ points }, { payload }: PayloadAction<{ arcadeRoomId: number; arcadePoints: number }>) {
      const { arcadeRoomId, arcadePoints } = payload;
      // With 400 held, a late answer of 300 leaves 400.
      points.set(arcadeRoomId, Math.max(points.get(arcadeRoomId) ?? 0, arcadePoints));
    },
    submissionsReceive(
      state,
      { payload: { submissions } }: PayloadAction<{ submissions: ArcadeSubmissionRecord[] }>,
    ) {
      const [newest] = submissions;
      // The room's id is read from the first submission, so an empty answer names no room and
      // leaves what is held.
      if (!newest) return;
      const known = state.submissions.get(newest.arcadeRoomId) ?? [];
      // Held submissions that the answer lacks go in front as the newer ones; for the others the
      // answer's version wins, which brings in ranks. Held 3, 2 and told 2, 1 gives 3, 2, 1.
      const newer = known.filter(({ id }) => !submissions.some((told) => told.id === id));
      state.submissions.set(newest.arcadeRoomId, [...newer, ...submissions]);
    },
    submitScoreStart: setSubmitting(true),
    submitScoreError: setSubmitting(false),

    // the results
    leaderboardFetchStart({ isLeaderboardLoading }, { payload }: OfRoom) {
      isLeaderboardLoading.set(payload.id, true);
    },
    leaderboardFetchError({ isLeaderboardLoading }, { payload }: OfRoom) {
      isLeaderboardLoading.delete(payload.id);
    },
    leaderboardReceive(
      { leaderboards, isLeaderboardLoading },
      { payload }: PayloadAction<{ leaderboard: ArcadeLeaderboardRecord; page: number }>,
    ) {
      const { leaderboard, page } = payload;
      const { arcadeRoomId, leaderboardEntries } = leaderboard;
      const known = leaderboards.get(arcadeRoomId);
      // A later page extends the held entries, while the counts stay those of the record already
      // there. The first page starts the list afresh.
      if (known && page !== FIRST_LEADERBOARD_PAGE) known.leaderboardEntries.push(...leaderboardEntries);
      else leaderboards.set(arcadeRoomId, leaderboard);
      isLeaderboardLoading.delete(arcadeRoomId);
    },

    // what is new to the player
    /** Takes what the device has kept. Rooms that have gone don't come back. */
    restoreSeenIds(state, { payload }: PayloadAction<{ arcadeRoomIds: readonly number[] }>) {
      // Works from the rooms in the state, so they must have been received before.
      state.seenIds = [...state.entities.keys()].filter((id) => payload.arcadeRoomIds.includes(id));
    },
    setSeenIds({ seenIds }, { payload }: PayloadAction<{ arcadeRoomIds: readonly number[] }>) {
      seenIds.push(...payload.arcadeRoomIds.filter((id) => !seenIds.includes(id)));
    },
  },
  extraReducers: (builder) => {
    builder.addCase(submitScoreSuccess, ({ entities, submissions }, { payload: { submission } }) => {
      const { arcadeRoomId } = submission;
      const room = entities.get(arcadeRoomId);
      if (room) room.isSubmitting = false;
      // Who has opened the room anew meanwhile may know it already.
      const others = (submissions.get(arcadeRoomId) ?? []).filter(({ id }) => id !== submission.id);
      // In front, to keep the list newest first; the count of unsubmitted points drops in the same
      // step.
      submissions.set(arcadeRoomId, [submission, ...others]);
    });
  },
});
