import classes from "./placeholder.module.css";

/** A game's title, until its picture is there. */
export const Placeholder = ({ title }: { title: string }) => <div className={classes.title}>{title}</div>;
