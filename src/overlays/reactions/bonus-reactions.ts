/** Bonuses, and the news and surveys that bring some. */
import {
  announcementPopupShow,
  announcementSetRead,
  announcementsReceive,
} from "#bonuses/announcements/announcements-actions.ts";
import {
  bonusAlreadyClaimed,
  bonusClaimError,
  bonusClaimSuccess,
  bonusGone,
  bonusReceive,
} from "#bonuses/bonus-actions.ts";
import type { BonusNotice, BonusType } from "#bonuses/bonus-records.ts";
import { uiInAppSurveyHide } from "#bonuses/surveys/in-app-survey-actions.ts";
import type { PayloadOf } from "#core/state/action-table.ts";
import type { PopupData } from "../ui-records.ts";
import { type Change, hideNewestOverlay, hideOverlay, hidePopup, showPopup } from "../ui-stacks.ts";
import {
  KEPT_AFTER_CLAIM,
  KEPT_AFTER_ERROR,
  KEPT_WITHOUT_BONUS,
  offerBonus,
  removeBonusStory,
  removeBonusUi,
} from "./bonus-screens.ts";
import { type Reactions, setField } from "./reactions.ts";

/**
 * The returned changes take effect in list order. What to close depends on the bonus type and on
 * the list of kept types that each outcome passes to removeBonusUi.
 */
export const reactToBonuses: Reactions = (on) => {
  // A slot_tour has no screen to offer it, so offerBonus gives an empty list and closing the
  // confirmation is the only change.
  on(bonusReceive, (_, { bonus, footerType }) => [
    ...offerBonus(bonus, footerType),
    // With its bonus the tour is over, and can't be ended early any more.
    ...(bonus.type === "slot_tour" ? [hidePopup("end-slot-tour-confirmation")] : []),
  ]);
  // For a compensation with id 7 this opens bonus-claim-success and then closes compensation-bonus
  // 7. The two steps touch different popup types, so the thanks survive the clearing.
  on(bonusClaimSuccess, (_, claim) => [
    ...celebrate(claim),
    ...removeBonusUi(claim, KEPT_AFTER_CLAIM),
    ...showNewLevel(claim),
  ]);
  // No kept types are passed, so even a daily or timed overlay closes before the player is told.
  on(bonusAlreadyClaimed, (_, claim) => [...takeAway(claim), ...tellClaimed(claim)]);
  on(bonusGone, (_, bonus) => takeAway(bonus, KEPT_WITHOUT_BONUS));
  // A refused claim closes the bonus's screens whatever its type. After other errors, the types in
  // KEPT_AFTER_ERROR stay open for another try.
  on(bonusClaimError, (_, { isRefused, ...claim }) => {
    if (claim.bonusType === "newcomer_lottery") return [];
    // takeAway also hides an earlier bonus-claim-error for this bonus, so the new one must be
    // shown after it. In the other order it would close at once.
    const close = isRefused
      ? [...takeAway(claim), ...leaveTogether(claim)]
      : removeBonusUi(claim, KEPT_AFTER_ERROR);
    return [...close, showPopup("bonus-claim-error", { bonusId: claim.bonusId })];
  });

  // announcements and surveys
  on(announcementPopupShow, (_, { announcementId }) => [showPopup("announcement", { announcementId })]);
  on(announcementSetRead, (_, { announcementId, type }) =>
    type === "popup" ? [hidePopup("announcement", { announcementId })] : [],
  );
  // The received list counts as complete: popups for announcements that it doesn't name close, and
  // an empty list closes them all.
  on(announcementsReceive, (_, { type, announcements }) =>
    type === "popup" ? [dropAnnouncementsBut(announcements.map(({ id }) => id))] : [],
  );
  on(uiInAppSurveyHide, () => [hideNewestOverlay("in-app-survey")]);
};

/**
 * A recipe is thanked for only when shouldShowSuccessFeedback is set, and a survey gets its thanks
 * without a rateMeOrigin. Types that match no line open nothing.
 */
const celebrate = ({
  bonusId,
  bonusType,
  footerType,
  shouldShowSuccessFeedback,
}: PayloadOf<typeof bonusClaimSuccess>) => {
  const thank = (rateMeOrigin: PopupData["bonus-claim-success"]["rateMeOrigin"]) => [
    showPopup("bonus-claim-success", { bonusId, footerType, rateMeOrigin }),
  ];
  if (bonusType === "compensation") return thank("COMPENSATION_BONUS");
  if (bonusType === "in_app_survey") return thank(undefined);
  if (bonusType === "recipe" && shouldShowSuccessFeedback) return thank("RECIPE_BONUS");
  return bonusType === "vip" ? [showPopup("bonus-claim-success-vip", { bonusId })] : [];
};

/** Nothing offers the bonus any more, or asks the player to try again. */
const takeAway = (bonus: BonusNotice, keep?: readonly BonusType[]) => [
  ...removeBonusUi(bonus, keep),
  removeBonusStory(bonus),
  hidePopup("bonus-claim-error", { bonusId: bonus.bonusId }),
  ...showNewLevel(bonus),
];

/** These stay with their bonus, whoever has claimed it, and have nothing to show without one. */
const leaveTogether = ({ bonusId }: BonusNotice) => [
  hideOverlay("team-league-bonus", { bonusId }),
  hideOverlay("mystery-bonus", { bonusId }),
];

/** As soon as its bonus no longer waits for the player. */
const showNewLevel = ({ bonusType }: BonusNotice) =>
  bonusType === "level_up" ? [setField("fakeLevelId", undefined)] : [];

const tellClaimed = ({ bonusId, bonusType, bonus }: PayloadOf<typeof bonusAlreadyClaimed>) => {
  // Picks just these three fields, so nothing else from the payload ends up in the popup's data.
  const claimed = { bonusId, bonusType, bonus };
  if (bonusType === "newcomer_lottery") return [];
  // The recipe's own popup needs the bonus itself. When that is undefined, a recipe gets the
  // general popup.
  return bonusType === "recipe" && bonus
    ? [showPopup("recipe-bonus-already-claimed", claimed)]
    : [showPopup("bonus-already-claimed", claimed)];
};

/**
 * Works on the state directly because the popups to close are known only by what they are not.
 * Other popup types pass the filter before their data is looked at.
 */
const dropAnnouncementsBut =
  (listedIds: readonly number[]): Change =>
  (ui) =>
    ui.update("popups", (popups) =>
      popups.filter(
        (popup) => popup.type !== "announcement" || listedIds.includes(popup.data.announcementId),
      ),
    );
