import type { ReactNode } from "react";
import classes from "./bundle-icon.module.css";

type BundleIconProps = { styleCSS: "locked" | "idle"; children: ReactNode };

/** A game's card, behind a lock as long as the player has no level of its bundle. */
export const BundleIcon = ({ styleCSS, children }: BundleIconProps) => (
  <div className={classes[styleCSS]} inert={styleCSS === "locked"}>
    <div>{children}</div>
    {styleCSS === "locked" && <div className={classes.lock} />}
  </div>
);
