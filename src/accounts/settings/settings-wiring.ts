import type { Wire } from "#core/store/root-state.ts";
import { NamedTimers } from "#core/time/named-timers.ts";

/** The lobby can do without the code. Who has planned an update has it already. */
export const wireSettings: Wire = (dispatch) => {
  NamedTimers.on("PUBLIC_VIP_LEVEL_UPDATE_ON_SERVER", async ({ publicVipLevelBeforeUpdate }) => {
    const { updatePublicVipLevelOnServer } = await import("./public-vip-level-thunks.ts");
    await dispatch(updatePublicVipLevelOnServer(publicVipLevelBeforeUpdate));
  });
};
