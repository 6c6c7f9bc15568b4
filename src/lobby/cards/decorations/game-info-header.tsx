/*
 * Draws a game's title as a heading with its slogan below, and picks the heading's look by the
 * title's length.
 */
import classes from "./game-info-header.module.css";

/** Longer titles take two lines, which stand closer. */
const LONGEST_TITLE_OF_ONE_LINE = 40;

/**
 * A title of exactly 40 characters still gets "headline".
 */
export const GameInfoHeader = ({ title, slogan }: { title: string; slogan: string }) => (
  <div className={classes.header}>
    <div className={classes.container}>
      <div className={classes.text}>
        <h1 className={classes[title.length > LONGEST_TITLE_OF_ONE_LINE ? "headline-long" : "headline"]}>
          {title}
        </h1>
        {slogan}
      </div>
    </div>
  </div>
);
