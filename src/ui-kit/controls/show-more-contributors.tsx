import classes from "./show-more-contributors.module.css";
import { TouchClick } from "./touch-click.tsx";

type ShowMoreContributorsProps = { text: string; showMore: () => void };

/** The row under a ranking that shows only its first places. */
export const ShowMoreContributors = ({ text, showMore }: ShowMoreContributorsProps) => (
  <div className={classes.container}>
    {text}
    <TouchClick nodeName="span" styleCSS="micro-add" onAction={showMore} />
  </div>
);
