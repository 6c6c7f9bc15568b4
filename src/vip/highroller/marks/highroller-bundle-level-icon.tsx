/*
 * Passes look and level on to the diamond. The double negation turns 0 into false, as React would
 * print a bare 0 as text.
 */
import type { ComponentProps } from "react";
import { DiamondIcon } from "./diamond-icon.tsx";

interface HighrollerBundleLevelIconProps {
  type: ComponentProps<typeof DiamondIcon>["styleCSS"];
  highrollerLevel?: number;
}

/** The high-roller level that a card stands for. */
export const HighrollerBundleLevelIcon = ({ type, highrollerLevel }: HighrollerBundleLevelIconProps) =>
  !!highrollerLevel && <DiamondIcon styleCSS={type} bundleLevel={highrollerLevel} />;
