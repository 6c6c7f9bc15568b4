/** The shell around the app on a phone, as far as a journey needs it. It has no sounds, notifications or badges. */
import type { DevicePlugins, GooglePlayPurchase } from "../src/device/bridge.ts";
import type {
  DirectoryEntry,
  Entry,
  FileEntry,
  FileError,
  FileWriter,
} from "../src/device/files/file-entries.ts";
import type { openPhoneFiles, PhoneEntry } from "./phone-files.ts";

type Operations = ReturnType<typeof openPhoneFiles>;

declare global {
  interface Window {
    /**
     * The test exposes this function to the page. A promise of never fits each operation's own
     * result type, which ask puts back.
     */
    askPhone(operation: keyof Operations, ...values: unknown[]): Promise<never>;
  }
}

/** Runs on the page before the app's own scripts, so it can use nothing from outside itself. */
export function installShell({ appVersion, folder }: { appVersion: string; folder: string }) {
  // Ties an operation's name to its parameters and result, so a call that doesn't fit
  // phone-files.ts fails the type check.
  const ask = <Name extends keyof Operations>(
    operation: Name,
    ...values: Parameters<Operations[Name]>
  ): ReturnType<Operations[Name]> => window.askPhone(operation, ...values) as never;
  // Turns a promise into the pair of callbacks that the app's file code expects. Whatever went
  // wrong, the app hears the same code. An error thrown inside onSuccess doesn't lead to
  // onFailure.
  const answer = <Answer>(
    asked: Promise<Answer>,
    onSuccess: (answer: Answer) => void,
    onFailure: (error: FileError) => void,
  ) => void asked.then(onSuccess, () => onFailure({ code: 1 }));

  // The part after the last slash is the name: "phone-1/games" gives "games". Without a slash the
  // search yields -1, and the slice from 0 keeps the whole path.
  const baseOf = ({ path }: PhoneEntry) => ({
    name: path.slice(path.lastIndexOf("/") + 1),
    removeRecursively: (done: () => void, fail: (error: FileError) => void) =>
      answer(ask("remove", path), done, fail),
  });
  const fileOf = (found: PhoneEntry): FileEntry => ({
    ...baseOf(found),
    isFile: true,
    isDirectory: false,
    // The phone's folder lies within what the server serves, so a path resolved against the page
    // is an address that loads.
    toURL: () => new URL(found.path, document.baseURI).href,
    getMetadata: (done, fail) => answer(ask("measure", found.path), (size) => done({ size }), fail),
    // The content is passed on as UTF-8 text, which suits text files but not pictures or archives.
    file: (done, fail) => answer(ask("read", found.path), (text) => done(new Blob([text])), fail),
    // The folder asked for is ignored: the file gets its new name where it is.
    moveTo: (_, name, done, fail) =>
      answer(ask("rename", found.path, name), (moved) => done(fileOf(moved)), fail),
    createWriter(done) {
      // The handlers are looked up when the writing has ended, so the app can set them after it
      // has received the writer.
      const write = (text: string) =>
        answer(
          ask("write", found.path, text),
          () => writer.onwriteend?.(),
          (error) => writer.onerror?.(error),
        );
      const writer: FileWriter = {
        onwriteend: null,
        onerror: null,
        // Empties the file, whatever length is asked for.
        truncate: () => write(""),
        // Replaces the whole content; nothing is appended.
        write: async (data) => write(await data.text()),
      };
      done(writer);
    },
  });
  const directoryOf = (found: PhoneEntry): DirectoryEntry => ({
    ...baseOf(found),
    isFile: false,
    isDirectory: true,
    // The slash at the end matters: without it, relative addresses would resolve beside the folder
    // instead of within it.
    toURL: () => new URL(`${found.path}/`, document.baseURI).href,
    getDirectory: (path, { create }, done, fail) =>
      answer(
        ask("openDirectory", `${found.path}/${path}`, create),
        (inner) => done(directoryOf(inner)),
        fail,
      ),
    getFile: (name, { create }, done, fail) =>
      answer(ask("openFile", `${found.path}/${name}`, create), (inner) => done(fileOf(inner)), fail),
    // Each call gives the complete list, not the next part of it.
    createReader: () => ({
      readEntries: (done, fail) =>
        answer(ask("list", found.path), (entries) => done(entries.map(entryOf)), fail),
    }),
  });
  const entryOf = (found: PhoneEntry): Entry => (found.isFile ? fileOf(found) : directoryOf(found));

  const files: DevicePlugins["files"] = {
    dataDirectory: `${folder}/`,
    // Whichever address is asked for, the answer is this phone's own folder, made on first use.
    resolveDirectory: (_, done, fail) =>
      answer(ask("openDirectory", folder, true), (found) => done(directoryOf(found)), fail),
    download(url, target, done, fail, onProgress) {
      const controller = new AbortController();
      const store = async () => {
        // The controller doubles as fetch's options, because it has a signal property. Calling
        // abort on the returned controller thus rejects the download, and fail is called.
        const response = await fetch(url, controller);
        if (!response.ok) throw new Error(`${response.status}`);
        const bytes = new Uint8Array(await response.arrayBuffer());
        // Reports one step, at half: of 1000 bytes, 500 are loaded. The rest is the storing, whose
        // end done announces.
        onProgress({ loaded: bytes.length / 2, total: bytes.length });
        // Values on their way to the test must survive JSON, so the bytes go as base64. btoa takes
        // one character per byte, with codes up to 255.
        await ask("store", target, btoa(bytes.reduce((text, byte) => text + String.fromCharCode(byte), "")));
      };
      store().then(done, fail);
      return controller;
    },
  };

  // The store sells everything for one price.
  const price = { price_amount_micros: 4_990_000, price_currency_code: "EUR" };
  // Shared by the three purchase functions below: buying fills it, asking reads it, consuming
  // empties it. It lives as long as the page, so a reload forgets what wasn't consumed.
  let owned: GooglePlayPurchase[] = [];
  const billing: DevicePlugins["billing"] = {
    init: (done) => done(),
    getAvailableProducts: (productIds, _, done) =>
      done(productIds.map((productId) => ({ productId, ...price }))),
    buy(done, _, productId, { applicationUsername: accountId }) {
      const proof = {
        receipt: `receipt of ${accountId}`,
        signature: "signed",
        orderId: "1",
        purchaseToken: "1",
      };
      // A new purchase takes the place of the former one, so there is one at most.
      owned = [{ productId, accountId, ...proof }];
      done();
    },
    getPurchases: (done) => done(owned),
    consumePurchase(done) {
      owned = [];
      done();
    },
  };

  const nothing = () => {};
  const consentsOf = (isGiven: boolean) => ({
    analytics_storage: isGiven,
    ad_storage: isGiven,
    ad_user_data: isGiven,
    ad_personalization: isGiven,
  });
  // The player agrees at first, and not any more when asked again.
  const consents: DevicePlugins["consents"] = {
    whenAnswered: async () => consentsOf(true),
    change: async () => consentsOf(false),
  };
  const analytics: DevicePlugins["analytics"] = {
    initialize: nothing,
    // The console is how the journey learns what was measured: it collects the lines with this
    // mark.
    trackView: (name) => console.log(`[Measured] ${name}`),
    identify: (externalId) => console.log(`[Measured] ${externalId}`),
    trackEvent: nothing,
    setConsentModes: nothing,
    setEnabled: nothing,
  };
  const push: DevicePlugins["push"] = {
    register: nothing,
    setExternalId: nothing,
    setUser: nothing,
    setSubscription: nothing,
    openInbox: nothing,
  };
  const videoAds: DevicePlugins["videoAds"] = {
    initialize: async () => {},
    setConsent: nothing,
    // Resolves at once, which the app takes for a film watched to its end.
    show: async () => {},
  };
  // The folder serves as the device's identifier, so phones with different folders are different
  // devices to the server.
  const properties = {
    platform: "android",
    model: "Pocket 5",
    identifier: folder,
    osVersion: "14",
    appVersion,
    capabilities: {},
  };
  // Has no audio, localNotifications or badge on purpose: the journey checks that the app starts
  // without them and reports each.
  const plugins = {
    device: { getLocale: async () => "en-US", getProperties: async () => properties },
    analytics,
    billing,
    consents,
    files,
    push,
    videoAds,
    zip: {
      // Success and failure both come through done, as 0 or 1; there is no second callback.
      unzip: (archive: string, target: string, done: (result: number) => void) =>
        ask("unzip", archive, target).then(
          () => done(0),
          () => done(1),
        ),
    },
    screen: { fixTextSize: nothing, hideSplashScreen: nothing, hideStatusBar: nothing, setAwake: nothing },
    spinner: { show: nothing, hide: nothing },
  };
  // The promise is already resolved, so the app needn't wait for a device to get ready.
  Object.assign(window, { deviceBridge: { ready: Promise.resolve(), on: nothing, plugins } });
}
