import type { ReactNode } from "react";
import { type IconButton, TouchClick } from "#ui-kit/controls/touch-click.tsx";
import classes from "./link-button.module.css";

type LinkButtonProps = {
  title: string;
  description?: ReactNode;
  /** Of the round button. A touch anywhere on the row is a touch on it. */
  styleCSS: IconButton & `round-${string}`;
  onAction: () => void;
};

/** Leads to somewhere else, or does one thing. */
export const LinkButton = ({ title, description, styleCSS, onAction }: LinkButtonProps) => (
  <div className={classes.row}>
    <div className={classes.text}>
      <h3>{title}</h3>
      {description && <p>{description}</p>}
    </div>
    <TouchClick styleCSS={styleCSS} onAction={onAction} />
  </div>
);
