import { useEffect } from "react";
import { startVerification } from "#accounts/connect/email-connect-thunks.ts";
import { switchToGuestAccount } from "#accounts/connect/leave-account-thunks.ts";
import { areProfilesKnown, isRegistered } from "#accounts/connect/profiles-state.ts";
import { fetchMissingProfiles } from "#accounts/connect/profiles-thunks.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { TextClick } from "#ui-kit/controls/text-click.tsx";
import { ToggleClick } from "#ui-kit/toggles/toggle-click.tsx";
import { hasPublicVipLevel, togglePublicVipLevel } from "../../public-vip-level-thunks.ts";
import { AccountRow } from "./account-row.tsx";
import { ConnectContent } from "./connect-content.tsx";
import classes from "./content.module.css";
import { DeleteAccount, PaymentDetailsRow, PurchaseLimitRow } from "./detail-rows.tsx";
import { MoreDetails } from "./more-details.tsx";
import { ProfileList } from "./profile-list.tsx";

export function Content() {
  const dispatch = useAppDispatch();
  const hasLogin = useAppSelector(isRegistered);
  const areKnown = useAppSelector(areProfilesKnown);
  const { platform } = useAppSelector(selectSystem);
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
      {hasLogin && (
        <>
          <hr />
          <p>
            {t("overlays.preferences.account.logout.left")}
            <span className={classes.highlight}>
              <TextClick onAction={() => dispatch(switchToGuestAccount())}>
                {t("overlays.preferences.account.logout.button")}
              </TextClick>
            </span>
            {t("overlays.preferences.account.logout.right")}
          </p>
        </>
      )}
    </>
  );
}

function PublicVipLevel() {
  const dispatch = useAppDispatch();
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
