/** What the device keeps of an account that is being connected, or has taken another one's place. */
import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { deviceKey, LocalStore, storedKey } from "#core/storage/local-store.ts";
import { isBoolean, isListOf, isNumber, isText } from "#core/utils/shapes.ts";
import { currentUserSwitchSuccessRestore } from "#profile/current-user-actions.ts";
import {
  type Mail,
  profileEmailConnectSuccess,
  profileEmailRestore,
  profileEmailSwitchSuccess,
  profileEmailVerificationMaybeSent,
  profileEmailVerificationSendSuccess,
} from "./profiles-actions.ts";

/** The address that a link was sent to, and whether the player logs in with it. */
const EMAIL_PROFILE_VERIFICATION_EMAIL = storedKey("EMAIL_PROFILE_VERIFICATION_EMAIL", isText);
const EMAIL_PROFILE_AUTO_CONFIRM_SWITCH = storedKey("EMAIL_PROFILE_AUTO_CONFIRM_SWITCH", isBoolean);
/** Nobody knows whether that link has gone out. If it has, its login needs the address. */
const EMAIL_PROFILE_IS_MAIL_UNCERTAIN = storedKey("EMAIL_PROFILE_IS_MAIL_UNCERTAIN", isBoolean);

/** The player has withdrawn the app's rights at Apple: the next login takes the place of that one. */
export const DEACTIVATE_APPLE_PROFILE = storedKey("DEACTIVATE_APPLE_PROFILE", isBoolean);

/** The player has just come from another account; true when this one was to be deleted. */
export const HAS_SWITCHED_ACCOUNT = deviceKey("HAS_SWITCHED_ACCOUNT", isBoolean);

/** Those for which the server has given the player a bonus, or none, by their ids: it needn't be asked again. */
export const THANKED_LOGINS = storedKey("THANKED_LOGINS", isListOf(isNumber));

const keepEmail = (isUncertain: boolean) => (_: unknown, mail: Mail) => {
  LocalStore.setString(EMAIL_PROFILE_VERIFICATION_EMAIL, mail.verificationEmail);
  LocalStore.setBoolean(EMAIL_PROFILE_IS_MAIL_UNCERTAIN, isUncertain);
  if (mail.autoConfirmSwitch) LocalStore.setBoolean(EMAIL_PROFILE_AUTO_CONFIRM_SWITCH, true);
  else LocalStore.removeKey(EMAIL_PROFILE_AUTO_CONFIRM_SWITCH);
};

export const connectStorage: FeatureStorage = {
  afterSettings(dispatch) {
    const verificationEmail = LocalStore.getString(EMAIL_PROFILE_VERIFICATION_EMAIL, undefined);
    const autoConfirmSwitch = LocalStore.getBoolean(EMAIL_PROFILE_AUTO_CONFIRM_SWITCH, false);
    if (verificationEmail && LocalStore.getBoolean(EMAIL_PROFILE_IS_MAIL_UNCERTAIN, false)) {
      dispatch(profileEmailVerificationMaybeSent({ verificationEmail, autoConfirmSwitch }));
    } else if (verificationEmail || autoConfirmSwitch) {
      dispatch(profileEmailRestore({ verificationEmail, autoConfirmSwitch }));
    }
  },
  afterLogin(dispatch) {
    const isReactivated = LocalStore.getBoolean(HAS_SWITCHED_ACCOUNT, undefined);
    if (isReactivated === undefined) return;
    LocalStore.removeKey(HAS_SWITCHED_ACCOUNT);
    dispatch(currentUserSwitchSuccessRestore({ isReactivated }));
  },
  persist: actionTable((on) => {
    on(profileEmailVerificationSendSuccess, keepEmail(false));
    on(profileEmailVerificationMaybeSent, keepEmail(true));
    // Until then the link may be followed once more.
    on([profileEmailConnectSuccess, profileEmailSwitchSuccess], () => {
      LocalStore.removeKey(EMAIL_PROFILE_VERIFICATION_EMAIL);
      LocalStore.removeKey(EMAIL_PROFILE_AUTO_CONFIRM_SWITCH);
    });
  }),
};
