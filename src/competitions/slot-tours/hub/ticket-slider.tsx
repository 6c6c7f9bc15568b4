import { MIN_TOUR_COST } from "#core/constants.ts";
import classes from "./ticket-slider.module.css";

type TicketSliderProps = {
  value: number;
  setSliderValue: (value: number) => void;
  userTicketLimit: number;
  /** Shows that there is more to come. */
  isSliderLocked: boolean;
  /** The filled part of the track, as a sheet says it. */
  backgroundSize: string;
};

export const TicketSlider = ({
  value,
  setSliderValue,
  userTicketLimit,
  isSliderLocked,
  backgroundSize,
}: TicketSliderProps) => (
  <div className={classes["range-container"]}>
    <input
      type="range"
      min={MIN_TOUR_COST}
      max={userTicketLimit}
      value={value}
      style={{ backgroundSize }}
      onChange={({ currentTarget }) => setSliderValue(currentTarget.valueAsNumber)}
    />
    {isSliderLocked && (
      <div className={classes["range-block"]}>
        <div className={classes["lock-icon"]} />
      </div>
    )}
  </div>
);
