import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { isGuestAccount } from "./profiles-state.ts";

/** What guests should know before they go over to another account: without a login, nothing leads back to theirs. */
export function GuestLoss({ className }: { className?: string }) {
  const isGuest = useAppSelector(isGuestAccount);
  return isGuest && <p className={className}>{t("overlays.account.login.guestLoss")}</p>;
}
