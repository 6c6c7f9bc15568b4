/** How large the game is drawn, so that it and the console have room on every screen. */
import type { CoreArea } from "#game/bridge/game-wrapper-records.ts";
import type { GameUiType, Supplier } from "#lobby/state/game-records.ts";

// In the console's own pixels, which `getBrandedSlotUiScaleRatio` fits to the screen.
export const SLOT_CONSOLE_HEIGHT = 68;
/** A game that leaves room on the screen grows into it, all but this. */
const BRANDED_SLOT_CONSOLE_HEIGHT = SLOT_CONSOLE_HEIGHT;
const MIN_BRANDED_SLOT_CONSOLE_HEIGHT = SLOT_CONSOLE_HEIGHT;

/** A game above its console, in width to height. */
const CLASSIC_SHAPE = 1.5;
/** A game and the console in one. */
const BRANDED_SHAPE = 1.376;

/** The app draws every control of such a game. The others have their own, above the app's footer. */
export const shouldShowEntirelyBrandedUI = (supplier?: Supplier, uiType?: GameUiType) =>
  uiType === "branded" && (supplier === "brassmoor" || supplier === "ostrevo");

interface FrameSurroundings {
  supplier: Supplier;
  uiType: GameUiType;
  /** Of the screen. */
  width: number;
  height: number;
  /** That of the console. */
  scale: number;
  coreArea?: CoreArea;
}

/** In pixels of the screen. */
export function getFrameSize({ supplier, uiType, width, height, scale, coreArea }: FrameSurroundings) {
  const isBranded = shouldShowEntirelyBrandedUI(supplier, uiType);
  const wanted = isBranded
    ? height + getRoomLeft(height, scale, coreArea)
    : height - SLOT_CONSOLE_HEIGHT * scale;
  return {
    width: supplier === "tessaline_play" ? Math.min(width, (wanted * 16) / 9) : width,
    height: Math.min(wanted, isBranded ? width / BRANDED_SHAPE : width / CLASSIC_SHAPE + 2),
  };
}

function getRoomLeft(height: number, scale: number, coreArea?: CoreArea) {
  if (!coreArea) return 0;
  const { coreAreaDesignedHeight } = coreArea;
  const isTooLow = height < coreAreaDesignedHeight + MIN_BRANDED_SLOT_CONSOLE_HEIGHT * scale;
  return isTooLow ? 0 : height - coreAreaDesignedHeight - BRANDED_SLOT_CONSOLE_HEIGHT * scale;
}
