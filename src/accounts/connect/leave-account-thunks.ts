/** Logs the player out, or deletes the account for good. Both ask before, and lead on to a guest's account. */
import { t } from "#core/i18n/i18n.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { generateCaptcha } from "#core/utils/random-utils.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { showConfirmDialog, showPromptDialog } from "#ui-kit/dialogs/dialogs.ts";
import { AccountSwitch } from "./account-switch-thunks.ts";

/**
 * Stands in when the settings give no period, or zero.
 */
const DAYS_UNTIL_DELETION = 7;

/**
 * `AccountSwitch.switchToGuestAccount()` merely builds the thunk here; `leaveAccount` dispatches
 * it once the player has agreed.
 */
export const switchToGuestAccount = () =>
  leaveAccount(
    () =>
      showConfirmDialog(
        t("overlays.preferences.account.profile.removeWarning.title"),
        t("overlays.preferences.account.profile.signOutWarning.description"),
        t("overlays.preferences.account.profile.logout.warning.confirm.browser"),
      ),
    AccountSwitch.switchToGuestAccount(),
    { loadingText: t("overlays.account.logout.loading") },
  );

export const startAccountDeletion = (): AppThunk<Promise<void>> => (dispatch, getState) => {
  // With `||`, a period of 0 counts as unset: 14 gives 14 days, 0 gives 7.
  const days = selectSettings(getState()).application.userDeletionPeriodDays || DAYS_UNTIL_DELETION;
  return dispatch(
    leaveAccount(() => confirmDeletion(days), AccountSwitch.deleteUserAndSwitchToGuestAccount()),
  );
};

/**
 * Two confirmations and the captcha follow one another. Calling off any of them rejects, which
 * skips the rest, and `leaveAccount` ends without deleting.
 */
async function confirmDeletion(days: number) {
  const confirm = t("overlays.preferences.account.profile.removeWarning.confirm");
  await showConfirmDialog(
    t("overlays.preferences.account.profile.removeWarning.title"),
    t("overlays.preferences.account.profile.removeWarning.description"),
    confirm,
  );
  const explanation = t("overlays.preferences.account.profile.delayedDeletion.description", { days });
  const regret = t("overlays.preferences.account.profile.delayedDeletion.sorry");
  await showConfirmDialog(
    t("overlays.preferences.account.profile.delayedDeletion.title"),
    `${explanation} ${regret}`,
    confirm,
  );
  await confirmAccountDeletionWithCaptcha();
}

/** Asks anew, with other digits, until they are typed exactly. */
async function confirmAccountDeletionWithCaptcha(): Promise<void> {
  const captcha = generateCaptcha();
  const typed = await showPromptDialog(
    t("overlays.preferences.account.profile.removeWarning.confirm"),
    t("overlays.preferences.accountDelete.captchaText", { captcha }),
    "",
    t("overlays.preferences.accountDelete.button"),
  );
  // Compared without trimming, so a stray space also leads to a new captcha. Cancelling is the
  // other way out, as the rejection passes through all the rounds.
  if (typed !== captcha) await confirmAccountDeletionWithCaptcha();
}

/** The loader goes with the page. If the player is still here, it must not stay, nor the player believe to be gone. */
const leaveAccount =
  (
    ask: () => Promise<void>,
    leave: AppThunk<Promise<void>>,
    loader: { loadingText?: string } = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // Asking and leaving have separate `try` blocks: a cancelled question ends quietly and other
    // errors there are thrown on, while a failed departure is told to the player.
    try {
      await ask();
    } catch (error) {
      if (error instanceof UserCancelledError) return;
      throw error;
    }
    // Shown after the questions, so that a player who calls it off never sees the loader.
    dispatch(UiActions.showOverlay("user-switch-loader", loader));
    try {
      await dispatch(leave);
    } catch {
      // The error ends here: the promise resolves even when leaving has failed, so a caller can't
      // tell the difference.
      dispatch(UiActions.hideOverlay("user-switch-loader", loader));
      dispatch(UiActions.showPopup("unexpected-error"));
    }
  };
