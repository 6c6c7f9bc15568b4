/** How the player begins a tour, ends it, and gets what it was worth. */
import { BonusClaims } from "#bonuses/bonus-claims-thunks.ts";
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError, isServerOut } from "#core/api/request.ts";
import { findOut } from "#core/api/send-until-heard.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { asOneWish } from "#core/utils/one-wish.ts";
import { lookUp } from "#core/utils/shapes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { fetchBalances } from "#profile/fetch-balances-thunks.ts";
import { VoucherTarget } from "#shop/shop-records.ts";
import { UserVouchers } from "#shop/vouchers/user-vouchers-thunks.ts";
import { VoucherSelectors } from "#shop/vouchers/voucher-selectors.ts";
import { selectVouchersById } from "#shop/vouchers/vouchers-state.ts";
import type { UserSlotTourRecord } from "../competition-records.ts";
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

const startStandardTour = (ticketCost: number): AppThunk<Promise<void>> =>
  asOneWish(`start a tour for ${ticketCost} tickets`, async (dispatch) => {
    await dispatch(start(() => ApiClient.startStandardTour(ticketCost)));
    dispatch(UiActions.hidePopup("confirm-standard-slot-tour-start", { ticketCost }));
  });

const startSpecialTour = (tourId: number): AppThunk<Promise<void>> =>
  asOneWish(`start special tour ${tourId}`, async (dispatch, getState) => {
    const voucher = findVoucher(getState(), tourId);
    if (voucher) {
      const special = { tourId, voucherId: voucher.id };
      await dispatch(start(() => ApiClient.startSpecialTour(tourId, voucher.id), special));
    }
    dispatch(UiActions.hidePopup("confirm-special-slot-tour-start", { tourId }));
  });

/** Also one that has ended while the player was asked: the server tells what has become of it. */
const findVoucher = (state: RootState, tourId: number) =>
  VoucherSelectors.selectSlotTourVouchers(state).get(tourId) ??
  [...selectVouchersById(state).values()].find(
    ({ target }) => target.type === VoucherTarget.SLOT_TOUR && target.id === tourId,
  );

interface SpecialTour {
  tourId: number;
  voucherId: number;
}

const start =
  (ask: () => Promise<StartedTour>, special?: SpecialTour): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(slotTourStartStart());
    try {
      const { user, userSlotTour } = await ask();
      dispatch(slotTourStarted({ user }));
      await dispatch(SlotTourThunks.receiveCurrentTour(userSlotTour));
      dispatch(SlotTourUiThunks.correctOverlay());
    } catch (error) {
      const hasBegun = await findOut(error, dispatch(enterBegunTour(error, special)));
      if (!hasBegun) dispatch(explain(error, special));
      dispatch(slotTourStartError());
    }
  };

/**
 * Without an answer the tour may well have begun and be paid for. The next attempt then hears that there is one, and so
 * does a browser that has sent the first one again by itself. Leads into it, and gives whether it has begun.
 */
const enterBegunTour =
  (error: unknown, special?: SpecialTour): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    await Promise.allSettled([dispatch(SlotTourThunks.fetchCurrent()), dispatch(fetchBalances())]);
    const tour = selectCurrentTour(getState());
    const isMeant = special ? tour?.slotTourId === special.tourId : tour && isFresh(tour);
    const hasBegun = tour && (isServerOut(error) || isMeant);
    if (hasBegun) dispatch(SlotTourUiThunks.correctOverlay());
    return Boolean(hasBegun);
  };

const isFresh = ({ goals }: UserSlotTourRecord) =>
  goals.every(({ amountCollected }) => amountCollected === 0);

const refusals = {
  not_enough_tickets: "tour-not-enough-tickets",
  already_started: "already-playing-slot-tour",
} as const;

const explain =
  (error: unknown, special?: SpecialTour): AppThunk =>
  (dispatch, getState) => {
    dispatch(UserVouchers.checkAndHandleError(error));
    // A voucher that is over has gone, and the player knows why.
    if (special && !selectVouchersById(getState()).has(special.voucherId)) return;
    const refusal = isApiError(error) && error.status === 422 ? error.serverInfo.type : undefined;
    dispatch(UiActions.showPopup(lookUp(refusals, refusal) ?? "unexpected-error"));
  };

/** Before its last goal. The player gets the bonus for those that are reached. */
const endTour = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const tour = selectCurrentTour(getState());
  // The map shows that the answer is on its way.
  dispatch(UiActions.hidePopup("end-slot-tour-confirmation"));
  try {
    // It may have ended elsewhere while the player was asked.
    if (!tour) return;
    dispatch(slotTourEndStart());
    const { bonus } = await ApiClient.endTour(tour.id);
    // In this order the map has something to show all the time.
    dispatch(BonusClaims.receive(bonus));
    dispatch(slotTourEndSuccess());
  } catch (error) {
    await findOut(error, dispatch(SlotTourUiThunks.openSlotToursOverlay()));
    // Its time may have been over first: then its bonus is there.
    const isOver = SlotTourSelectors.hasBonus(getState()) || !selectCurrentTour(getState());
    if (!isOver) dispatch(UiActions.showPopup("unexpected-error"));
  }
};

const endQuietly: AppThunk = (dispatch) => void dispatch(slotTourEndSuccess());

const isOver = ({ goals, expiresAt }: UserSlotTourRecord) =>
  goals.every(({ completed }) => completed) || ApiClient.calculateSecondsUntil(expiresAt) <= 0;

/** With its bonus the tour is gone, and so is its map. */
const collectBonus =
  ({ id, slotTourId }: BonusRecord<"slot_tour">): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(BonusClaims.claimSlotTour(id));
    if (SlotTourSelectors.hasBonus(getState())) return;
    const tour = selectCurrentTour(getState());
    // Another one of the same kind may run by now.
    if (tour?.slotTourId === slotTourId)
      await dispatch(isOver(tour) ? endQuietly : SlotTourThunks.fetchCurrent());
    if (!selectCurrentTour(getState())) dispatch(UiActions.hideOverlay("slot-tours-map"));
  };

export const TourLife = { startStandardTour, startSpecialTour, endTour, collectBonus };
