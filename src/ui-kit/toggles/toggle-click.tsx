import type { AppSoundName } from "#assets/sounds/recipes.ts";
import { SoundPlayer } from "#device/sound/sound-player.ts";
import type { LookOf } from "#styles/looks.ts";
import checkbox from "#styles/toggles/checkbox.module.css";
import favourite from "#styles/toggles/favourite.module.css";
import option from "#styles/toggles/option.module.css";
import switches from "#styles/toggles/switch.module.css";
import { TouchLabel } from "./touch-label.tsx";

export const toggles = { ...checkbox, ...option, ...switches, ...favourite };

export type ToggleClickProps = {
  /** Ties the picture to its checkbox, so it is unique on the screen. */
  id: string;
  styleCSS: LookOf<typeof toggles>;
  /** The caller's state. The toggle has none of its own. */
  checked?: boolean;
  onChange?: () => void;
  sound?: AppSoundName;
};

/** A tick, switch or heart that stands on or off. */
export function ToggleClick({ id, styleCSS, checked = false, onChange, sound }: ToggleClickProps) {
  const toggle = () => {
    if (sound) SoundPlayer.playAppSound(sound);
    onChange?.();
  };
  return (
    <span className={toggles[styleCSS]}>
      <input type="checkbox" id={id} checked={checked} onChange={toggle} />
      <TouchLabel htmlFor={id} />
    </span>
  );
}
