/** The app, its device and its errors. */
import { phrase } from "#core/i18n/i18n.ts";
import { Device } from "#device/device.ts";
import { openAppStore } from "#device/open-app-store.ts";
import { type GenericPopups, hide, OKAY_ERROR, OKAY_ERROR_RESTART } from "./generic-popup.ts";
import offline from "./offline.module.css";

/**
 * Each key is the popup type that opens the entry. Spreads stand first so that the keys after them
 * win: `error-unauthorized` takes over the restart but names its own button. `satisfies` checks
 * the entries yet keeps their exact keys, from which `GenericPopupType` is made. `loading` and
 * `offline` have no button, so other code has to hide them.
 */
export const appPopups = {
  "notification-permission-denied": {
    styleCSS: "popup-red-error",
    titleKey: "popups.pushPermissionError.headline",
    messageKey: "popups.pushPermissionError.description",
    buttonTextKey: "common.cancel",
    onAction: hide,
    buttonSecondTextKey: "game.slotui.settings.headline",
    // Doesn't hide the popup, which is still open after the press; the cancel button closes it.
    onSecondAction: () => Device.openNativeNotificationSettings(),
  },
  "inbox-not-available": { ...OKAY_ERROR, messageKey: "popups.inboxNotAvailable.description" },
  "error-no-email-client": {
    ...OKAY_ERROR,
    titleKey: "popup.noEmailClient.headline",
    // A function, because the address is known only from the data the popup was opened with. Its
    // result replaces any `messageKey` from the spread.
    getMessage: ({ email }) => phrase("popup.noEmailClient.description", { email }),
  },
  "unexpected-error": { ...OKAY_ERROR, messageKey: "popups.unexpectedError.description" },
  "error-unexpected-restart": {
    ...OKAY_ERROR_RESTART,
    messageKey: "popups.unexpectedError.description",
    buttonTextKey: "popups.unauthorizedError.reload",
  },
  "error-maintenance": { ...OKAY_ERROR_RESTART, messageKey: "popups.maintenanceError.description" },
  "error-multiple-sessions": {
    ...OKAY_ERROR_RESTART,
    messageKey: "popups.multipleSessionsError.description",
    buttonTextKey: "popups.multipleSessionsError.button",
  },
  "error-unauthorized": {
    ...OKAY_ERROR_RESTART,
    messageKey: "popups.unauthorizedError.description",
    buttonTextKey: "popups.unauthorizedError.reload",
  },
  "update-recommended": {
    titleKey: "popups.updateRecommended.title",
    messageKey: "popups.updateRecommended.description",
    buttonTextKey: "popups.updateRecommended.gotoAppStore",
    // Actions are called with type, data and dispatch in that order, so the unused two must keep
    // their places.
    onAction: (_type, _data, dispatch) => dispatch(openAppStore()),
    onActionCloseBtn: hide,
  },
  "quit-app": {
    titleKey: "popups.quitApp.title",
    messageKey: "popups.quitApp.description",
    buttonTextKey: "common.cancel",
    onAction: hide,
    buttonSecondTextKey: "popups.quitApp.quit",
    // Goes straight to the device, without an action in the store.
    onSecondAction: () => Device.quitApp(),
  },
  loading: { titleKey: "popups.loading.title", loader: true },
  offline: {
    styles: offline,
    styleCSS: "popup-custom-bg",
    titleKey: "popups.offline.title",
    messageKey: "popups.offline.description",
  },
} satisfies GenericPopups;
