/*
 * Puts an optional headline above a button that can be tapped. The headline's box appears only for
 * a truthy value, so a caller can pass the result of a condition and false leaves no empty box
 * behind.
 */
import type { ReactNode } from "react";
import buttonText from "#styles/event-card/button-text.module.css";
import button from "#styles/event-card/scalable-medium-button.module.css";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import classes from "./button-headline.module.css";

/**
 * The headline may be plain text or a countdown that renders itself.
 */
type ButtonWithHeadlineProps = { text: string; onAction: () => void; headline?: ReactNode };

/** On an event's card: how long there is time, and the way there. */
export const ButtonWithHeadline = ({ text, onAction, headline }: ButtonWithHeadlineProps) => (
  <>
    {headline && <div className={classes.headline}>{headline}</div>}
    <div className={button.container}>
      <div className={button.button}>
        <TouchClick nodeName="div" onAction={onAction} preventMouseMoveClicks>
          <span className={buttonText.medium}>{text}</span>
        </TouchClick>
      </div>
    </div>
  </>
);
