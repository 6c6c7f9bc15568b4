import type { RootState } from "#core/store/root-state.ts";

/** The player's VIP level opens every game. */
const canPlayAllSlots = (state: RootState) => {
  const vip = state.get("vip");
  const status = vip.get("status");
  return (status && vip.get("levels").get(status.vipLevelKey)?.freeGames) ?? false;
};

export const VipSelectors = { canPlayAllSlots };
