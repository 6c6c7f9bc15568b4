/** What the player switches on or off, for the whole app. The game's menu shows some of it, too. */
import type { ComponentProps } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { type PreferenceKey, PreferencesSlice, selectPreference } from "#game/session/preferences-state.ts";
import { ToggleClick } from "#ui-kit/toggles/toggle-click.tsx";
import { OptionGroup } from "./option-group.tsx";
import { SettingsBox } from "./settings-box.tsx";

/**
 * Takes what OptionGroup takes except the children, since Preference puts its own switch there.
 */
type PreferenceProps = Omit<ComponentProps<typeof OptionGroup>, "children"> & { preference: PreferenceKey };

/**
 * The key is split off and the rest, title and icon, goes on to the group. The key serves three
 * times: to read the value, to toggle it and to build the id, such as "preference-vibration".
 */
function Preference({ preference, ...group }: PreferenceProps) {
  const dispatch = useAppDispatch();
  // The action carries only the key. The reducer finds the new value, and the switch follows when
  // this selector returns it.
  const isOn = useAppSelector(selectPreference(preference));
  return (
    <OptionGroup {...group}>
      <ToggleClick
        id={`preference-${preference}`}
        styleCSS="switch-small"
        checked={isOn}
        onChange={() => dispatch(PreferencesSlice.actions.toggle({ key: preference }))}
      />
    </OptionGroup>
  );
}

export function SoundBox() {
  // Capabilities may be missing altogether. The result is then undefined, which counts as no
  // vibration, and the row is left out while sound effects stay.
  const canVibrate = useAppSelector(selectSystem).capabilities?.vibration;
  return (
    <SettingsBox title={t("overlays.preferences.audio")}>
      <Preference preference="soundEffects" icon="sound" title={t("overlays.preferences.soundEffects")} />
      {canVibrate && (
        <Preference preference="vibration" icon="vibration" title={t("overlays.preferences.vibration")} />
      )}
    </SettingsBox>
  );
}

/**
 * Reads nothing itself: Preference connects the one switch to the store through the key
 * "bigWinAnimation".
 */
export const BigWinBox = () => (
  <SettingsBox title={t("overlays.preferences.bigWin")}>
    <Preference
      preference="bigWinAnimation"
      icon="big-win"
      title={t("overlays.preferences.bigWinAnimation")}
    />
  </SettingsBox>
);
