/**
 * What the device keeps between two runs of the app. A value is written and read with the type of its key.
 * A value that is missing or damaged reads as the caller's default, and a storage that is full or forbidden
 * still serves the current run.
 */
import type { LoginData, StoredValues } from "./stored-values.ts";

type KeyOf<Value> = {
  [Key in keyof StoredValues]: StoredValues[Key] extends Value ? Key : never;
}[keyof StoredValues];
type ListKey = KeyOf<readonly unknown[]>;
type ObjectKey = Exclude<KeyOf<object>, ListKey>;

/** JSON of the values that the storage has refused to take. */
const refused = new Map<string, string>();

const read = (key: keyof StoredValues): unknown => {
  try {
    return JSON.parse(refused.get(key) ?? localStorage.getItem(key) ?? "null");
  } catch {
    return null;
  }
};

const write = (key: keyof StoredValues, value: unknown) => {
  const json = JSON.stringify(value);
  try {
    localStorage.setItem(key, json);
    refused.delete(key);
  } catch {
    refused.set(key, json);
  }
};

const removeKey = (key: keyof StoredValues) => {
  refused.delete(key);
  try {
    localStorage.removeItem(key);
  } catch {
    // A storage that is forbidden holds nothing to remove.
  }
};

const isObject = (value: unknown) => typeof value === "object" && value !== null && !Array.isArray(value);

/** Makes the reader of one kind of value. */
const reader =
  <AnyKey extends keyof StoredValues>(isKind: (value: unknown) => boolean) =>
  <Key extends AnyKey, Default extends StoredValues[Key] | undefined>(
    key: Key,
    defaultValue: Default,
  ): StoredValues[Key] | (Default & undefined) => {
    const value = read(key);
    return (isKind(value) ? value : defaultValue) as StoredValues[Key];
  };

const writer =
  <AnyKey extends keyof StoredValues>() =>
  <Key extends AnyKey>(key: Key, value: StoredValues[Key]) =>
    write(key, value);

const getList = reader<ListKey>(Array.isArray);
const getObject = reader<ObjectKey>(isObject);

export const LocalStore = {
  getString: reader<KeyOf<string>>((value) => typeof value === "string"),
  getNumber: reader<KeyOf<number>>((value) => typeof value === "number"),
  getBoolean: reader<KeyOf<boolean>>((value) => typeof value === "boolean"),
  getList,
  getObject,
  setString: writer<KeyOf<string>>(),
  setNumber: writer<KeyOf<number>>(),
  setBoolean: writer<KeyOf<boolean>>(),
  setList: writer<ListKey>(),
  setObject: writer<ObjectKey>(),
  removeKey,

  addToList<Key extends ListKey>(key: Key, item: StoredValues[Key][number]) {
    write(key, [...(getList(key, undefined) ?? []), item]);
  },

  /** What lets the player return to the account of that support id, if it was used on this device. */
  getLoginDataForSupportId(supportId: string): LoginData | undefined {
    const accounts = getObject("LOGIN_DATA", {});
    return Object.hasOwn(accounts, supportId) ? accounts[supportId] : undefined;
  },

  setLoginDataForSupportId(supportId: string, loginData: LoginData) {
    write("LOGIN_DATA", { ...getObject("LOGIN_DATA", {}), [supportId]: loginData });
  },
};
