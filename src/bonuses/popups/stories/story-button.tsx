import { Button } from "#ui-kit/controls/button.tsx";
import classes from "./story-button.module.css";

export type StoryButtonProps = { buttonText: string; onAction: () => void };

/** Leads to the next picture. */
export const StoryButton = ({ buttonText, onAction }: StoryButtonProps) => (
  <div className={classes["story-button"]}>
    <Button styleCSS="medium" onAction={onAction}>
      {buttonText}
    </Button>
  </div>
);
