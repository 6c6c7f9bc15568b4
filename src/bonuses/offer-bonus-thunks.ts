/** Opens the screen of a bonus that has come, for those that the reactions of the `ui` state don't open. */
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { lookUp } from "#core/utils/shapes.ts";
import type { PopupFooterType } from "#overlays/ui-records.ts";
import { entriesOf } from "#overlays/ui-stacks.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { celebrateNextLevel } from "#profile/levels/celebrate-level-thunks.ts";
import type { BonusRecord } from "./bonus-records.ts";
import { selectBonusEntities } from "./bonuses-state.ts";
import { selectBonusRecipeById } from "./recipes/bonus-recipes-state.ts";
import { BonusRecipes } from "./recipes/bonus-recipes-thunks.ts";

const popups = { arcade_room: "arcade-room-bonus", synchronisation: "synchronisation-bonus" } as const;
const SCREENS: readonly string[] = [
  ...Object.values(popups),
  "mystery-bonus",
  "bonus-recipe-story",
  "recipe-bonus",
];

export const offerBonus =
  (bonus: BonusRecord, footerType?: PopupFooterType): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // It may have been claimed while this code was on its way, and it is told again and again until then.
    if (!isWaiting(getState(), bonus) || isOffered(getState(), bonus)) return;
    const data = { bonusId: bonus.id };
    const popup = lookUp(popups, bonus.type);
    if (popup) dispatch(UiActions.showPopup(popup, data));
    if (bonus.type === "mystery") dispatch(UiActions.showOverlay("mystery-bonus", data));
    if (bonus.type === "recipe") await dispatch(offerRecipeBonus(bonus, footerType));
    if (bonus.type === "level_up") await dispatch(celebrateNextLevel());
  };

const isWaiting = (state: RootState, { id }: BonusRecord) =>
  selectBonusEntities(state).get(id)?.claimState === "CLAIMABLE";

const isOffered = (state: RootState, { id }: BonusRecord) =>
  entriesOf(selectUi(state)).some(
    ({ type, data }) => SCREENS.includes(type) && "bonusId" in data && data.bonusId === id,
  );

/** Without its recipe the popup would have nothing to say. */
const offerRecipeBonus =
  (bonus: BonusRecord<"recipe">, footerType?: PopupFooterType): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { id: bonusId, bonusRecipeId } = bonus;
    const selectRecipe = selectBonusRecipeById(bonusRecipeId);
    if (!selectRecipe(getState())) await dispatch(BonusRecipes.fetchBonusRecipe(bonusRecipeId));
    const recipe = selectRecipe(getState());
    if (!isWaiting(getState(), bonus)) return;
    const popup = recipe?.story ? "bonus-recipe-story" : "recipe-bonus";
    dispatch(UiActions.showPopup(popup, { bonusId, footerType }));
  };
