/** The player sets a limit for what the app may cost in a month. The server checks it before the player confirms. */
import { startVerification } from "#accounts/connect/email-connect-thunks.ts";
import { lacksEmailProfile } from "#accounts/connect/profiles-state.ts";
import { wayTo } from "#chrome/inbound/inbound-records.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError, isServerOut } from "#core/api/request.ts";
import { formatCurrency, formatValueWithCurrency } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { AnswerOrder } from "#core/utils/answer-order.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import { isNumeric } from "#core/utils/validators.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { currentUserCurrencyUpdate } from "#profile/current-user-actions.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { mapApiPurchaseLimit, type PurchaseLimitRecord } from "#shop/shop-records.ts";
import { showConfirmDialog, showMessageDialog, showPromptDialog } from "#ui-kit/dialogs/dialogs.ts";
import {
  purchaseLimitReceived,
  purchaseLimitSelfImposedChange,
  selectCurrentPurchaseLimit,
} from "./purchase-limits-state.ts";
import { contactSupport } from "./support-thunks.ts";

/**
 * Shared by `fetch` and `askForLimit`, so that an answer which was asked for before a limit was
 * set can't replace that limit in the state.
 */
const answers = new AnswerOrder();

/** Without an answer the limit that is known stays. */
const fetch = (): AppThunk<Promise<void>> => async (dispatch) => {
  // Has to be taken before the request goes out. If 50 is being fetched while the player sets 80,
  // the late 50 is then recognized as outdated and dropped.
  const takeAnswer = answers.ask();
  try {
    const { limit } = await ApiClient.fetchCurrentSupportOrSelfImposedPurchaseLimit();
    if (takeAnswer()) dispatch(purchaseLimitReceived({ limit: mapApiPurchaseLimit(limit) }));
  } catch {}
};

/** Ends quietly wherever the player calls it off. */
const setPurchaseLimit = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    await dispatch(askForLimit());
  } catch (error) {
    // Calling off a dialog rejects its promise and so leaves all the steps at once. It ends here;
    // any other error goes on to the caller.
    if (!(error instanceof UserCancelledError)) throw error;
  }
};

/** The newest one that the player has typed, until it is settled. Meanwhile another one may take its place. */
let newest: object | undefined;

const askForLimit = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const state = getState();
  // The player's own currency comes first, then that of the known limit. The empty text remains
  // when neither is known.
  const currency = selectCurrentUser(state).currency ?? selectCurrentPurchaseLimit(state)?.currency ?? "";
  const amount = await askForAmount(currency);
  // Read again, because the limit may have changed while the dialog was open.
  const current = selectCurrentPurchaseLimit(getState());
  // While another wish is under way, the known limit is no measure. With 50 known and 80 being
  // set, a typed 50 must still be sent, or 80 would win.
  const isSetAlready = !newest && current?.amount === amount && current.currency === currency;
  // A limit from support may be replaced by the player's own, even when the amount is the same.
  if (isSetAlready && current.type !== "support") return;
  // A fresh object each time: wishes are compared by identity, so two with the same amount stay
  // apart.
  const wish = { amount };
  newest = wish;
  try {
    // `true` only asks whether the limit is possible, so a refusal comes before the player is
    // asked to confirm.
    await ApiClient.setSelfImposedPurchaseLimit(amount, currency, true);
    // Another limit was typed during the check. That one goes on, and this one ends without a
    // question.
    if (wish !== newest) return;
    await showConfirmDialog(
      t("overlays.preferences.limit.confirm.prompt.title", {
        formattedLimit: formatValueWithCurrency(amount, currency),
      }),
      lacksEmailProfile(getState()) ? t("overlays.preferences.limit.confirm.prompt.description") : "",
      t("overlays.preferences.limit.confirm.prompt.confirmButton"),
    );
    // `newest` isn't looked at after this. The player has confirmed and the server has set the
    // limit, so the state has to follow even if a newer wish is waiting.
    const { limit } = await ApiClient.setSelfImposedPurchaseLimit(amount, currency, false);
    // Comes with the server's answer, so that any fetch still on its way counts as older than this
    // limit.
    answers.hear();
    dispatch(purchaseLimitSelfImposedChange({ limit: mapApiPurchaseLimit(limit) }));
  } catch (error) {
    if (error instanceof UserCancelledError) throw error;
    // The refusal of a wish that has been replaced concerns nobody any more and isn't shown.
    if (wish === newest) await dispatch(handlePurchaseLimitError(error));
  } finally {
    // Only the wish that is still the newest clears the place. An older one that ends late must
    // leave its successor alone.
    if (wish === newest) newest = undefined;
  }
};

/** In whole units of the currency. */
async function askForAmount(currency: string): Promise<number> {
  const answer = await showPromptDialog(
    t("overlays.preferences.limit.edit.prompt.title", { currency: formatCurrency(currency) }),
    t("overlays.preferences.limit.edit.prompt.description"),
    "",
    t("overlays.preferences.limit.edit.prompt.button"),
  );
  // "1.000", "-5" and an empty answer don't pass, while "0500" does and becomes 500.
  if (isNumeric(answer)) return Number(answer);
  await showConfirmDialog(
    t("overlays.preferences.limit.invalidInput.prompt.title"),
    t("overlays.preferences.limit.invalidInput.prompt.description"),
    t("overlays.shop.errorButton"),
  );
  // Repeats until a number comes. The way out is to call off either dialog, which rejects and ends
  // the recursion.
  return askForAmount(currency);
}

/** Says why the limit isn't set, and what the player can do. */
const handlePurchaseLimitError =
  (error: unknown): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // An error that isn't from the API has no server info, so it passes all the branches and ends
    // at the general popup.
    const { type, limit, currentCurrency } = isApiError(error) ? error.serverInfo : {};
    if (type === "user_not_registered") {
      return dispatch(offerToRegister(selectCurrentPurchaseLimit(getState())));
    }
    if (type === "above_default_or_support_limit" && limit) {
      const highest = mapApiPurchaseLimit(limit);
      // This highest limit is the one for players who haven't registered, so registering is
      // offered. For the other types the way leads to support.
      if (highest.type === "default_unregistered") return dispatch(offerToRegister(highest));
      await showMessageDialog(
        describeHighest(highest),
        t("overlays.preferences.limit.tooHigh.support.prompt.description"),
      );
      return dispatch(contactSupport("FEEDBACK"));
    }
    if (type === "below_minimum") {
      return showConfirmDialog(t("overlays.preferences.limit.tooLow.prompt.title"));
    }
    if (type === "currency_mismatch" && currentCurrency) {
      // Has to happen before asking again, since `askForLimit` takes the currency from the state
      // and would otherwise run into the same mismatch.
      dispatch(currentUserCurrencyUpdate({ currency: currentCurrency }));
      // Closing this notice either way leads to the next question. Only calling off that question
      // ends the matter.
      await showConfirmDialog(t("overlays.preferences.limit.currencyChanged.prompt.title")).catch(() => {});
      return dispatch(askForLimit());
    }
    // Whoever has confirmed a limit must not believe that it holds. If it does all the same, the settings show it.
    if (isServerOut(error)) dispatch(fetch());
    // Refusals without a branch above end here too, and so do those that lack the detail their
    // branch needs, such as a currency mismatch without `currentCurrency`.
    dispatch(UiActions.showPopup("unexpected-error"));
  };

const describeHighest = ({ amount, currency }: PurchaseLimitRecord) =>
  t("overlays.preferences.limit.tooHigh.prompt.title", {
    formattedLimit: formatValueWithCurrency(amount, currency),
  });

/** The limit of a player who hasn't registered may still not be known. */
const offerToRegister =
  (highest: PurchaseLimitRecord | undefined): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // Calling this off rejects, so the verification below starts only after a yes.
    await showConfirmDialog(
      highest ? describeHighest(highest) : t("overlays.preferences.limit.title"),
      t("overlays.preferences.limit.tooHigh.email.prompt.description"),
      t("popups.login.registerHint.button"),
    );
    await dispatch(startVerification(false, false, wayTo("overlay", "preferences")));
  };

export const PurchaseLimit = { fetch, setPurchaseLimit };
