/** Who plays: the logins, the profiles that lead to an account, and the language. */
import type { LoginAnswer, loginApi } from "#accounts/connect/login-api.ts";
import type { localeApi } from "#core/i18n/locale-api.ts";
import type { LoginProfileRecord } from "#profile/player-records.ts";
import { type AnswerOf, type Call, type Operations, refuse } from "../operation.ts";
import { avatarUrls, faceOf } from "../people/avatars.ts";
import type { Player, Session } from "../people/players.ts";
import { whoseToken } from "./sign-in.ts";

const LANGUAGES = ["de", "el", "en", "es", "fr", "it", "ro", "tr"];

const withFace = (player: Player, origin: string) => ({
  ...player.user,
  ...avatarUrls("avatar", origin, faceOf(player)),
  reactivated: player.isToBeDeleted,
});

function letIn({ player, ...tokens }: Session, { world, origin }: Call): LoginAnswer {
  world.bonuses.welcome(player);
  const { device, userDevice } = player;
  return { ...tokens, user: withFace(player, origin), device, userDevice };
}

/** Opens the account that the device has, or a new one. */
function logIn(call: Call) {
  const { world, body } = call;
  if (!body.deviceIdentifier) refuse(403, "invalid_device");
  const { supportsWebgl } = (body.properties ?? {}) as { supportsWebgl?: boolean };
  const session = world.players.logIn(`${body.deviceIdentifier}`, `${body.locale}`, supportsWebgl);
  const answer = letIn(session, call);
  session.player.isToBeDeleted = false;
  return answer;
}

/** What tells one login profile from another of its kind. */
const keyOf = (profile: LoginProfileRecord) => {
  if (profile.type === "email") return profile.email;
  if (profile.type === "facebook") return profile.facebookId;
  return profile.type === "google" ? profile.googleUserId : profile.appleUserId;
};

const findSame = <Profile extends LoginProfileRecord>(player: Player, profile: Profile) =>
  player.profiles.find(
    (other): other is Profile => other.type === profile.type && keyOf(other) === keyOf(profile),
  );

/**
 * Connects the profile with the account of the secret. Without one, leads into the profile's own account. The device stays
 * with the account that is open there: a login that the player has given up takes it from nobody.
 */
function logInWith<Profile extends LoginProfileRecord>(call: Call, wanted: Profile) {
  const { players } = call.world;
  const { userDeviceSecret, deactivateAppleProfile, locale } = call.body;
  const owner = players.all().find((player) => findSame(player, wanted));
  const player = userDeviceSecret
    ? (players.withSecret(userDeviceSecret) ?? refuse(401, "unauthorized"))
    : (owner ?? players.add(`${locale}`));
  if (owner && owner !== player) {
    refuse(403, "different_users", { user: withFace(owner, call.origin), profile: findSame(owner, wanted) });
  }
  const profile = findSame(player, wanted) ?? wanted;
  const replaced = deactivateAppleProfile ? ["apple", profile.type] : [profile.type];
  player.profiles = [...player.profiles.filter(({ type }) => !replaced.includes(type)), profile];
  return { ...letIn(players.beginSession(player), call), profile };
}

let profileCount = 0;
const nextProfileId = () => {
  profileCount += 1;
  return profileCount;
};

export const accountOperations: Operations = {
  /** The secret of an account that was used on the device leads back to it. */
  "POST v2/logins/device"(call): LoginAnswer {
    const { deviceIdentifier, userDeviceSecret } = call.body;
    const { players } = call.world;
    if (userDeviceSecret) {
      const player = players.withSecret(userDeviceSecret) ?? refuse(404);
      players.giveDevice(`${deviceIdentifier}`, player);
    }
    return logIn(call);
  },

  "POST v2/logins/guest"(call): LoginAnswer {
    call.world.players.giveDevice(`${call.body.deviceIdentifier}`, undefined);
    return logIn(call);
  },

  /** Once the address is connected, the app has forgotten it, and the link still works. */
  "POST v2/logins/email"(call): AnswerOf<typeof loginApi.loginWithEmail> {
    const { token, email, deviceIdentifier, userDeviceSecret } = call.body;
    const mail = call.world.mails.withToken(token) ?? refuse(404, "invalid_email_token");
    if (mail.deviceIdentifier !== deviceIdentifier) refuse(403, "invalid_device");
    const { profiles = [] } = call.world.players.withSecret(userDeviceSecret) ?? {};
    const isConnected = profiles.some((profile) => profile.type === "email" && profile.email === mail.to);
    if (!isConnected && mail.to !== email) refuse(404, "invalid_email_token");
    const profile = { id: nextProfileId(), type: "email" as const, email: mail.to, notificationChannels: [] };
    return logInWith(call, profile);
  },

  "POST v2/logins/google"(call): AnswerOf<typeof loginApi.loginWithGoogle> {
    const googleUserId = whoseToken("google", call.body.googleJwtToken) ?? refuse(401, "refused");
    return logInWith(call, { id: nextProfileId(), type: "google", googleUserId });
  },

  "POST v2/logins/apple"(call): AnswerOf<typeof loginApi.loginWithApple> {
    const appleUserId = whoseToken("apple", call.body.appleJwtToken) ?? refuse(401, "refused");
    return logInWith(call, { id: nextProfileId(), type: "apple", appleUserId });
  },

  "POST v2/logins/facebook"(call): AnswerOf<typeof loginApi.loginWithFacebook> {
    const facebookId = whoseToken("facebook", call.body.token) ?? refuse(401, "refused");
    return logInWith(call, { id: nextProfileId(), type: "facebook", facebookId });
  },

  /** The account waits a while for its player, who may return by any of its profiles. */
  "DELETE v2/user"({ world, player, deviceIdentifier }) {
    player.isToBeDeleted = true;
    world.players.giveDevice(deviceIdentifier, undefined);
  },

  /** Also for somebody who isn't logged in yet. */
  "POST v2/profiles/email/verification"({ world, body, deviceIdentifier, origin }) {
    const secondsRemaining = world.mails.secondsUntilNext(deviceIdentifier);
    if (secondsRemaining > 0) refuse(403, "send_limit_reached_time", { secondsRemaining });
    world.mails.sendVerification(`${body.email}`, deviceIdentifier, origin);
  },

  "PUT v2/profiles/facebook"({ player, body }): AnswerOf<typeof loginApi.updateFacebookToken> {
    const facebookId = whoseToken("facebook", body.token);
    const profile = player.profiles.find(
      (each) => each.type === "facebook" && each.facebookId === facebookId,
    );
    return profile?.type === "facebook" ? { profile } : refuse(404);
  },

  "GET v2/profiles": ({ player }): AnswerOf<typeof loginApi.fetchProfiles> => ({ profiles: player.profiles }),

  "GET v2/locales": (): AnswerOf<typeof localeApi.fetchLocales> => ({ locales: LANGUAGES }),

  "PUT v2/user/language": ({ player, body }) => {
    player.user.localeLanguage = `${body.language}`;
  },
};
