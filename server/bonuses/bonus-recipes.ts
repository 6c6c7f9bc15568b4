/** What presents are for: some say it in words, others with a story. They come by voucher, with a level or after a contest. */
import type { ApiBonus } from "#bonuses/bonus-records.ts";
import type { bonusesApi } from "#bonuses/bonuses-api.ts";
import type { TextKey } from "#core/i18n/text-keys.ts";
import { appTextsIn } from "../app-texts.ts";
import { FIRST_LEVELS } from "../first-levels.ts";
import type { StorySceneName } from "../lobby/game-picture-files.ts";
import { type AnswerOf, type Operations, refuse } from "../operation.ts";
import type { Player } from "../people/players.ts";
import { refuseClaimed } from "./bonuses.ts";

/**
 * Holds the recipes and answers for their texts, story and bonus. A recipe is found by its id in
 * requests, or by the level that brings it. The words come from the app's texts in the player's
 * language, the pictures from addresses built on the caller's origin. Whether a bonus is waiting
 * or claimed is read from the player, and a new one is granted only if it is neither.
 */
interface Recipe {
  id: number;
  /** It comes to a player with this level. */
  levelId?: number;
  story?: { scene: StorySceneName; buttonText: TextKey }[];
}

/** For all who have taken part in one. */
export const SPIN_OFF_RECIPE_ID = 3;

const recipes: Recipe[] = [
  { id: 1, levelId: FIRST_LEVELS.present },
  {
    id: 2,
    levelId: FIRST_LEVELS.presentWithStory,
    story: [
      { scene: "map", buttonText: "general.continue" },
      { scene: "dragon", buttonText: "general.continue" },
      { scene: "treasure", buttonText: "common.claim" },
    ],
  },
  { id: SPIN_OFF_RECIPE_ID },
];

/**
 * Gives undefined for a level without a present. Recipes that have no level of their own never
 * match.
 */
export const recipeOfLevel = (levelId: number) => recipes.find((recipe) => recipe.levelId === levelId);

/**
 * Uses isOf before its declaration, which works because it is called only once the module has
 * loaded.
 */
const claimedBonusOf = ({ bonuses }: Player, recipeId: number) => bonuses.claimed.find(isOf(recipeId));

const isOf = (recipeId: number) => (bonus: ApiBonus) =>
  bonus.type === "recipe" && bonus.bonusRecipeId === recipeId;

export const bonusRecipeOperations: Operations = {
  "GET v2/bonus_recipes/:recipeId"({ player, params, origin }): AnswerOf<typeof bonusesApi.fetchBonusRecipe> {
    const { id, story } = recipes.find((recipe) => recipe.id === Number(params.recipeId)) ?? refuse(404);
    const texts = appTextsIn(player.user.localeLanguage);
    const picture = (scene: StorySceneName) => {
      const url = `${origin}/pictures/stories/${scene}.webp`;
      // There is one file per scene, so both sizes point to it.
      return { image2xUrl: url, image4xUrl: url };
    };
    // The ids stay apart between recipes as long as a story has at most ten scenes: recipe 2 gets
    // 20, 21 and 22.
    const overlays = story?.map(({ scene, buttonText }, index) => ({
      id: 10 * id + index,
      buttonText: texts[buttonText],
      ...picture(scene),
    }));
    // Title and description are the same for all recipes. One without a story has undefined there,
    // while the announcement is always sent.
    return {
      bonusRecipe: {
        id,
        title: texts["popups.recipeBonus.title"],
        description: texts["common.thankyou"],
        story: overlays && { id, overlays },
        announcement: {
          type: "Announcement::Skyscraper",
          priority: id,
          imageUrl: picture("invitation").image2xUrl,
        },
      },
    };
  },

  /** Each player gets the bonus of a recipe once. */
  "POST v2/bonus_recipes/:recipeId/bonus"({
    world,
    player,
    params,
  }): AnswerOf<typeof bonusesApi.startBonusRecipe> {
    const bonusRecipeId = Number(params.recipeId);
    const claimed = claimedBonusOf(player, bonusRecipeId);
    // Ends the request with the claimed bonus and the balances. It has to come before the grant
    // below, which would otherwise give a second bonus.
    if (claimed) refuseClaimed(player, claimed);
    const waiting = player.bonuses.waiting.find(isOf(bonusRecipeId));
    // A bonus that still waits is given again, so repeated requests before the claim add nothing.
    return { bonus: waiting ?? world.bonuses.grant(player, "recipe", { bonusRecipeId }) };
  },
};
