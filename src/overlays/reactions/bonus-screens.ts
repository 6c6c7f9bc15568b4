/** Which screen offers a bonus, by the bonus's type, and when it closes. */
import type { BonusNotice, BonusRecord, BonusType } from "#bonuses/bonus-records.ts";
import type { PopupFooterType } from "../ui-records.ts";
import {
  type Change,
  hideOverlay,
  hidePopup,
  hidePopupIgnoring,
  showOverlay,
  showPopup,
} from "../ui-stacks.ts";

/**
 * The server tells of a bonus again and again until it is claimed, and may have another friend or another footer to
 * name then. The screen that is open stays, and nothing has to go for it.
 */
export function offerBonus(bonus: BonusRecord, footerType?: PopupFooterType): Change[] {
  const show = chooseScreen(bonus, footerType);
  const hide = offers[bonus.type]?.(bonus.id);
  return show && hide ? [(ui) => (hide(ui) === ui ? show(ui) : ui)] : [];
}

/** Bonuses of other types are offered where the player looks for them. */
function chooseScreen(bonus: BonusRecord, footerType?: PopupFooterType): Change | undefined {
  const bonusId = bonus.id;
  switch (bonus.type) {
    case "welcome":
      return showPopup("welcome-bonus");
    case "compensation":
      return showPopup("compensation-bonus", { bonusId, footerType });
    case "in_app_survey":
      return showPopup("survey-bonus", { bonusId, footerType });
    case "daily":
      return (ui) => showOverlay("daily-bonus", { bonusId })(closeOtherDays(bonusId)(ui));
    case "reactivation":
      return showPopup("reactivation-bonus", { bonusId, friendId: bonus.pokersAsFriends[0]?.userId });
    case "consent":
      return showPopup("consent-bonus", { bonusId });
    default:
      return undefined;
  }
}

/** Who has left the app open overnight needn't close yesterday's screen first. */
const closeOtherDays =
  (bonusId: number): Change =>
  (ui) =>
    ui.update("overlays", (overlays) =>
      overlays.filterNot((overlay) => overlay.type === "daily-bonus" && overlay.data.bonusId !== bonusId),
    );

const offers: { [Type in BonusType]?: (bonusId: number) => Change } = {
  welcome: () => hidePopup("welcome-bonus"),
  compensation: (bonusId) => hidePopup("compensation-bonus", { bonusId }),
  in_app_survey: (bonusId) => hidePopup("survey-bonus", { bonusId }),
  recipe: (bonusId) => hidePopup("recipe-bonus", { bonusId }),
  synchronisation: (bonusId) => hidePopup("synchronisation-bonus", { bonusId }),
  consent: (bonusId) => hidePopup("consent-bonus", { bonusId }),
  arcade_room: (bonusId) => hidePopup("arcade-room-bonus", { bonusId }),
  reactivation: (bonusId) =>
    hidePopupIgnoring("friendId")("reactivation-bonus", { bonusId, friendId: undefined }),
  level_up: (bonusId) => hideOverlay("level-up", { bonusId }),
  email_profile_connect: (bonusId) => hideOverlay("email-connect-bonus", { bonusId }),
  google_profile_connect: (bonusId) => hideOverlay("google-connect-bonus", { bonusId }),
  apple_profile_connect: (bonusId) => hideOverlay("apple-connect-bonus", { bonusId }),
  timed: () => hideOverlay("timed-bonus"),
  daily: (bonusId) => hideOverlay("daily-bonus", { bonusId }),
  team_mission: (bonusId) => hideOverlay("team-mission-bonus", { bonusId }),
};

/** Closes what offers the bonus, unless its type is among those that keep their screen. */
export function removeBonusUi({ bonusId, bonusType }: BonusNotice, keep: readonly BonusType[] = []) {
  const hide = keep.includes(bonusType) ? undefined : offers[bonusType];
  return hide ? [hide(bonusId)] : [];
}

/** The story that leads to a recipe's bonus has no end to come to when the bonus is gone. */
export const removeBonusStory = ({ bonusId }: BonusNotice) => hidePopup("bonus-recipe-story", { bonusId });

/** These celebrate the claim themselves. */
export const KEPT_AFTER_CLAIM: readonly BonusType[] = ["timed", "daily", "team_mission"];
/** These let the player try again. */
export const KEPT_AFTER_ERROR: readonly BonusType[] = ["reactivation", "consent", "arcade_room"];
/** This one shows whichever bonus there is. */
export const KEPT_WITHOUT_BONUS: readonly BonusType[] = ["timed"];
