/*
 * Draws a button as two layers, a frame and a label inside it, both chosen by one look. The names
 * of the frames make up `ButtonLook`, and `labels` has to hold a class for each. Presses go
 * through `useTouch`, whose props are spread onto the button.
 */
import type { ReactNode } from "react";
import big from "#styles/buttons/big.module.css";
import texts from "#styles/buttons/button-text.module.css";
import green from "#styles/buttons/green.module.css";
import medium from "#styles/buttons/medium.module.css";
import mediumBorderless from "#styles/buttons/medium-borderless.module.css";
import small from "#styles/buttons/small.module.css";
import type { LookOf } from "#styles/looks.ts";
import classes from "./button.module.css";
import { type Touch, useTouch } from "./use-touch.ts";

/**
 * Where two modules share a name, the later one wins. `medium-search` borrows the frame of
 * `medium`, but its label class is looked up under its own name.
 */
export const buttonFrames = {
  ...small,
  ...big,
  ...medium,
  ...mediumBorderless,
  ...green,
  "medium-search": medium.medium,
};
export type ButtonLook = LookOf<typeof buttonFrames>;

/** A frame's label has the frame's name, but for these. */
const labels: Record<ButtonLook, string> = {
  ...texts,
  "small-inactive": texts.small,
  "small-invisible": texts.small,
  "big-inactive": texts.big,
  "medium-inactive": texts.medium,
  "medium-icon-checked": classes["medium-icon-checked"],
};

/**
 * A look changes only the classes: `Button` itself doesn't turn off `onAction` for an inactive or
 * loading one.
 */
type ButtonProps = Pick<Touch, "onAction" | "alternateKey"> & {
  /** Loading, inactive and checked buttons are looks too. */
  styleCSS?: ButtonLook;
  children?: ReactNode;
};

/** The app's text button. */
export const Button = ({ styleCSS = "small", children, ...touch }: ButtonProps) => (
  <button type="button" className={buttonFrames[styleCSS]} {...useTouch(touch)}>
    <span className={labels[styleCSS]}>{children}</span>
  </button>
);
