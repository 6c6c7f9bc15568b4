/** How the install of a game comes along, over the game's darkened picture. */
import type { ReactNode } from "react";
import { abbreviateNumber } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { InstallProgressBar } from "#ui-kit/loading/install-progress-bar.tsx";
import classes from "./install-panels.module.css";

interface PanelProps {
  title: string;
  /** The panel then stands clear of the banner of the game's series. */
  isLinkedJackpot: boolean;
}

interface ContentProps extends PanelProps {
  /** Whole percent. */
  progress?: number;
  /** Without it there is no way back any more. */
  onCancel?: () => void;
  /**
   * Missing for a bar that is still on its way.
   */
  progressBarStyle?: "failed";
  children?: ReactNode;
}

/**
 * The frame that all the panels share: title, then what the panel adds, then the bar. The cross
 * and the narrower place for the bar come together, both from onCancel, so the two can't disagree.
 */
export const Content = ({
  title,
  progress = 0,
  onCancel,
  progressBarStyle,
  isLinkedJackpot,
  children,
}: ContentProps) => (
  <div className={classes.panel}>
    <div className={classes.title}>{title}</div>
    {children}
    <div className={classes[isLinkedJackpot ? "progress-linked-jackpot" : "progress"]}>
      {onCancel && (
        <div className={classes.cancel}>
          <TouchClick styleCSS="micro-close" onAction={onCancel} />
        </div>
      )}
      <div className={onCancel && classes["bar-with-cancel"]}>
        <InstallProgressBar progress={progress} styleCSS={progressBarStyle} />
      </div>
    </div>
  </div>
);

interface StatusProps {
  progress: number;
  /** In megabytes; 0 until it is known. */
  totalSize?: number;
}

/**
 * Hands the progress over twice, to the bar and to the figure above it, so both tell the same. A
 * missing onCancel passes through as it is and leaves out the cross.
 */
export const Installing = ({
  progress,
  totalSize,
  ...panel
}: PanelProps & StatusProps & Pick<ContentProps, "onCancel">) => (
  <Content {...panel} progress={progress}>
    <Status progress={progress} totalSize={totalSize} />
  </Content>
);

/**
 * The double negation matters: React would draw a bare 0 as text, but draws nothing for false. A
 * known size is told with up to two decimals, as in "5.56 MB".
 */
const Status = ({ progress, totalSize }: StatusProps) => (
  <>
    <div className={classes.percent}>{progress}%</div>
    <div className={classes.size}>
      {!!totalSize && t("games.download.totalSizeStatus", { totalSize: abbreviateNumber(totalSize, 2) })}
    </div>
  </>
);

interface IncompleteErrorProps extends PanelProps {
  onDiscard: () => void;
  onReload: () => void;
}

/**
 * Discarding takes the place of cancelling on the cross. No progress is passed, so the failed bar
 * stands at 0 wherever the install broke off.
 */
export const IncompleteError = ({ onDiscard, onReload, ...panel }: IncompleteErrorProps) => (
  <Content {...panel} onCancel={onDiscard} progressBarStyle="failed">
    <div className={classes.center}>
      <TouchClick styleCSS="round-reload" onAction={onReload} />
    </div>
  </Content>
);
