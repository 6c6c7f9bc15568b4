/*
 * Shows the settings for the game in play and keeps touches from the game while they are open.
 * `useRows` picks the rows from the game's version, the system and the state of the game, and
 * `Menu` splits them into two columns. The menu stays mounted when hidden and only changes its
 * class, which lets `GameCover` outlast the closing. Whether it is shown is up to the caller,
 * through `setRenderMenu`.
 */
import { useEffect, useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { selectGameStateName, selectGameWrapper } from "#game/bridge/game-wrapper-state.ts";
import { CurrentGameSelectors } from "#game/session/current-game-selectors.ts";
import { selectGamePlayGameId } from "#game/session/game-play-state.ts";
import { Cover } from "#overlays/screens/covers.tsx";
import { UiActions } from "#overlays/ui-thunks.ts";
import { restOfDoubleTap } from "#ui-kit/controls/use-touch.ts";
import { BundleLevelSettingsElement } from "#vip/highroller/bundle-level-settings-element.tsx";
import { highrollerBundleIdByGameId } from "#vip/highroller/highroller-bundles-selectors.ts";
import { useOutsideTouch } from "../use-outside-touch.ts";
import classes from "./menu.module.css";
import { FavouriteSwitch, GambleSwitch, LinkRow, PreferenceSwitch } from "./menu-rows.tsx";

type MenuProps = { renderMenu: boolean; setRenderMenu: (isShown: boolean) => void };

/** What the player may want to change without leaving the game. */
export function Menu({ renderMenu, setRenderMenu }: MenuProps) {
  const hide = () => setRenderMenu(false);
  // The icon is spared too, since it flips the menu itself. If its touch also hid the menu, the
  // flip would open it again.
  useOutsideTouch(renderMenu, "#game-menu, #menu-icon", hide);
  const rows = useRows(hide);
  // With an odd number the left column gets one more: seven rows give 4 and 3.
  const half = Math.ceil(rows.length / 2);
  return (
    <div id="game-menu" className={classes[renderMenu ? "shown" : "hidden"]}>
      <GameCover isWanted={renderMenu} />
      <h2>{t("game.slotui.settings.headline")}</h2>
      <div className={classes.columns}>
        <div>{rows.slice(0, half)}</div>
        <div>{rows.slice(half)}</div>
      </div>
    </div>
  );
}

/** A touch beside the menu only closes it. It must not spin, nor must the next one that comes with it. */
function GameCover({ isWanted }: { isWanted: boolean }) {
  // This follows `isWanted` with a delay, and so remembers after closing that the cover was there.
  const [isThere, setIsThere] = useState(isWanted);
  useEffect(() => {
    // On closing, the cover waits for what is left of the time in which a second tap may come. On
    // opening there is nothing to wait for.
    const timer = setTimeout(() => setIsThere(isWanted), isWanted ? 0 : restOfDoubleTap());
    // If the menu opens again during the wait, the old timer must not fire. It would set `isThere`
    // to false, and the next closing would uncover the game at once.
    return () => clearTimeout(timer);
  }, [isWanted]);
  // `isWanted` brings the cover in the same render as the menu, before any timer has run;
  // `isThere` holds it afterwards.
  return (isWanted || isThere) && <Cover over="game" />;
}

/** Each game has those that it understands. */
function useRows(hide: () => void) {
  const dispatch = useAppDispatch();
  const gameId = useAppSelector(selectGamePlayGameId);
  // As long as no version is known, these are undefined and the rows that depend on the supplier
  // stay away.
  const {
    id: gameVersionId,
    supplier,
    uiType,
  } = useAppSelector(CurrentGameSelectors.currentlyPlayingGameVersion) ?? {};
  const canVibrate = useAppSelector(selectSystem).capabilities?.vibration;
  const canGamble = useAppSelector((state) => selectGameWrapper(state).brandedUI.supportsGambling);
  // The info row is active only before a spin; in any other state of the game it is shown as
  // inactive.
  const isReady = useAppSelector(selectGameStateName) === "BeforeSpin";
  const isInBundle = useAppSelector(highrollerBundleIdByGameId).has(gameId);

  // Makes the action for a row that leads away: the menu is hidden first, then the row's own step
  // runs.
  const leadTo = (act: () => void) => () => {
    hide();
    act();
  };
  // The order here is the order on the screen, down the left column and then the right. Rows that
  // don't apply leave a false or undefined entry, which is filtered out at the end; otherwise it
  // would count as a row when the columns are split. Each row needs a key of its own because they
  // are rendered as arrays.
  return [
    <PreferenceSwitch
      key="sound"
      id="sound-switch"
      icon="sound"
      name="overlays.preferences.soundEffects"
      preference="soundEffects"
    />,
    canVibrate && (
      <PreferenceSwitch
        key="vibration"
        id="vibration"
        icon="vibration"
        name="overlays.preferences.vibration"
        preference="vibration"
      />
    ),
    canGamble && <GambleSwitch key="gamble" />,
    <FavouriteSwitch key="favourite" gameId={gameId} />,
    isInBundle && <BundleLevelSettingsElement key="level" gameId={gameId} hideMenu={hide} />,
    supplier === "tessaline_play" && (
      <LinkRow
        key="slot-settings"
        icon="slot-settings"
        name="game.slotui.settings.slotPreferences"
        onAction={leadTo(GameWrapper.toggleGameMenu)}
      />
    ),
    <LinkRow
      key="info"
      icon="info"
      name="game.slotui.settings.info"
      isInActive={!isReady}
      onAction={leadTo(GameWrapper.togglePaytable)}
    />,
    supplier === "brassmoor" && uiType === "branded" && (
      <LinkRow
        key="help"
        icon="help"
        name="overlays.preferences.help.title"
        onAction={leadTo(GameWrapper.openRulesPage)}
      />
    ),
    <LinkRow
      key="report"
      icon="report"
      name="game.slotui.settings.reportError"
      onAction={() => dispatch(UiActions.showPopup("report-game-error", { gameId, gameVersionId }))}
    />,
    <LinkRow
      key="user-settings"
      icon="user-settings"
      name="game.slotui.settings.userPreferences"
      onAction={leadTo(() => dispatch(UiActions.showOverlay("preferences")))}
    />,
  ].filter(Boolean);
}
