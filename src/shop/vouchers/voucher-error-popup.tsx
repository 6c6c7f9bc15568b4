/*
 * Finds its message in two steps: the voucher's state picks a table of texts, and the voucher's
 * target picks the text in it. Each table must have a "bonus" text, which stands in for targets
 * without an entry, so some message is found for states and targets unknown here too. The button
 * hides the popup with the same three values that it was opened with.
 */
import type { PlainTextKey } from "#core/i18n/text-keys.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { lookUp } from "#core/utils/shapes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { PopupTemplate } from "#ui-kit/popups/popup-template.tsx";
import { VoucherState, VoucherTarget } from "../shop-records.ts";

/** By what the voucher was to open; most of it is a bonus. */
type Messages = { readonly [Type in VoucherTarget]?: PlainTextKey } & { readonly bonus: PlainTextKey };

/**
 * Mysteries and bonus recipes have no entry and get the "bonus" text.
 */
const isOver: Messages = {
  [VoucherTarget.SLOT_TOUR]: "popups.linkCampaignExpired.slotTour",
  [VoucherTarget.IN_APP_SURVEY]: "popups.linkCampaignExpired.survey",
  [VoucherTarget.SPECIAL_DEAL_COINPACK]: "popups.linkCampaignExpired.specialDeal",
  [VoucherTarget.SPECIAL_DEAL_TICKET]: "popups.linkCampaignExpired.specialDeal",
  bonus: "popups.linkCampaignExpired.bonus",
};
/**
 * Deals have no text of their own here: SPECIAL_DEAL_TICKET with NOT_TARGETED ends at
 * "popups.linkCampaignNotTargeted.bonus".
 */
const isForOthers: Messages = {
  [VoucherTarget.SLOT_TOUR]: "popups.linkCampaignNotTargeted.slotTour",
  [VoucherTarget.IN_APP_SURVEY]: "popups.linkCampaignNotTargeted.survey",
  bonus: "popups.linkCampaignNotTargeted.bonus",
};
const isUsed: Messages = {
  [VoucherTarget.SLOT_TOUR]: "popups.linkCampaignAlreadyClaimed.slotTour",
  [VoucherTarget.IN_APP_SURVEY]: "popups.linkCampaignAlreadyClaimed.survey",
  bonus: "popups.linkCampaignAlreadyClaimed.bonus",
};

/** The server needn't have noted yet that a voucher's time is over. */
const reasons: { readonly [State in VoucherState]?: Messages } = {
  [VoucherState.ASSIGNED]: isOver,
  [VoucherState.SEEN]: isOver,
  [VoucherState.EXPIRED]: isOver,
  [VoucherState.LIMIT_REACHED]: isOver,
  [VoucherState.NOT_TARGETED]: isForOthers,
  [VoucherState.REDEEMED]: isUsed,
  [VoucherState.USED]: isUsed,
};

/** Tells why a voucher opens nothing for this player. */
export default function VoucherErrorPopup({ popupType, ...props }: PopupProps<"voucher-error">) {
  const dispatch = useAppDispatch();
  const { userVoucherId, voucherTarget, voucherState } = props;
  // A state without a table gets one with the "bonus" text alone, so even a slot tour is then
  // called an expired bonus, not an expired slot tour.
  const messages = lookUp(reasons, voucherState) ?? { bonus: isOver.bonus };
  return (
    <PopupTemplate
      titleKey="popups.bonusAlreadyClaimed.title"
      messageKey={lookUp(messages, voucherTarget) ?? messages.bonus}
      buttonTextKey="common.ok"
      onAction={() =>
        dispatch(UiActions.hidePopup(popupType, { userVoucherId, voucherTarget, voucherState }))
      }
    />
  );
}
