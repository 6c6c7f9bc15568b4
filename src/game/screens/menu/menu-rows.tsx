/** The rows of the game's menu: switches, which leave it open, and ways to somewhere else. */
import { t } from "#core/i18n/i18n.ts";
import type { PlainTextKey } from "#core/i18n/text-keys.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { selectGameStateName } from "#game/bridge/game-wrapper-state.ts";
import { selectGameSessionHighrollerLevel } from "#game/session/game-play-state.ts";
import { type PreferenceKey, PreferencesSlice, selectPreference } from "#game/session/preferences-state.ts";
import { LobbySelectors } from "#lobby/state/lobby-selectors.ts";
import { LobbyThunks } from "#lobby/state/lobby-thunks.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { ToggleClick } from "#ui-kit/toggles/toggle-click.tsx";
import { SettingsElement, type SettingsIcon } from "./settings-element.tsx";

type RowProps = { icon: SettingsIcon; name: PlainTextKey };
/**
 * `onSwitchOff` is for what must follow when the preference goes from on to off. It isn't called
 * on the way back.
 */
type PreferenceSwitchProps = RowProps & { id: string; preference: PreferenceKey; onSwitchOff?: () => void };

/**
 * The switch keeps no state of its own. It shows the preference from the store and flips it there,
 * so each place that reads the preference agrees with it.
 */
export function PreferenceSwitch({ icon, name, id, preference, onSwitchOff }: PreferenceSwitchProps) {
  const dispatch = useAppDispatch();
  const isOn = useAppSelector(selectPreference(preference));
  const toggle = () => {
    dispatch(PreferencesSlice.actions.toggle({ key: preference }));
    // `isOn` is still the value from the render before the flip. True therefore means that this
    // touch has switched the preference off.
    if (isOn) onSwitchOff?.();
  };
  return (
    <SettingsElement styleCSS={icon} name={t(name)}>
      <ToggleClick id={id} styleCSS="switch-small" checked={isOn} onChange={toggle} />
    </SettingsElement>
  );
}

/** Who wants no gamble any more wants to have what is at stake. */
export function GambleSwitch() {
  // Only in the "Gamble" state is there something to collect. In other states no callback is
  // passed, and switching off changes just the preference.
  const isGambling = useAppSelector(selectGameStateName) === "Gamble";
  return (
    <PreferenceSwitch
      icon="gamble"
      name="game.slotui.settings.gambling"
      id="gambling"
      preference="gamble"
      onSwitchOff={isGambling ? GameWrapper.collect : undefined}
    />
  );
}

/** With high-roller bundles, each level of a game is a favourite of its own. */
export function FavouriteSwitch({ gameId }: { gameId: number }) {
  const dispatch = useAppDispatch();
  const highrollerLevel = useAppSelector(selectGameSessionHighrollerLevel);
  // The level is part of the question as well as of the change below. Leaving it out of one of
  // them would show one variant and change another.
  const isFavourite = useAppSelector(LobbySelectors.isGameVariantFavourite({ id: gameId, highrollerLevel }));
  // Both thunks take the same argument, so the current state alone decides which one a touch
  // sends.
  const toggle = isFavourite ? LobbyThunks.removeFavourite : LobbyThunks.addFavourite;
  return (
    <SettingsElement styleCSS="favourite" name={t("game.slotui.settings.favorite")}>
      <ToggleClick
        id="favorite"
        styleCSS="favourite-menu"
        sound="favour"
        checked={isFavourite}
        onChange={() => dispatch(toggle({ gameId, highrollerLevel }))}
      />
    </SettingsElement>
  );
}

type LinkRowProps = RowProps & { isInActive?: boolean; onAction: () => void };

/**
 * The row doesn't close the menu by itself. A row that leads away needs an action that hides the
 * menu too, as `leadTo` in the menu makes.
 */
export const LinkRow = ({ icon, name, isInActive, onAction }: LinkRowProps) => (
  <SettingsElement styleCSS={icon} name={t(name)} isInActive={isInActive}>
    <TouchClick styleCSS="mini-arrow-right" onAction={onAction} />
  </SettingsElement>
);
