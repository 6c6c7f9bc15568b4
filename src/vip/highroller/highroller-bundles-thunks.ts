/** What the player does with a bundle: look at it, and unlock its levels one after the other. */
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import { findOut } from "#core/api/send-until-heard.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { fetchBalances } from "#profile/fetch-balances-thunks.ts";
import { bundlePurchased } from "./highroller-bundles-actions.ts";
import { selectHighrollerBundleDetails } from "./highroller-bundles-selectors.ts";
import {
  HighrollerBundlesSlice,
  selectHighrollerBundleById,
  selectUserHighrollerBundleById,
} from "./highroller-bundles-state.ts";
import { fetchUserHighrollerData, fetchUserHighrollerDataIfNeeded } from "./highroller-data-thunks.ts";

const { unlockStart, unlockEnd, userBundleReceive } = HighrollerBundlesSlice.actions;

const offerTickets = () =>
  UiActions.showPopup("shop-hot-deal", { shopType: "HIGHROLLER_BUNDLE_TICKET_DEAL" });

/** What costs tickets is asked about first: the button for the next level takes the place of the one just pressed. */
const unlockNextLevel =
  (highrollerBundleId: number): AppThunk =>
  (dispatch, getState) => {
    const details = selectHighrollerBundleDetails(getState(), highrollerBundleId);
    if (!details?.nextHighrollerLevel) return;
    const { nextHighrollerLevel, nextLevelTicketsPrice } = details;
    if (!nextLevelTicketsPrice) dispatch(unlockHighrollerBundle(highrollerBundleId, nextHighrollerLevel));
    else if (selectCurrentUser(getState()).tickets < nextLevelTicketsPrice) dispatch(offerTickets());
    else dispatch(UiActions.showPopup("unlock-highroller-bundle", { highrollerBundleId }));
  };

const unlockHighrollerBundle =
  (highrollerBundleId: number, highrollerLevel: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(unlockStart());
    try {
      const answer = await ApiClient.unlockHighrollerBundle(highrollerBundleId, highrollerLevel);
      dispatch(userBundleReceive(answer.userHighrollerBundle));
      dispatch(bundlePurchased({ user: answer.user }));
    } catch (error) {
      // The level may be unlocked all the same, and paid for: only the answer was lost, or another device was faster.
      const questions = [dispatch(fetchUserHighrollerData()), dispatch(fetchBalances())];
      await findOut(error, Promise.allSettled(questions));
      const { highrollerLevel: known = 0 } =
        selectUserHighrollerBundleById(highrollerBundleId)(getState()) ?? {};
      if (known >= highrollerLevel) return;
      const isTooExpensive = isApiError(error) && error.serverInfo.type === "not_enough_tickets";
      dispatch(isTooExpensive ? offerTickets() : UiActions.showPopup("unexpected-error"));
    } finally {
      dispatch(unlockEnd());
    }
  };

/** The id may come from a link, and stand for nothing that there is. */
const showHighrollerBundleOverlay =
  (highrollerBundleId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(fetchUserHighrollerDataIfNeeded()).catch(() => {});
    if (!selectHighrollerBundleById(highrollerBundleId)(getState())) return;
    dispatch(UiActions.showOverlay("highroller-bundle", { highrollerBundleId }));
  };

export const HighrollerBundleActions = {
  unlockNextLevel,
  unlockHighrollerBundle,
  showHighrollerBundleOverlay,
};
