import { announcementsReducer } from "./announcements/announcements-state.ts";
import { BonusPromotionsSlice } from "./bonus-promotions-state.ts";
import { bonusRecipesReducer } from "./bonus-recipes-state.ts";
import { bonusesReducer } from "./bonuses-state.ts";
import { MysteriesSlice } from "./mysteries-state.ts";
import { PartnerAppsSlice } from "./partner-apps-state.ts";
import { inAppSurveysReducer } from "./surveys/in-app-surveys-state.ts";
import { uiBonusesReducer } from "./ui-bonuses-state.ts";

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
