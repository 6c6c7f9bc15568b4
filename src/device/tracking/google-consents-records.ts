/*
 * Gives consent answers a shape, a check for values that come from outside the typed code, and a
 * refusal of everything to fall back on.
 */
import { isBoolean, isRecordWith } from "#core/utils/shapes.ts";

/** What the player allows, in the words of Google's consent mode. */
export interface GoogleConsents {
  analytics_storage: boolean;
  ad_storage: boolean;
  ad_user_data: boolean;
  ad_personalization: boolean;
}

export const isGoogleConsents = isRecordWith<GoogleConsents>({
  analytics_storage: isBoolean,
  ad_storage: isBoolean,
  ad_user_data: isBoolean,
  ad_personalization: isBoolean,
});

/**
 * Lets callers read the flags without asking first whether there is an answer.
 */
export const NOTHING: GoogleConsents = {
  analytics_storage: false,
  ad_storage: false,
  ad_user_data: false,
  ad_personalization: false,
};
