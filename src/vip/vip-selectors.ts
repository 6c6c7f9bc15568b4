import type { RootState } from "#core/store/root-state.ts";
import { selectCurrentStatus } from "./vip-state.ts";

/** The player's VIP level opens every game. */
const canPlayAllSlots = (state: RootState) =>
  state.get("vip").get("levels").get(selectCurrentStatus(state))?.freeGames ?? false;

export const VipSelectors = { canPlayAllSlots };
