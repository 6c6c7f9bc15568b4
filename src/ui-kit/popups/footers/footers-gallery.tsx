/*
 * Shows the popup footers in the gallery, each under the same sample popup. A table gives each
 * specimen its name, its props and, where that matters, a platform. For each name a state is made
 * from the platform and the fixture settings, and the footer is drawn within it, inside a popup
 * shell. The callbacks do nothing, so the link between login and registration doesn't switch a
 * specimen.
 */
import type { ComponentProps } from "react";
import { WithState } from "#app/store/store-fixture.tsx";
import { t } from "#core/i18n/i18n.ts";
import { settingsFixture } from "#core/settings/settings-fixture.ts";
import { mapApiSettings } from "#core/settings/settings-records.ts";
import type { Platform } from "#core/system/system-records.ts";
import { Specimens } from "#gallery/specimens.tsx";
import { PopupShellNew } from "../popup-shell-new.tsx";
import classes from "./footers-gallery.module.css";
import { PopupFooter } from "./popup-footer.tsx";

const nothing = () => {};

/**
 * The platform stands beside the footer's props but isn't one of them: it goes into the state,
 * from which the footer learns what the device can do.
 */
type Footer = ComponentProps<typeof PopupFooter> & { platform?: Platform };

/**
 * The register footers differ by platform alone, which decides how many services are offered
 * beside the e-mail. The entry `none` has no footer type, so `PopupFooter` gives null and the
 * popup stands without a strip.
 */
const footers: Record<string, Footer> = {
  avatar: { footerType: "AVATAR_DROP_AVAILABLE" },
  "rate reminder": { footerType: "RATE_REMINDER" },
  "login reminder": { footerType: "LOGIN_REMINDER" },
  "login reminder for a game": { footerType: "LOGIN_REMINDER", useGameDescription: true },
  "team missions": { footerType: "TEAM_MISSIONS_MIN_LEVEL" },
  "team league": { footerType: "TEAM_LEAGUE" },
  "register, two services": { footerType: "CONNECT_PROFILE", platform: "ios" },
  "register, one service": { footerType: "CONNECT_PROFILE", platform: "android" },
  "register, e-mail only": { footerType: "CONNECT_PROFILE", platform: "huawei" },
  "log in": { footerType: "CONNECT_PROFILE", showLogin: true, platform: "ios" },
  "register for a team": { footerType: "TEAM_MISSIONS_CONNECT_PROFILE", platform: "browser" },
  "e-mail sent": { footerType: "SEND_EMAIL_VERIFICATION", emailConnectStatus: "VERIFICATION_SENT" },
  "e-mail being sent": { footerType: "SEND_EMAIL_VERIFICATION", isLoading: true },
  "e-mail too soon": { footerType: "SEND_EMAIL_VERIFICATION", emailConnectStatus: "TIME_LIMIT_REACHED" },
  "e-mail too often": { footerType: "SEND_EMAIL_VERIFICATION", emailConnectStatus: "COUNT_LIMIT_REACHED" },
  none: {},
};

/**
 * The state holds settings in their mapped form, so the fixture is mapped first, once for all
 * specimens.
 */
const settings = mapApiSettings(settingsFixture);

export default function FootersGallery() {
  return (
    <Specimens title="Footers" of={footers}>
      {(name) => {
        // Takes the platform out of the footer's props, with iOS where the table names none. A
        // name that isn't in the table would give a popup without a footer.
        const { platform = "ios", ...footer } = footers[name] ?? {};
        // The 58 seconds give the countdown in "e-mail too soon" its start. The other fields of
        // `system`, `profiles` and `emailConnect` are kept, as the footers may read them too.
        return (
          <WithState
            change={(state) =>
              state
                .set("settings", settings)
                .update("system", (system) => ({ ...system, platform }))
                .update("profiles", (profiles) => ({
                  ...profiles,
                  emailConnect: { ...profiles.emailConnect, secondsRemaining: 58 },
                }))
            }
          >
            <PopupShellNew
              styles={classes}
              styleCSS="popup-connect"
              onActionCloseBtn={nothing}
              footer={<PopupFooter {...footer} onToggleLoginRegister={nothing} />}
            >
              <h1>{t("popups.bonusAlreadyClaimed.title")}</h1>
              <p>{t("popups.recipeBonus.avatar.description")}</p>
            </PopupShellNew>
          </WithState>
        );
      }}
    </Specimens>
  );
}
