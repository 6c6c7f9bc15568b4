import type { LookOf } from "#styles/looks.ts";
import classes from "./side-decoration.module.css";

export type SideDecorationLook = LookOf<typeof classes> | "coins-outside-with-pile";

/** Coins and stars at the sides of a popup. An `i`, because the sheets of popups speak of its blocks and spans. */
export const SideDecoration = ({ styleCSS }: { styleCSS: SideDecorationLook }) =>
  styleCSS === "coins-outside-with-pile" ? (
    <>
      <i className={classes["coins-outside"]} />
      <i className={classes["coins-pile"]} />
    </>
  ) : (
    <i className={classes[styleCSS]} />
  );
