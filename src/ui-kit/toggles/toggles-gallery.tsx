/*
 * Shows the toggles and lets them be tried out. As they hold no state themselves, the helpers here
 * do: useToggle for a box that is on or off, Choice for a group of radio buttons. Each helper
 * component drawn has its own state, so that using one leaves the others alone.
 */
import { useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { Specimens } from "#gallery/specimens.tsx";
import type { LookOf } from "#styles/looks.ts";
import { CheckboxConfirmationDialog } from "./checkbox-confirmation-dialog.tsx";
import { CheckboxWithLabel } from "./checkbox-with-label.tsx";
import { RadioClick } from "./radio-click.tsx";
import { ToggleClick, toggles } from "./toggle-click.tsx";
import classes from "./toggles-gallery.module.css";

/**
 * Returns its values under the names of the toggle's props, so that they can be spread into one.
 * The argument counts only on the first render.
 */
function useToggle(isOn = false) {
  const [checked, setChecked] = useState(isOn);
  return { checked, onChange: () => setChecked(!checked) };
}

/**
 * A component of its own, because each toggle needs its own call of the hook. The id holds the
 * state too: the same look is on the screen twice, as "checkbox false" and "checkbox true", and a
 * shared id would tie both labels to the first input.
 */
const Toggle = ({ look, isOn }: { look: LookOf<typeof toggles>; isOn: boolean }) => (
  <ToggleClick id={`${look} ${isOn}`} styleCSS={look} {...useToggle(isOn)} />
);

function Consent() {
  // Only the upper box uses this state. The lower one has a second call of the hook and starts
  // ticked.
  const { checked, onChange } = useToggle();
  return (
    <div className={classes.column}>
      <CheckboxConfirmationDialog
        id="consent"
        isChecked={checked}
        onChange={onChange}
        confirmationDialog={t("dailyBonus.reminderActivated")}
        ageRestriction
        shouldShowAgeGate={false}
      />
      <CheckboxWithLabel id="with label" styleCSS="checkbox-small" {...useToggle(true)}>
        {t("dailyBonus.remindMe")}
      </CheckboxWithLabel>
    </div>
  );
}

function Choice({ look }: { look: "default" | "absolute-right" }) {
  // The id of the chosen entry, which begins with the look, as both lists hold the same names. The
  // empty string equals no such id, so nothing is chosen at first.
  const [chosen, setChosen] = useState("");
  return (
    <div className={classes.column}>
      {["Wolkenkratzerin_77", "Παναγιώτης Παπαδημητρίου"].map((name) => (
        <RadioClick
          key={name}
          id={`${look} ${name}`}
          styleCSS={look}
          checked={chosen === `${look} ${name}`}
          onChange={(event) => setChosen(event.target.id)}
        >
          {name}
        </RadioClick>
      ))}
    </div>
  );
}

export default function TogglesGallery() {
  return (
    <>
      <Specimens title="Toggles, off and on" of={toggles}>
        {(look) => (
          <>
            <Toggle look={look} isOn={false} />
            <Toggle look={look} isOn />
          </>
        )}
      </Specimens>
      <Specimens title="With words" of={{ consent: true }}>
        {() => <Consent />}
      </Specimens>
      <Specimens title="One of several" of={{ default: true, "absolute-right": true }}>
        {(look) => <Choice look={look} />}
      </Specimens>
    </>
  );
}
