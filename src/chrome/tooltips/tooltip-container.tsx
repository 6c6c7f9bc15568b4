import { useEffect, useRef } from "react";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { RootState } from "#core/store/root-state.ts";
import { gameWrapperEvents } from "#game/bridge/game-wrapper-events.ts";
import { Cover } from "#overlays/screens/covers.tsx";
import { onShowChange } from "#overlays/ui-actions.ts";
import { PassingBlocker } from "./passing-blocker.tsx";
import classes from "./tooltip-container.module.css";
import { TooltipContent } from "./tooltip-content.tsx";
import {
  AUTOMATIC_TOOLTIP_TYPES,
  DARKENING_TOOLTIP_TYPES,
  DELAYED_HIDE_TOOLTIP_TYPES,
  GAME_TOOLTIP_TYPES,
  PAGE_TOOLTIP_TYPES,
  POPUP_TOOLTIP_TYPES,
  UNBLOCKED_TOOLTIP_TYPES,
} from "./tooltip-lists.ts";
import type { TooltipType } from "./tooltip-records.ts";
import { TooltipSelectors } from "./tooltip-selectors.ts";
import { TooltipActions } from "./tooltip-thunks.ts";

/** Time to notice a tooltip that has come by itself. */
const HIDE_DELAY_MS = 1000;

/** Draws the tooltip whose turn it is, above the layer that it belongs to, until the player's next touch ends, or key. */
export function TooltipContainer() {
  const dispatch = useAppDispatch();
  const tooltip = useAppSelector(selectDrawnTooltip);
  const blocker = useRef<HTMLDivElement>(null);
  const type = tooltip?.type;

  useEffect(() => void dispatch(onShowChange({ tooltip: type })), [dispatch, type]);
  useEffect(() => {
    if (!type) return;
    const listening = new AbortController();
    const hide = () => dispatch(TooltipActions.hide(type));
    const listen = () => {
      // The support id in that bubble is there to be copied.
      const target = type === "TERMS_AND_CONDITIONS_SUPPORT_ID" ? blocker.current : document;
      target?.addEventListener("pointerup", hide, { signal: listening.signal });
      // A finger that scrolls is never lifted, as far as the page knows.
      target?.addEventListener("pointercancel", hide, { signal: listening.signal });
      document.addEventListener("keydown", onKey, { signal: listening.signal });
      if (GAME_TOOLTIP_TYPES.includes(type)) gameWrapperEvents.on("SLOT_CLICKED", hide);
    };
    // Those who copy the text are still reading.
    const onKey = ({ ctrlKey, metaKey }: KeyboardEvent) => !ctrlKey && !metaKey && hide();
    // Later at any rate, or the tap that has opened the tooltip would close it.
    const timer = setTimeout(listen, DELAYED_HIDE_TOOLTIP_TYPES.includes(type) ? HIDE_DELAY_MS : 0);
    // The game's own page tells of no keys, but of the spins that they begin. Each lesson but the first comes with one.
    const listenToSpins = () => GAME_TOOLTIP_TYPES.includes(type) && gameWrapperEvents.on("SPIN", hide);
    const spinTimer = setTimeout(listenToSpins, type === "GAME_START_BUTTON" ? 0 : HIDE_DELAY_MS);
    return () => {
      clearTimeout(timer);
      clearTimeout(spinTimer);
      listening.abort();
      gameWrapperEvents.off("SLOT_CLICKED", hide);
      gameWrapperEvents.off("SPIN", hide);
    };
  }, [dispatch, type]);

  if (!tooltip || !type) return null;
  const layer = getLayer(type);
  const zIndex = `var(--layer-${layer}-tooltip)`;
  const isBlocking = !UNBLOCKED_TOOLTIP_TYPES.includes(type);
  const isDarkening = DARKENING_TOOLTIP_TYPES.includes(type);
  return (
    <>
      {isBlocking && <Cover over={layer} />}
      {isBlocking &&
        (AUTOMATIC_TOOLTIP_TYPES.includes(type) || isDarkening ? (
          <PassingBlocker key={type} place={tooltip.place} isDark={isDarkening} zIndex={zIndex} />
        ) : (
          <div ref={blocker} className={classes.blocker} style={{ zIndex }} />
        ))}
      <div
        className={classes[isBlocking ? "content" : "content-untouchable"]}
        style={{ ...tooltip.position, zIndex }}
      >
        <TooltipContent tooltip={tooltip} />
      </div>
    </>
  );
}

function selectDrawnTooltip(state: RootState) {
  const tooltip = TooltipSelectors.current(state);
  return tooltip && !TooltipSelectors.shouldDelayRendering(state, tooltip.type) ? tooltip : undefined;
}

function getLayer(type: TooltipType) {
  if (PAGE_TOOLTIP_TYPES.includes(type)) return "page";
  return POPUP_TOOLTIP_TYPES.includes(type) ? "popup" : "overlay";
}
