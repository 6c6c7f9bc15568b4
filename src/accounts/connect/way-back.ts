/** To what a player has to register for. The registration may end in another run of the app, or with another account. */
import type { InboundTask } from "#chrome/inbound/inbound-records.ts";
import { isInboundTask } from "#chrome/inbound/inbound-storage.ts";
import { deviceKey, LocalStore } from "#core/storage/local-store.ts";
import { isBoolean, isRecordWith } from "#core/utils/shapes.ts";

const REGISTRATION_WAY_BACK = deviceKey(
  "REGISTRATION_WAY_BACK",
  isRecordWith<{ task: InboundTask; isOpen: boolean }>({ task: isInboundTask, isOpen: isBoolean }),
);

export const WayBack = {
  /** Of the registration that begins now. One that the player hasn't come to from anywhere ends where it is. */
  keep(task: InboundTask | undefined) {
    if (task) LocalStore.setObject(REGISTRATION_WAY_BACK, { task, isOpen: false });
    else LocalStore.removeKey(REGISTRATION_WAY_BACK);
  },
  /** The player is registered. */
  open() {
    const wayBack = LocalStore.getObject(REGISTRATION_WAY_BACK, undefined);
    if (wayBack) LocalStore.setObject(REGISTRATION_WAY_BACK, { ...wayBack, isOpen: true });
  },
  /** Gives it once. */
  take() {
    const { task, isOpen = false } = LocalStore.getObject(REGISTRATION_WAY_BACK, undefined) ?? {};
    if (!isOpen) return undefined;
    LocalStore.removeKey(REGISTRATION_WAY_BACK);
    return task;
  },
};
