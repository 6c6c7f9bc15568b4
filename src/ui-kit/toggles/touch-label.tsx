import type { ComponentProps } from "react";
import { useTouch } from "../controls/use-touch.ts";

/** What stands for a checkbox or a radio button: a tap on it is a click on that. Cards that are dragged hold some. */
export const TouchLabel = (label: ComponentProps<"label">) => (
  <label {...label} {...useTouch({ preventMouseMoveClicks: true })} />
);
