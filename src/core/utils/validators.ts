/** What the player types: is it an e-mail address, a name, a number? The caller says what is wrong with it. */
import { selectSettings } from "#core/settings/settings-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import type { NameValidation } from "../settings/settings-records.ts";

const LONGEST_EMAIL = 254;
const SHORTEST_NAME = 2;
const LONGEST_NAME = 12;
const SHORTEST_PHONE_NUMBER = 5;
const LONGEST_PHONE_NUMBER = 15;

const ATOM = String.raw`[^<>()[\]\\.,;:@"\s]+`;
const LOCAL_PART = String.raw`(${ATOM}(\.${ATOM})*|".+")`;
const DOMAIN = String.raw`(\[\d{1,3}(\.\d{1,3}){3}\]|([a-zA-Z\d-]+\.)+[a-zA-Z]{2,})`;
const EMAIL = new RegExp(`^${LOCAL_PART}@${DOMAIN}$`);

export const isValidEmail = (text: string) =>
  text.length <= LONGEST_EMAIL && !/[\u0080-\uffff]/.test(text) && EMAIL.test(text);

export const isNumeric = (text: string) => /^\d+$/.test(text);
export const isDigitsOnly = isNumeric;

export const isValidPhoneNumber = (text: string) =>
  isDigitsOnly(text) && text.length >= SHORTEST_PHONE_NUMBER && text.length <= LONGEST_PHONE_NUMBER;

/** A pattern holds when any part of the name matches; one that is no pattern throws. */
const matches = ({ regex }: NameValidation, name: string) => new RegExp(regex || "").test(name);

const limitsOf = ({ minLength, maxLength }: NameValidation) => ({
  minChars: minLength || SHORTEST_NAME,
  maxChars: maxLength || LONGEST_NAME,
});

const hasValidLength = (validation: NameValidation, { length }: string) => {
  const { minChars, maxChars } = limitsOf(validation);
  return length >= minChars && length <= maxChars;
};

export const matchesUserNameRegex = (name: string, state: RootState) =>
  matches(selectSettings(state).userNameValidation, name);
export const hasValidUserNameLength = (name: string, state: RootState) =>
  hasValidLength(selectSettings(state).userNameValidation, name);
/** As the complaint about a name's length tells them. */
export const getUserNameLimits = (state: RootState) => limitsOf(selectSettings(state).userNameValidation);
export const matchesTeamNameRegex = (name: string, state: RootState) =>
  matches(selectSettings(state).teamNameValidation, name);
export const getTeamNameLimits = (state: RootState) => limitsOf(selectSettings(state).teamNameValidation);
export const hasValidTeamNameLength = (name: string, state: RootState) =>
  hasValidLength(selectSettings(state).teamNameValidation, name);
