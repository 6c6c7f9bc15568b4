import type { ReactNode } from "react";
import pill from "#styles/labels/label-button.module.css";
import type { LookOf } from "#styles/looks.ts";
import { type IconButton, TouchClick } from "./touch-click.tsx";

type LabelButtonProps = {
  description: ReactNode;
  buttonStyle?: IconButton;
  onAction?: () => void;
  /** A tick takes the button's place. */
  checked?: boolean;
  styleCSS?: Exclude<LookOf<typeof pill>, "check-icon">;
  styles?: Partial<typeof pill>;
};

/** A pill with words and a button at its end. A touch anywhere on the pill is a touch on the button. */
export const LabelButton = ({
  description,
  buttonStyle,
  onAction,
  checked = false,
  styleCSS = "default",
  styles = pill,
}: LabelButtonProps) => (
  <div className={styles[styleCSS]}>
    <span>{description}</span>
    {checked ? (
      <span className={pill["check-icon"]} />
    ) : (
      <TouchClick styleCSS={buttonStyle} onAction={onAction} />
    )}
  </div>
);
