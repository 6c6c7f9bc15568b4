// Plain symbols from the symbol set, as they stand on buttons and badges.

import { symbolPath } from "./glyphs.ts";
import type { Material } from "./materials.ts";
import { Solid } from "./solid.tsx";

interface SymbolProps {
  name: string;
  /** The middle. */
  x: number;
  y: number;
  size: number;
  turn?: number;
}

const place = ({ x, y, size, turn = 0 }: SymbolProps) =>
  `translate(${x} ${y}) rotate(${turn}) scale(${size / 256}) translate(-128 -128)`;

interface FlatProps extends SymbolProps {
  colour: string;
  /** With a halo below, the symbol looks cut into what it stands on. */
  halo?: string;
}

export function FlatSymbol({ colour, halo, ...symbol }: FlatProps) {
  const path = symbolPath(symbol.name);
  // A line in its own colour makes the symbol bolder, so that it reads on a phone.
  const bold = { strokeWidth: 9, strokeLinejoin: "round" } as const;
  return (
    <g>
      {halo && (
        <g transform={place({ ...symbol, y: symbol.y + Math.max(1, symbol.size / 28) })}>
          <path d={path} fill={halo} stroke={halo} {...bold} />
        </g>
      )}
      <g transform={place(symbol)}>
        <path d={path} fill={colour} stroke={colour} {...bold} />
      </g>
    </g>
  );
}

/** Cut into gold. */
export const EngravedSymbol = (props: SymbolProps) => (
  <FlatSymbol {...props} colour="#6b2a00" halo="#fff6c2c0" />
);

/** White on colour. */
export const WhiteSymbol = (props: SymbolProps) => (
  <FlatSymbol {...props} colour="#ffffff" halo="#00000059" />
);

/** With a body of its own. */
export function SolidSymbol({
  material,
  outline = 3,
  ...symbol
}: SymbolProps & { material: Material; outline?: number }) {
  const unit = 256 / symbol.size;
  return (
    <g transform={place(symbol)}>
      <Solid
        path={symbolPath(symbol.name)}
        material={material}
        outline={outline * unit}
        rim={1.4 * unit}
        gloss={0.2}
      />
    </g>
  );
}
