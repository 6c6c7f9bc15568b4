import { type ReactNode, useEffect, useRef } from "react";
import type { AppSoundName } from "#assets/sounds/recipes.ts";
import { SoundPlayer } from "#device/sound/sound-player.ts";
import { Cover } from "./covers.tsx";
import { LeftBehind } from "./left-behind.tsx";
import { Transition, type TransitionData } from "./transition.tsx";
import { TransitionGroup } from "./transition-group.tsx";

type ScreenLayerProps<Type> = {
  /** What shows now, if anything. */
  type: Type | undefined;
  /** The sound of a change: from one screen to another, from none to one, or from one to none. */
  getSound: (type: Type | undefined, previous: Type | undefined) => AppSoundName | undefined;
  transition: TransitionData;
  /** The ground between the screen and what it covers. */
  blockerStyle: string;
  children: ReactNode;
};

/**
 * Where the one overlay or the one popup comes and goes. When one takes the place of another, nothing moves and the
 * ground stays, unless only one of them leaves touches and keys to what lies below.
 */
export function ScreenLayer<Type extends string>(props: ScreenLayerProps<Type>) {
  const { type, getSound, transition, blockerStyle, children } = props;
  const previousType = useRef(type);
  useEffect(() => {
    const sound = type === previousType.current ? undefined : getSound(type, previousType.current);
    if (sound) SoundPlayer.playAppSound(sound);
    previousType.current = type;
  });

  const ground: TransitionData = {
    type: transition.type,
    ignorePointerEvents: transition.ignorePointerEvents,
    enterType: "fade-in",
    leaveType: "fade-in",
  };
  const { ignorePointerEvents } = transition;
  return (
    <TransitionGroup>
      {type && (
        <Transition key={ignorePointerEvents ? "ground to touch through" : "ground"} data={ground}>
          {!ignorePointerEvents && <Cover over={transition.type === "popup" ? "highlight" : "page"} />}
          <div className={blockerStyle} />
        </Transition>
      )}
      {type && (
        <Transition key={ignorePointerEvents ? "screen to touch through" : "screen"} data={transition}>
          <LeftBehind>{children}</LeftBehind>
        </Transition>
      )}
    </TransitionGroup>
  );
}
