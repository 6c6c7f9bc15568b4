/*
 * Lists the logins that the account has: the email address first, then the connected providers.
 * Only the email can be edited, and the caller decides what that does. Profiles and device
 * capabilities come from the store.
 */
import {
  hasAppleProfile,
  hasFacebookProfile,
  hasGoogleProfile,
  selectEmailProfileEmail,
} from "#accounts/connect/profiles-state.ts";
import { formatEmail } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { DeviceCapabilities } from "#device/device-capabilities-selectors.ts";
import { IconCircle } from "#ui-kit/badges/icon-circle.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import classes from "./profile-list.module.css";

/** The logins that lead to the account. */
export function ProfileList({ onEditEmail }: { onEditEmail: () => void }) {
  const { isCapableOfFacebook, isCapableOfAppleLogin, isCapableOfGoogleLogin } = useAppSelector(
    DeviceCapabilities.loginCapabilities,
  );
  const email = useAppSelector(selectEmailProfileEmail);
  // A provider counts only if the device can use it as well. An Apple profile on a device without
  // Apple login gives false, so no row appears. The hooks come before && so that they run on every
  // render. The keys must match the provider names mapped over below, whose order is the order of
  // the rows.
  const connected = {
    google: useAppSelector(hasGoogleProfile) && isCapableOfGoogleLogin,
    apple: useAppSelector(hasAppleProfile) && isCapableOfAppleLogin,
    facebook: useAppSelector(hasFacebookProfile) && isCapableOfFacebook,
  };
  return (
    <ul className={classes.list}>
      {email && (
        <li className={classes.email}>
          <IconCircle styleCSS="email" />
          <span>{formatEmail(email)}</span>
          <TouchClick styleCSS="mini-edit" onAction={onEditEmail} />
        </li>
      )}
      {(["google", "apple", "facebook"] as const).map(
        (provider) =>
          connected[provider] && (
            <li key={provider}>
              <IconCircle styleCSS={provider} />
              {t(`overlays.preferences.account.header.${provider}.connected`)}
            </li>
          ),
      )}
    </ul>
  );
}
