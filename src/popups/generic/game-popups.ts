/** Games that are played, left or in trouble. */
import { contactSupport } from "#accounts/settings/support-thunks.ts";
import { phrase } from "#core/i18n/i18n.ts";
import { InGameThunks } from "#game/session/in-game/in-game-thunks.ts";
import { goToLobby } from "#lobby/state/go-to-lobby-thunks.ts";
import { type GenericPopups, hide, leave, OKAY, TO_LOBBY } from "./generic-popup.ts";

/**
 * Describes the popups around a game session as data: text keys, styles and what the buttons
 * dispatch. Entries with OKAY merely hide the popup and leave the game alone, while those with
 * TO_LOBBY dispatch leave and don't hide anything themselves. Keys after a spread win, so
 * "game-general-error" keeps the title "error.title" and "game-load-error" replaces it.
 */
export const gamePopups = {
  "game-unavailable": { ...OKAY, titleKey: "error.title", messageKey: "popups.profile.slotNotAvailable" },
  "game-inactivity-warning": {
    ...TO_LOBBY,
    titleKey: "popups.warningInactivity.headline",
    messageKey: "popups.warningInactivity.description",
  },
  "game-general-error": {
    ...TO_LOBBY,
    styleCSS: "popup-red-error",
    messageKey: "popups.generalGameError.description",
  },
  "game-load-error": {
    ...TO_LOBBY,
    styleCSS: "popup-red-error",
    titleKey: "popups.loadGameError.header",
    messageKey: "popups.loadGameError.description",
  },
  "error-game-connection": {
    styleCSS: "popup-red-error",
    titleKey: "popups.gameConnectionError.title",
    messageKey: "popups.gameConnectionError.description",
    buttonTextKey: "popups.gameConnectionError.retry",
    // Only asks for the connection again. The popup isn't hidden here, so it stays until something
    // else takes it away.
    onAction: (_type, _data, dispatch) => dispatch(InGameThunks.reconnect()),
  },
  "game-leave-confirmation": {
    titleKey: "popups.closeGameSession.title",
    // The title of the game comes from the popup's data, so a fixed messageKey wouldn't do. The
    // first button is "no" and hides the popup; the second is "yes" and leaves the game.
    getMessage: ({ gameTitle }) => phrase("popups.closeGameSession.description2", { gameTitle }),
    buttonTextKey: "common.no",
    onAction: hide,
    buttonSecondTextKey: "common.yes",
    onSecondAction: leave,
  },
  "closed-game-session-information": {
    ...OKAY,
    messageKey: "popups.closeGameSession.information.description",
  },
  "game-loading-error-submitted": {
    titleKey: "common.thankyou",
    messageKey: "popups.gameIntro.reportLoading.description",
    buttonTextKey: "common.toLobby",
    // Hands on the popup's type and data together with the wish to go to the lobby, and hides
    // nothing itself.
    onAction: (type, data, dispatch) => dispatch(goToLobby({ type, data }, { suppressGameOutroBox: true })),
  },
  // Most games that have a fault can be played on.
  "report-game-error-submitted": {
    ...OKAY,
    titleKey: "common.thankyou",
    messageKey: "popups.blacklisted.game.report.thankyou.description",
  },
  "report-game-error-other": {
    titleKey: "gameIntro.blacklisted.game.error.button",
    // The address shown in the message is taken from the data that the popup was opened with.
    getMessage: ({ email }) => phrase("popup.otherGameError.description", { email }),
    buttonTextKey: "common.cancel",
    onAction: hide,
    buttonSecondTextKey: "popup.otherGameError.button",
    // Both buttons end with the popup hidden, but this one asks for support first.
    onSecondAction(type, data, dispatch) {
      dispatch(contactSupport("HELP"));
      hide(type, data, dispatch);
    },
  },
} satisfies GenericPopups;
