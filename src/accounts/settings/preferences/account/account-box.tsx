import { t } from "#core/i18n/i18n.ts";
import { SettingsBox } from "../settings-box.tsx";
import { AccountHeader } from "./account-header.tsx";
import { Content } from "./content.tsx";

/** Who is playing, and how the account is kept safe. */
export const AccountBox = () => (
  <SettingsBox title={t("overlays.preferences.account.title")} styleCSS="border-account">
    <AccountHeader />
    <Content />
  </SettingsBox>
);
