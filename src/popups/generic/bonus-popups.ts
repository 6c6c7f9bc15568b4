/** Bonuses, and the codes, links and films that bring them. */
import { type GenericPopups, OKAY, OKAY_ERROR } from "./generic-popup.ts";

/**
 * None of these reads the popup's data, so each message is the same however it was opened. Entries
 * on `OKAY` bring their own title, while those on `OKAY_ERROR` set only the message. Keep the
 * spread first: keys written before it could be overwritten by it.
 */
export const bonusPopups = {
  "bonus-claim-error": {
    ...OKAY_ERROR,
    messageKey: "popups.claimBonusError.description",
  },
  "bonus-already-claimed": {
    ...OKAY,
    titleKey: "popups.bonusAlreadyClaimed.title",
    messageKey: "popups.bonusAlreadyClaimed.description",
  },
  "campaign-not-found": {
    ...OKAY,
    titleKey: "popups.campaignNotFound.title",
    messageKey: "popups.campaignNotFound.description",
  },
  "campaign-not-targeted": {
    ...OKAY,
    titleKey: "popups.campaignNotTargeted.title",
    messageKey: "popups.campaignNotTargeted.description",
  },
  "branch-adblock-error": { ...OKAY_ERROR, messageKey: "popups.adblockActivated.description" },
  "avatar-add-error": { ...OKAY_ERROR, messageKey: "popups.avatarError.description" },
  "video-ads-show-error": {
    ...OKAY,
    titleKey: "error.title",
    messageKey: "popups.videoAdsError.notReady.description",
  },
} satisfies GenericPopups;
