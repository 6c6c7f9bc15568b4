// Discs with a symbol, in four sizes. Gold is for what one can touch, green says yes, red says no.

import type { ReactNode } from "react";
import { ButtonBody } from "../drawing/button-body.tsx";
import { emerald, gold, ivory, type Material, onyx, ruby, sapphire } from "../drawing/materials.ts";
import { rows } from "../drawing/rows.tsx";
import { type Service, ServiceSign } from "../drawing/service-signs.tsx";
import { EngravedSymbol, WhiteSymbol } from "../drawing/symbol.tsx";

/** Of the disc with the symbol in its middle, as a share of the disc. */
type Face = { material: Material; stands: (x: number, y: number, disc: number) => ReactNode };

/**
 * The size is a share of the disc's diameter, not of the whole cell, so one face fits discs of
 * different sizes.
 */
const yellow = (name: string, size = 0.68): Face => ({
  material: gold,
  stands: (x, y, disc) => <EngravedSymbol name={name} x={x} y={y} size={disc * size} />,
});

/**
 * Differs from the golden faces in that the symbol is white and the material is free to choose;
 * the default share is slightly smaller.
 */
const coloured = (material: Material, name: string, size = 0.66): Face => ({
  material,
  stands: (x, y, disc) => <WhiteSymbol name={name} x={x} y={y} size={disc * size} />,
});

const service = (material: Material, sign: Service, size = 0.68): Face => ({
  material,
  stands: (x, y, disc) => <ServiceSign service={sign} x={x} y={y} size={disc * size} />,
});

/** Two rows: at rest and pressed, or off and on where a face for "on" is given. */
const disc = (size: number, face: Face, on?: Face) => {
  // Depth, diameter and a margin of 7 add up to the cell: 78 gives 7.8 + 63.2 + 7. With the top at
  // y 3, disc and depth end at 74, so 3 remain above and 4 below. Across, the disc is centred,
  // with 7.4 free on each side.
  const depth = size * 0.1;
  const diameter = size - depth - 7;
  return rows(size, size, 2, (row) => {
    // Without a second face both rows fall back to the first. Material and symbol are taken from
    // the same face, so they change together.
    const { material, stands } = (row === 1 && on) || face;
    // The second row is drawn pressed just when there is no face for "on"; a disc that is switched
    // on looks different but stands at rest.
    return (
      <ButtonBody
        x={(size - diameter) / 2}
        y={3}
        width={diameter}
        height={diameter}
        corner={diameter / 2}
        depth={depth}
        material={material}
        pressed={row === 1 && !on}
      >
        {stands(size / 2, 3 + diameter / 2, diameter)}
      </ButtonBody>
    );
  });
};

/**
 * The check against Record keeps the exact keys in the type, which a plain annotation would widen
 * to string; the names of the pictures are built from them, so renaming a key renames its picture.
 */
const roundFaces = {
  "accept-request": coloured(emerald, "user-check-fill"),
  "apple-flat": service(onyx, "apple", 0.6),
  "arrow-right": yellow("caret-right-fill", 0.7),
  bonus: yellow("coins-fill"),
  check: coloured(emerald, "check-fat-fill", 0.6),
  "coadmin-demote": yellow("arrow-fat-lines-down-fill"),
  "coadmin-promote": yellow("arrow-fat-lines-up-fill"),
  dots: yellow("dots-three-bold", 0.72),
  email: yellow("envelope-simple-fill"),
  "email-invite": yellow("paper-plane-tilt-fill"),
  fb: service(sapphire, "facebook"),
  "fb-page": coloured(sapphire, "thumbs-up-fill"),
  gift: yellow("gift-fill"),
  google: service(ivory, "google", 0.62),
  help: yellow("question-mark-bold", 0.6),
  idea: yellow("lightbulb-filament-fill"),
  idfa: yellow("fingerprint-bold"),
  info: yellow("info-bold"),
  language: yellow("globe-simple-bold"),
  league: yellow("trophy-fill"),
  legal: yellow("scales-fill"),
  link: yellow("link-bold"),
  member: yellow("users-three-fill"),
  notify: yellow("bell-ringing-fill"),
  "partner-apps": yellow("squares-four-fill"),
  problem: yellow("wrench-fill"),
  push: yellow("chat-circle-dots-fill"),
  rate: yellow("star-fill"),
  reload: yellow("arrow-clockwise-bold"),
  responsible: yellow("shield-check-fill"),
  "share-android": yellow("share-network-fill"),
  "share-ios": yellow("export-bold"),
  trash: coloured(ruby, "trash-fill"),
  video: yellow("play-fill", 0.58),
  web: yellow("browser-fill"),
  x: coloured(ruby, "x-bold", 0.6),
  "marketing-consent": yellow("megaphone-fill"),
  "delete-games": yellow("trash-fill"),
  pin: yellow("push-pin-fill"),
} satisfies Record<string, Face>;

const smallFaces = {
  close: coloured(ruby, "x-bold", 0.62),
  "close-simple": coloured(onyx, "x-bold", 0.62),
  info: yellow("info-bold", 0.66),
  "help-simple": yellow("question-mark-bold", 0.62),
  back: yellow("caret-left-fill", 0.72),
  shop: yellow("shopping-cart-fill", 0.64),
} satisfies Record<string, Face>;

/**
 * The white delete button borrows the golden one's engraved symbol and swaps the material alone,
 * which is why the material comes after the spread.
 */
const miniFaces = {
  check: coloured(emerald, "check-fat-fill", 0.64),
  close: coloured(ruby, "x-bold", 0.64),
  coins: yellow("coins-fill", 0.68),
  edit: yellow("pencil-simple-fill", 0.66),
  trash: coloured(ruby, "trash-fill", 0.66),
  delete: yellow("trash-fill", 0.66),
  "delete-white": { ...yellow("trash-fill", 0.66), material: ivory },
  device: yellow("device-mobile-fill", 0.7),
  pinwall: yellow("push-pin-fill", 0.66),
} satisfies Record<string, Face>;

const microFaces = {
  add: coloured(emerald, "plus-bold", 0.7),
  close: coloured(ruby, "x-bold", 0.66),
  help: yellow("question-mark-bold", 0.66),
  notify: yellow("bell-ringing-fill", 0.72),
  remove: coloured(ruby, "minus-bold", 0.7),
} satisfies Record<string, Face>;

/** One disc for each face, named by its size and symbol. */
function discs<Size extends string, Name extends string>(
  prefix: Size,
  size: number,
  faces: Record<Name, Face>,
) {
  // No face for "on" is handed over, so each disc made here has the rows at rest and pressed.
  const entries = Object.entries<Face>(faces).map(([name, face]) => [
    `btn-${prefix}-${name}`,
    disc(size, face),
  ]);
  // Object.fromEntries forgets which keys went in. The cast puts the names back, such as
  // btn-mini-close, and it holds as long as the template above builds them the same way.
  return Object.fromEntries(entries) as Record<`btn-${Size}-${Name}`, ReturnType<typeof disc>>;
}

/**
 * The prefix keeps equal symbols apart: "close" exists as small, mini and micro, and none
 * overwrites another. The upvote button stands alone because it needs a second face, which discs
 * does not pass on.
 */
export const iconButtons = {
  ...discs("round", 78, roundFaces),
  "btn-round-upvote": disc(78, yellow("thumbs-up-fill"), coloured(emerald, "thumbs-up-fill")),
  ...discs("small", 64, smallFaces),
  ...discs("mini", 48, miniFaces),
  ...discs("micro", 40, microFaces),
};
