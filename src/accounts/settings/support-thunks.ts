/** Opens an e-mail to the player support, with what lets them find the account and the device. */
import { LocaleCodes } from "#core/i18n/locale-codes.ts";
import {
  getContactSupportEmailSubject,
  getContactSupportEmailText,
  type SupportEmailType,
} from "#core/i18n/text-builders.ts";
import { selectUserBlockedErrorData } from "#core/start/bootup-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { ShareService } from "#device/share-service.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";

/**
 * `||` rather than `??`, so an empty setting falls back to the default address too.
 */
export const SUPPORT_EMAIL = import.meta.env.VITE_SUPPORT_EMAIL || "support@quillora.example";

/**
 * A locale that isn't known becomes an empty text before the language code is taken from it.
 */
const upperCaseLanguage = (locale = "") => LocaleCodes.getLanguageCode(locale).toUpperCase();

/**
 * All of it is optional, and a missing detail leaves no line in the e-mail. `blockReason` isn't
 * written into the text; it only reaches the subject, which gets the whole record.
 */
interface SupportData {
  blockReason?: string;
  /** What is known of a purchase that has failed. */
  errorMessage?: string;
  purchasableType?: string;
  typeOrOrigin?: string;
  purchaseReference?: string;
}

export const contactSupport =
  (type: SupportEmailType, data: SupportData = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const system = selectSystem(state);
    // Who is blocked has not been let in: only the refusal tells which account it is.
    const { supportId = selectUserBlockedErrorData(state)?.supportId ?? "" } = selectCurrentUser(state);
    // Lines are joined with CRLF. Optional ones are spread from an empty array when there is
    // nothing to tell, so they leave no gap. With only `typeOrOrigin` given, "Shop type" comes
    // right after the dashes and "Support ID" follows it.
    const body = [
      getContactSupportEmailText(type),
      ...(data.errorMessage ? [`\r\n \r\n  Error: ${data.errorMessage}`] : []),
      "\r\n \r\n \r\n --- ",
      ...(data.purchasableType ? [`Purchaseable type: ${data.purchasableType}`] : []),
      ...(data.typeOrOrigin ? [`Shop type: ${data.typeOrOrigin}`] : []),
      ...(data.purchaseReference ? [`Purchase reference: ${data.purchaseReference}`] : []),
      `Support ID: ${supportId}`,
      `Language: ${upperCaseLanguage(system.locale)}`,
      `Device-language: ${upperCaseLanguage(system.deviceLocale)}`,
      `App Version: ${system.appVersion}`,
      `Platform: ${system.platform}`,
      `Device Model: ${system.model}`,
      `OS Version: ${system.osVersion}`,
    ].join("\r\n");
    try {
      await ShareService.shareWithEmail(body, getContactSupportEmailSubject(type, data), SUPPORT_EMAIL);
    } catch (error) {
      // Only this exact text says that no e-mail can be written here. Any other rejection ends
      // quietly, without a popup.
      if (error !== "not available") return;
      // The popup gets the address, so the player can still be told where to write.
      dispatch(UiActions.showPopup("error-no-email-client", { email: SUPPORT_EMAIL }));
    }
  };
