/*
 * Fills the account box: the VIP privacy switch, the logins to add, the folded details and the way
 * in or out of the account. On mounting it asks for missing profiles, and the parts that depend on
 * them wait until the store says they are known. The rows read their own values from the store, so
 * little is passed down beyond the handler for editing the email.
 */
import { useEffect } from "react";
import { startVerification } from "#accounts/connect/email-connect-thunks.ts";
import { switchToGuestAccount } from "#accounts/connect/leave-account-thunks.ts";
import activation from "#accounts/connect/manual-email-profile-activation.module.css";
import { areProfilesKnown, isGuestAccount } from "#accounts/connect/profiles-state.ts";
import { fetchMissingProfiles } from "#accounts/connect/profiles-thunks.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { TextClick } from "#ui-kit/controls/text-click.tsx";
import { ToggleClick } from "#ui-kit/toggles/toggle-click.tsx";
import { hasPublicVipLevel, togglePublicVipLevel } from "../../public-vip-level-thunks.ts";
import { AccountRow } from "./account-row.tsx";
import { ConnectContent } from "./connect-content.tsx";
import { DeleteAccount, PaymentDetailsRow, PurchaseLimitRow } from "./detail-rows.tsx";
import { MoreDetails } from "./more-details.tsx";
import { ProfileList } from "./profile-list.tsx";

export function Content() {
  const dispatch = useAppDispatch();
  // Guards ConnectContent and OtherAccount. The details in between are shown regardless.
  const areKnown = useAppSelector(areProfilesKnown);
  const { platform } = useAppSelector(selectSystem);
  // The void makes the effect return undefined, because React would take a returned promise for a
  // cleanup function. A failed fetch is swallowed here, and the guarded parts stay hidden for as
  // long as the profiles remain unknown.
  useEffect(() => void dispatch(fetchMissingProfiles()).catch(() => {}), [dispatch]);
  return (
    <>
      <PublicVipLevel />
      <hr />
      {/* Until then a registered player would be asked to register. */}
      {areKnown && <ConnectContent />}
      <MoreDetails>
        <ProfileList onEditEmail={() => dispatch(startVerification(true, false))} />
        <PurchaseLimitRow />
        {platform === "browser" && <PaymentDetailsRow />}
        <DeleteAccount />
      </MoreDetails>
      {areKnown && <OtherAccount />}
    </>
  );
}

/** Out of the account, or back to one that the player has already. */
function OtherAccount() {
  const dispatch = useAppDispatch();
  const isGuest = useAppSelector(isGuestAccount);
  // This is only the front of a translation key: a guest gets "popups.register.loginHint.left",
  // ".button" and ".right". Splitting the sentence in three lets the link stand in its middle, so
  // both key families need all three endings.
  const text = isGuest ? "popups.register.loginHint" : "overlays.preferences.account.logout";
  // A guest opens the login popup, while anybody else is switched to a guest account. It uses the
  // same test as the text above, so words and action agree.
  const go = () =>
    dispatch(isGuest ? UiActions.showPopup("profile-connect", { type: "LOGIN" }) : switchToGuestAccount());
  return (
    <>
      <hr />
      <p>
        {t(`${text}.left`)}
        <span className={activation.highlight}>
          <TextClick onAction={go}>{t(`${text}.button`)}</TextClick>
        </span>
        {t(`${text}.right`)}
      </p>
    </>
  );
}

function PublicVipLevel() {
  const dispatch = useAppDispatch();
  // The switch shows the store's value, and onChange only dispatches the thunk. It therefore moves
  // when the store changes, not on the touch itself.
  const isPublic = useAppSelector(hasPublicVipLevel);
  return (
    <AccountRow
      control={
        <ToggleClick
          id="public-vip-level"
          styleCSS="switch-small"
          checked={isPublic}
          onChange={() => dispatch(togglePublicVipLevel())}
        />
      }
    >
      {t("overlays.editProfile.vipPrivacy.hint")}
    </AccountRow>
  );
}
