/*
 * Gathers from the store what the frame depends on, and draws the supplier's page in an iframe of
 * the size that `getFrameSize` works out. Supplier and `uiType` together decide who gets the keys,
 * whether the canvas is measured and how the height is reckoned. The backdrop hangs on the
 * supplier alone, and the softened edges on the measured canvas.
 */
import { useAppSelector } from "#core/store/hooks.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { selectGameWrapper } from "#game/bridge/game-wrapper-state.ts";
import { CurrentGameSelectors } from "#game/session/current-game-selectors.ts";
import { selectEmbedUrl } from "#game/session/game-play-state.ts";
import { getBrandedSlotUiScaleRatio } from "#overlays/ui-selectors.ts";
import { ConsoleBackground } from "./console-background.tsx";
import { getFrameSize, shouldShowEntirelyBrandedUI } from "./frame-size.ts";
import classes from "./game-frame.module.css";
import { SmoothBars } from "./smooth-bars.tsx";
import { TessalineBackground } from "./tessaline-background.tsx";
import { useCanvasWidth } from "./use-canvas-width.ts";
import { useKeysOfFrame } from "./use-keys-of-frame.ts";

/** The supplier's game, and what fills the screen around it. */
export function GameFrame() {
  const embedUrl = useAppSelector(selectEmbedUrl);
  const game = useAppSelector(CurrentGameSelectors.currentlyPlaying);
  const { supplier, uiType } = useAppSelector(CurrentGameSelectors.currentlyPlayingGameVersion) ?? {};
  // While the screen's size is unknown both are 0, and no canvas width is below that, so no bars
  // are drawn.
  const { width = 0, height = 0 } = useAppSelector(selectSystem).display ?? {};
  const scale = useAppSelector(getBrandedSlotUiScaleRatio);
  const coreArea = useAppSelector((state) => selectGameWrapper(state).brandedUI.coreArea);
  const isInitialized = useAppSelector((state) => selectGameWrapper(state).isGameInitialized);

  const isPlayedFromApp = shouldShowEntirelyBrandedUI(supplier, uiType);
  useKeysOfFrame(isPlayedFromApp);
  // The hook looks for the canvas when this flag changes, not at each render. Waiting for
  // `isInitialized` puts that search after the game has set itself up.
  const canvasWidth = useCanvasWidth(isInitialized && supplier === "brassmoor" && uiType !== "classic");

  // This return has to stay below the hooks, which React needs in the same order at each render,
  // also while there is nothing to draw.
  if (!embedUrl || !supplier || !uiType) return null;
  return (
    <div className={classes.block}>
      {supplier === "tessaline_play" && <TessalineBackground />}
      <iframe
        id="slot"
        title={game?.title}
        src={embedUrl}
        allow="autoplay; fullscreen 'none'"
        scrolling="no"
        // The space bar spins as soon as the game can be seen.
        data-wants-keys={isPlayedFromApp ? undefined : true}
        style={getFrameSize({ supplier, uiType, width, height, scale, coreArea })}
      />
      {canvasWidth !== undefined && canvasWidth < width && <SmoothBars canvasWidth={canvasWidth} />}
      <ConsoleBackground backgroundColor={game?.backgroundColor} />
    </div>
  );
}
