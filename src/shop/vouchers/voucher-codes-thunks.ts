/** Codes, typed in or brought by a link: each gives the player a voucher. */
import { EventsThunks } from "#bonuses/events/events-thunks.ts";
import { activeMysteries } from "#bonuses/mysteries/mysteries-selectors.ts";
import { selectMysteriesById } from "#bonuses/mysteries/mysteries-state.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { isServerOut } from "#core/api/request.ts";
import { t } from "#core/i18n/i18n.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { updateRecommended } from "#core/system/system-actions.ts";
import { asOneWish } from "#core/utils/one-wish.ts";
import { lookUp } from "#core/utils/shapes.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import { popupHide } from "#overlays/ui-actions.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { showPromptDialog } from "#ui-kit/dialogs/dialogs.ts";
import { openSpecialDeals } from "../deals/special-deal-selectors.ts";
import {
  type ApiUserVoucher,
  mapApiUserVoucher,
  type UserVoucherRecord,
  VoucherTarget,
} from "../shop-records.ts";
import { pointOutTour } from "./offered-vouchers-thunks.ts";
import { UserVouchers } from "./user-vouchers-thunks.ts";
import { bonusCodeRedeemError, bonusCodeRedeemFinish, bonusCodeRedeemStart } from "./voucher-actions.ts";
import { explainWhenOver } from "./voucher-error-thunks.ts";
import { fetchOffer } from "./voucher-offers-thunks.ts";
import { isVoucherTarget } from "./voucher-selectors.ts";

/** Asks until there is a code. Turning back needs no word. */
const redeemManually = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    let bonusCode = "";
    while (!bonusCode) bonusCode = (await showPromptDialog(t("bonusPrompt.title"))).trim();
    await dispatch(createUserVoucherFromCode(bonusCode));
  } catch (error) {
    if (!(error instanceof UserCancelledError)) throw error;
  }
};

/**
 * What the code is for opens at once, or the player learns why it doesn't. Gives false when the server hasn't answered:
 * then the code may be tried again.
 */
const createUserVoucherFromCode = (bonusCode: string): AppThunk<Promise<boolean>> =>
  asOneWish(`redeem code ${bonusCode}`, async (dispatch) => {
    dispatch(bonusCodeRedeemStart({ bonusCode }));
    try {
      const { userVoucher } = await ApiClient.createUserVoucherFromCode(bonusCode);
      await dispatch(redeem(userVoucher));
      return true;
    } catch (error) {
      if (isServerOut(error)) {
        dispatch(UiActions.showPopup("unexpected-error"));
        return false;
      }
      dispatch(bonusCodeRedeemError({ bonusCode }));
      return true;
    } finally {
      dispatch(bonusCodeRedeemFinish({ bonusCode }));
    }
  });

const redeem =
  (apiUserVoucher: ApiUserVoucher): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const voucher = mapApiUserVoucher(apiUserVoucher);
    if (!isVoucherTarget(voucher.target.type)) {
      dispatch(updateRecommended());
      return;
    }
    if (dispatch(explainWhenOver(voucher))) return;
    await dispatch(UserVouchers.receiveUserVoucher({ apiUserVoucher, onlyUpdateVoucherInState: true }));
    await dispatch(fetchOffer(voucher, true));
    const open = lookUp(openers, voucher.target.type);
    if (open) await dispatch(open(voucher));
  };

type Open = (voucher: UserVoucherRecord) => AppThunk<unknown>;

const openSpecialDeal: Open =
  ({ id }) =>
  (dispatch, getState) => {
    const specialDeal = openSpecialDeals(getState()).find(({ voucherId }) => voucherId === id);
    if (!specialDeal) return;
    dispatch(UiActions.hideOverlay("preferences"));
    // The code may have opened it before: the player has seen the voucher since, so it isn't quite the same.
    for (const popup of selectUi(getState()).get("popups")) {
      if (popup.type === "special-deal" && popup.data.specialDeal.voucherId === id)
        dispatch(popupHide(popup));
    }
    dispatch(UiActions.showPopup("special-deal", { specialDeal }));
  };

/** A game hides one bonus at a time: an earlier voucher may have led the player to it already. */
const openMystery: Open =
  ({ target }) =>
  async (dispatch, getState) => {
    const gameId = selectMysteriesById(getState()).get(target.id)?.gameId;
    const mystery = activeMysteries(getState()).find((active) => active.gameId === gameId);
    if (!mystery) return;
    dispatch(UserVouchers.setVoucherSeen(mystery.voucherId));
    dispatch(UiActions.hideOverlay("preferences"));
    await dispatch(EventsThunks.showMysteryGame(mystery.gameId));
  };

/** The others come before the player's eyes by themselves. */
const openers: { readonly [Type in VoucherTarget]?: Open } = {
  [VoucherTarget.SPECIAL_DEAL_COINPACK]: openSpecialDeal,
  [VoucherTarget.SPECIAL_DEAL_TICKET]: openSpecialDeal,
  [VoucherTarget.MYSTERY]: openMystery,
  [VoucherTarget.SLOT_TOUR]: ({ target }) => pointOutTour(target.id),
};

export const VoucherCodes = { redeemManually, createUserVoucherFromCode };
