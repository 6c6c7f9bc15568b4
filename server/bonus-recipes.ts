/** What the bonuses from vouchers are for: the first recipe says it in words, the second with a story. */
import type { ApiBonus } from "#bonuses/bonus-records.ts";
import type { bonusesApi } from "#bonuses/bonuses-api.ts";
import { refuseClaimed } from "./bonuses.ts";
import { pictureUrls } from "./games.ts";
import { type AnswerOf, type Operations, refuse } from "./operation.ts";

/**
 * Describes the recipes and hands out their bonuses. The first request turns a recipe's scenes
 * into story overlays; the second finds the player's bonus for that recipe or grants one. The
 * state is in the player's waiting and claimed bonuses, not here.
 */
const recipes = [
  { id: 1, title: "A present for you!", description: "Thank you for playing with us." },
  { id: 2, title: "A tale of three slots", description: "", scenes: [1, 2, 3] },
];

export const bonusRecipeOperations: Operations = {
  "GET v2/bonus_recipes/:recipeId": ({ params, origin }): AnswerOf<typeof bonusesApi.fetchBonusRecipe> => {
    // Takes the scenes out of the recipe, so that the answer carries only the overlays made from
    // them.
    const { scenes, ...recipe } = recipes.find(({ id }) => id === Number(params.recipeId)) ?? refuse(404);
    const overlays = scenes?.map((gameId) => ({
      id: gameId,
      buttonText: gameId === scenes.length ? "Collect" : "Next",
      ...pictureUrls("image", `${origin}/pictures/games/${gameId}/scene`),
    }));
    // Without scenes, as in recipe 1, the overlays are undefined and so is the story.
    return { bonusRecipe: { ...recipe, story: overlays && { id: recipe.id, overlays } } };
  },

  /** Each player gets the bonus of a recipe once. */
  "POST v2/bonus_recipes/:recipeId/bonus"({
    world,
    player,
    params,
  }): AnswerOf<typeof bonusesApi.startBonusRecipe> {
    const bonusRecipeId = Number(params.recipeId);
    const isIts = (bonus: ApiBonus) => bonus.type === "recipe" && bonus.bonusRecipeId === bonusRecipeId;
    const claimed = player.bonuses.claimed.find(isIts);
    // Doesn't return, so a claimed bonus is never granted again.
    if (claimed) refuseClaimed(player, claimed);
    // Asking again before the claim gives the same waiting bonus.
    return {
      bonus: player.bonuses.waiting.find(isIts) ?? world.bonuses.grant(player, "recipe", { bonusRecipeId }),
    };
  },
};
