/** Friends, teams and the pinwall. */
import { ScreenshotThunks } from "#friends/screenshots/screenshot-thunks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { type GenericPopups, hide, OKAY_ERROR } from "./generic-popup.ts";
import screenshotPinwallFull from "./screenshot-pinwall-full.module.css";

/**
 * Describes popups as plain data, with text keys, styles and button handlers, so that one shared
 * template can draw them. All but the full pinwall spread OKAY_ERROR first, and keys written after
 * the spread replace its own: "team-already-member" keeps "error.title", while
 * "team-invite-link-invalid" brings another title. Handlers get the type and data that the popup
 * was opened with and pass both on to hide, which names that popup when it asks for it to go.
 */
export const friendsPopups = {
  "invite-link-invalid": { ...OKAY_ERROR, messageKey: "popups.inviteLink.invalid" },
  "invite-link-sender-reached-friend-limit": {
    ...OKAY_ERROR,
    messageKey: "popups.inviteLink.senderReachedMaximumNumberOfFriends",
  },
  "invite-link-cannot-accept-own-request": {
    ...OKAY_ERROR,
    messageKey: "popups.inviteLink.selfInvitation",
  },
  "team-already-member": { ...OKAY_ERROR, messageKey: "popup.teamInvite.error.alreadyMember" },
  "team-invite-link-invalid": {
    ...OKAY_ERROR,
    titleKey: "popup.teamInvite.error.title",
    messageKey: "popup.teamInvite.error.expired",
  },
  "team-leave-no-co-admin": {
    ...OKAY_ERROR,
    titleKey: "popup.team.leave.noCoAdmin.headline",
    messageKey: "popup.team.leave.noCoAdmin",
  },
  "team-create-not-enough-credits": {
    ...OKAY_ERROR,
    messageKey: "overlays.teamMissionsNoMember.create.not.enough.credits",
  },
  "screenshot-upload-error": {
    ...OKAY_ERROR,
    titleKey: "popups.screenshotPinwall.uploadError.header",
    messageKey: "popups.screenshotPinwall.uploadError.body1",
    buttonTextKey: "warning.retry",
    // Replaces the onAction of OKAY_ERROR, which would only hide the popup. The id in the data
    // says which screenshot to send again, so whoever opens this popup has to give it. The close
    // button hides without another try.
    onAction(type, data, dispatch) {
      dispatch(ScreenshotThunks.uploadScreenshot(data.screenshotId));
      hide(type, data, dispatch);
    },
    onActionCloseBtn: hide,
  },
  "screenshot-pinwall-full": {
    styles: screenshotPinwallFull,
    styleCSS: "popup-custom-bg",
    titleKey: "popups.screenshotPinwall.pinwallFull.header",
    messageKey: "popups.screenshotPinwall.pinwallFull.body1",
    buttonTextKey: "popups.screenshotPinwall.pinwallFull.cta",
    // The popup goes first, then the overlay beneath it, then the gallery comes.
    onAction(type, data, dispatch) {
      hide(type, data, dispatch);
      // This names no overlay and acts on whichever is current when it runs, so it stays ahead of
      // the step that opens the gallery.
      dispatch(UiActions.hideCurrentOverlay());
      dispatch(ScreenshotThunks.openPinwallTabOfScreenshotGallery());
    },
    onActionCloseBtn: hide,
  },
  "screenshot-delete-error": {
    ...OKAY_ERROR,
    titleKey: "popups.screenshotPinwall.deletionError.header",
    messageKey: "popups.screenshotPinwall.deletionError.body.singular",
  },
  "screenshots-delete-error": {
    ...OKAY_ERROR,
    titleKey: "popups.screenshotPinwall.deletionError.header",
    messageKey: "popups.screenshotPinwall.deletionError.body.plural",
  },
} satisfies GenericPopups;
