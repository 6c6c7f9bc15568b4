/** Which store takes the money, by the device and by the kind of build. */
import type { RootState } from "#core/store/root-state.ts";
import type { Platform } from "#core/system/system-records.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { selectByPlatform } from "#device/platform/platform-switch.ts";
import { developmentStore } from "./development-store.ts";
import { missingStore } from "./missing-store.ts";
import type { StoreProvider } from "./store-provider.ts";

type Choose = (platform: Platform | undefined) => StoreProvider;

const chooseMissing: Choose = () => missingStore;
const chooseDevelopment: Choose = () => developmentStore;

const chooseStore = selectByPlatform(chooseMissing, chooseMissing, chooseDevelopment);

export const selectStore = (state: RootState) => chooseStore(selectSystem(state).platform);
