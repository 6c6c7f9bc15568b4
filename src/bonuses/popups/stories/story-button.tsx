/*
 * Draws the plain button of a story. Its text and action come from StoryPopup, which gives a
 * custom claim button the same two props.
 */
import { Button } from "#ui-kit/controls/button.tsx";
import { spareDoubleTap } from "#ui-kit/controls/use-touch.ts";
import classes from "./story-button.module.css";

export type StoryButtonProps = { buttonText: string; onAction: () => void };

/** Leads to the next picture. */
export const StoryButton = ({ buttonText, onAction }: StoryButtonProps) => (
  <div ref={spareDoubleTap} className={classes["story-button"]}>
    <Button styleCSS="medium" onAction={onAction}>
      {buttonText}
    </Button>
  </div>
);
