/** Limits, payment details and the end of the account. */
import { useEffect } from "react";
import { startAccountDeletion } from "#accounts/connect/leave-account-thunks.ts";
import { formatValueWithCurrency } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { PurchaseLimit } from "../../purchase-limit-thunks.ts";
import { selectCurrentPurchaseLimit } from "../../purchase-limits-state.ts";
import { AccountRow } from "./account-row.tsx";

/** Support may have changed the limit. */
export function PurchaseLimitRow() {
  const dispatch = useAppDispatch();
  // Without a limit the description is left out, but the title and the edit button remain, so a
  // first limit can be set. In the formatted text the first plain space becomes a no-break space,
  // which keeps an amount such as "50 EUR" on one line; replace with a string pattern changes the
  // first match only.
  const limit = useAppSelector(selectCurrentPurchaseLimit);
  // Asks again each time the row mounts. Until the answer is in the store, the row shows what is
  // there already.
  useEffect(() => {
    dispatch(PurchaseLimit.fetch());
  }, [dispatch]);
  return (
    <AccountRow
      control={
        <TouchClick styleCSS="mini-edit" onAction={() => dispatch(PurchaseLimit.setPurchaseLimit())} />
      }
    >
      <h3>{t("overlays.preferences.limit.title")}</h3>
      {limit && (
        <p>
          {t("overlays.preferences.limit.description", {
            formattedLimit: formatValueWithCurrency(limit.amount, limit.currency).replace(" ", "\u00a0"),
          })}
        </p>
      )}
    </AccountRow>
  );
}

/**
 * The touch deletes nothing yet: it opens a confirmation popup, and the row has no further part in
 * it.
 */
export function PaymentDetailsRow() {
  const dispatch = useAppDispatch();
  return (
    <AccountRow
      control={
        <TouchClick
          styleCSS="mini-trash"
          onAction={() => dispatch(UiActions.showPopup("payment-details-delete-confirmation"))}
        />
      }
    >
      {t("overlays.preferences.account.profile.deletepayment.title")}
    </AccountRow>
  );
}

/**
 * No popup is opened from here. What happens between the touch and the end of the account is up to
 * startAccountDeletion.
 */
export function DeleteAccount() {
  const dispatch = useAppDispatch();
  return (
    <AccountRow
      control={<TouchClick styleCSS="mini-trash" onAction={() => dispatch(startAccountDeletion())} />}
    >
      {t("overlays.preferences.account.delete")}
    </AccountRow>
  );
}
