/*
 * Lays out the settings and their popups for the gallery, with made-up players in place of real
 * ones. Each entry of `players` is a function that changes the state, and `WithState` renders the
 * settings with it. The popups follow in a state of their own, where a bonus for consenting is
 * set. Nothing waits for a transition here, so the settings show their boxes at once.
 */
import { Map } from "immutable";
import type { ReactNode } from "react";
import { WithState } from "#app/store/store-fixture.tsx";
import type { RootState } from "#core/store/root-state.ts";
import type { Platform } from "#core/system/system-records.ts";
import { Scene, Specimens } from "#gallery/specimens.tsx";
import type { LoginProfileRecord } from "#profile/player-records.ts";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import ConsentMarketingPopup from "../consents/consent-marketing-popup.tsx";
import ConsentMarketingRevoke from "../consents/consent-marketing-revoke-popup.tsx";
import LanguageSelectionPopup from "./language-selection-popup.tsx";
import Preferences from "./preferences/preferences.tsx";

/**
 * The long address shows how the layout copes with text that hardly fits.
 */
const email: LoginProfileRecord = {
  id: 1,
  type: "email",
  email: "maximiliane.theresa.wunderlich@mail.example",
  notificationChannels: ["marketing"],
};

/** With all that a phone of this kind can do. */
const on = (platform: Platform) => (state: RootState) =>
  withPlayer({ name: "Maximiliane-Theresa W.", levelId: 42, supportId: "Q700001", createdAt: "2026-05-04" })(
    state.update("system", (system) => ({
      ...system,
      platform,
      appVersion: "1.0.0",
      capabilities: {
        remoteNotifications: true,
        inbox: true,
        takingLocalScreenshots: true,
        vibration: platform !== "browser",
      },
    })),
  );

/**
 * The names serve as keys for the scenes. Both players start from the same basic state and differ
 * in the platform, so the guest's device can vibrate and the registered player's can't.
 */
const players: Record<string, (state: RootState) => RootState> = {
  guest: on("ios"),
  // Builds on the browser state, then adds the e-mail profile and an accepted marketing consent.
  // The `Map` is the one of Immutable, not the built-in one.
  registered: (state) =>
    on("browser")(state)
      .update("profiles", (profiles) => ({ ...profiles, emailProfile: email }))
      .setIn(
        ["consents", "entities"],
        Map([["marketing", { type: "marketing", isAccepted: true, isLatest: true }]]),
      ),
};

/**
 * Functions rather than elements, so a popup is created only when its specimen is drawn. The keys
 * are also the names handed to `Specimens`.
 */
const popups: Record<string, () => ReactNode> = {
  offers: () => (
    <ConsentMarketingPopup popupType="consent-marketing" isInEnterTransition={false} origin="gallery" />
  ),
  "no offers": () => <ConsentMarketingRevoke />,
  languages: () => <LanguageSelectionPopup />,
};

/**
 * Each player has a `WithState` to itself, so the scenes don't share their changes.
 */
export default function SettingsGallery() {
  return (
    <>
      {Object.entries(players).map(([name, player]) => (
        <WithState key={name} change={player}>
          <Scene>
            <Preferences overlayType="preferences" isInEnterTransition={false} />
          </Scene>
        </WithState>
      ))}
      <WithState
        change={(state) => state.update("level", (level) => ({ ...level, consentBonusCredits: 25_000 }))}
      >
        <Specimens title="Consents and languages" of={popups}>
          {(name) => popups[name]?.()}
        </Specimens>
      </WithState>
    </>
  );
}
