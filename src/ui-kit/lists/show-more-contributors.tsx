import { TouchClick } from "../controls/touch-click.tsx";
import classes from "./show-more-contributors.module.css";

type ShowMoreContributorsProps = { text: string; showMore: () => void };

/** The row under a ranking that shows only its first places. */
export const ShowMoreContributors = ({ text, showMore }: ShowMoreContributorsProps) => (
  <div className={classes.container}>
    {text}
    <TouchClick nodeName="span" styleCSS="micro-add" onAction={showMore} />
  </div>
);
