/*
 * Draws the login page, the connect overlays and their popups in fixed states, so that they can be
 * looked at side by side. Two tables pair a name with an element and, where needed, a change of
 * the state. The changes come from withEmail, which puts the e-mail login at a given status.
 * ConnectGallery passes each pair to draw, which wraps the element in a store with that state, and
 * lays out the first table as scenes and the second as specimens.
 */
import { OrderedMap } from "immutable";
import type { ReactNode } from "react";
import { WithState } from "#app/store/store-fixture.tsx";
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import { Scene, Specimens } from "#gallery/specimens.tsx";
import type { UserRecord } from "#profile/player-records.ts";
import { somePlayers, withPlayer, withProfiles } from "#ui-kit/player-fixture.ts";
import Login from "./login.tsx";
import Connect from "./overlays/connect.tsx";
import ConnectBonus from "./overlays/connect-bonus.tsx";
import FacebookConnectConfirmation from "./overlays/facebook-connect-confirmation.tsx";
import RegisterRequiredInfo from "./overlays/register-required-info.tsx";
import ProfileConnectPopup from "./popups/profile-connect-popup.tsx";
import ProfileSendEmailVerificationPopup from "./popups/profile-send-email-verification-popup.tsx";
import UserSwitchSuccessPopup from "./popups/user-switch-success-popup.tsx";
import type { EmailConnectRecord, EmailProfileConnectStatus } from "./profiles-records.ts";

const ADDRESS = "maximiliane-theresa.von.und.zu.hohenstein@post.example";
const other: UserRecord = { id: 1, levelId: 999, credits: 1_234_567_890, tickets: 0, supportId: "Q1" };
/**
 * Its id has to agree with the key under which withEmail stores it, and with the bonusId given to
 * ConnectBonus.
 */
const bonus: BonusRecord = {
  id: 1,
  type: "email_profile_connect",
  claimState: "CLAIMABLE",
  credits: 250_000,
};

/**
 * Gives a function from state to state, as WithState takes it. The platform matters to the entries
 * that name "huawei" or "browser"; the others get "ios".
 */
const withEmail =
  (status: EmailProfileConnectStatus, platform: "ios" | "browser" | "huawei" = "ios") =>
  (state: RootState) => {
    // Filled in for all statuses alike: the limits are there even when the status isn't
    // TOO_MANY_CONNECTS, and the other account even when nobody is asked to switch.
    const emailConnect: EmailConnectRecord = {
      status,
      autoConfirmSwitch: false,
      verificationEmail: ADDRESS,
      mailedEmail: ADDRESS,
      tooManyConnectsProps: { timeFrameOfLimitInHours: 24, userConnectsLimit: 3 },
      switchUserProps: { user: other, profile: { id: 1, type: "email", email: ADDRESS } },
    };
    // Read from the inside out: first the player, then the profiles, then the changes below. The
    // spreads keep the other connect types and the rest of the system as they were.
    return withProfiles(somePlayers)(withPlayer({ id: 2, levelId: 62, name: "Αλεξάνδρα" })(state))
      .update("profiles", (profiles) => ({ ...profiles, emailConnect }))
      .update("system", (system) => ({ ...system, platform }))
      .setIn(["bonuses", "entities"], OrderedMap([[1, bonus]]));
  };

const still = { isInEnterTransition: false };
/**
 * One element serves several scenes, since what differs between them lies in the state alone.
 */
const connect = <Connect overlayType="email-connect" {...still} />;
const mail = <ProfileSendEmailVerificationPopup />;
const register = (type: Parameters<typeof ProfileConnectPopup>[0]["type"]) => (
  <ProfileConnectPopup popupType="profile-connect" type={type} {...still} />
);

/**
 * Without a change, draw falls back to the LOADING state.
 */
type Shown = [what: ReactNode, change?: (state: RootState) => RootState];

const screens: Record<string, Shown> = {
  login: [<Login key="" />],
  "login on other phones": [<Login key="" />, withEmail("LOADING", "huawei")],
  connecting: [connect],
  "another account's": [connect, withEmail("SWITCH_CONFIRM")],
  "on the way there": [connect, withEmail("SWITCHING")],
  failed: [connect, withEmail("ERROR")],
  "too often": [connect, withEmail("TOO_MANY_CONNECTS")],
  "wrong device": [connect, withEmail("INVALID_DEVICE")],
  "old link": [connect, withEmail("ACTIVATION_LINK_INVALID")],
  "bonus for it": [<ConnectBonus key="" overlayType="email-connect-bonus" bonusId={1} {...still} />],
  "connected with Facebook": [<FacebookConnectConfirmation key="" />],
  "after a level-up": [<RegisterRequiredInfo key="" />],
};

const popups: Record<string, Shown> = {
  register: [register("REGISTER")],
  "in a browser, to shop": [register("REGISTER_SHOP"), withEmail("LOADING", "browser")],
  "to play on": [register("REGISTER_LEVEL_UP")],
  "for a team": [register("REGISTER_TEAM_MISSIONS")],
  "without Apple": [register("APPLE_PROFILE_INVALID")],
  "mail on its way": [mail],
  "mail sent": [mail, withEmail("VERIFICATION_SENT")],
  "no mail": [mail, withEmail("ERROR")],
  "enough mails": [mail, withEmail("COUNT_LIMIT_REACHED")],
  "welcome back": [<UserSwitchSuccessPopup key="" popupType="user-switch-success" reactivated {...still} />],
};

/**
 * The fallback for the pair covers a name that the table doesn't have: it draws nothing, but still
 * inside a store.
 */
const draw = ([what, change = withEmail("LOADING")]: Shown = [null]) => (
  <WithState change={change}>{what}</WithState>
);

/**
 * The names of the screens serve only as keys, while Specimens hands each name of a popup back to
 * be looked up.
 */
export default function ConnectGallery() {
  return (
    <>
      {Object.entries(screens).map(([name, shown]) => (
        <Scene key={name}>{draw(shown)}</Scene>
      ))}
      <Specimens title="Registering" of={popups}>
        {(name) => draw(popups[name])}
      </Specimens>
    </>
  );
}
