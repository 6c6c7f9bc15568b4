import type { ReactNode } from "react";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import classes from "./lobby-footer-button.module.css";

type LobbyFooterButtonProps = { mainTitle: string; onAction: () => void; children: ReactNode };

/** A place that the footer leads to: its icon over its name. */
export const LobbyFooterButton = ({ mainTitle, onAction, children }: LobbyFooterButtonProps) => (
  <div className={classes.item}>
    <TouchClick onAction={onAction} sound="button">
      {children}
      <span className={classes.title}>{mainTitle}</span>
    </TouchClick>
  </div>
);
