/** Who plays: the login, the login profiles and the language. */
import type { LoginAnswer, loginApi } from "#accounts/connect/login-api.ts";
import type { localeApi } from "#core/i18n/locale-api.ts";
import { avatarUrls, faceOf } from "./avatars.ts";
import { type AnswerOf, type Call, type Operations, refuse } from "./operation.ts";

const SECONDS_BETWEEN_VERIFICATIONS = 60;
const LANGUAGES = ["de", "el", "en", "es", "fr", "it", "ro", "tr"];

/**
 * Without a device there is no account to open, so that is refused before the world is touched.
 * The picture's addresses depend on the origin of the call and are added to a copy of the user,
 * where they win over fields of the same name.
 */
function logIn({ world, body, origin }: Call): LoginAnswer {
  if (!body.deviceIdentifier) refuse(403, "invalid_device");
  const { supportsWebgl } = (body.properties ?? {}) as { supportsWebgl?: boolean };
  const { player, ...tokens } = world.players.logIn(
    `${body.deviceIdentifier}`,
    `${body.locale}`,
    supportsWebgl,
  );
  const { user, device, userDevice } = player;
  const face = avatarUrls("avatar", origin, faceOf(player));
  return { ...tokens, user: { ...user, ...face }, device, userDevice };
}

export const accountOperations: Operations = {
  "POST v2/logins/device": logIn,

  "POST v2/logins/guest"(call): LoginAnswer {
    // The order matters: the device is given up first, and then the usual login follows with the
    // same call.
    call.world.players.forgetDevice(`${call.body.deviceIdentifier}`);
    return logIn(call);
  },

  "POST v2/profiles/email/verification"({ player }) {
    // Rounded up, so that a rest of 0.2 seconds still counts as 1 and is refused. Right after a
    // success it is 60.
    const secondsRemaining = Math.ceil((player.nextVerificationAt - Date.now()) / 1000);
    if (secondsRemaining > 0) refuse(403, "send_limit_reached_time", { secondsRemaining });
    // Set only once the check is passed: a refused attempt doesn't make the wait longer.
    player.nextVerificationAt = Date.now() + SECONDS_BETWEEN_VERIFICATIONS * 1000;
  },

  "GET v2/profiles": ({ player }): AnswerOf<typeof loginApi.fetchProfiles> => ({ profiles: player.profiles }),

  "GET v2/locales": (): AnswerOf<typeof localeApi.fetchLocales> => ({ locales: LANGUAGES }),

  "PUT v2/user/language": ({ player, body }) => {
    player.user.localeLanguage = `${body.language}`;
  },
};
