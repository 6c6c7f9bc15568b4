/*
 * Keeps two things for each kind of login: the profile that is connected, and a connect record
 * with the progress of an attempt. Thunks dispatch the actions, the reducers here write them into
 * the state, and popups and thunks read it back through the selectors. For e-mail the record also
 * tells the wanted address from the one last mailed, and hasMail compares the two. General status
 * changes come from stepOf in the last matcher, while the cases handle what needs more than a
 * status.
 */
import { createSlice, isAnyOf } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { overlayShow } from "#overlays/ui-actions.ts";
import type { OverlayType } from "#overlays/ui-records.ts";
import type {
  AppleProfileRecord,
  EmailProfileRecord,
  FacebookProfileRecord,
  GoogleProfileRecord,
} from "#profile/player-records.ts";
import { stepOf } from "./connect-steps.ts";
import * as Profile from "./profiles-actions.ts";
import type {
  AppleConnectRecord,
  ConnectRecord,
  ConnectType,
  EmailConnectRecord,
} from "./profiles-records.ts";

/** The logins that are connected to the player's account, and those on their way. */
export interface ProfilesState {
  /** The server has told which profiles there are. */
  areKnown: boolean;
  /**
   * The names of the four profile fields must match the payload keys of the receive actions,
   * because those payloads are spread straight into the state.
   */
  facebookProfile?: FacebookProfileRecord;
  emailProfile?: EmailProfileRecord;
  appleProfile?: AppleProfileRecord;
  googleProfile?: GoogleProfileRecord;
  /**
   * Progress of an attempt, kept apart from the profiles: whether the player is registered is read
   * from the profiles alone.
   */
  facebookConnect: ConnectRecord;
  emailConnect: EmailConnectRecord;
  appleConnect: AppleConnectRecord;
  googleConnect: ConnectRecord;
}

/**
 * All four records can share this object, since Immer gives a changed record its own copy. It
 * starts as LOADING, so a freshly opened overlay has neither an error nor an old result.
 */
const notConnected: ConnectRecord = { status: "LOADING", autoConfirmSwitch: false };

const initialState: ProfilesState = {
  areKnown: false,
  facebookConnect: notConnected,
  emailConnect: notConnected,
  appleConnect: notConnected,
  googleConnect: notConnected,
};

const selectProfiles = (state: RootState) => state.get("profiles");

export const hasFacebookProfile = (state: RootState) => selectProfiles(state).facebookProfile !== undefined;
export const hasEmailProfile = (state: RootState) => selectProfiles(state).emailProfile !== undefined;
export const hasAppleProfile = (state: RootState) => selectProfiles(state).appleProfile !== undefined;
export const hasGoogleProfile = (state: RootState) => selectProfiles(state).googleProfile !== undefined;

/**
 * Turns true with the first full list and isn't set back here. Receiving a single profile doesn't
 * change it.
 */
export const areProfilesKnown = (state: RootState) => selectProfiles(state).areKnown;

/** The player has a login of their own. */
export const isRegistered = (state: RootState) =>
  hasFacebookProfile(state) || hasEmailProfile(state) || hasAppleProfile(state) || hasGoogleProfile(state);

/** The account lives on this device only. Until the server has told of the logins, that is said of nobody. */
export const isGuestAccount = (state: RootState) => areProfilesKnown(state) && !isRegistered(state);
/** Nor this. */
export const lacksEmailProfile = (state: RootState) => areProfilesKnown(state) && !hasEmailProfile(state);

export const selectFacebookProfileFacebookId = (state: RootState) =>
  selectProfiles(state).facebookProfile?.facebookId;
export const selectAppleProfileAppleUserId = (state: RootState) =>
  selectProfiles(state).appleProfile?.appleUserId;
export const selectEmailProfileId = (state: RootState) => selectProfiles(state).emailProfile?.id;
export const selectEmailProfileEmail = (state: RootState) => selectProfiles(state).emailProfile?.email;
/**
 * One shared array, so that a player without channels gets the same reference at each read. A new
 * array each time would make useSelector render again after every action.
 */
const NO_CHANNELS: string[] = [];
const channelsOf = (profile?: EmailProfileRecord) => profile?.notificationChannels ?? NO_CHANNELS;
export const selectEmailProfileNotificationChannels = (state: RootState) =>
  channelsOf(selectProfiles(state).emailProfile);

/** Those whose connection the server rewards. */
export const selectRewardedProfiles = (state: RootState) => {
  const { emailProfile, googleProfile, appleProfile } = selectProfiles(state);
  // Facebook is left out. The filter builds a new array at each call, so a component that
  // subscribes to this would need to memoize it.
  return [emailProfile, googleProfile, appleProfile].filter((profile) => profile !== undefined);
};

/**
 * The type parameter keeps the exact record: "emailConnect" gives an EmailConnectRecord with its
 * addresses, not just the common fields.
 */
export const selectConnect =
  <Type extends ConnectType>(connectType: Type) =>
  (state: RootState) =>
    selectProfiles(state)[connectType];
export const selectEmailConnect = selectConnect("emailConnect");

/** A link has gone to the address that the player wants. */
export const hasMail = ({ verificationEmail, mailedEmail }: EmailConnectRecord) =>
  mailedEmail !== undefined && mailedEmail === verificationEmail;

/** Each opening of an overlay begins anew. The link of an e-mail opens it by itself, and keeps what is known. */
const connectTypeOf: { readonly [Type in OverlayType]?: ConnectType } = {
  "facebook-connect": "facebookConnect",
  "email-connect": "emailConnect",
  "apple-connect": "appleConnect",
  "google-connect": "googleConnect",
};

const signInStarts = [
  Profile.facebookSdkLoginStart,
  Profile.appleSdkLoginStart,
  Profile.profileGoogleSdkLoginStart,
] as const;
/**
 * Only the first of these carries a payload. The other two leave the addresses as they are.
 */
const emailStarts = [
  Profile.profileEmailVerificationSendStart,
  Profile.profileEmailConnectStart,
  Profile.profileEmailSwitchStart,
] as const;

export const ProfilesSlice = createSlice({
  name: "profiles",
  initialState,
  reducers: {},
  // Redux Toolkit runs the matching case first, then every matching matcher in the order they were
  // added. One action may thus pass through several of these, and a later one overwrites what an
  // earlier one wrote.
  extraReducers: (builder) =>
    builder
      .addCase(Profile.profilesReceive, (state, { payload: { profiles } }) => {
        state.areKnown = true;
        // The list replaces all four: a kind that is missing from it becomes undefined, and so
        // counts as no longer connected.
        state.facebookProfile = profiles.facebook;
        state.emailProfile = profiles.email;
        state.appleProfile = profiles.apple;
        state.googleProfile = profiles.google;
      })
      .addCase(Profile.profileFacebookReceive, (state, { payload }) => ({ ...state, ...payload }))
      .addCase(Profile.profileAppleReceive, (state, { payload }) => ({ ...state, ...payload }))
      .addCase(Profile.profileGoogleReceive, (state, { payload }) => ({ ...state, ...payload }))
      .addCase(Profile.profileEmailReceive, (state, { payload }) => ({ ...state, ...payload }))

      .addCase(overlayShow, (state, { payload }) => {
        const connectType = connectTypeOf[payload.type];
        // For e-mail this also drops both addresses, the code and the waiting time. Overlays that
        // aren't in the table change nothing.
        if (connectType) state[connectType] = notConnected;
      })
      .addCase(Profile.profileSwitchConfirmation, (state, { payload: { connectType, ...props } }) => {
        // The connectType is split off above, so only the remaining props land in the record.
        Object.assign(state[connectType], props, { status: "SWITCH_CONFIRM" });
      })
      .addCase(Profile.profileTooManyConnectsError, (state, { payload: { connectType, ...props } }) => {
        Object.assign(state[connectType], props, { status: "TOO_MANY_CONNECTS" });
      })
      .addCase(Profile.profileConnectError, (state, { payload }) => {
        state[payload.connectType].status = "ERROR";
      })
      .addCase(Profile.profileAppleNameReceive, ({ appleConnect }, { payload }) => {
        appleConnect.userFirstName = payload.userFirstName;
      })

      .addCase(Profile.profileEmailVerificationMaybeSent, ({ emailConnect }, { payload }) => {
        // The wanted address and the status stay untouched. If this mail went to A while the
        // player has changed to B, hasMail stays false.
        emailConnect.mailedEmail = payload.verificationEmail;
        emailConnect.autoConfirmSwitch = payload.autoConfirmSwitch;
      })
      .addCase(Profile.profileEmailVerificationSendError, ({ emailConnect }, { payload }) => {
        emailConnect.status = payload.errorType;
        emailConnect.verificationEmail = payload.verificationEmail;
        // A missing or zero time writes nothing; the start of the sending has already removed the
        // former one.
        if (payload.secondsRemaining) emailConnect.secondsRemaining = payload.secondsRemaining;
      })
      // Meanwhile an earlier mail may have led the player on.
      .addCase(Profile.profileEmailVerificationErrorReset, ({ emailConnect }) => {
        if (emailConnect.status !== "TIME_LIMIT_REACHED") return;
        // If the refused request was for A, where a mail had gone before, that mail counts again.
        // If it was for a new address B, nothing has gone there and the error remains.
        emailConnect.status = hasMail(emailConnect) ? "VERIFICATION_SENT" : "ERROR";
      })
      .addCase(Profile.profileEmailReceiveVerificationToken, ({ emailConnect }, { payload }) => {
        Object.assign(emailConnect, payload, { status: "LOADING" });
      })
      .addCase(Profile.notificationsEmailSubscribe, ({ emailProfile }, { payload: { channel } }) => {
        // Builds a new array instead of pushing, because channelsOf may return the shared
        // NO_CHANNELS.
        if (emailProfile) emailProfile.notificationChannels = [...channelsOf(emailProfile), channel];
      })
      .addCase(Profile.notificationsEmailUnsubscribe, ({ emailProfile }, { payload: { channel } }) => {
        if (!emailProfile) return;
        emailProfile.notificationChannels = channelsOf(emailProfile).filter((each) => each !== channel);
      })
      .addCase(Profile.notificationsEmailUpdateOnServerError, ({ emailProfile }, { payload }) => {
        if (emailProfile) emailProfile.notificationChannels = payload.channels;
      })

      .addMatcher(isAnyOf(...signInStarts), (state, action) => {
        const step = stepOf(action);
        if (step) state[step.connectType].autoConfirmSwitch = action.payload.autoConfirmSwitch;
      })
      .addMatcher(isAnyOf(...emailStarts), ({ emailConnect }, { payload }) => {
        // Object.assign skips an undefined payload, so the starts without one only set the status.
        Object.assign(emailConnect, payload, { status: "LOADING" });
        delete emailConnect.secondsRemaining;
      })
      // Without an address, only what the player has confirmed in advance is known.
      .addMatcher(
        isAnyOf(Profile.profileEmailVerificationSendSuccess, Profile.profileEmailRestore),
        ({ emailConnect }, { payload: { verificationEmail, autoConfirmSwitch } }) => {
          emailConnect.autoConfirmSwitch = autoConfirmSwitch;
          if (!verificationEmail) return;
          // Setting both addresses to the same value is what makes hasMail true.
          Object.assign(emailConnect, { verificationEmail, mailedEmail: verificationEmail });
          emailConnect.status = "VERIFICATION_SENT";
        },
      )
      .addMatcher(
        (action) => stepOf(action) !== undefined,
        (state, action) => {
          const { connectType, status } = stepOf(action) ?? {};
          // Being the last matcher, this has the final say on the status for any action that
          // stepOf knows.
          if (connectType) Object.assign(state[connectType], { status });
        },
      ),
});
