/*
 * Shows the looks of the deal countdown with a fixed time, so neither a store nor a timer is
 * needed. Each look's name also picks its surroundings from the second style sheet.
 */
import { Specimens } from "#gallery/specimens.tsx";
import classes from "./special-deal-countdown.module.css";
import gallery from "./special-deal-countdown-gallery.module.css";

export default function SpecialDealCountdownGallery() {
  return (
    <Specimens title="How long a special deal is on" of={classes}>
      {(look) => (
        <div className={gallery[look]}>
          <div className={classes[look]}>04:07:59</div>
          <div>Special deal</div>
        </div>
      )}
    </Specimens>
  );
}
