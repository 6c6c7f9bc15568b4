import { useEffect, useEffectEvent, useRef, useState } from "react";
import { I18n } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { SoundPlayer } from "#device/sound/sound-player.ts";
import classes from "./animation.module.css";
import { type AnimationName, getPageAddress, processSoundEvent } from "./page-protocol.ts";

/** These end by then, whatever their page says. */
const ANIMATION_AUTO_FINISH_SECONDS: Partial<Record<AnimationName, number>> = { "mission-finished": 10 };

/** A page that can't be played by then comes too late. */
const LATEST_START_SECONDS = 10;

type AnimationProps = {
  animation: AnimationName;
  /** Of the display, unless told otherwise. */
  width?: number;
  height?: number;
  /** What the piggy bank has brought. */
  urlProps?: { vipPointsText: string; formattedCredits: string };
  /** Whoever shows the animation takes it away then. */
  onFinished?: () => void;
  /** In place of `onFinished`, when the player hasn't seen what there was to see. */
  onAborted?: () => void;
  onStarted?: () => void;
};

/** Plays in a frame over the whole of what it is drawn in. */
export function Animation({ animation, width, height, urlProps, ...callbacks }: AnimationProps) {
  const { display } = useAppSelector(selectSystem);
  const iFrameRef = useRef<HTMLIFrameElement>(null);
  const [isLoading, setIsLoading] = useState(true);
  // Other texts would begin the animation anew.
  const [texts] = useState(urlProps);
  const address = getPageAddress(animation, {
    lang: I18n.getLanguage(),
    width: width || (display?.width ?? 0),
    height: height || (display?.height ?? 0),
    hasTabletLayout: display?.hasTabletLayout ?? false,
    ...(animation === "piggy-bank" &&
      texts && { vipPoints: texts.vipPointsText, credits: texts.formattedCredits }),
  });
  /** With another size of the display the page comes anew, and may fail to. */
  const [startedAddress, setStartedAddress] = useState<string>();

  const finish = useEffectEvent(() => callbacks.onFinished?.());
  const abort = useEffectEvent(() => (callbacks.onAborted ?? callbacks.onFinished)?.());

  const onMessage = useEffectEvent((event: MessageEvent<unknown>) => {
    if (!event.source || event.source !== iFrameRef.current?.contentWindow) return;
    const sound = processSoundEvent(event);
    if (sound) SoundPlayer.playAppSound(sound);
    if (event.data === "ANIMATION_STARTED") {
      setStartedAddress(address);
      callbacks.onStarted?.();
    }
    if (event.data === "ANIMATION_FINISHED") finish();
    if (event.data === "ABORT") abort();
  });
  useEffect(() => {
    const listener = (event: MessageEvent<unknown>) => onMessage(event);
    window.addEventListener("message", listener);
    return () => window.removeEventListener("message", listener);
  }, []);

  const seconds = ANIMATION_AUTO_FINISH_SECONDS[animation];
  useEffect(() => {
    if (!seconds) return;
    const timer = setTimeout(() => finish(), 1000 * seconds);
    return () => clearTimeout(timer);
  }, [seconds]);
  useEffect(() => {
    if (seconds || startedAddress === address) return;
    const timer = setTimeout(() => abort(), 1000 * LATEST_START_SECONDS);
    return () => clearTimeout(timer);
  }, [seconds, startedAddress, address]);

  return (
    <iframe
      ref={iFrameRef}
      title={animation}
      className={classes[isLoading ? "hide-iframe" : "animation"]}
      src={address}
      onLoad={() => setIsLoading(false)}
    />
  );
}
