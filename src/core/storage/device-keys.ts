/**
 * What the device keeps for itself. Everything else belongs to the account that plays, and is put away while another one
 * does.
 */
export const DEVICE_KEYS = [
  "ACCOUNT",
  "APP_STARTS_UNTIL_UPDATE_NUDGE",
  "CACHE_API",
  "DEVELOPMENT_INSTALLED_VERSIONS",
  "DEVICE_IDENTIFIER",
  "GAMES_FOLDER",
  "GOOGLE_CONSENTS",
  "HAS_SWITCHED_ACCOUNT",
  "INBOUND_TASKS",
  "LAST_APP_VERSION",
  "LOCAL_GAME_FILE_SIZES",
  "LOCAL_GAME_INCOMPLETE_GAMES",
  "LOGIN_DATA",
  "NOTIFICATIONS_LOCAL_SUBSCRIPTIONS",
  "PREFERENCES",
  // The registration may lead to another account.
  "REGISTRATION_WAY_BACK",
  // They know whose they are.
  "SHOP_INCOMPLETE_PURCHASES",
  "SHOP_PROVIDER_CURRENCY",
  "SUPPORTS_WEBGL",
  "UNITY_ADS_PRIVACY_POLICY_ACCEPTED",
  "VALUES_PUT_AWAY",
] as const;

/** What is kept in many places has a name for each, which begins with one of these: "CACHE_API/v2/level". */
export type DeviceKey = (typeof DEVICE_KEYS)[number] | `CACHE_API/${string}`;

const names: ReadonlySet<string> = new Set(DEVICE_KEYS);
export const isOfTheDevice = (name: string) => names.has(name.replace(/\/.*/, ""));
