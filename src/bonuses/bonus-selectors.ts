/** The bonus of each type that matters now. */
import type { RootState } from "#core/store/root-state.ts";
import { selectBonusEntities } from "./bonuses-state.ts";

/** Also once it is claimed. */
const welcome = (state: RootState) => selectBonusEntities(state).find(({ type }) => type === "welcome");

export const BonusSelectors = { welcome };
