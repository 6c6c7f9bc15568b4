// Small symbols that stand in a line of text: strips of cells in one colour.

import { ellipse } from "../drawing/paths.ts";
import { rows } from "../drawing/rows.tsx";
import { type Service, ServiceSign } from "../drawing/service-signs.tsx";
import { FlatSymbol } from "../drawing/symbol.tsx";
import type { Picture } from "../picture.ts";

/**
 * One square cell for each name, in the order of the arguments, with the symbol centred in its own
 * cell: four names at size 24 give four cells of 24 by 24, each symbol at 12, 12. The number of
 * rows comes from the list, so the fallback name only satisfies the type of an index that might
 * miss.
 */
const strip = (size: number, colour: string, ...symbols: string[]) =>
  rows(size, size, symbols.length, (row) => (
    <FlatSymbol name={symbols[row] ?? ""} x={size / 2} y={size / 2} size={size} colour={colour} />
  ));

/**
 * Shared by the white strip at 24 and the dark one at 18. Both must keep the same order of rows,
 * so a change belongs here and not in one of them.
 */
const pinwall = ["push-pin-fill", "thumbs-up-fill", "eye-fill", "trash-fill"];

/**
 * The order here is the order of the cells in "icons-in-circle". To the compiler `Service |
 * string` is no more than string, so it does not notice a misspelt service: isService turns it
 * down, and it is then looked up as a flat symbol.
 */
const providers: { ground: string; sign: Service | string }[] = [
  { ground: "#1877f2", sign: "facebook" },
  { ground: "#7228e0", sign: "envelope-simple-fill" },
  { ground: "#2fa314", sign: "link-bold" },
  { ground: "#17151c", sign: "apple" },
  { ground: "#ffffff", sign: "google" },
];

/** Ways to share a link. They fill round buttons. */
const shareSign = (ground: string, sign: string): Picture => ({
  width: 80,
  height: 80,
  // The ground fills the whole square, corners too, and leaves the rounding to the button. A
  // service brings its own sign at 48, while other names become a white symbol at 42: "facebook"
  // takes the first way, "copy-fill" the second.
  draw: () => (
    <g>
      <rect width={80} height={80} fill={ground} />
      {isService(sign) ? (
        <ServiceSign service={sign} x={40} y={40} size={48} />
      ) : (
        <FlatSymbol name={sign} x={40} y={40} size={42} colour="#ffffff" />
      )}
    </g>
  ),
});

/**
 * The list is kept by hand, and the compiler does not compare it with Service. A service that is
 * missing here is drawn as a FlatSymbol of that name.
 */
const isService = (sign: string): sign is Service => ["apple", "facebook", "google"].includes(sign);

/**
 * One pencil for each colour; the length of this list sets the number of rows in icon_edit.
 */
const pencil = ["#ffffff", "#ffd83d", "#3a2a20"];

export const textIcons = {
  icons_settings: strip(
    20,
    "#ffffff",
    "bell-fill",
    "gear-fill",
    "chat-circle-dots-fill",
    "envelope-simple-fill",
  ),
  icon_edit: rows(20, 20, pencil.length, (row) => (
    <FlatSymbol name="pencil-simple-fill" x={10} y={10} size={20} colour={pencil[row] ?? "#ffffff"} />
  )),
  "icon-text-settings-white": strip(18, "#ffffff", "gear-fill"),
  "pinwall-icons-white": strip(24, "#ffffff", ...pinwall),
  "pinwall-icons-dark": strip(18, "#3a2a20", ...pinwall),
  "camera-icon-slotui": {
    width: 28,
    height: 24,
    // A square of 27 about 14, 12 passes the top and the bottom of the 24 high picture by 1.5, so
    // only the blank edge of the symbol may lie there. The halo is black at about half strength
    // and keeps the white camera visible on a light ground.
    draw: () => <FlatSymbol name="camera-fill" x={14} y={12} size={27} colour="#ffffff" halo="#00000080" />,
  },
  "friends-tab-icons": strip(28, "#ffffff", "user-check-fill", "moon-stars-fill", "user-plus-fill"),
  "share-copy": shareSign("#2fa314", "copy-fill"),
  "share-email": shareSign("#7228e0", "envelope-simple-fill"),
  "share-fb": shareSign("#1877f2", "facebook"),
  "share-x": shareSign("#17151c", "x-bold"),
  "icons-in-circle": rows(28, 28, providers.length, (row) => {
    const { ground, sign } = providers[row] ?? { ground: "#ffffff", sign: "" };
    // The disc's radius of 13 and half of its stroke, 0.75, reach 13.75 from the middle. That
    // leaves 0.25 to the edge of the 28 wide cell, so a thicker stroke would be cut off.
    return (
      <g>
        <path d={ellipse(14, 14, 13)} fill={ground} stroke="#ffffff" strokeWidth={1.5} />
        {isService(sign) ? (
          <ServiceSign service={sign} x={14} y={14} size={19} />
        ) : (
          <FlatSymbol name={sign} x={14} y={14} size={17} colour="#ffffff" />
        )}
      </g>
    );
  }),
};
