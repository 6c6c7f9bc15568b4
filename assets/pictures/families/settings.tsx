// Symbols of the settings: one before the name of each thing that can be switched.

import { letters } from "../drawing/lettering.ts";
import { emerald, gold, ruby } from "../drawing/materials.ts";
import { box } from "../drawing/paths.ts";
import { Solid } from "../drawing/solid.tsx";
import { FlatSymbol, SolidSymbol } from "../drawing/symbol.tsx";
import { picture } from "../picture.ts";

/**
 * The shorter side decides the size, so a symbol keeps its proportions in any frame: 32 by 28
 * gives a size of 30, centred at 16, 13. It sits 1 above the middle. The outline stays at 1.2
 * whatever the size, which suits frames of about 30.
 */
const symbol = (name: string, width: number, height: number) =>
  picture(width, height, () => (
    <SolidSymbol
      name={name}
      x={width / 2}
      y={height / 2 - 1}
      size={Math.min(width, height) + 2}
      material={gold}
      outline={1.2}
    />
  ));

/**
 * Entries that need only a name and a frame go through `symbol`; those with another material, a
 * tilt, lettering or several parts are written out. In setting-big-win the trophy comes last
 * because it overlaps both stars. The subscribed and unsubscribed marks share size and position,
 * so one can replace the other without a jump.
 */
export const settings = {
  "setting-calendar": symbol("calendar-check-fill", 32, 34),
  "setting-time": symbol("alarm-fill", 30, 30),
  "setting-offers": symbol("gift-fill", 34, 32),
  "setting-team": symbol("users-three-fill", 32, 30),
  "setting-sound": symbol("speaker-high-fill", 32, 28),
  "setting-vibration": symbol("vibrate-fill", 32, 30),
  "setting-big-win": picture(64, 28, () => (
    <g>
      <SolidSymbol name="star-fill" x={14} y={15} size={22} material={gold} outline={1.2} />
      <SolidSymbol name="star-fill" x={50} y={15} size={22} material={gold} outline={1.2} />
      <SolidSymbol name="trophy-fill" x={32} y={13} size={30} material={gold} outline={1.2} />
    </g>
  )),
  "setting-consent": picture(50, 58, () => (
    <SolidSymbol name="megaphone-fill" x={25} y={28} size={50} material={gold} outline={2} turn={-8} />
  )),
  "setting-subscribed": picture(24, 24, () => (
    <SolidSymbol name="check-circle-fill" x={12} y={11.5} size={24} material={emerald} outline={1} />
  )),
  "setting-unsubscribed": picture(24, 24, () => (
    <SolidSymbol name="x-circle-fill" x={12} y={11.5} size={24} material={ruby} outline={1} />
  )),
  "setting-adults": picture(54, 28, () => (
    <g>
      <Solid path={box(2, 2, 50, 23, 11)} material={ruby} outline={1.5} rim={1} />
      <path d={letters({ text: "18+", font: "heavyItalic", size: 20, x: 27, y: 20.5 })} fill="#ffffff" />
    </g>
  )),
  "setting-details": picture(28, 28, () => (
    <FlatSymbol name="caret-down-fill" x={14} y={14} size={26} colour="#ffffff" />
  )),
};
