import { Markup } from "#core/i18n/markup.tsx";
import type { LookOf } from "#styles/looks.ts";
import { IconSolid } from "../badges/icon-solid.tsx";
import classes from "./settings-note.module.css";

/** Tells that a choice can be changed later, and where. */
export const SettingsNote = ({ styleCSS = "default" }: { styleCSS?: LookOf<typeof classes> }) => (
  <p className={classes[styleCSS]}>
    <Markup
      text="common.note.changeSettings"
      spans={{ icon: () => <IconSolid styleCSS="setting-bright" /> }}
    />
  </p>
);
