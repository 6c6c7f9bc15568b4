/*
 * Shows a featured game as a slide, with its badges, a headline that follows the time left, and a
 * button to play. The feature's end is turned into seconds by the server's clock, and those seed a
 * countdown whose value is made into the headline. Slide and button both enter the game in the
 * same way.
 */
import { memo } from "react";
import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import { t } from "#core/i18n/i18n.ts";
import { getFeaturedSkyscraperText } from "#core/i18n/text-builders.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { replaceToken } from "#core/utils/app-utils.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { GameSessionThunks } from "#game/session/game-session-thunks.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { useCountdown } from "#ui-kit/status/use-countdown.ts";
import { FeaturedBadges } from "../../cards/badges/featured-badges.tsx";
import { RightSide } from "../../cards/badges/right-side.tsx";
import { Placeholder } from "../../cards/decorations/placeholder.tsx";
import { getCountdownKey } from "../../game-features/game-feature-records.ts";
import type { ActiveGameFeature } from "../../game-features/game-features-selectors.ts";
import { useSelectTitle } from "../../state/use-select-title.ts";
import { ImageWithDecoration } from "./image-with-decoration.tsx";

/** A game that brings more for a while. */
export const GameFeatureSlide = memo(function GameFeatureSlide({
  gameFeature,
}: {
  /**
   * The component is memoised, so it renders again for a new object here or for a change in its
   * own hooks; altering the object in place would go unseen.
   */
  gameFeature: ActiveGameFeature;
}) {
  const { gameId, imageUrl, endingAt } = gameFeature;
  const dispatch = useAppDispatch();
  // The title may not be known yet; an empty one keeps the placeholder's prop a string.
  const title = useSelectTitle(gameId) ?? "";
  // The key ties the countdown to this feature, while the initial value is the time left as of
  // this render.
  const secondsRemaining = useCountdown({
    countdownKey: getCountdownKey(gameFeature),
    initialValue: calculateSecondsUntil(endingAt),
  });
  // The game starts in "feature" mode though the origin is "lobby"; both go along with the id, so
  // a change of either alters how this slide's games are entered.
  const play = () =>
    dispatch(GameSessionThunks.enter({ gameId, gameStartOrigin: "lobby", gameMode: "feature", position: 0 }));
  return (
    <TouchClick nodeName="div" onAction={play} preventMouseMoveClicks>
      <ImageWithDecoration
        image={{
          url: imageUrl,
          cachePath: replaceToken(ImageCachePaths.GAME_FEATURE_IMAGE, "gameId", gameId),
          placeholder: <Placeholder title={title} />,
        }}
        button={{
          text: t("skyscraper.featured.play.button"),
          onAction: play,
          headline: getFeaturedSkyscraperText(secondsRemaining),
        }}
      >
        <RightSide styleCSS="skyscraper">
          <FeaturedBadges gameFeature={gameFeature} styleCSS="skyscraper" />
        </RightSide>
      </ImageWithDecoration>
    </TouchClick>
  );
});
