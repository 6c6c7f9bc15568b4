/** How the player begins a tour, ends it, and gets what it was worth. */
import { BonusClaims } from "#bonuses/bonus-claims-thunks.ts";
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import { VoucherTarget } from "#core/data/shop-records.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { oneAtATime } from "#core/utils/one-at-a-time.ts";
import { lookUp } from "#core/utils/shapes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { fetchTickets } from "#profile/fetch-tickets-thunks.ts";
import { UserVouchers } from "#shop/vouchers/user-vouchers-thunks.ts";
import { VoucherSelectors } from "#shop/vouchers/voucher-selectors.ts";
import { selectVouchersById } from "#shop/vouchers/vouchers-state.ts";
import { SlotTourSelectors } from "./slot-tour-selectors.ts";
import {
  slotTourEndStart,
  slotTourEndSuccess,
  slotTourStartError,
  slotTourStarted,
  slotTourStartStart,
} from "./slot-tours-actions.ts";
import type { StartedTour } from "./slot-tours-api.ts";
import { selectCurrentTour } from "./slot-tours-state.ts";
import { SlotTourThunks } from "./slot-tours-thunks.ts";
import { SlotTourUiThunks } from "./slot-tours-ui-thunks.ts";

const startStandardTour =
  (ticketCost: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(start(() => ApiClient.startStandardTour(ticketCost)));
    dispatch(UiActions.hidePopup("confirm-standard-slot-tour-start", { ticketCost }));
  };

const startSpecialTour =
  (tourId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const voucher = findVoucher(getState(), tourId);
    if (voucher) await dispatch(start(() => ApiClient.startSpecialTour(tourId, voucher.id), voucher.id));
    dispatch(UiActions.hidePopup("confirm-special-slot-tour-start", { tourId }));
  };

/** Also one that has ended while the player was asked: the server tells what has become of it. */
const findVoucher = (state: RootState, tourId: number) =>
  VoucherSelectors.selectSlotTourVouchers(state).get(tourId) ??
  [...selectVouchersById(state).values()].find(
    ({ target }) => target.type === VoucherTarget.SLOT_TOUR && target.id === tourId,
  );

const start = (ask: () => Promise<StartedTour>, voucherId?: number): AppThunk<Promise<void>> =>
  oneAtATime("slot tour", async (dispatch) => {
    dispatch(slotTourStartStart());
    try {
      const { user, userSlotTour } = await ask();
      dispatch(slotTourStarted({ user }));
      await dispatch(SlotTourThunks.receiveCurrentTour(userSlotTour));
      dispatch(SlotTourUiThunks.correctOverlay());
    } catch (error) {
      await dispatch(explain(error, voucherId));
      dispatch(slotTourStartError());
    }
  });

const refusals = {
  not_enough_tickets: "tour-not-enough-tickets",
  already_started: "already-playing-slot-tour",
} as const;

const explain =
  (error: unknown, voucherId?: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(UserVouchers.checkAndHandleError(error));
    // A voucher that is over has gone, and the player knows why.
    if (voucherId !== undefined && !selectVouchersById(getState()).has(voucherId)) return;
    const refusal = isApiError(error) && error.status === 422 ? error.serverInfo.type : undefined;
    const popup = lookUp(refusals, refusal);
    if (popup) dispatch(UiActions.showPopup(popup));
    // This tour may well have begun and be paid for, or another one elsewhere. Then its way in stands where the player
    // was about to begin one.
    await Promise.allSettled([dispatch(SlotTourThunks.fetchCurrent()), dispatch(fetchTickets())]);
    if (!popup && !selectCurrentTour(getState())) dispatch(UiActions.showPopup("unexpected-error"));
  };

/** Before its last goal. The player gets the bonus for those that are reached. */
const endTour = (): AppThunk<Promise<void>> =>
  oneAtATime("slot tour", async (dispatch, getState) => {
    const tour = selectCurrentTour(getState());
    try {
      // It may have ended elsewhere while the player was asked.
      if (!tour) return;
      dispatch(slotTourEndStart());
      const { bonus } = await ApiClient.endTour(tour.id);
      // In this order the map has something to show all the time.
      dispatch(BonusClaims.receive(bonus));
      dispatch(slotTourEndSuccess());
    } catch {
      await dispatch(SlotTourUiThunks.openSlotToursOverlay());
      // Its time may have been over first: then its bonus is there.
      const isOver = SlotTourSelectors.hasBonus(getState()) || !selectCurrentTour(getState());
      if (!isOver) dispatch(UiActions.showPopup("unexpected-error"));
    } finally {
      dispatch(UiActions.hidePopup("end-slot-tour-confirmation"));
    }
  });

/** With its bonus the tour is gone, and so is its map. */
const collectBonus =
  ({ id, slotTourId }: BonusRecord<"slot_tour">): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(BonusClaims.claimSlotTour(id));
    if (SlotTourSelectors.hasBonus(getState())) return;
    if (selectCurrentTour(getState())?.slotTourId === slotTourId) dispatch(slotTourEndSuccess());
    if (!selectCurrentTour(getState())) dispatch(UiActions.hideOverlay("slot-tours-map"));
  };

export const TourLife = { startStandardTour, startSpecialTour, endTour, collectBonus };
