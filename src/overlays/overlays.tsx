import { useEffect, useRef } from "react";
import type { AppSoundName } from "#assets/sounds/recipes.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import classes from "./overlay.module.css";
import { getOverlayModule } from "./overlay-routes.ts";
import {
  FADE,
  OVERLAY_TRANSITIONS,
  POINTER_TRANSPARENT_OVERLAY_TYPES,
  TRANSPARENT_BLOCKER_OVERLAY_TYPES,
} from "./place-lists.ts";
import { keyOf, LazyScreen, useFetchedScreens } from "./screens/lazy-screen.tsx";
import { ScreenLayer } from "./screens/screen-layer.tsx";
import { useTransitionState } from "./screens/transition-state.ts";
import { overlay } from "./shown-selectors.ts";
import { overlayHide, overlayShow } from "./ui-actions.ts";
import type { OverlayEntry, OverlayType } from "./ui-records.ts";
import { selectUi } from "./ui-state.ts";

/** The way out of a game is there before the player leaves, perhaps because the line is bad, and so is its next level. */
const AFTER_INTRO = [{ type: "game-outro" }, { type: "level-up" }] as const;
const NONE = [] as const;

/** The full-screen overlay that shows now, above the page and below the popups. */
export function Overlays() {
  const { current, spareTap, isInEnterTransition, callbacks } = useTransitionState(
    "overlay",
    useAppSelector(overlay),
  );
  useFetchedScreens(
    useAppSelector((state) => selectUi(state).get("overlays")),
    getOverlayModule,
  );
  useFetchedScreens(current?.type === "game-intro" ? AFTER_INTRO : NONE, getOverlayModule);
  useMoments(current);
  const type = current?.type;
  const isOneOf = (types: readonly OverlayType[]) => type !== undefined && types.includes(type);
  const isCelebration = isOneOf(POINTER_TRANSPARENT_OVERLAY_TYPES);
  return (
    <ScreenLayer
      type={type}
      getSound={getOverlaySound}
      blockerStyle={
        classes[isOneOf(TRANSPARENT_BLOCKER_OVERLAY_TYPES) ? "overlay-blocker" : "overlay-blocker-background"]
      }
      transition={{
        type: "overlay",
        ...((type && OVERLAY_TRANSITIONS[type]) ?? FADE),
        ignorePointerEvents: isCelebration,
        // Nothing that the player opens waits until a celebration has faded: touches would reach the game meanwhile.
        ...(isCelebration ? {} : callbacks),
      }}
    >
      {current && (
        <div key={keyOf(current)} ref={spareTap} style={{ display: "contents" }}>
          <OverlayScreen overlay={current} isInEnterTransition={isInEnterTransition} />
        </div>
      )}
    </ScreenLayer>
  );
}

/** What celebrates a moment of the game is over when another screen takes its place. Later it would begin anew. */
function useMoments(current: OverlayEntry | undefined) {
  const dispatch = useAppDispatch();
  const previous = useRef(current);
  useEffect(() => {
    const last = previous.current;
    previous.current = current;
    const hasMadeWay = last && current && last.type !== current.type;
    if (hasMadeWay && POINTER_TRANSPARENT_OVERLAY_TYPES.includes(last.type)) dispatch(overlayHide(last));
  }, [current, dispatch]);
}

type OverlayScreenProps = { overlay: OverlayEntry; isInEnterTransition: boolean };

const OverlayScreen = ({ overlay, isInEnterTransition }: OverlayScreenProps) => (
  <LazyScreen
    load={getOverlayModule(overlay.type)}
    props={{ ...overlay.data, overlayType: overlay.type, isInEnterTransition }}
    show={overlayShow(overlay)}
    hide={overlayHide(overlay)}
  />
);

const ownSounds: { readonly [Type in OverlayType]?: AppSoundName } = {
  "level-up": "level_up",
  "game-intro": "game_intro",
  "game-outro": "game_outro",
};

/** Screens that slide are heard both ways; one that takes another's place is not. */
export function getOverlaySound(type?: OverlayType, previous?: OverlayType): AppSoundName | undefined {
  if (type && previous) return undefined;
  const changed = type ?? previous;
  if (type && ownSounds[type]) return ownSounds[type];
  return changed && OVERLAY_TRANSITIONS[changed] ? "overlay" : undefined;
}
