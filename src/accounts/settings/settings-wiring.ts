import type { Wire } from "#core/start/wiring.ts";
import { NamedTimers } from "#core/time/named-timers.ts";
import { updatePublicVipLevelOnServer } from "./public-vip-level-thunks.ts";

export const wireSettings: Wire = (dispatch) => {
  NamedTimers.on("PUBLIC_VIP_LEVEL_UPDATE_ON_SERVER", ({ publicVipLevelBeforeUpdate }) =>
    dispatch(updatePublicVipLevelOnServer(publicVipLevelBeforeUpdate)),
  );
};
