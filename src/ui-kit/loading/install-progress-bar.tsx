import classes from "./install-progress-bar.module.css";

type InstallProgressBarProps = {
  /** Whole percent. */
  progress: number;
  styleCSS?: "default" | "failed";
};

/** How far a download or the unpacking of it is. */
export const InstallProgressBar = ({ progress, styleCSS = "default" }: InstallProgressBarProps) => (
  <div className={classes[styleCSS]}>
    <div className={classes.fill} style={{ transform: `translateX(${progress - 100}%)` }} />
  </div>
);
