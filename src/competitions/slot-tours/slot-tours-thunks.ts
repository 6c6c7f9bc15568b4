/** What the server knows of the slot tours, and of the one that the player is on. */
import { fetchBonuses } from "#bonuses/bonuses-thunks.ts";
import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { GameListThunks } from "#lobby/state/game-list-thunks.ts";
import { VoucherSelectors } from "#shop/vouchers/voucher-selectors.ts";
import { mapApiSlotTour, mapApiUserSlotTour, type UserSlotTourRecord } from "../competition-records.ts";
import { SlotTourSelectors } from "./slot-tour-selectors.ts";
import {
  slotToursCurrentFetchError,
  slotToursCurrentFetchReceive,
  slotToursCurrentFetchStart,
  slotToursReceive,
} from "./slot-tours-actions.ts";
import { selectCurrentTour } from "./slot-tours-state.ts";

/** A tour that doesn't come stays unknown. */
const fetch =
  (tourId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      const { slotTour } = await ApiClient.fetchTourById(tourId);
      const { display } = selectSystem(getState());
      dispatch(slotToursReceive({ slotTour: mapApiSlotTour(slotTour, display?.imageFactor) }));
    } catch {}
  };

/** Settles when the app knows whether the player is on a tour. Without an answer it stays with what it knew. */
const fetchCurrent = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const currentId = () => selectCurrentTour(getState())?.id;
  const knownId = currentId();
  // A tour that has begun or ended since the question is newer than the answer.
  const isUpToDate = () => currentId() === knownId;
  let isOnNoTour = false;
  dispatch(slotToursCurrentFetchStart());
  try {
    const { userSlotTour } = await ApiClient.fetchCurrentTour();
    if (userSlotTour && (await dispatch(receiveCurrentTour(userSlotTour, isUpToDate)))) return;
    isOnNoTour = !userSlotTour && isUpToDate();
  } catch {}
  dispatch(slotToursCurrentFetchError({ isOnNoTour }));
};

/** The tour shows when its map and its games are there, unless it is out of date by then. */
const receiveCurrentTour =
  (userSlotTour: UserSlotTourRecord, isUpToDate = () => true): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const slotTour = mapApiUserSlotTour(userSlotTour);
    await dispatch(fetchTourWithGames(slotTour));
    if (!isUpToDate()) return false;
    dispatch(slotToursCurrentFetchReceive({ slotTour }));
    return true;
  };

/** Of the tour on the map. */
const fetchShownTour = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const tour = SlotTourSelectors.shownTour(getState());
  if (tour) await dispatch(fetchTourWithGames(tour));
};

const fetchTourWithGames =
  ({ slotTourId, goals }: Pick<UserSlotTourRecord, "slotTourId" | "goals">): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const gameIds = goals.map(({ gameId }) => gameId);
    await Promise.all([dispatch(GameListThunks.fetchGamesByIds({ gameIds })), dispatch(fetch(slotTourId))]);
  };

/** Those that the player has a voucher for. */
const fetchSpecialTours = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const tourIds = [...VoucherSelectors.selectSlotTourVouchers(getState()).keys()];
  await Promise.all(tourIds.map((tourId) => dispatch(fetch(tourId))));
};

/** The answer to an early end brings the bonus itself. */
const fetchBonusIfNeeded = (): AppThunk => (dispatch, getState) => {
  if (!getState().get("slotTours").isEnding) dispatch(fetchBonuses());
};

export const SlotTourThunks = {
  fetch,
  fetchCurrent,
  receiveCurrentTour,
  fetchShownTour,
  fetchSpecialTours,
  fetchBonusIfNeeded,
};
