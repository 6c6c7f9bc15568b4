/*
 * Shows the film's part of the bonus in one of three states: watched, loading or ready to play.
 * The caller holds the state and starts the film; the box only picks the figure and text to match.
 */
import { t } from "#core/i18n/i18n.ts";
import { IconCircleChecked } from "#ui-kit/badges/icon-circle-checked.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { BonusWithText } from "./bonus-with-text.tsx";
import { FigureVideo } from "./figure-video.tsx";

interface VideoBoxProps {
  videoCredits: number;
  /**
   * Wins over isLoading: once watched, the check mark shows even if a film is still loading.
   */
  videoWatched: boolean;
  isLoading?: boolean;
  /**
   * Reached only while the film is neither watched nor loading, so a second tap can't start it
   * twice.
   */
  showVideoAd?: () => void;
}

/** A short film adds to the bonus. */
export const VideoBox = ({ videoCredits, videoWatched, isLoading = false, showVideoAd }: VideoBoxProps) => (
  <div>
    <FigureVideo>
      {videoWatched && <IconCircleChecked />}
      {!videoWatched && isLoading && <LoaderContent styleCSS="loader" />}
      {!videoWatched && !isLoading && <TouchClick styleCSS="round-video" onAction={showVideoAd} />}
    </FigureVideo>
    <BonusWithText
      text={t(videoWatched ? "overlays.timedBonus.video.watched" : "overlays.timedBonus.video")}
      bonusValue={videoCredits}
      active={videoWatched}
    />
  </div>
);
