/*
 * Shows each toggle look twice, off and on, as a checkbox with its label inside the styled `span`.
 * The toggles work, but keep their state to themselves.
 */
import { useState } from "react";
import { Specimens } from "#gallery/specimens.tsx";
import checkbox from "./checkbox.module.css";
import favourite from "./favourite.module.css";
import option from "./option.module.css";
import switches from "./switch.module.css";

const toggles = { ...checkbox, ...option, ...switches, ...favourite };

export default function TogglesGallery() {
  return (
    <Specimens title="Toggles, off and on" of={toggles}>
      {(look) => (
        <>
          <Toggle id={`${look}-off`} look={toggles[look]} />
          <Toggle id={`${look}-on`} look={toggles[look]} isOn />
        </>
      )}
    </Specimens>
  );
}

/**
 * `id` must be unique on the page, since the label finds its input by it. Hence the endings `-off`
 * and `-on`.
 */
function Toggle({ id, look, isOn = false }: { id: string; look: string; isOn?: boolean }) {
  // `isOn` is just the start value; later changes to it have no effect.
  const [checked, setChecked] = useState(isOn);
  return (
    <span className={look}>
      <input type="checkbox" id={id} checked={checked} onChange={() => setChecked(!checked)} />
      <label htmlFor={id} />
    </span>
  );
}
