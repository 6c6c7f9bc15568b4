/**
 * What the device keeps between two runs of the app. Who keeps something there declares its key together with the
 * shape of its value. A value that is missing reads as the caller's default; so does one that has another shape,
 * which goes. A storage that is full or forbidden still serves the current run.
 */
import {
  isNullable,
  isOptional,
  isRecordWith,
  isTableOf,
  isText,
  lookUp,
  type Shape,
} from "#core/utils/shapes.ts";
import type { DeviceKey } from "./device-keys.ts";

export interface StoredKey<Value> {
  readonly name: string;
  readonly isValue: Shape<Value>;
}

/** For what belongs to the account that plays. */
export const storedKey = <Name extends string, Value>(
  name: Name extends DeviceKey ? "This one is a deviceKey" : Name,
  isValue: Shape<Value>,
): StoredKey<Value> => ({ name, isValue });

/** For what stays when another account comes. */
export const deviceKey = <Value>(name: DeviceKey, isValue: Shape<Value>): StoredKey<Value> => ({
  name,
  isValue,
});

/** Lets the player return to an account that was used on this device. */
export interface LoginData {
  userDeviceSecret: string;
  avatarUrl?: string | null;
  name?: string | null;
}

/** By support id. */
const LOGIN_DATA = deviceKey(
  "LOGIN_DATA",
  isTableOf(
    isRecordWith<LoginData>({
      userDeviceSecret: isText,
      avatarUrl: isOptional(isNullable(isText)),
      name: isOptional(isNullable(isText)),
    }),
  ),
);

/** JSON of the values that the storage has refused to take. */
const refused = new Map<string, string>();
let isClosed = false;

function readJson(name: string) {
  try {
    return refused.get(name) ?? localStorage.getItem(name);
  } catch {
    return null;
  }
}

function parse(json: string): unknown {
  try {
    return JSON.parse(json);
  } catch {
    return undefined;
  }
}

const removeKey = ({ name }: StoredKey<unknown>) => {
  if (isClosed) return;
  refused.delete(name);
  try {
    localStorage.removeItem(name);
  } catch {
    // A storage that is forbidden holds nothing to remove.
  }
};

const read = <Value>(key: StoredKey<Value>, defaultValue: Value): Value => {
  const json = readJson(key.name);
  if (json === null) return defaultValue;
  const value = parse(json);
  if (key.isValue(value)) return value;
  removeKey(key);
  return defaultValue;
};

const write = <Value>({ name }: StoredKey<Value>, value: NoInfer<Value>) => {
  if (isClosed) return;
  const json = JSON.stringify(value);
  try {
    localStorage.setItem(name, json);
    refused.delete(name);
  } catch {
    refused.set(name, json);
  }
};

/** Reads values of one kind. */
interface Read<Kind> {
  <Value extends Kind>(key: StoredKey<Value>, defaultValue: NoInfer<Value>): Value;
  <Value extends Kind>(key: StoredKey<Value>, defaultValue: undefined): Value | undefined;
}
type Write<Kind> = <Value extends Kind>(key: StoredKey<Value>, value: NoInfer<Value>) => void;

const reader = <Kind>(): Read<Kind> => read;
const writer = <Kind>(): Write<Kind> => write;

export const LocalStore = {
  getString: reader<string>(),
  getNumber: reader<number>(),
  getBoolean: reader<boolean>(),
  getList: reader<readonly unknown[]>(),
  getObject: reader<object>(),
  setString: writer<string>(),
  setNumber: writer<number>(),
  setBoolean: writer<boolean>(),
  setList: writer<readonly unknown[]>(),
  setObject: writer<object>(),
  removeKey,
  /** The names of all that is kept and begins so. */
  namesFrom(start: string) {
    try {
      return Object.keys(localStorage).filter((name) => name.startsWith(start));
    } catch {
      return [];
    }
  },
  /** Whether the next run will find the value, too. */
  isKept: ({ name }: StoredKey<unknown>) => !refused.has(name),
  /** The values are another account's from now on: what this run still writes isn't for them. */
  close() {
    isClosed = true;
  },

  addToList: <Item>(key: StoredKey<Item[]>, item: Item) => write(key, [...read(key, []), item]),

  /** What lets the player return to the account of that support id, if it was used on this device. */
  getLoginDataForSupportId: (supportId: string) => lookUp(read(LOGIN_DATA, {}), supportId),

  setLoginDataForSupportId: (supportId: string, loginData: LoginData) =>
    write(LOGIN_DATA, { ...read(LOGIN_DATA, {}), [supportId]: loginData }),

  forgetLoginDataForSupportId(supportId: string) {
    const { [supportId]: _, ...others } = read(LOGIN_DATA, {});
    write(LOGIN_DATA, others);
  },
};
