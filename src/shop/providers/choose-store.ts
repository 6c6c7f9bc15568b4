/** Which store takes the money, by the device and by the kind of build. */
import type { RootState } from "#core/store/root-state.ts";
import type { Platform } from "#core/system/system-records.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { selectByPlatform } from "#device/platform/platform-switch.ts";
import { BrowserStoreProvider } from "#shop/browser-payment/browser-store.ts";
import { hasPaymentForm } from "#shop/browser-payment/payment-form.ts";
import { developmentStore } from "./development-store.ts";
import { googlePlayStore } from "./google-play-store.ts";
import { huaweiStore } from "./huawei-store.ts";
import { missingStore } from "./missing-store.ts";
import type { StoreProvider } from "./store-provider.ts";

/**
 * The platform may be undefined, and a provider comes back even then, so callers need no check for
 * a missing store.
 */
type Choose = (platform: Platform | undefined) => StoreProvider;

const nativeStores: { readonly [Key in Platform]?: StoreProvider } = {
  android: googlePlayStore,
  huawei: huaweiStore,
};

/**
 * An undefined platform stops at the && and one without an entry finds undefined in the table; the
 * ?? turns both into missingStore.
 */
const chooseNative: Choose = (platform) => (platform && nativeStores[platform]) ?? missingStore;
/**
 * The payment form is looked for at each choice, not when the module loads, so the result can
 * change between two calls.
 */
const chooseInBrowser: Choose = () => (hasPaymentForm() ? BrowserStoreProvider : missingStore);
const chooseDevelopment: Choose = () => developmentStore;

/**
 * The order of the arguments matters: native, browser, development. The last two choosers ignore
 * the platform they are given.
 */
const chooseStore = selectByPlatform(chooseNative, chooseInBrowser, chooseDevelopment);

export const selectStore = (state: RootState) => chooseStore(selectSystem(state).platform);
