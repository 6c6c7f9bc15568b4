/*
 * Passes its place and material on to a solid symbol, with an outline of 4% of the size.
 */
import type { Material } from "./materials.ts";
import { SolidSymbol } from "./symbol.tsx";

/** A player's head and shoulders. */
export const Bust = ({
  x,
  y,
  size,
  material,
}: {
  x: number;
  y: number;
  size: number;
  material: Material;
}) => <SolidSymbol name="user-fill" x={x} y={y} size={size} material={material} outline={size * 0.04} />;
