/*
 * Gathers the reducers for bonuses and what surrounds them under the names of their slices.
 * Selectors read the state by these keys, as `selectBonusEntities` does with
 * `state.get("bonuses")`, so a key can't be renamed here without changing them too.
 */
import { announcementsReducer } from "./announcements/announcements-state.ts";
import { bonusesReducer } from "./bonuses-state.ts";
import { BonusPromotionsSlice } from "./events/bonus-promotions-state.ts";
import { MysteriesSlice } from "./mysteries/mysteries-state.ts";
import { PartnerAppsSlice } from "./partner-apps/partner-apps-state.ts";
import { bonusRecipesReducer } from "./recipes/bonus-recipes-state.ts";
import { inAppSurveysReducer } from "./surveys/in-app-surveys-state.ts";
import { uiBonusesReducer } from "./timed/ui-bonuses-state.ts";

export const bonusesReducers = {
  announcements: announcementsReducer,
  bonusPromotions: BonusPromotionsSlice.reducer,
  bonusRecipes: bonusRecipesReducer,
  bonuses: bonusesReducer,
  inAppSurveys: inAppSurveysReducer,
  mysteries: MysteriesSlice.reducer,
  partnerApps: PartnerAppsSlice.reducer,
  uiBonuses: uiBonusesReducer,
};
