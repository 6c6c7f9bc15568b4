/*
 * Adds a row to the game's menu whose arrow opens the choice of high-roller levels as an overlay.
 * The game's number comes from the parent, its mode from the running session. Both go to the
 * overlay as its data, and the menu is then closed through the parent's callback.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { SettingsElement } from "#game/screens/menu/settings-element.tsx";
import { selectGameSessionData } from "#game/session/game-play-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";

type BundleLevelSettingsElementProps = { gameId: number; hideMenu: () => void };

/** The row of the game's menu that leads to the other high-roller levels of the game. */
export function BundleLevelSettingsElement({ gameId, hideMenu }: BundleLevelSettingsElementProps) {
  const dispatch = useAppDispatch();
  // "default" stands in both when there is no session data and when the session names no mode, so
  // the overlay gets a mode in either case.
  const { gameMode = "default" } = useAppSelector(selectGameSessionData) ?? {};
  const choose = () => {
    dispatch(UiActions.showOverlay("game-highroller-level-selection", { gameId, gameMode }));
    hideMenu();
  };
  return (
    <SettingsElement
      styleCSS="bundle-slot-level"
      name={t("overlays.highrollerRooms.levelChoice.allPlayers.header")}
    >
      <TouchClick styleCSS="mini-arrow-right" onAction={choose} />
    </SettingsElement>
  );
}
