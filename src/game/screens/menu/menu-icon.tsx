/*
 * Draws the menu's button from `renderMenu` alone and leaves the flipping to `onAction`. The menu
 * looks for the id `menu-icon` to tell its touches from those outside.
 */
import { TouchClickSelectableIcon } from "#ui-kit/controls/touch-click-selectable-icon.tsx";
import classes from "./menu-icon.module.css";

type MenuIconProps = { renderMenu: boolean; onAction: () => void };

/** Three bars that fold into a cross. */
export const MenuIcon = ({ renderMenu, onAction }: MenuIconProps) => (
  <TouchClickSelectableIcon onAction={onAction}>
    <div id="menu-icon" data-testid="menu-icon" className={classes[renderMenu ? "menu-open" : "menu-closed"]}>
      <span />
      <span />
      <span />
    </div>
  </TouchClickSelectableIcon>
);
