/*
 * Lays the controls around the game and connects them to the store. The home button leaves the
 * game, the drawer holds the two indicators, and the menu and its icon share one flag,
 * `isMenuShown`. The team's hints are passed apart from the indicators, so that they can point to
 * the drawer's tab even when it is folded in.
 */
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { InGameThunks } from "#game/session/in-game/in-game-thunks.ts";
import { TouchClickSelectableIcon } from "#ui-kit/controls/touch-click-selectable-icon.tsx";
import { SlotToursIndicator } from "../indicators/slot-tours-indicator.tsx";
import { TeamHints } from "../indicators/team-hints.tsx";
import { TeamMissionIndicator } from "../indicators/team-mission-indicator.tsx";
import { selectUiGame, UiGameSlice } from "../ui-game-state.ts";
import classes from "./game-corners.module.css";
import { InGameDrawer } from "./in-game-drawer.tsx";
import { Menu } from "./menu.tsx";
import { MenuIcon } from "./menu-icon.tsx";

/** What lies at the edges of the game: the way out, the drawer and the menu. */
export function GameCorners() {
  const dispatch = useAppDispatch();
  const isMenuShown = useAppSelector(selectUiGame("isMenuShown"));
  // Callers name the state they want: the menu passes false to close, the icon the opposite of
  // what is shown.
  const setRenderMenu = (enabled: boolean) => dispatch(UiGameSlice.actions.uiGameMenuUpdate({ enabled }));
  return (
    <>
      <div className={classes.home}>
        <TouchClickSelectableIcon onAction={() => dispatch(InGameThunks.leaveGame())}>
          <div className={classes["home-icon"]} />
        </TouchClickSelectableIcon>
      </div>
      <InGameDrawer hints={<TeamHints />}>
        <SlotToursIndicator />
        <TeamMissionIndicator />
      </InGameDrawer>
      <Menu renderMenu={isMenuShown} setRenderMenu={setRenderMenu} />
      <div className={classes.menu}>
        <MenuIcon renderMenu={isMenuShown} onAction={() => setRenderMenu(!isMenuShown)} />
      </div>
    </>
  );
}
