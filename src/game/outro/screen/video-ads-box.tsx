/*
 * Offers a video that adds credits to the timed bonus. The amount comes from the store, while the
 * box itself only remembers whether the button was tapped. A tap turns the button into a loading
 * one and dispatches the thunk that shows the video for this game.
 */
import { useState } from "react";
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { FigureVideo } from "#bonuses/timed/parts/figure-video.tsx";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { GoldenFrame } from "#ui-kit/frames/golden-frame.tsx";
import { GameOutroBoxActions } from "../game-outro-box-thunks.ts";
import type { OutroBoxProps } from "./game-outro-box.tsx";
import classes from "./video-ads-box.module.css";

/** A short film would add to the next timed bonus. */
export function VideoAdsBox({ gameId }: OutroBoxProps) {
  const dispatch = useAppDispatch();
  const [isStarted, setIsStarted] = useState(false);
  // Without a timed bonus, or with one that names no credits for a video, the text shows 0 instead
  // of breaking.
  const credits = useAppSelector(BonusSelectors.timed)?.videoAdCredits ?? 0;
  const watch = () => {
    // Set before the dispatch, so that the loading button, which has no action, replaces the other
    // one and a second tap can't ask for another video. Nothing here sets it back.
    setIsStarted(true);
    dispatch(GameOutroBoxActions.showVideoAd(gameId));
  };
  return (
    <GoldenFrame>
      <div className={classes["popup-green-rays-coins"]}>
        <div className={classes["figure-video"]}>
          <FigureVideo />
        </div>
        <h1>{t("overlays.gameOutro.videoBonus.headline")}</h1>
        <div>
          <Markup
            text="overlays.gameOutro.videoBonus.description"
            spans={{ number: () => <CreditsWithCoin styleCSS="medium-coin" credits={credits} /> }}
          />
        </div>
        <span>
          {isStarted ? (
            <Button styleCSS="medium-loading" />
          ) : (
            <Button styleCSS="medium" onAction={watch}>
              {t("overlays.gameOutro.videoBonus.button")}
            </Button>
          )}
        </span>
      </div>
    </GoldenFrame>
  );
}
