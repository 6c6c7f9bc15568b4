import type { ReactNode } from "react";
import type { LookOf } from "#styles/looks.ts";
import classes from "./item-icon.module.css";

type LobbyFooterIconProps = { styleCSS: LookOf<typeof classes>; children?: ReactNode };

/** Some places have a picture of their own, others show whom they are about. */
export const LobbyFooterIcon = ({ styleCSS, children }: LobbyFooterIconProps) => (
  <div className={classes[styleCSS]}>{children}</div>
);
