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
import { uiInAppSurveyHide } from "#bonuses/surveys/in-app-survey-actions.ts";
import type { PayloadOf } from "#core/state/action-table.ts";
import type { PopupData } from "../ui-records.ts";
import { type Change, hideNewestOverlay, hidePopup, showPopup } from "../ui-stacks.ts";
import {
  KEPT_AFTER_CLAIM,
  KEPT_AFTER_ERROR,
  KEPT_WITHOUT_BONUS,
  offerBonus,
  removeBonusStory,
  removeBonusUi,
} from "./bonus-screens.ts";
import { type Reactions, setField } from "./reactions.ts";

export const reactToBonuses: Reactions = (on) => {
  on(bonusReceive, (_, { bonus, footerType }) => [
    ...offerBonus(bonus, footerType),
    // With its bonus the tour is over, and can't be ended early any more.
    ...(bonus.type === "slot_tour" ? [hidePopup("end-slot-tour-confirmation")] : []),
  ]);
  on(bonusClaimSuccess, (_, claim) => [...celebrate(claim), ...removeBonusUi(claim, KEPT_AFTER_CLAIM)]);
  on(bonusClaimError, (_, claim) =>
    claim.bonusType === "newcomer_lottery"
      ? []
      : [
          ...removeBonusUi(claim, KEPT_AFTER_ERROR),
          showPopup("bonus-claim-error", { bonusId: claim.bonusId }),
        ],
  );
  on(bonusAlreadyClaimed, (_, claim) =>
    claim.bonusType === "newcomer_lottery"
      ? []
      : [
          ...removeBonusUi(claim),
          removeBonusStory(claim),
          ...endLevelUp(claim),
          claim.bonusType === "recipe" && claim.bonus
            ? showPopup("recipe-bonus-already-claimed", claim)
            : showPopup("bonus-already-claimed", claim),
        ],
  );
  on(bonusGone, (_, bonus) => [
    ...removeBonusUi(bonus, KEPT_WITHOUT_BONUS),
    // There is nothing to try again: the claim whose answer was lost has brought the bonus.
    hidePopup("bonus-claim-error", { bonusId: bonus.bonusId }),
    removeBonusStory(bonus),
    ...endLevelUp(bonus),
  ]);

  // announcements and surveys
  on(announcementPopupShow, (_, { announcementId }) => [showPopup("announcement", { announcementId })]);
  on(announcementSetRead, (_, { announcementId, type }) =>
    type === "popup" ? [hidePopup("announcement", { announcementId })] : [],
  );
  on(announcementsReceive, (_, { type, announcements }) =>
    type === "popup" ? [dropAnnouncementsBut(announcements.map(({ id }) => id))] : [],
  );
  on(uiInAppSurveyHide, () => [hideNewestOverlay("in-app-survey")]);
};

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
  if (bonusType === "vip") return [showPopup("bonus-claim-success-vip", { bonusId })];
  return endLevelUp({ bonusType });
};

/** The new level shows as soon as its bonus no longer waits for the player. */
const endLevelUp = ({ bonusType }: Pick<PayloadOf<typeof bonusClaimSuccess>, "bonusType">) =>
  bonusType === "level_up" ? [setField("fakeLevelId", undefined)] : [];

const dropAnnouncementsBut =
  (listedIds: readonly number[]): Change =>
  (ui) =>
    ui.update("popups", (popups) =>
      popups.filter(
        (popup) => popup.type !== "announcement" || listedIds.includes(popup.data.announcementId),
      ),
    );
