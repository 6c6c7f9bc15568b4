/** Connects the account with an e-mail address: the player gets a link, by which the app knows the address is theirs. */
import { PageThunks } from "#accounts/terms/page-thunks.ts";
import type { InboundTask } from "#chrome/inbound/inbound-records.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import { askUntilHeard } from "#core/api/send-until-heard.ts";
import type { ServerErrorType } from "#core/api/server-errors.ts";
import { t } from "#core/i18n/i18n.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { asOneWish } from "#core/utils/one-wish.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import { isValidEmail } from "#core/utils/validators.ts";
import { GameOutroThunks } from "#game/outro/game-outro-thunks.ts";
import { selectCurrentUserDevice } from "#profile/current-user-state.ts";
import { showPromptDialog } from "#ui-kit/dialogs/dialogs.ts";
import { connectProfile } from "./connect-flow-thunks.ts";
import {
  type Mail,
  profileEmailConnectStart,
  profileEmailManualConnectStart,
  profileEmailReceiveVerificationToken,
  profileEmailRestore,
  profileEmailVerificationInProgress,
  profileEmailVerificationMaybeSent,
  profileEmailVerificationSendError,
  profileEmailVerificationSendStart,
  profileEmailVerificationSendSuccess,
} from "./profiles-actions.ts";
import type { EmailProfileConnectStatus } from "./profiles-records.ts";
import { hasMail, selectEmailConnect } from "./profiles-state.ts";
import { hideConnectOverlay } from "./provider-connect-thunks.ts";
import { WayBack } from "./way-back.ts";

/** A change of address keeps what was confirmed for the one before, and where that was to lead. */
export const startVerification =
  (isChange: boolean, autoConfirmSwitch?: boolean, wayBack?: InboundTask): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!isChange) WayBack.keep(wayBack);
    const pending = selectEmailConnect(getState());
    if (!isChange && pending.status === "VERIFICATION_SENT") {
      dispatch(profileEmailVerificationInProgress());
      return;
    }
    const isConfirmed = autoConfirmSwitch ?? (isChange && pending.autoConfirmSwitch);
    try {
      await dispatch(PageThunks.showOverlay());
      const verificationEmail = await askForEmail(isChange || isConfirmed);
      await dispatch(requestVerificationLink({ verificationEmail, autoConfirmSwitch: isConfirmed }));
    } catch (error) {
      if (!(error instanceof UserCancelledError)) throw error;
    }
  };

/** Taken up on the way out of a game. */
export const startEmailVerificationInGameOutro =
  (gameId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(startVerification(false, false));
    dispatch(GameOutroThunks.hideAfterLeaveSuccess(gameId));
  };

/** Sends the link once more. */
export const retryVerification = (): AppThunk<Promise<void>> => (dispatch, getState) => {
  const { verificationEmail = "", autoConfirmSwitch } = selectEmailConnect(getState());
  return dispatch(requestVerificationLink({ verificationEmail, autoConfirmSwitch }));
};

async function askForEmail(hasAccount: boolean, title = "", typed = ""): Promise<string> {
  const message = t(hasAccount ? "emailPrompt.description" : "emailPrompt.registration");
  const email = (await showPromptDialog(title, message, typed)).trim();
  return isValidEmail(email) ? email : askForEmail(hasAccount, t("emailPrompt.invalid"), email);
}

const limits: Partial<Record<ServerErrorType, EmailProfileConnectStatus>> = {
  send_limit_reached_time: "TIME_LIMIT_REACHED",
  send_limit_reached_count: "COUNT_LIMIT_REACHED",
};

const requestVerificationLink =
  (mail: Mail): AppThunk<Promise<void>> =>
  (dispatch) => {
    dispatch(profileEmailVerificationSendStart(mail));
    return dispatch(sendVerificationLink(mail));
  };

/** Whatever keeps the mail from going out, the popup tells it and offers to try again. */
const sendVerificationLink = (mail: Mail): AppThunk<Promise<void>> =>
  asOneWish(`send a link to ${mail.verificationEmail}`, async (dispatch, getState) => {
    const { verificationEmail } = mail;
    /** The player may have typed another address since. */
    const isWanted = () => selectEmailConnect(getState()).verificationEmail === verificationEmail;
    const noteMail = () => {
      if (!hasMail(selectEmailConnect(getState()))) dispatch(profileEmailVerificationMaybeSent(mail));
    };
    const { identifier = "" } = selectSystem(getState());
    const { id } = selectCurrentUserDevice(getState());
    try {
      // If a mail has gone out unheard, the server says that it is too early for another one.
      await askUntilHeard(() => ApiClient.sendVerificationLink(verificationEmail, id, identifier), noteMail);
      if (isWanted()) dispatch(profileEmailVerificationSendSuccess(mail));
      else noteMail();
    } catch (error) {
      if (!isWanted()) return;
      const { type, secondsRemaining } = isApiError(error) ? error.serverInfo : {};
      const errorType = (type && limits[type]) ?? "ERROR";
      if (errorType === "TIME_LIMIT_REACHED" && secondsRemaining) {
        CountdownRegistry.register("EMAIL_TIME_LIMIT_REACHED", secondsRemaining);
      }
      dispatch(profileEmailVerificationSendError({ errorType, verificationEmail, secondsRemaining }));
    }
  });

/** The player has the mail: its link has led into the app, or its code was typed. */
export const receiveVerificationTokenAndConnect =
  (verificationToken: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(profileEmailReceiveVerificationToken({ verificationToken }));
    await dispatch(connectEmail());
  };

/** After a link or a code that wasn't valid: a typed one can be typed again, and a new mail can be asked for. */
export const returnToMail = (): AppThunk => (dispatch, getState) => {
  dispatch(hideConnectOverlay("emailConnect"));
  const pending = selectEmailConnect(getState());
  if (!hasMail(pending)) return;
  dispatch(profileEmailRestore(pending));
  dispatch(profileEmailVerificationInProgress());
};

export const connectEmail = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(profileEmailConnectStart());
  await dispatch(connectProfile("emailConnect"));
};

/** For a player who reads the mail on another device. */
export const promptVerificationToken = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    const token = await askForToken();
    dispatch(profileEmailManualConnectStart());
    await dispatch(receiveVerificationTokenAndConnect(token));
  } catch (error) {
    if (!(error instanceof UserCancelledError)) throw error;
  }
};

async function askForToken(): Promise<string> {
  const typed = await showPromptDialog(t("overlays.preferences.account.profile.enterManualKey"));
  return typed.trim() || askForToken();
}
