/*
 * Draws the figure of a new avatar, with a headline where there is room for it. The amounts aren't
 * shown here: they only decide whether the figure gets a box like its neighbours and whether the
 * headline is dropped.
 */
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { RewardBox } from "#ui-kit/amounts/reward-box.tsx";
import { NewAvatarFigure } from "#ui-kit/avatars/new-avatar-figure.tsx";
import classes from "./recipe-bonus-avatar.module.css";

/** What is 0 isn't there. */
export interface RewardAmounts {
  credits?: number;
  levelXp?: number;
  tickets?: number;
}

type RecipeBonusAvatarProps = RewardAmounts & {
  styleCSS: "new-avatar" | "appendix";
  avatarFigureCSS?: "regular" | "mini";
  shouldRenderText?: boolean;
};

const LONG_TEXT_LENGTH = 22;

/** Tells that a bonus brings a new avatar, beside whatever else it brings. */
export function RecipeBonusAvatar({
  styleCSS,
  avatarFigureCSS = "mini",
  shouldRenderText = true,
  credits,
  levelXp,
  tickets,
}: RecipeBonusAvatarProps) {
  const text = "popups.recipeBonus.avatar.headline";
  // The translated text is measured, so the size depends on the language: 21 characters keep the
  // normal class, 22 get "text-small".
  const isSmall = styleCSS !== "appendix" && t(text).length >= LONG_TEXT_LENGTH;
  const figure = <NewAvatarFigure styleCSS={avatarFigureCSS} />;
  // Credits 500 with levelXp 20 gives a boxed figure without text; credits alone give a bare
  // figure with it.
  const isFurtherPart = tickets ? true : Boolean(credits && levelXp);
  return (
    <>
      {isFurtherPart ? <RewardBox styleCSS="avatar">{figure}</RewardBox> : figure}
      {shouldRenderText && !(credits && levelXp) && (
        <span className={classes[isSmall ? "text-small" : styleCSS]}>
          <Markup text={text} />
        </span>
      )}
    </>
  );
}
