import { Map } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";

const initialState = Map<{
  piggyBank: {
    /** The piggy bank is on the screen while it is paid for, and breaks when it is. */
    animationState?: "render" | "show";
    /** What was paid has raised the player's VIP level. */
    showVipLevelUp: boolean;
  };
}>({
  piggyBank: { showVipLevelUp: false },
});

export const uiShopReducer = immutableReducer(initialState);
