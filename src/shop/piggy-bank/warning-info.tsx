import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { WarningWithInfo } from "#ui-kit/status/warning-with-info.tsx";
import classes from "./warning-info.module.css";

type WarningInfoProps = {
  message: string;
  /** What the player can do about it. */
  wayOut?: { question?: string; answer: string; onAction: () => void };
};

/** Why the piggy bank can't be broken. */
export const WarningInfo = ({ message, wayOut }: WarningInfoProps) => (
  <div className={classes.warning}>
    <WarningWithInfo message={message} />
    {wayOut && (
      <p className={classes["way-out"]}>
        {wayOut.question}
        <TouchClick onAction={wayOut.onAction}>
          <span className={classes.button}>{wayOut.answer}</span>
        </TouchClick>
      </p>
    )}
  </div>
);
