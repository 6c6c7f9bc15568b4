import { type ReactNode, useEffect, useEffectEvent, useState } from "react";
import { WarningContent } from "../status/warning-content.tsx";
import { LoaderContent } from "./loader-content.tsx";

type LoadedProps = {
  /** What the children show has come. */
  isKnown: boolean;
  /** Asks for it, and settles when there is an answer or none to be had. */
  load: () => Promise<unknown>;
  /** It changes while nobody looks, so each visit asks anew. */
  asksAnew?: boolean;
  children: ReactNode;
};

/** The content of a screen, once it is there. When the answer is lost, the player can ask again. */
export function Loaded({ isKnown, load, asksAnew = false, children }: LoadedProps) {
  const [isLost, setIsLost] = useState(false);
  const ask = useEffectEvent(() => load().then(() => setIsLost(true)));
  const refresh = useEffectEvent(() => {
    if (asksAnew && isKnown) load();
  });
  useEffect(() => {
    if (isKnown) setIsLost(false);
    else if (!isLost) ask();
  }, [isKnown, isLost]);
  useEffect(() => refresh(), []);

  if (isKnown) return children;
  if (!isLost) return <LoaderContent />;
  return (
    <WarningContent
      messageKey="overlays.partnerApps.error"
      buttonTextKey="warning.retry"
      onAction={() => setIsLost(false)}
    />
  );
}
