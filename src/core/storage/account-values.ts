/**
 * Several accounts may take turns on one device. What the device keeps is of the account that plays: when another one
 * comes, it is put away until its player returns. Only what is of the device itself stays.
 */
import { isTableOf, isText } from "#core/utils/shapes.ts";
import { isOfTheDevice } from "./device-keys.ts";
import { deviceKey, LocalStore } from "./local-store.ts";

/** The support id of the account that plays. */
const ACCOUNT = deviceKey("ACCOUNT", isText);
/** JSON of the other accounts' values, by support id and key. */
const VALUES_PUT_AWAY = deviceKey("VALUES_PUT_AWAY", isTableOf(isTableOf(isText)));

const accountKeys = () => Object.keys(localStorage).filter((name) => !isOfTheDevice(name));

/** Takes what the device keeps of the account out of its place. */
function takeOut() {
  const values = Object.fromEntries(accountKeys().map((name) => [name, localStorage.getItem(name) ?? ""]));
  for (const name of Object.keys(values)) localStorage.removeItem(name);
  return values;
}

const previousAccount = () => LocalStore.getString(ACCOUNT, undefined);

export const isKeptForAnother = (supportId: string) => {
  const previous = previousAccount();
  return previous !== undefined && previous !== supportId;
};

/** Where the browser keeps nothing, the next run opens an account for a new guest. */
export const isAccountKept = () => LocalStore.isKept(ACCOUNT);

/**
 * Tells who plays now. Gives true when it was somebody else until now: the running app still holds that one's data,
 * has to begin again, and keeps nothing more until then.
 */
export function handOverTo(supportId: string) {
  const previous = previousAccount();
  if (previous === supportId) return false;
  LocalStore.setString(ACCOUNT, supportId);
  // A storage that takes nothing has nothing to hand over, and would have forgotten it all after the restart.
  if (previous === undefined || !isAccountKept()) return false;

  const { [supportId]: returning = {}, ...others } = LocalStore.getObject(VALUES_PUT_AWAY, {});
  LocalStore.setObject(VALUES_PUT_AWAY, { ...others, [previous]: takeOut() });
  for (const [name, json] of Object.entries(returning)) localStorage.setItem(name, json);
  LocalStore.close();
  return true;
}

/** Another window of the browser may hand the device over: then this one has no more to say of what is kept. */
export const watchOtherWindows = () =>
  window.addEventListener("storage", ({ key }) => {
    if (key === ACCOUNT.name) LocalStore.close();
  });

/** For an account that is no more. */
export function forgetAccount() {
  const supportId = previousAccount();
  if (supportId === undefined || !isAccountKept()) return;
  takeOut();
  LocalStore.removeKey(ACCOUNT);
  LocalStore.forgetLoginDataForSupportId(supportId);
  LocalStore.close();
}
