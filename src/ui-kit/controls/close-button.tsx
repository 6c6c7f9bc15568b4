import type { LookOf } from "#styles/looks.ts";
import classes from "./close-button.module.css";
import { TouchClick } from "./touch-click.tsx";

type CloseButtonProps = {
  /** Where it sits. */
  styleCSS: LookOf<typeof classes>;
  onAction?: () => void;
  /** Without a disc of its own, for dark screens. */
  shouldUseSimpleButton?: boolean;
};

export const CloseButton = ({ styleCSS, onAction, shouldUseSimpleButton }: CloseButtonProps) => (
  <span className={classes[styleCSS]}>
    <TouchClick
      styleCSS={shouldUseSimpleButton ? "round-smaller-close-simple" : "round-smaller-close"}
      onAction={onAction}
    />
  </span>
);
