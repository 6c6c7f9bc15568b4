/*
 * Wraps a `TouchClick` in a positioned corner element and passes the click on unchanged.
 */
import { type IconButton, TouchClick } from "../controls/touch-click.tsx";
import classes from "./shared-micro-badges.module.css";

type MicroButtonProps = {
  /**
   * Takes from `IconButton` just the names that begin with `micro-`, so `mini-edit` is refused.
   */
  styleCSS: Extract<IconButton, `micro-${string}`>;
  onAction?: () => void;
  styles?: Pick<typeof classes, "micro-button">;
};

/** The small button on the corner of a list's entry. */
export const MicroButton = ({ styleCSS, onAction, styles = classes }: MicroButtonProps) => (
  <div className={styles["micro-button"]}>
    <TouchClick nodeName="div" styleCSS={styleCSS} onAction={onAction} />
  </div>
);
